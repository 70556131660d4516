#pragma once

#include "ui/frame/panels/CurrentPlanetPanel.h"

namespace zorna {

class BoundedScrollRect;
class FlowLayoutGroup;
class PlayerModel;

/// All planets of the player in the order that they have been given, and the way to each.
class Planets : public CurrentPlanetPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::BoundedScrollRect* scrollView MEMBER m_scrollView)
    Q_PROPERTY(zorna::FlowLayoutGroup* layout MEMBER m_layout)
    Q_PROPERTY(QVariantList planetIds MEMBER m_planetIds NOTIFY ListChanged)
    /// The planets stand in lines when there are many, else in a grid.
    Q_PROPERTY(bool inLines MEMBER m_isInLines NOTIFY ListChanged)
    Q_PROPERTY(bool sorting READ IsSorting NOTIFY SortingChanged)

public:
    /// From this number of planets and moons on, they stand in lines.
    static constexpr std::size_t PlanetAmountForListView = 9;

    Q_INVOKABLE void EnableSortMode();
    /// Keeps the order that the player has made.
    Q_INVOKABLE void DisableSortMode();

signals:
    void ListChanged();
    void SortingChanged();

protected:
    void OnEnabled() override;
    void OnDisabled() override;

private:
    bool IsSorting() const { return m_isSorting; }
    /// Leaves the planets in the order that they had.
    void CancelSorting();
    void CreateSpaceObjectEntries();
    void ShowCurrentPlanet();

    Service<const PlayerModel> m_player{this};
    BoundedScrollRect* m_scrollView = nullptr;
    FlowLayoutGroup* m_layout = nullptr;
    QVariantList m_planetIds;
    /// The planets in the order in which the player is putting them.
    std::vector<std::int64_t> m_order;
    /// Sends screen readers back to what has led them here, unless the player has gone on elsewhere.
    std::function<void()> m_leadBack;
    bool m_isInLines = false;
    bool m_isSorting = false;
};

}  // namespace zorna
