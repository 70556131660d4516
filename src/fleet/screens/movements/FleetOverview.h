#pragma once

#include "fleet/models/FleetGroup.h"
#include "ui/frame/panels/CurrentPlanetPanel.h"
#include "ui/scrolling/RecordRows.h"

namespace zorna {

class FleetActions;
class FleetController;
class FleetModel;
class FleetsAndExpeditionsHeader;
class LoadedList;
class SettingsModel;
class SignalBus;
class TechnologyModel;
class ToolTipController;

/// The fleets under way: a card each, or a line for each leg in the order of arrival.
class FleetOverview : public CurrentPlanetPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    Q_PROPERTY(zorna::FleetsAndExpeditionsHeader* fleetSlots MEMBER m_header)
    Q_PROPERTY(zorna::ButtonSimple* sendFleetButton MEMBER m_sendFleetButton)
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    Q_PROPERTY(bool inCards MEMBER m_isInCards NOTIFY ViewChanged)
    Q_PROPERTY(bool unfolded READ IsUnfolded NOTIFY FleetsChanged)
    /// The mission of the unfolded fleet, if it can be called back; otherwise 0.
    Q_PROPERTY(int missionAtHand READ MissionAtHand NOTIFY FleetsChanged)

public:
    const RecordRows<FleetGroup>& Fleets() const { return m_rows; }
    /// How long the fleet would fly home if it was called back now; nothing when it cannot be.
    std::optional<Milliseconds> WayHomeOf(const FleetGroup& fleet) const;
    /// Scrolls until the end of a row that has unfolded can be seen, or its heading is at the top.
    void KeepInSight(const QQuickItem& row);
    /// The id of a row, which is a fleet with all its legs, or a leg by itself.
    std::int64_t IdOf(const FleetGroup& fleet) const { return m_isInCards ? fleet.FleetId() : fleet.Current().EventId; }
    /// The id of the row that is unfolded; 0 for none.
    std::int64_t OpenRow = 0;
    /// Whether cards show times as what is left, all alike, until the client ends.
    static inline bool ShowsTimeAsCountdown = true;
    /// Lines always do.
    bool CountsDown() const { return ShowsTimeAsCountdown || !m_isInCards; }

signals:
    void ViewChanged();
    /// Tells each row to draw itself anew.
    void FleetsChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QAbstractItemModel* Rows() { return &m_rows; }
    bool IsUnfolded() const;
    int MissionAtHand() const;
    void ShowFleets();
    void FillRows(FleetGroups fleets);
    void FollowRecalled(const FleetGroups& before);
    void ShowNews();
    void LeadReaderTo(int fleet) const;
    void BringIntoSight(FleetGroups::const_iterator fleet, bool isAttack = false);

    Service<SignalBus> m_signals{this};
    Service<FleetController> m_controller{this};
    Service<const FleetModel> m_fleets{this};
    Service<const FleetActions> m_actions{this};
    Service<SettingsModel> m_settings{this};
    Service<ToolTipController> m_toasts{this};
    Service<const TechnologyModel> m_technologies{this};
    LoadedList* m_list = nullptr;
    FleetsAndExpeditionsHeader* m_header = nullptr;
    ButtonSimple* m_sendFleetButton = nullptr;
    RecordRows<FleetGroup> m_rows{[this](const FleetGroup& fleet) { return IdOf(fleet); }};
    Subscription m_placing;
    Lifetime m_lifetime;
    bool m_isInCards = true;
    /// The alarm has led here, so the attack is to be shown. True at first, when this screen could hear no alarm.
    bool m_isAttackSought = true;
};

}  // namespace zorna
