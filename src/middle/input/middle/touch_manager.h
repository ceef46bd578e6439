#pragma once

#include <optional>
#include <vector>

#include "middle/input/input_code.h"

namespace kvatMiddle::Input::Middle {

// Lends the finger codes to the touches: a code goes to the first free touch that passes a query made with it, and
// follows that touch until it ends.
class TouchManager {
public:
    static TouchManager& GetInstance();

    void TouchManagerUpdate();  // once per frame: ended touches give their codes back

    // The touch that has the code, else the first one without a code, else -1. `isSet` lends the code to it.
    int GetId(Code::eKVATTOUCHCODE code, bool isSet);
    // Lends the code to a touch that has none; whoever had the code before loses it.
    void SetId(Code::eKVATTOUCHCODE code, int id);

private:
    struct Entry {
        int id;
        Code::eKVATTOUCHCODE code;
    };

    Entry* Find(int id);
    Entry* Find(Code::eKVATTOUCHCODE code);

    // A new touch takes the place that became free last: the order decides which touch is the first.
    std::vector<std::optional<Entry>> idSet;
    std::vector<std::size_t> free_places_;
};

}  // namespace kvatMiddle::Input::Middle
