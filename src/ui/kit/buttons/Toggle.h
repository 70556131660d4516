#pragma once

#include <QPointer>

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class ToggleGroup;

/// What is on or off, and in a group the one that is on.
class Toggle : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isOn READ IsOn WRITE SetIsOn NOTIFY IsOnChanged)
    Q_PROPERTY(zorna::ToggleGroup* group READ Group WRITE SetGroup)

public:
    using Pressable::Pressable;
    ~Toggle() override;

    bool IsOn() const { return m_isOn; }
    void SetIsOn(bool isOn);
    Observable<bool> OnValueChanged() const { return m_changes; }

    ToggleGroup* Group() const { return m_group; }
    void SetGroup(ToggleGroup* group);

signals:
    void IsOnChanged();

protected:
    void classBegin() override;
    void OnButtonClicked() override { SetIsOn(!m_isOn); }

private:
    Subject<bool> m_changes;
    QPointer<ToggleGroup> m_group;
    bool m_isOn = false;
};

/// Lets one of its toggles be on, and always one when it may not be without.
class ToggleGroup : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool allowSwitchOff MEMBER m_allowSwitchOff)

public:
    using QObject::QObject;

    void Add(Toggle& toggle) { m_toggles.append(&toggle); }
    void Remove(Toggle& toggle) { m_toggles.removeOne(&toggle); }
    /// Whether the toggle may go off, which leaves the group with none that is on.
    bool CanSwitchOff(const Toggle& toggle) const;
    void SwitchOthersOff(const Toggle& toggle);

private:
    QList<Toggle*> m_toggles;
    bool m_allowSwitchOff = false;
};

}  // namespace zorna
