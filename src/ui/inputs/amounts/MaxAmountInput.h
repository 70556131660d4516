#pragma once

#include "ui/inputs/amounts/AmountInput.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// An amount with a button that fills in the most that there can be, and a label that tells it.
class MaxAmountInput : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(MaxAmountInputBase)
    Q_PROPERTY(zorna::AmountInput* amountInput MEMBER m_amountInput)
    Q_PROPERTY(zorna::LocalizedTextField* maxLocaField MEMBER m_maxLocaField)
    Q_PROPERTY(zorna::Pressable* button MEMBER m_button)
    /// Whether the button fills in the most. Some screens find that out themselves when it is pressed.
    Q_PROPERTY(bool fillsInMax MEMBER m_fillsInMax)
    Q_PROPERTY(double max READ GetMax WRITE SetMaxOfLook NOTIFY MaxChanged)

public:
    std::int64_t Value() const { return m_amountInput->Value(); }
    /// Sets the amount in place of what the player is typing.
    void SetValue(std::int64_t value);
    std::int64_t Max() const { return m_amountInput->Max(); }
    void SetMax(std::int64_t max);
    bool IsFocused() const { return m_amountInput->TextValue().IsFocused(); }
    Observable<std::int64_t> OnValueChanged() const { return m_amountInput->OnValueChanged(); }

    void Show() { setVisible(true); }
    void Hide() { setVisible(false); }
    bool IsShown() const { return isVisible(); }

    /// What a press of the button does.
    void OnButtonAction();
    Observable<Unit> ButtonAction() const { return m_buttonAction; }

signals:
    void MaxChanged();

protected:
    void OnCreated() override;

private:
    double GetMax() const { return m_amountInput != nullptr ? static_cast<double>(Max()) : 0; }
    void SetMaxOfLook(double max);

    AmountInput* m_amountInput = nullptr;
    LocalizedTextField* m_maxLocaField = nullptr;
    Pressable* m_button = nullptr;
    std::optional<std::int64_t> m_maxOfLook;
    Subject<Unit> m_buttonAction;
    Lifetime m_lifetime;
    bool m_fillsInMax = true;
};

}  // namespace zorna
