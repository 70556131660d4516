#include "ui/choices/dropdowns/DropdownSelection.h"

#include <algorithm>

namespace zorna {

bool DropdownSelection::Has(int index) const {
    if (!m_isMultiSelect) {
        return index == m_index;
    }
    return index >= 0 && index < static_cast<int>(m_isChosen.size()) && m_isChosen[static_cast<std::size_t>(index)];
}

std::vector<int> DropdownSelection::Chosen(int optionCount) const {
    std::vector<int> chosen;
    for (int index = 0; index < optionCount; ++index) {
        if (Has(index)) {
            chosen.push_back(index);
        }
    }
    return chosen;
}

std::int64_t DropdownSelection::Value(int optionCount) const {
    if (!m_isMultiSelect) {
        return m_index;
    }
    std::int64_t mask = 0;
    for (const int index : Chosen(optionCount)) {
        mask |= std::int64_t(1) << std::min(index, kBits);
    }
    return mask;
}

void DropdownSelection::SetValue(std::int64_t value) {
    if (!m_isMultiSelect) {
        m_index = static_cast<int>(value);
        return;
    }
    m_isChosen.clear();
    for (int index = 0; index <= kBits; ++index) {
        m_isChosen.push_back((value >> index & 1) != 0);
    }
}

void DropdownSelection::Set(int index, bool isChosen) {
    if (index >= static_cast<int>(m_isChosen.size())) {
        m_isChosen.resize(static_cast<std::size_t>(index) + 1);
    }
    m_isChosen[static_cast<std::size_t>(index)] = isChosen;
}

void DropdownSelection::SetAll(int optionCount, bool isChosen) {
    m_isChosen.assign(static_cast<std::size_t>(optionCount), isChosen);
}

}  // namespace zorna
