#pragma once

// The pages that the game opens in the browser. Whoever publishes the game enters their own here.
namespace WebPages {

inline constexpr char kQuestionsAndAnswers[] = "https://example.com/questions";
inline constexpr char kSocialNetwork[] = "https://example.com/social";
inline constexpr char kPrivacyPolicy[] = "https://example.com/privacy";
inline constexpr char kOtherGames[] = "https://example.com/games";
inline constexpr char kContact[] = "https://example.com/contact";
inline constexpr char kDataTransferHelp[] = "https://example.com/data-transfer";

}  // namespace WebPages
