#pragma once

#include "ui/kit/buttons/TapRule.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/components/FocusFence.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

/// A drawer that slides in from the left over the screen. A press beside it and a step back close it.
class Drawer : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_NAMED_ELEMENT(DrawerBase)
    Q_PROPERTY(bool open READ IsOpen NOTIFY StateChanged)

public:
    enum class State { Closed, Open };

    Q_INVOKABLE void Open() { MoveTo(State::Open); }
    Q_INVOKABLE void Close() { MoveTo(State::Closed); }
    /// The state that the drawer has, or is on its way to.
    State TargetState() const { return m_targetState; }

    bool CanNavigateBack() const override { return !IsOpen(); }
    void OnNavigateBack() override { Close(); }

signals:
    void StateChanged();

protected:
    /// Closes the drawer, so that the player finds it closed when he comes back to the screen.
    void OnDisabled() override { Close(); }

private:
    bool IsOpen() const { return m_targetState == State::Open; }
    void MoveTo(State state) {
        if (std::exchange(m_targetState, state) != state) {
            emit StateChanged();
            if (IsOpen()) {
                m_focus.Open();
            } else {
                TapRule::Uncover();
                m_focus.Close();
            }
        }
    }

    State m_targetState = State::Closed;
    FocusFence m_focus{*this};
};

}  // namespace zorna
