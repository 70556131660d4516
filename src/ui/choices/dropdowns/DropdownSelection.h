#pragma once

#include <cstdint>
#include <vector>

namespace zorna {

/// What is chosen of a dropdown's options: one, by its index, or any number, by a bit for each. There can be more
/// options than a mask has bits, so its last one stands for all further options.
class DropdownSelection {
public:
    static constexpr int Placeholder = -1;

    explicit DropdownSelection(bool isMultiSelect = false)
        : m_isMultiSelect(isMultiSelect) {}

    bool IsMultiSelect() const { return m_isMultiSelect; }
    /// Whether option `index` is chosen.
    bool Has(int index) const;
    std::vector<int> Chosen(int optionCount) const;

    /// The index, or the mask of those options that are there.
    std::int64_t Value(int optionCount) const;
    void SetValue(std::int64_t value);
    void Set(int index, bool isChosen);
    void SetAll(int optionCount, bool isChosen);

private:
    static constexpr int kBits = 62;

    bool m_isMultiSelect;
    int m_index = 0;
    std::vector<bool> m_isChosen;
};

}  // namespace zorna
