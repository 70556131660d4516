#pragma once

#include <optional>
#include <utility>

#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/HeaderPanel.h"
#include "ui/navigation/panels/PanelSlot.h"

namespace zorna {

class BaseSubPanel;
class IBackTargetOverrideable;
class ModalFactory;
class PanelConfiguration;
class SceneManager;
class ToolTipController;

/// The way between screens, as far as both scenes share it. Each scene says how panels are laid out and what a step
/// back restores.
class PanelControl : public Component, public IPanelControl {
    Q_OBJECT
    Q_PROPERTY(zorna::HeaderPanel* defaultParentPanel MEMBER m_defaultParentPanel)

public:
    BaseHeader* Header() const final { return m_header; }
    void GoTo(PanelEnum panelType, PanelEnum backTargetOverride = {}) final;
    void GoBack() final;
    /// Goes back as the device's back key does: never out of something that the player cannot have seen yet.
    void StepBack();
    void Leave(PanelEnum screen) final;
    void GoOn(std::vector<PanelEnum> finished, PanelEnum next) final;
    std::function<void()> WhileHere(std::function<void()> lead) const final;

protected:
    /// The screens to which `GoBack` would lead now.
    virtual std::vector<PanelEnum> CurrentBackTarget() const = 0;
    /// Opens a panel; false when that was not possible.
    virtual bool Transition(PanelEnum panelType, PanelEnum backTargetOverride) = 0;
    /// Brings a panel to light that is open already, in a scene where something can cover it.
    virtual void Reveal(PanelEnum /*panelType*/) {}
    /// Whether a step back leads away from this panel.
    virtual bool IsInFront(PanelEnum panelType) const { return CurrentSubPanelType()->Contains(panelType); }
    /// Restores what was on screen before; false when there was nothing to restore.
    virtual bool TransitionBack() = 0;
    /// Takes these screens off the way back.
    virtual void Forget(const std::vector<PanelEnum>& finished) = 0;

    void OnCreated() override;
    void OnEnabled() override;

    static BaseHeader* GetHeader(const BasePanel* panel);

    void SetHeader(BaseHeader* header) { m_header = header; }
    /// Gives the scene's header to this panel, which writes on it from now on.
    void GiveHeaderTo(BaseSubPanel& panel) const;
    /// Lays a panel into its slot and lets it come in from where it lies.
    void LayIntoSlot(BaseSubPanel& panel, QQuickItem& slot) const;
    BasePanel* GetRegisteredPanel(PanelEnum panel) const;
    HeaderPanel& DefaultParentPanel() const { return *m_defaultParentPanel; }
    SignalBus& Signals() const { return *m_signalBus; }
    SceneManager& Scenes() const { return *m_sceneManager; }

private:
    void SayTitle() const;
    /// What stands open inside the screen, such as a drawer.
    std::vector<IBackTargetOverrideable*> InnerElements() const;
    /// The modal or the part of the screen that the next step back closes; none when it leaves the screen itself.
    const QQuickItem* StandsOver() const;

    Service<SignalBus> m_signalBus{this};
    Service<SceneManager> m_sceneManager{this};
    Service<ToolTipController> m_toolTipController{this};
    Service<ModalFactory> m_modalFactory{this};
    Service<PanelConfiguration> m_panelConfiguration{this};
    HeaderPanel* m_defaultParentPanel = nullptr;
    BaseHeader* m_header = nullptr;
    PanelSlot::Side m_side = PanelSlot::Nowhere;
    bool m_isFirstPanel = true;
    Subscription m_leaving;
    /// The last step that was none of the player's: what was shown before, and then.
    std::optional<std::pair<PanelItem, PanelItem>> m_ledOn;
};

}  // namespace zorna
