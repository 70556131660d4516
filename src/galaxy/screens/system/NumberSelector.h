#pragma once

#include "ui/inputs/amounts/AmountInput.h"

namespace zorna {

/// A number within bounds that the player steps through or types. Steps go round; what is typed beyond the bounds is
/// the lowest.
class NumberSelector : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(NumberSelectorBase)
    Q_PROPERTY(zorna::AmountInput* number MEMBER m_number)

public:
    using Component::Component;

    std::int64_t Value() const { return m_value; }
    /// Shows it; nobody is told.
    void SetValue(std::int64_t value);
    void SetBounds(std::int64_t min, std::int64_t max);
    /// What the player chooses.
    Observable<std::int64_t> OnValueChanged() const { return m_changes; }

    Q_INVOKABLE void Increment() { Choose(m_value < m_max ? m_value + 1 : m_min); }
    Q_INVOKABLE void Decrement() { Choose(m_value > m_min ? m_value - 1 : m_max); }

protected:
    void OnCreated() override;

private:
    void Choose(std::int64_t value);

    AmountInput* m_number = nullptr;
    std::int64_t m_value = 1;
    std::int64_t m_min = 1;
    std::int64_t m_max = 999;
    Subject<std::int64_t> m_changes;
    Lifetime m_lifetime;
};

}  // namespace zorna
