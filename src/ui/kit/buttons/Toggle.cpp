#include "ui/kit/buttons/Toggle.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>

namespace zorna {

void Toggle::classBegin() {
    Pressable::classBegin();
    QQuickAccessibleAttached* accessible = QQuickAccessibleAttached::attachedProperties(this);
    accessible->setRole(QAccessible::CheckBox);
    accessible->set_checkable(true);
}

Toggle::~Toggle() { SetGroup(nullptr); }

void Toggle::SetIsOn(bool isOn) {
    if (m_isOn == isOn || (!isOn && m_group != nullptr && !m_group->CanSwitchOff(*this))) {
        return;
    }
    m_isOn = isOn;
    if (isOn && m_group != nullptr) {
        m_group->SwitchOthersOff(*this);
    }
    if (auto* accessible = QQuickAccessibleAttached::attachedProperties(this)) {
        accessible->set_checked(isOn);
    }
    emit IsOnChanged();
    m_changes.OnNext(isOn);
    if (m_group != nullptr) {
        m_group->Tell(*this);
    }
}

void Toggle::SetGroup(ToggleGroup* group) {
    if (m_group != nullptr) {
        m_group->Remove(*this);
    }
    m_group = group;
    if (group != nullptr) {
        group->Add(*this);
        if (m_isOn) {
            group->SwitchOthersOff(*this);
        }
    }
}

void ToggleGroup::Add(Toggle& toggle) {
    m_toggles.append(&toggle);
    emit ToggleChanged();
}

void ToggleGroup::Remove(Toggle& toggle) {
    m_toggles.removeOne(&toggle);
    emit ToggleChanged();
}

void ToggleGroup::Tell(Toggle& toggle) {
    emit ToggleChanged();
    m_changes.OnNext(&toggle);
}

void ToggleGroup::SetAllTogglesOffSafe() {
    const QList<Toggle*> toggles = m_toggles;
    for (Toggle* toggle : toggles) {
        toggle->SetIsOn(false);
    }
}

bool ToggleGroup::CanSwitchOff(const Toggle& toggle) const {
    return m_allowSwitchOff || !m_isExclusive ||
           std::ranges::any_of(m_toggles, [&](const Toggle* other) { return other != &toggle && other->IsOn(); });
}

void ToggleGroup::SwitchOthersOff(const Toggle& toggle) {
    if (!m_isExclusive) {
        return;
    }
    const QList<Toggle*> toggles = m_toggles;
    for (Toggle* other : toggles) {
        if (other != &toggle) {
            other->SetIsOn(false);
        }
    }
}

}  // namespace zorna

#include "moc_Toggle.cpp"
