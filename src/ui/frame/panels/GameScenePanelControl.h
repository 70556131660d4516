#pragma once

#include "ui/frame/panels/GamePanels.h"
#include "ui/frame/sheet/Footer.h"
#include "ui/navigation/control/PanelControl.h"

namespace zorna {

class BaseSubPanel;
class ViewPlace;

/// The way between the screens of the game: four slots around the footer sheet, and a way back that restores all of
/// them together with the sheet.
class GameScenePanelControl : public PanelControl {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQuickItem* fixedUpperScreenContentHolder MEMBER m_fixedUpperScreenContentHolder)
    Q_PROPERTY(QQuickItem* fullScreenContentHolder MEMBER m_fullScreenContentHolder)
    Q_PROPERTY(QQuickItem* developmentContentHolder MEMBER m_developmentContentHolder)
    Q_PROPERTY(QQuickItem* baseContentHolder MEMBER m_baseContentHolder)
    Q_PROPERTY(zorna::Footer* footer MEMBER m_footer)
    /// The place of the bar above the screens of a planet.
    Q_PROPERTY(zorna::ViewPlace* planetBar MEMBER m_planetBar)
    /// The screens that the scene begins with, by their names. There is no way back from them.
    Q_PROPERTY(QString defaultBasePanel MEMBER m_defaultBaseSubPanelType)
    Q_PROPERTY(QString defaultDevelopmentPanel MEMBER m_defaultDevelopmentSubPanelType)
    /// The name of the screen that mostly comes next. It is made while the player rests on the first ones.
    Q_PROPERTY(QString likelyNextPanel MEMBER m_likelyNextPanel)
    /// The sheet opens all the way, as in a low window half of it would show next to nothing.
    Q_PROPERTY(bool opensFully READ OpensFully WRITE SetOpensFully)
    /// Whether the screen above the sheet is one of the current planet.
    Q_PROPERTY(bool isAtPlanet READ IsAtPlanet NOTIFY PanelsChanged)

public:
    /// Makes the screens that the scene begins with, out of sight. Without this call they are made when they are to be
    /// seen.
    void MakeFirstScreens() const;
    const ReactiveProperty<PanelItem>& CurrentSubPanelType() const override { return m_currentSubPanelType; }
    void ClearGoBackTargets() override { m_panelStack.Clear(); }
    const GamePanels& CurrentPanels() const { return m_currentPanels; }
    const ReactiveProperty<PanelEnum>& PanelInFront() const { return m_panelInFront; }
    /// How far the sheet opens for the base panel that is there.
    zorna::FooterOption FooterOption() const;
    /// Opens the sheet as far as its panel wants it, or closes it.
    Q_INVOKABLE void ToggleSheet();

signals:
    void PanelsChanged();

protected:
    void OnEnabled() override;
    std::vector<PanelEnum> CurrentBackTarget() const override;
    bool Transition(PanelEnum panelType, PanelEnum backTargetOverride) override;
    bool IsInFront(PanelEnum panelType) const override { return m_panelInFront.Value() == panelType; }
    bool TransitionBack() override;
    void Forget(const std::vector<PanelEnum>& finished) override;
    void Reveal(PanelEnum panelType) override;

private:
    std::vector<PanelEnum> FirstScreens() const;
    void Start();
    void MakeNextScreenAtRest();
    BaseSubPanel* SubPanel(PanelEnum panel) const;
    bool IsAtPlanet() const;
    GamePanels BackItem(BaseSubPanel& panel, PanelEnum backTargetOverride) const;
    bool IsBackTarget(const GamePanels& item) const;
    void Apply(const GamePanels& asked);
    bool OpensFully() const { return m_opensFully; }
    void SetOpensFully(bool opensFully);
    void UpdateSnaps();
    GamePanels Fitting(GamePanels panels) const;
    void SetCurrentPanels(const GamePanels& panels);
    void UpdateHolders(ContainerState footer);
    void ShowHolders();
    void Show(PanelEnum panel);
    void UpdateHeader(ContainerState footer);
    void OnFooterMoved(ContainerState state);
    QQuickItem& HolderOf(DisplayOption option) const;

    QQuickItem* m_fixedUpperScreenContentHolder = nullptr;
    QQuickItem* m_fullScreenContentHolder = nullptr;
    QQuickItem* m_developmentContentHolder = nullptr;
    QQuickItem* m_baseContentHolder = nullptr;
    Footer* m_footer = nullptr;
    ViewPlace* m_planetBar = nullptr;
    QString m_defaultBaseSubPanelType;
    QString m_defaultDevelopmentSubPanelType;
    QString m_likelyNextPanel;
    PanelStack<GamePanels> m_panelStack{100};
    QList<QPointF> m_defaultFooterSnaps;
    GamePanels m_currentPanels;
    /// The place to which the sheet is moving.
    ContainerState m_heading = ContainerState::Closed;
    ReactiveProperty<PanelEnum> m_panelInFront;
    ReactiveProperty<PanelItem> m_currentSubPanelType{PanelItem(std::make_shared<GamePanels>())};
    bool m_isStarted = false;
    bool m_opensFully = false;
    QMetaObject::Connection m_frames;
    Subscription m_rest;
    Lifetime m_lifetime;
};

}  // namespace zorna
