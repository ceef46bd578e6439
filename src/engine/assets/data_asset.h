#pragma once

#include <map>
#include <memory>
#include <string>

#include "engine/base/tracked.h"

namespace engine {

// An asset that holds values for code, written as text.
class DataAsset : public Tracked {
public:
    std::string name;
    std::map<std::string, std::string> values;
};

using DataAssetPtr = std::shared_ptr<DataAsset>;

}  // namespace engine
