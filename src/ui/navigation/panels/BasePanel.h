#pragma once

#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {

class IPanelControl;

/// The base of every screen. The scene's panel control makes it on first use, opens it by its id, shows and hides it.
class BasePanel : public Component {
    Q_OBJECT
    QML_ELEMENT

public:
    /// Sets where the panel stands among the others, before any hook runs.
    void Configure(const PanelConfig& configuration) { m_configuration = configuration; }

    virtual PanelEnum BackTargetOverride() { return m_configuration.BackTargetOverride; }
    /// Deals with a press on a button of this type. True when the panel has done so; panels ask their base class first.
    virtual bool SimpleButtonPressHandler(ButtonType type);
    virtual PanelEnum GetPanelType() const { return m_configuration.Type; }
    virtual void Hide() { setVisible(false); }
    virtual void Show() { setVisible(true); }

    void HideIfActive();
    void OnBackClicked();

protected:
    void OnBaseEnabled() override;

    const PanelConfig& Configuration() const { return m_configuration; }
    IPanelControl& Panels() const { return *m_panelControl; }

private:
    Service<SignalBus> m_signalBus{this};
    Service<IPanelControl> m_panelControl{this};
    PanelConfig m_configuration;
    /// Shows the panel again when it has made room for another scene that then failed to load.
    Subscription m_return;
};

}  // namespace zorna
