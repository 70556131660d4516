#pragma once

#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// What the dropdowns of screens share: a headline, and options that each keep something of the screen's.
class BaseDropdown : public Component {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(zorna::LocalizedDropdown* dropdown READ Field WRITE SetField)
    Q_CLASSINFO("Optional", "headline")
    Q_PROPERTY(zorna::LocalizedTextField* headline MEMBER m_headline)

public:
    static constexpr int MultiSelectDefaultItemsAmount = LocalizedDropdown::MultiSelectDefaultItemsAmount;

    void Add(const std::string& text, const std::string& image = {}, std::any additionalData = {});
    void AddKey(const std::string& key, const TextParameters& replacers = {}, const std::string& image = {},
        std::any additionalData = {});
    void AddKey(const Localizable& localizable, const std::string& image = {}, std::any additionalData = {});
    /// Keeps the screen's data with the newest option.
    void StoreAdditionalData(std::any additionalData);
    /// The data of an option; none when it has none of this type, or is not there.
    template <class T>
    const T* GetAdditionalData(std::int64_t index) const {
        const bool isThere = index >= 0 && index < OptionsCount();
        return isThere ? GetOptionData()[static_cast<std::size_t>(index)].GetData<T>() : nullptr;
    }
    virtual void Clear() { m_dropdown->ClearOptions(); }

    void SetMultiSelectKeys(
        const std::string& nothingOption, const std::string& everythingOption, const std::string& mixedOption) {
        m_dropdown->SetMultiSelectKeys(nothingOption, everythingOption, mixedOption);
    }
    /// A mask with a bit for each option.
    void SetMultiSelectionRawValue(std::int64_t value) { m_dropdown->SetValue(value); }
    void SetAsBitFieldValue(int index) { m_dropdown->Choose(index); }

    std::int64_t ActiveIndex() const { return m_dropdown->Value(); }
    const std::vector<DropdownOption>& GetOptionData() const { return m_dropdown->Options(); }
    int OptionsCount() const { return m_dropdown->OptionsCount(); }
    const DropdownOption& GetItem(int index) const { return GetOptionData().at(static_cast<std::size_t>(index)); }
    /// The chosen options in their order, each with its data.
    std::vector<DropdownOption> SelectedOptions() const;
    /// The text of an option; empty where any number can be chosen.
    std::string Text(std::int64_t index) const;
    /// The text of the chosen option; empty when none is chosen.
    std::string GetCurrentOptionsText() const { return Text(ActiveIndex()); }

    void SetHeadline(const std::string& headline) { m_headline->SetText(headline); }
    void SetHeadlineLocaKey(const std::string& key, const TextParameters& value = {}) {
        m_headline->Localize(key, value);
    }

    bool IsInteractable() const { return m_dropdown->IsInteractable(); }
    void SetInteractable(bool isInteractable) { m_dropdown->SetInteractable(isInteractable); }
    LocalizedDropdown* Field() const { return m_dropdown; }

protected:
    virtual void SetField(LocalizedDropdown* dropdown) { m_dropdown = dropdown; }

private:
    LocalizedDropdown* m_dropdown = nullptr;
    LocalizedTextField* m_headline = nullptr;
};

}  // namespace zorna
