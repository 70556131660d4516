#pragma once

#include <QPointer>

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class ToggleGroup;

/// A button that is on or off, by itself or as one choice of a group.
class Toggle : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool isOn READ IsOn WRITE SetIsOn NOTIFY IsOnChanged)
    Q_CLASSINFO("Optional", "group")
    Q_PROPERTY(zorna::ToggleGroup* group READ Group WRITE SetGroup)

public:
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

/// Toggles of which one is on. Only with `allowSwitchOff` can that one go off without another one going on. In a group
/// that is not `exclusive`, any number of them is on. The group tells which of them goes on and off.
class ToggleGroup : public QObject {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool allowSwitchOff MEMBER m_allowSwitchOff)
    Q_PROPERTY(bool exclusive MEMBER m_isExclusive)

public:
    void Add(Toggle& toggle);
    void Remove(Toggle& toggle);
    /// Turns all toggles off, as far as the group may be without one that is on.
    void SetAllTogglesOffSafe();
    /// The toggle that has just gone on or off.
    Observable<Toggle*> OnToggleChanged() const { return m_changes; }
    void Tell(Toggle& toggle);

    /// Whether the toggle may go off, which can leave the group without one that is on.
    bool CanSwitchOff(const Toggle& toggle) const;
    void SwitchOthersOff(const Toggle& toggle);

signals:
    void ToggleChanged();

private:
    QList<Toggle*> m_toggles;
    Subject<Toggle*> m_changes;
    bool m_allowSwitchOff = false;
    bool m_isExclusive = true;
};

}  // namespace zorna
