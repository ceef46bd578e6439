#pragma once

// The pages that the game opens in the browser. Whoever publishes the game enters their own here.
namespace WebPages {

inline constexpr char kTermsOfUse[] = "https://example.com/terms-of-use";
inline constexpr char kThisGameInStore[] = "https://example.com/store/this-game";
inline constexpr char kOtherGameInStore[] = "https://example.com/store/other-game";
inline constexpr char kQuestionsAndAnswers[] = "https://example.com/questions";
inline constexpr char kSocialNetwork[] = "https://example.com/social";
inline constexpr char kPrivacyPolicy[] = "https://example.com/privacy";
inline constexpr char kOtherGames[] = "https://example.com/games";
inline constexpr char kContact[] = "https://example.com/contact";
inline constexpr char kDataTransferHelp[] = "https://example.com/data-transfer";

}  // namespace WebPages
