#pragma once

#include "ui/inputs/fields/PlainInput.h"

namespace zorna {

/// A whole number up to a maximum, typed and shown as the player's culture writes numbers. It empties when the player
/// begins to edit it, and keeps its value until something is typed.
class AmountInput : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(AmountInputBase)
    Q_PROPERTY(zorna::PlainInput* textValue MEMBER m_textValue)
    /// Which values may be shown. Others leave the field empty, and what the player types and clears again gives the
    /// old value back. A field that can't be empty has its default value in both cases.
    Q_PROPERTY(bool canBeZero MEMBER m_canBeZero)
    Q_PROPERTY(bool canBeEmpty MEMBER m_canBeEmpty)
    Q_PROPERTY(bool canBeNegative MEMBER m_canBeNegative)
    Q_PROPERTY(bool clearOnSelection MEMBER m_clearOnSelection)
    Q_PROPERTY(double defaultValue READ GetDefaultValue WRITE SetDefaultValue)
    Q_PROPERTY(double max READ GetMax WRITE SetMaxOfLook NOTIFY MaxChanged)
    Q_PROPERTY(double value READ GetValue WRITE SetValueOfLook NOTIFY ValueChanged)

public:
    std::int64_t Value() const { return m_currentValue; }
    void SetValue(std::int64_t value);
    /// Refuses what the player is typing: the value stands in its place.
    void DropTyped();
    /// Lets screen readers say the value, unless a press beside the field has left it as it was before.
    void SayUnless(std::int64_t before);
    /// Takes the text that the player types. One that is no number changes nothing.
    void NotifyOnChange(const std::string& text);
    Observable<std::int64_t> OnValueChanged() const { return m_changes; }
    /// Each text that the field comes to have, after the amount has taken it.
    Observable<std::string> OnTextChanged() const { return m_texts; }

    void Show() { setVisible(true); }
    void Hide() { setVisible(false); }
    bool IsShown() const { return isVisible(); }

    PlainInput& TextValue() const { return *m_textValue; }

    std::int64_t Max() const { return m_max; }
    /// Sets the maximum for the next value.
    void SetMax(std::int64_t max);

    std::int64_t DefaultValue = 0;

signals:
    void ValueChanged();
    void MaxChanged();

protected:
    void OnCreated() override;

private:
    double GetDefaultValue() const { return static_cast<double>(DefaultValue); }
    void SetDefaultValue(double value) { DefaultValue = static_cast<std::int64_t>(value); }
    double GetMax() const { return static_cast<double>(m_max); }
    void SetMaxOfLook(double max) { SetMax(static_cast<std::int64_t>(max)); }
    double GetValue() const { return static_cast<double>(m_currentValue); }
    void SetValueOfLook(double value) { SetValue(static_cast<std::int64_t>(value)); }

    bool IsAllowed(std::int64_t value) const;
    void Change(std::int64_t value, bool showsIt);
    std::string Text() const;
    void ShowValue();
    void BeginEdit(const std::string& text);
    void EndEdit();

    PlainInput* m_textValue = nullptr;
    std::int64_t m_currentValue = 0;
    std::int64_t m_max = std::numeric_limits<std::int64_t>::max();
    Subject<std::int64_t> m_changes;
    Subject<std::string> m_texts;
    Lifetime m_lifetime;
    /// The value that the empty field stands for while it is edited: at first the one before.
    std::optional<std::int64_t> m_whenEmpty;
    bool m_canBeZero = false;
    bool m_canBeEmpty = true;
    bool m_canBeNegative = true;
    bool m_clearOnSelection = true;
    bool m_isValueSetOnce = false;
};

}  // namespace zorna
