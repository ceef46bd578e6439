#pragma once

#include <algorithm>
#include <cstddef>
#include <utility>
#include <vector>

// Keeps the last items that came in, one at least.
template <class T>
class kvatUtilRingBuffer {
public:
    explicit kvatUtilRingBuffer(int size) : items_(std::max(size, 1)) {}

    void Enqueue(T item) { items_[written_++ % items_.size()] = std::move(item); }
    T CurrentItem() const { return written_ == 0 ? T() : items_[(written_ - 1) % items_.size()]; }

    // Oldest first.
    template <class Visit>
    void ForEach(Visit visit) {
        const std::size_t end = written_;
        for (std::size_t i = end - std::min(end, items_.size()); i < end; ++i) {
            visit(T(items_[i % items_.size()]));
        }
        was_disturbed_ = written_ != end;
    }
    // Something came in during the last ForEach, which may have seen it in the place of something older.
    bool CheckWarnEnumerator() const { return was_disturbed_; }

private:
    std::vector<T> items_;
    std::size_t written_ = 0;
    bool was_disturbed_ = false;
};
