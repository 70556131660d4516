#pragma once

#include <QVariantList>

#include "lifeforms/records/LifeformResearch.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class LifeformController;
class ModalFactory;
class PlanetModel;
class PlayerModel;
class Purchases;
class StaticSettingsModel;

/// What can be chosen for a slot of the research tree that is free.
class LifeformTechSelection : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(LifeformTechSelectionBase)
    // `OptionFace` each
    Q_PROPERTY(QVariantList guaranteed MEMBER m_guaranteed NOTIFY Changed)
    Q_PROPERTY(QVariantList random MEMBER m_random NOTIFY Changed)
    Q_PROPERTY(bool hasPeople MEMBER m_hasPeople NOTIFY Changed)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)
    /// An order that fills the slot is under way.
    Q_PROPERTY(bool busy MEMBER m_isBusy NOTIFY Changed)
    /// The number of the slot. The introduction asks for a certain one.
    Q_PROPERTY(int slot MEMBER m_slot NOTIFY Changed)

public:
    void Show(LifeformTierTypes tier, std::int32_t slot, bool hasPeople);
    Q_INVOKABLE void Load();
    Q_INVOKABLE void Choose(int option);
    Q_INVOKABLE void LetChanceDecide();
    Q_INVOKABLE void BuyWithArtifacts(int option);
    Q_INVOKABLE void Explain(bool isRandom, int option);

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    using Option = LifeformTechtreeSelectOptionTechnology;
    const std::vector<Option>& OptionsOf(LifeformTechtreeSlotSelectionOptionTypes type) const;
    /// How a technology that chance may bring can be bought with artifacts; nothing when it cannot.
    const Option* FindForArtifacts(const Option& random) const;
    void ShowOptions();

    Service<LifeformController> m_lifeforms{this};
    Service<const PlanetModel> m_planet{this};
    Service<const PlayerModel> m_player{this};
    Service<const StaticSettingsModel> m_rules{this};
    Service<Purchases> m_purchases{this};
    Service<ModalFactory> m_modals{this};
    LifeformTierTypes m_tier = LifeformTierTypes::Unknown;
    std::int32_t m_slot = 0;
    LifeformTechtreeSelectOptions m_options;
    QVariantList m_guaranteed;
    QVariantList m_random;
    Subscription m_fetch;
    bool m_hasPeople = false;
    bool m_isLoading = false;
    bool m_hasFailed = false;
    bool m_isBusy = false;
};

}  // namespace zorna
