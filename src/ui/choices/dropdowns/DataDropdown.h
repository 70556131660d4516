#pragma once

#include <QQuickItem>
#include <concepts>

#include "ui/choices/dropdowns/BaseDropdown.h"

namespace zorna {

/// A dropdown whose choice screens follow.
class DataDropdown : public BaseDropdown {
    Q_OBJECT
    QML_NAMED_ELEMENT(DataDropdownBase)

public:
    struct Item {
        int Index;
        std::string Text;
        bool operator==(const Item&) const = default;
    };
    struct ItemCreatedData {
        QQuickItem* Item;
        std::any AdditionalData;
    };

    /// Chooses an option; -1 for none, where there is a placeholder. Followers are told even if this one was chosen
    /// before the options were filled anew.
    void Select(int index);
    void SelectByText(const std::string& textToSelect);
    void SelectFirst() { Select(0); }
    void SelectLast() { Select(OptionsCount() - 1); }
    /// Chooses the first option with this data: `Select<int>(12)`.
    template <class T>
    bool Select(const std::type_identity_t<T>& additionalData) {
        return Select<T>([&](const T* data) { return data != nullptr && *data == additionalData; });
    }
    /// Chooses the first option for whose data, or none, the function says yes.
    template <class T, std::predicate<const T*> F>
    bool Select(F comparer) {
        for (int index = 0; index < OptionsCount(); ++index) {
            if (comparer(GetAdditionalData<T>(index))) {
                Select(index);
                return true;
            }
        }
        return false;
    }
    void Clear() override;

    Observable<ItemCreatedData> OnItemCreated() const;

    /// The chosen option; none until something is chosen.
    ReactiveProperty<std::optional<Item>> ActiveItem;

protected:
    void SetField(LocalizedDropdown* dropdown) override;

private:
    void Follow(std::int64_t value);

    Lifetime m_lifetime;
};

}  // namespace zorna
