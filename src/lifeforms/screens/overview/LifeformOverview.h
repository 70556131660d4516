#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

enum class LifeformTypes;

class PageSwiper;
class PlanetModel;
class PlayerModel;

/// Who could live on the current planet: every lifeform that the player has discovered, a page each.
class LifeformOverview : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::PageSwiper* swiper MEMBER m_swiper)
    /// Whether the player looks at a moon, where nobody lives.
    Q_PROPERTY(bool isOnMoon MEMBER m_isOnMoon NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

protected:
    void OnEnabled() override;

private:
    void ShowPages();
    /// Opens the page of the lifeform that lives on the current planet.
    void TurnToPlanet();

    Service<const PlanetModel> m_planet{this};
    Service<const PlayerModel> m_player{this};
    PageSwiper* m_swiper = nullptr;
    std::vector<LifeformTypes> m_types;
    bool m_isOnMoon = false;
};

}  // namespace zorna
