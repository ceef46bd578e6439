#pragma once

#include "engine/base/random.h"

// Random numbers for gimmicks.
namespace FldStg::Common::CreateRandomNum {

inline int GetRandomNum(int min, int max) {  // below max
    return engine::random::Range(min, max);
}
inline float GetRandomNum(float min, float max) {
    return engine::random::Range(min, max);
}

// Any but `targetNum`. Above and below it are equally likely, however many numbers each side has.
inline int GetRandomNum(int min, int max, int targetNum) {
    if (targetNum < min || targetNum >= max) {
        return GetRandomNum(min, max);
    }
    if (targetNum == min) {
        return GetRandomNum(min + 1, max);
    }
    if (targetNum == max - 1) {
        return GetRandomNum(min, max - 1);
    }
    const int above = GetRandomNum(targetNum + 1, max);
    const int below = GetRandomNum(min, targetNum);
    return GetRandomNum(0, 100) % 2 == 1 ? above : below;
}

}  // namespace FldStg::Common::CreateRandomNum
