#pragma once

#include <algorithm>
#include <cstdint>
#include <vector>

#include "engine/base/fields.h"

namespace FldStg::Common::AdsBox {

// Which of a world's gift boxes are open.
struct AdsBoxSaveData {
    std::uint8_t m_count = 0;
    std::vector<bool> m_isOpen;

    explicit AdsBoxSaveData(std::uint8_t count = 0) : m_count(count), m_isOpen(count) {}

    std::vector<bool> GetBoxState() const { return {m_isOpen.begin(), m_isOpen.begin() + m_count}; }
    int GetOpenNum() const { return static_cast<int>(std::ranges::count(GetBoxState(), true)); }
    bool GetIsOpen(int boxId) const { return IsBox(boxId) && m_isOpen[boxId]; }
    void SetIsOpen(int boxId, bool isOpen) {
        if (IsBox(boxId)) {
            m_isOpen[boxId] = isOpen;
        }
    }

    // The world decides how many boxes there are, whatever a stored text says. What a newer version knows of more
    // stays.
    void Fields(engine::FieldVisitor& visit) {
        const std::uint8_t count = m_count;
        visit("m_count", m_count);
        visit("m_isOpen", m_isOpen);
        m_count = count;
        m_isOpen.resize(std::max<std::size_t>(count, m_isOpen.size()));
    }

private:
    bool IsBox(int boxId) const { return boxId >= 0 && boxId < m_count; }
};

}  // namespace FldStg::Common::AdsBox
