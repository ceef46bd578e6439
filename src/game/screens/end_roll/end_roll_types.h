#pragma once

namespace EndRoll {

// Part of the saved game, and always Yet: the end roll asks for no review.
enum class ReviewStatus { Yet, NotReview, Reviewed };

}  // namespace EndRoll
