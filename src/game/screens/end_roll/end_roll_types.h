#pragma once

namespace EndRoll {

// Whether the player was asked for a review at the end roll. EndRollController calls it its own.
enum class ReviewStatus { Yet, NotReview, Reviewed };

}  // namespace EndRoll
