#pragma once

#include <vector>

#include "ui/frame/menu/ClickBlocker.h"
#include "ui/navigation/panels/IBackTargetOverrideable.h"

namespace zorna {

class RadialFooterButton;
class SignalBus;

/// The menu whose buttons fan out their entries, one button at a time.
class RadialButtons : public Component, public IBackTargetOverrideable {
    Q_OBJECT
    QML_ELEMENT
    /// The part of the screen in which the entries fan out. It covers what is there meanwhile.
    Q_PROPERTY(zorna::ClickBlocker* clickBlocker MEMBER m_clickBlocker)

public:
    bool IsAnyRadialOpen() const;
    void CloseOpenRadialMenus();
    QQuickItem& Room() const { return *m_clickBlocker; }

    bool CanNavigateBack() const override { return !IsAnyRadialOpen(); }
    void OnNavigateBack() override { CloseOpenRadialMenus(); }

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    void Cover(bool isOpen);

    Service<SignalBus> m_signalBus{this};
    ClickBlocker* m_clickBlocker = nullptr;
    std::vector<RadialFooterButton*> m_radialButtons;
};

}  // namespace zorna
