#pragma once

#include <QVariantList>

#include "core/time/NextEnd.h"
#include "lifeforms/records/LifeformResearch.h"
#include "lifeforms/screens/evolution/TierFace.h"
#include "ui/frame/panels/CurrentPlanetPanel.h"

namespace zorna {

class LifeformController;
class LifeformReset;
class LifeformTechSelection;
class LifeformUpgrade;
class LifeformsModel;
class ResourcesModel;
class StaticSettingsModel;
class TechnologyModel;
class ToolTipController;

/// What the people of the current planet research: three tiers of slots, and below them what can be done with the one
/// that is chosen.
class Techtree : public CurrentPlanetPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LifeformTechSelection* selection MEMBER m_selection)
    Q_PROPERTY(zorna::LifeformUpgrade* upgrade MEMBER m_upgrade)
    Q_PROPERTY(zorna::LifeformReset* reset MEMBER m_reset)
    /// `TierFace` each.
    Q_PROPERTY(QVariantList tiers MEMBER m_tiers NOTIFY Changed)
    Q_PROPERTY(zorna::Techtree::ViewType view MEMBER m_view NOTIFY Changed)
    /// Why there is no research here; empty when there is.
    Q_PROPERTY(QString notice MEMBER m_notice NOTIFY Changed)
    Q_PROPERTY(QString noticeSprite MEMBER m_noticeSprite NOTIFY Changed)
    /// The player can build something that makes research possible.
    Q_PROPERTY(bool canBuild MEMBER m_canBuild NOTIFY Changed)
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)
    Q_PROPERTY(QString problem MEMBER m_problem NOTIFY Changed)

public:
    enum class ViewType { None, Selection, Upgrade, Reset };
    Q_ENUM(ViewType)

    void UpdateHeader(BaseHeader& header) override;
    void InitializeSubPanel() override;

    Q_INVOKABLE void PressSlot(int tier, int slot);
    Q_INVOKABLE void OpenTier(int tier);
    /// Shows what can be done with a whole tier, or goes back from there to its slots.
    Q_INVOKABLE void ToggleResetDisplay(int tier);
    Q_INVOKABLE void ShowResearchBuilding();
    Q_INVOKABLE void Load(bool tellsFailure = false);

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    /// Everything that is shown follows from the models and from what is chosen.
    void Refresh();
    void FollowPlanet();
    void FindObstacle();
    void LeaveEmptyPlanet();
    const LifeformResearchTiers& Tiers() const;
    LifeformTechtreeSlotState StateOf(LifeformTierTypes tier, const LifeformResearchTierSlot& slot) const;
    /// Opens the slot of a technology that was chosen elsewhere, such as in the queue.
    void OpenChosenSlot();
    void ChooseSlot();
    void ShowCard();
    TierFace FaceOf(const LifeformResearchTier& tier) const;
    TreeSlotFace FaceOf(LifeformTierTypes tier, const LifeformResearchTierSlot& slot) const;

    Service<LifeformController> m_lifeforms{this};
    Service<const LifeformsModel> m_model{this};
    Service<TechnologyModel> m_technologies{this};
    Service<const ResourcesModel> m_resources{this};
    Service<const StaticSettingsModel> m_rules{this};
    Service<ToolTipController> m_toasts{this};
    LifeformTechSelection* m_selection = nullptr;
    LifeformUpgrade* m_upgrade = nullptr;
    LifeformReset* m_reset = nullptr;
    QVariantList m_tiers;
    ViewType m_view = ViewType::None;
    QString m_notice;
    QString m_noticeSprite;
    QString m_problem;
    bool m_canBuild = false;
    bool m_hasFailed = false;
    Subscription m_fetch;
    NextEnd m_nextChange{[this] { Load(); }};
    LifeformTierTypes m_tier = LifeformTierTypes::TierOne;
    /// The planet to which the choices below belong.
    std::int64_t m_planetId = 0;
    /// The chosen slot; 0 for none.
    std::int32_t m_slot = 0;
    bool m_isResetting = false;
    /// The player has just opened the screen and not seen the tree yet.
    bool m_isArriving = false;
    /// The tier has no technologies: they cannot be reset, only restored.
    bool m_isReset = false;
};

}  // namespace zorna
