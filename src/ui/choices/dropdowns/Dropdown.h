#pragma once

#include "ui/choices/dropdowns/BaseDropdown.h"

namespace zorna {

/// A dropdown that tells its screen of each new choice.
class Dropdown : public BaseDropdown {
    Q_OBJECT
    QML_NAMED_ELEMENT(DropdownBase)

public:
    struct Selection {
        /// The index of the choice, or the mask of all that are chosen; the text is empty then.
        std::int64_t Index;
        std::string Text;
        bool operator==(const Selection&) const = default;
    };

    void Select(int index);
    Observable<Selection> OnSelectionChanged() const;
};

}  // namespace zorna
