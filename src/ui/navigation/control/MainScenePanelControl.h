#pragma once

#include "core/enums/PanelEnum.h"
#include "ui/navigation/control/PanelControl.h"
#include "ui/navigation/control/PanelStack.h"

namespace zorna {

class BaseSubPanel;

/// The way between the lobby's screens. Sub panels share one slot; a panel with a header of its own takes the place of
/// the whole frame.
class MainScenePanelControl : public PanelControl {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* fullScreenContentHolder MEMBER m_fullScreenContentHolder)

public:
    /// One panel: the one on screen, or one to return to.
    struct PanelStackItem final : IPanelItem {
        explicit PanelStackItem(PanelEnum backItem = PanelEnum::Unknown)
            : BackItem(backItem) {}
        bool IsEmpty() const override { return BackItem == PanelEnum::Unknown; }
        bool Contains(PanelEnum panel) const override { return panel == BackItem; }
        bool Equals(const IPanelItem& other) const override { return other.Contains(BackItem); }
        PanelEnum BackItem;
    };

    using PanelControl::PanelControl;

    const ReactiveProperty<PanelItem>& CurrentSubPanelType() const override { return m_currentSubPanelType; }
    void ClearGoBackTargets() override { m_panelStack.Clear(); }

protected:
    std::vector<PanelEnum> CurrentBackTarget() const override;
    bool Transition(PanelEnum panelType, PanelEnum backTargetOverride) override;
    bool TransitionBack() override;
    void Forget(const std::vector<PanelEnum>& finished) override;

private:
    PanelEnum CurrentPanelType() const;
    BasePanel* CurrentPanel() const;
    PanelEnum BackTargetFrom(BasePanel* current, PanelEnum backTargetOverride) const;
    void Switch(BasePanel* from, BasePanel& to);
    void ShowSubPanel(BaseSubPanel* from, BaseSubPanel& to);
    void ShowFullPanel(BasePanel& panel);

    PanelStack<PanelEnum> m_panelStack{35};
    ReactiveProperty<PanelItem> m_currentSubPanelType{PanelItem(std::make_shared<PanelStackItem>())};
    QQuickItem* m_fullScreenContentHolder = nullptr;
    BaseSubPanel* m_currentFullScreenPanel = nullptr;
};

}  // namespace zorna
