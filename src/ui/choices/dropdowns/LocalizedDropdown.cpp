#include "ui/choices/dropdowns/LocalizedDropdown.h"

#include <QFontMetricsF>
#include <QKeyEvent>
#include <QQuickWindow>

#include "core/localization/WordTables.h"
#include "ui/choices/dropdowns/DropdownEntries.h"
#include "ui/choices/dropdowns/SpecialKeys.h"
#include "ui/kit/buttons/TapRule.h"

namespace zorna {

ReactiveProperty<std::array<std::string, 3>>& SpecialKeys() {
    static ReactiveProperty<std::array<std::string, 3>> keys(
        {"Dropdown.Nothing", "Dropdown.Everything", "Dropdown.Mixed"});
    return keys;
}

LocalizedDropdown::LocalizedDropdown(QQuickItem* parent)
    : Pressable(parent)
    , m_entries(new DropdownEntries(*this)) {}

void LocalizedDropdown::SetMultiSelectKeys(
    const std::string& nothingOption, const std::string& everythingOption, const std::string& mixedOption) {
    if (IsMultiSelect()) {
        SetMultiSelectKey(SpecialText::Nothing, nothingOption);
        SetMultiSelectKey(SpecialText::Everything, everythingOption);
        SetMultiSelectKey(SpecialText::Mixed, mixedOption);
    }
}

void LocalizedDropdown::SetMultiSelectKey(SpecialText which, const std::string& key) {
    auto keys = SpecialKeys().Value();
    keys.at(static_cast<std::size_t>(which)) = key;
    SpecialKeys() = keys;
}

void LocalizedDropdown::OnCreated() {
    for (const QString& key : m_optionKeys) {
        AddKey(key.toStdString());
    }
    if (m_valueOfLook) {
        SetValue(*m_valueOfLook);
    }
    SpecialKeys().Subscribe([this](const auto&) { emit CaptionChanged(); }).AddTo(m_lifetime);
}

void LocalizedDropdown::SetValueOfLook(double value) {
    m_valueOfLook = static_cast<std::int64_t>(value);
    if (isComponentComplete()) {
        SetValue(*m_valueOfLook);
    }
}

QObject* LocalizedDropdown::Entries() const { return m_entries; }

void LocalizedDropdown::AddOption(DropdownOption option) {
    m_options.push_back(std::move(option));
    if (!m_isCleared && !IsMultiSelect() && m_selection.Has(OptionsCount() - 1)) {
        m_shown = OptionsCount() - 1;
    }
    Refresh();
}

void LocalizedDropdown::AddOptions(std::vector<DropdownOption> options) {
    for (DropdownOption& option : options) {
        AddOption(std::move(option));
    }
}

void LocalizedDropdown::AddKey(const std::string& key, const TextParameters& replacers, const std::string& image) {
    AddOption({.Text = WordTables::Text(key, replacers), .Image = image});
}

void LocalizedDropdown::ClearOptions() {
    m_options.clear();
    m_shown.reset();
    m_isCleared = true;
    Refresh();
}

void LocalizedDropdown::Refresh() {
    if (m_isOpen) {
        m_entries->Reset();
    }
    emit CaptionChanged();
}

void LocalizedDropdown::SetMultiSelect(bool isMultiSelect) {
    if (isMultiSelect != IsMultiSelect()) {
        m_selection = DropdownSelection(isMultiSelect);
        m_shown.reset();
        emit CaptionChanged();
    }
}

void LocalizedDropdown::SetValue(std::int64_t value) {
    if (m_options.empty() || value == Value()) {
        return;
    }
    DropdownSelection selection = m_selection;
    const std::int64_t lowest = HasPlaceholder() ? DropdownSelection::Placeholder : 0;
    selection.SetValue(IsMultiSelect() ? value : std::clamp<std::int64_t>(value, lowest, OptionsCount() - 1));
    Take(selection);
}

void LocalizedDropdown::SetValueWithoutNotify(std::int64_t value) {
    m_selection.SetValue(value);
    ShowCaption(static_cast<int>(value));
}

std::vector<int> LocalizedDropdown::Chosen() const { return m_selection.Chosen(OptionsCount()); }

void LocalizedDropdown::Choose(int index) {
    DropdownSelection selection = m_selection;
    selection.Set(index, true);
    Take(selection);
}

void LocalizedDropdown::SetChosen(const std::vector<int>& indices) {
    DropdownSelection selection(true);
    for (const int index : indices) {
        selection.Set(index, true);
    }
    Take(selection);
}

void LocalizedDropdown::ShowCaption(int index) {
    m_shown = index;
    m_isCleared = false;
    emit CaptionChanged();
}

void LocalizedDropdown::Take(const DropdownSelection& selection, bool tellsAlways) {
    const auto before = Chosen();
    const std::int64_t valueBefore = Value();
    m_selection = selection;
    m_entries->Refresh();
    ShowCaption(IsMultiSelect() ? 0 : static_cast<int>(Value()));
    if (tellsAlways || before != Chosen() || valueBefore != Value()) {
        m_changes.OnNext(Value());
    }
}

bool LocalizedDropdown::IsPlaceholderShown() const {
    return HasPlaceholder() && !IsMultiSelect() && (!m_shown || *m_shown == DropdownSelection::Placeholder);
}

QString LocalizedDropdown::Caption() const {
    if (IsPlaceholderShown()) {
        return QString::fromStdString(WordTables::Text(m_placeholderKey.toStdString()));
    }
    if (!IsMultiSelect()) {
        const bool isThere = m_shown && *m_shown >= 0 && *m_shown < OptionsCount();
        return isThere ? QString::fromStdString(m_options[static_cast<std::size_t>(*m_shown)].Text) : QString();
    }
    const auto chosen = Chosen();
    const auto special = [](SpecialText which) {
        return WordTables::Text(SpecialKeys()->at(static_cast<std::size_t>(which)));
    };
    std::string text;
    if (chosen.empty()) {
        text = m_options.empty() ? "" : special(SpecialText::Nothing);
    } else if (chosen.size() == m_options.size()) {
        text = special(SpecialText::Everything);
    } else {
        text =
            chosen.size() == 1 ? m_options[static_cast<std::size_t>(chosen.front())].Text : special(SpecialText::Mixed);
    }
    return QString::fromStdString(text);
}

QVariant LocalizedDropdown::CaptionPart(int role) const {
    const bool isThere = !IsMultiSelect() && m_shown && *m_shown >= 0 && *m_shown < OptionsCount();
    return isThere ? m_entries->data(m_entries->index(*m_shown), role) : QVariant();
}

QString LocalizedDropdown::CaptionFont() const { return CaptionPart(DropdownEntries::Font).toString(); }

QString LocalizedDropdown::CaptionImage() const { return CaptionPart(DropdownEntries::Image).toString(); }

void LocalizedDropdown::OnButtonClicked() {
    if (m_isOpen) {
        CloseList();
    } else {
        OpenList();
    }
}

void LocalizedDropdown::OpenList() {
    if (m_isOpen || m_options.empty() || window() == nullptr) {
        return;
    }
    m_hadFocus = hasActiveFocus();
    forceActiveFocus(Qt::PopupFocusReason);
    const auto chosen = Chosen();
    m_marked = chosen.empty() ? 0 : chosen.front() + SpecialEntries();
    emit MarkedChanged();
    // The dropdown hears of keys before all others, as the filter that came last is asked first: the way back closes
    // the list before it leaves the screen.
    window()->installEventFilter(this);
    m_entries->Reset();
    m_isOpen = true;
    emit OpenChanged();
}

void LocalizedDropdown::CloseList() {
    if (!m_isOpen) {
        return;
    }
    m_isOpen = false;
    TapRule::Uncover();
    if (window() != nullptr) {
        window()->removeEventFilter(this);
    }
    if (!m_hadFocus) {
        setFocus(false);
    }
    emit OpenChanged();
}

qreal LocalizedDropdown::WidthOfEntries(const QFont& font) const {
    const QFontMetricsF metrics(font);
    qreal widest = 0;
    for (int entry = 0; entry < m_entries->rowCount(); ++entry) {
        const QString text = m_entries->data(m_entries->index(entry), DropdownEntries::Text).toString();
        widest = std::max(widest, metrics.horizontalAdvance(text));
    }
    return std::ceil(widest);
}

void LocalizedDropdown::PickEntry(int entry) {
    const int option = entry - SpecialEntries();
    if (option >= OptionsCount()) {
        return;
    }
    DropdownSelection selection = m_selection;
    if (!IsMultiSelect()) {
        selection.SetValue(option);
        // After new options the choice is always told, even if its number is that of the last one.
        Take(selection, m_isCleared);
        CloseList();
    } else if (option < 0) {
        selection.SetAll(OptionsCount(), entry == 1);
        Take(selection);
    } else {
        selection.Set(option, !selection.Has(option));
        Take(selection);
    }
    m_picks.OnNext(Value());
}

void LocalizedDropdown::Mark(int entry) {
    m_marked = std::clamp(entry, 0, OptionsCount() + SpecialEntries() - 1);
    emit MarkedChanged();
}

void LocalizedDropdown::keyPressEvent(QKeyEvent* event) {
    if (!m_isOpen) {
        Pressable::keyPressEvent(event);
        return;
    }
    switch (event->key()) {
        case Qt::Key_Up:
            Mark(m_marked - 1);
            break;
        case Qt::Key_Down:
            Mark(m_marked + 1);
            break;
        case Qt::Key_Home:
            Mark(0);
            break;
        case Qt::Key_End:
            Mark(OptionsCount() + SpecialEntries());
            break;
        case Qt::Key_Return:
        case Qt::Key_Enter:
        case Qt::Key_Space:
            PickEntry(m_marked);
            break;
        case Qt::Key_Tab:
        case Qt::Key_Backtab:
            CloseList();
            event->ignore();
            return;
        default:
            break;
    }
    event->accept();
}

bool LocalizedDropdown::eventFilter(QObject* watched, QEvent* event) {
    if (event->type() == QEvent::KeyPress) {
        const auto& key = static_cast<const QKeyEvent&>(*event);
        if (key.key() == Qt::Key_Escape || key.key() == Qt::Key_Back) {
            TapRule::BeginKey(key);
            CloseList();
            return true;
        }
    }
    return Pressable::eventFilter(watched, event);
}

}  // namespace zorna

#include "moc_LocalizedDropdown.cpp"
