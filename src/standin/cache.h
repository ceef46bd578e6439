#pragma once

#include <map>
#include <memory>
#include <string>

namespace standin {

// What several assets use, for as long as somebody uses it.
template <class T>
class SharedCache {
public:
    template <class Make>
    std::shared_ptr<T> Get(const std::string& key, Make make) {
        std::weak_ptr<T>& known = items_[key];
        std::shared_ptr<T> item = known.lock();
        if (item == nullptr) {
            item = make();
            known = item;
        }
        return item;
    }

private:
    std::map<std::string, std::weak_ptr<T>> items_;
};

}  // namespace standin
