#pragma once

#include "ui/inputs/amounts/AmountInput.h"

namespace zorna {

/// A number within bounds that the player steps through or types. Where it `goesRound`, the lowest follows the highest
/// and is what stands for anything typed beyond; else it stays at its bounds, and falls with them.
class NumberSelector : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(NumberSelectorBase)
    Q_PROPERTY(zorna::AmountInput* number MEMBER m_number)
    Q_PROPERTY(bool goesRound MEMBER m_goesRound NOTIFY Changed)
    Q_PROPERTY(bool canGrow READ CanGrow NOTIFY Changed)
    Q_PROPERTY(bool canShrink READ CanShrink NOTIFY Changed)

public:
    std::int64_t Value() const { return m_value; }
    /// Shows a value. Followers are not told.
    void SetValue(std::int64_t value);
    /// Sets the bounds. Followers are told when the value has to move.
    void SetBounds(std::int64_t min, std::int64_t max);
    /// The values that the player chooses, or that new bounds leave of them.
    Observable<std::int64_t> OnValueChanged() const { return m_changes; }

    Q_INVOKABLE void Increment() { Choose(m_value < m_max || !m_goesRound ? m_value + 1 : m_min); }
    Q_INVOKABLE void Decrement() { Choose(m_value > m_min || !m_goesRound ? m_value - 1 : m_max); }

protected:
    void OnCreated() override;

private:
    bool CanGrow() const { return m_goesRound ? m_min < m_max : m_value < m_max; }
    bool CanShrink() const { return m_goesRound ? m_min < m_max : m_value > m_min; }
    void Choose(std::int64_t value);

    AmountInput* m_number = nullptr;
    std::int64_t m_value = 1;
    std::int64_t m_min = 1;
    std::int64_t m_max = 999;
    Subject<std::int64_t> m_changes;
    Lifetime m_lifetime;
    bool m_goesRound = false;
};

}  // namespace zorna
