#pragma once

#include <QVariantList>
#include <array>

#include "merchants/records/MerchantResponses.h"
#include "ui/cells/numbers/PlanetTechnologyItemType.h"
#include "ui/frame/panels/TitledPlanetPanel.h"
#include "ui/kit/components/FilledItems.h"

namespace zorna {

class GenericModalManager;
class MerchantController;
class PriceButton;
class Purchases;
class TechnologyModel;
class ToolTipController;
class WaitableButton;
namespace General {
class ProgressBar;
}
namespace Static {
struct Technology;
}

/// The merchant who takes ships, defences and missiles. The server names his price for exactly the units that are
/// chosen; until it has, nothing can be scrapped.
class ScrapMerchant : public TitledPlanetPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QQmlComponent* row MEMBER m_row)
    Q_PROPERTY(QQuickItem* ships MEMBER m_ships)
    Q_PROPERTY(QQuickItem* defenses MEMBER m_defenses)
    Q_PROPERTY(QQuickItem* missiles MEMBER m_missiles)
    Q_PROPERTY(zorna::General::ProgressBar* percentage MEMBER m_bargainPercentageProgress)
    Q_PROPERTY(zorna::PriceButton* bargainButton MEMBER m_bargainButton)
    Q_PROPERTY(zorna::WaitableButton* scrapButton MEMBER m_scrapButton)
    /// For ships, defences and missiles: how many are chosen ("1,040 chosen"), or else how many the planet has. Empty
    /// for a kind that the merchant does not take.
    Q_PROPERTY(QStringList counts MEMBER m_counts NOTIFY Changed)
    /// What the merchant pays: metal, crystal and deuterium.
    Q_PROPERTY(QStringList paid MEMBER m_paid NOTIFY Changed)
    /// The offer in sight was made for other ships than those that are chosen now.
    Q_PROPERTY(bool outdated READ IsOutdated NOTIFY Changed)
    /// There is no price for what is chosen, as it could not be read.
    Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)

public:
    Q_INVOKABLE void ScrapButtonClick();
    /// Asks for the merchant's price.
    Q_INVOKABLE void UpdateOfferDisplay();

protected:
    const char* TitleKey() const override { return "Merchant.Scrap.Name"; }
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    /// The chosen units in the order of the screen. Of too many, the merchant takes fewer of the one chosen last.
    struct Payload {
        std::vector<TechnologyAmountMapper> Technologies;
        std::int64_t LastTechId = 0;
        bool operator==(const Payload&) const = default;
    };

    Payload GetPayloadData() const;
    bool IsOutdated() const { return !m_offered || *m_offered != GetPayloadData(); }
    void SpawnTechnologyItems();
    /// How many of a unit the planet has.
    std::int64_t AmountOf(std::int64_t technologyId) const;
    void Fill(PlanetTechnologyItemType& item, const Static::Technology& unit) const;
    void OnItemAmountChanged(std::int64_t technologyId, std::int64_t amount);
    void BargainButtonClick();
    void UpdateAfterRetrievingOffer(const ScrapMerchantOffer& offer);
    void UpdateInformationView(const ScrapMerchantOffer& offer);
    void UpdateTechnologyView(const ScrapMerchantOffer& offer);
    void ShowCounts();
    /// Asks for the price once the player has left his choice alone.
    void AskSoon();

    Service<MerchantController> m_merchants{this};
    Service<const TechnologyModel> m_technologies{this};
    Service<Purchases> m_purchases{this};
    Service<ToolTipController> m_toasts{this};
    Service<const GenericModalManager> m_suggestions{this};
    QQmlComponent* m_row = nullptr;
    QQuickItem* m_ships = nullptr;
    QQuickItem* m_defenses = nullptr;
    QQuickItem* m_missiles = nullptr;
    General::ProgressBar* m_bargainPercentageProgress = nullptr;
    PriceButton* m_bargainButton = nullptr;
    WaitableButton* m_scrapButton = nullptr;
    /// Ships, defences and missiles.
    std::array<FilledItems<PlanetTechnologyItemType>, 3> m_items;
    /// The chosen units; the one changed last comes last.
    std::vector<TechnologyAmountMapper> m_addedTechnologies;
    /// The offer that the screen shows.
    ScrapMerchantOffer m_offer;
    /// The choice that this offer was made for.
    std::optional<Payload> m_offered;
    QStringList m_counts{"", "", ""};
    /// The price, an amount for each of `ResourceSigns.traded`.
    QStringList m_paid;
    /// The planet on which the units were chosen.
    std::int64_t m_planet = 0;
    Subscription m_asking;
    Subscription m_next;
    Lifetime m_lifetime;
    bool m_hasFailed = false;
};

}  // namespace zorna
