#pragma once

#include <QQuickItem>

#include "core/results/Localizable.h"
#include "core/streams/ReactiveProperty.h"
#include "ui/choices/dropdowns/DropdownOption.h"
#include "ui/choices/dropdowns/DropdownSelection.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class DropdownEntries;

/// A field that shows what is chosen and opens the list of all choices: one of them, or any number. The list is
/// reached with a finger, a mouse and the arrow keys; it is made when it opens, and of a long one only what is in
/// sight. Options can be texts of the word tables, colours (`DropdownColorOption`) and languages
/// (`LocaleDropdownOption`).
class LocalizedDropdown : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(LocalizedDropdownBase)
    Q_PROPERTY(bool multiSelect READ IsMultiSelect WRITE SetMultiSelect NOTIFY CaptionChanged)
    /// Options that are always the same: keys of the word tables.
    Q_PROPERTY(QStringList optionKeys MEMBER m_optionKeys)
    Q_PROPERTY(double value READ GetValue WRITE SetValueOfLook NOTIFY CaptionChanged)
    /// The key of the text while nothing is chosen. Without one there is always a choice.
    Q_PROPERTY(QString placeholderKey MEMBER m_placeholderKey NOTIFY CaptionChanged)
    Q_PROPERTY(QString caption READ Caption NOTIFY CaptionChanged)
    Q_PROPERTY(QString captionFont READ CaptionFont NOTIFY CaptionChanged)
    Q_PROPERTY(QString captionImage READ CaptionImage NOTIFY CaptionChanged)
    Q_PROPERTY(bool placeholderShown READ IsPlaceholderShown NOTIFY CaptionChanged)
    Q_PROPERTY(bool open READ IsOpen NOTIFY OpenChanged)
    Q_PROPERTY(QObject* entries READ Entries CONSTANT)
    /// The entry that the arrow keys have come to.
    Q_PROPERTY(int marked READ Marked NOTIFY MarkedChanged)

public:
    struct ItemCreatedData {
        QQuickItem* Item;
        /// The number of the choice, which is 1 for the list's first entry.
        int Index;
        bool operator==(const ItemCreatedData&) const = default;
    };
    /// The texts for "nothing", "everything" and "several" in every dropdown with any number of choices.
    enum class SpecialText { Nothing, Everything, Mixed };
    static constexpr int MultiSelectDefaultItemsAmount = 2;

    explicit LocalizedDropdown(QQuickItem* parent = nullptr);

    const std::vector<DropdownOption>& Options() const { return m_options; }
    int OptionsCount() const { return static_cast<int>(m_options.size()); }
    void AddOption(DropdownOption option);
    void AddOptions(std::vector<DropdownOption> options);
    void AddKey(const std::string& key, const TextParameters& replacers = {}, const std::string& image = {});
    void StoreData(std::any data) { m_options.back().Data = std::move(data); }
    /// Takes all options away. The choice stays for those that come, but nothing is shown before it is chosen anew.
    void ClearOptions();

    bool IsMultiSelect() const { return m_selection.IsMultiSelect(); }
    void SetMultiSelect(bool isMultiSelect);
    /// The index of the chosen option, -1 for none; or a mask with a bit for each option.
    std::int64_t Value() const { return m_selection.Value(OptionsCount()); }
    void SetValue(std::int64_t value);
    void SetValueWithoutNotify(std::int64_t value);
    std::vector<int> Chosen() const;
    /// Chooses an option. With any number of choices: adds this one, or takes these in place of all.
    void Choose(int index);
    void SetChosen(const std::vector<int>& indices);
    bool HasPlaceholder() const { return !m_placeholderKey.isEmpty(); }
    /// Shows an option's text, whatever the value.
    void ShowCaption(int index);
    Observable<std::int64_t> OnValueChanged() const { return m_changes; }
    /// Each choice of the player, also of what was chosen already.
    Observable<std::int64_t> OnPicked() const { return m_picks; }

    /// Sets the keys of these texts for all dropdowns where any number can be chosen. Other ones ignore the call.
    void SetMultiSelectKeys(
        const std::string& nothingOption, const std::string& everythingOption, const std::string& mixedOption);
    static void SetMultiSelectKey(SpecialText which, const std::string& key);

    bool IsOpen() const { return m_isOpen; }
    Q_INVOKABLE void OpenList();
    Q_INVOKABLE void CloseList();
    /// How wide the longest text of the list is.
    Q_INVOKABLE qreal WidthOfEntries(const QFont& font) const;

    Observable<ItemCreatedData> OnItemCreated() const { return m_itemsCreated; }
    int Marked() const { return m_marked; }
    /// An entry of the list: with any number of choices the first two are nothing and everything.
    void PickEntry(int entry);
    void AnnounceEntry(QQuickItem& item, int entry) { m_itemsCreated.OnNext({&item, entry + 1}); }

signals:
    void CaptionChanged();
    void OpenChanged();
    void MarkedChanged();

protected:
    void OnCreated() override;
    void OnDisabled() override { CloseList(); }
    void OnButtonClicked() override;
    void keyPressEvent(QKeyEvent* event) override;
    bool eventFilter(QObject* watched, QEvent* event) override;

private:
    friend class DropdownEntries;
    int SpecialEntries() const { return IsMultiSelect() ? MultiSelectDefaultItemsAmount : 0; }
    QString Caption() const;
    QString CaptionFont() const;
    QString CaptionImage() const;
    /// What the list shows of the option whose text is shown; nothing with any number of choices.
    QVariant CaptionPart(int role) const;
    bool IsPlaceholderShown() const;
    QObject* Entries() const;
    void Mark(int entry);
    void Refresh();
    /// Takes a new selection, and tells when it is another.
    void Take(const DropdownSelection& selection, bool tellsAlways = false);

    double GetValue() const { return static_cast<double>(Value()); }
    void SetValueOfLook(double value);

    std::vector<DropdownOption> m_options;
    QStringList m_optionKeys;
    std::optional<std::int64_t> m_valueOfLook;
    DropdownSelection m_selection;
    DropdownEntries* m_entries;
    QString m_placeholderKey;
    /// The option whose text is shown; with any number of choices the selection says what is.
    std::optional<int> m_shown;
    Subject<std::int64_t> m_changes;
    Subject<std::int64_t> m_picks;
    Subject<ItemCreatedData> m_itemsCreated;
    Lifetime m_lifetime;
    int m_marked = 0;
    bool m_isCleared = false;
    bool m_isOpen = false;
    bool m_hadFocus = false;
};

using ColorDropdown = LocalizedDropdown;
using LanguageDropdown = LocalizedDropdown;

}  // namespace zorna
