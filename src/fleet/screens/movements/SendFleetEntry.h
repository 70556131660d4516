#pragma once

#include "core/time/Clock.h"
#include "fleet/screens/movements/FleetFace.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class FleetActions;
class FleetOverview;

/// A fleet under way in the list of all: where it is, when it arrives, and what the player may do with it. It follows
/// its place in the list.
class SendFleetEntry : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(SendFleetEntryBase)
    Q_PROPERTY(zorna::FleetOverview* panel MEMBER m_panel)
    Q_PROPERTY(int position READ Position WRITE SetPosition)
    Q_PROPERTY(zorna::FleetFace fleet MEMBER m_face NOTIFY FleetChanged)
    Q_PROPERTY(bool open READ IsOpen NOTIFY FleetChanged)
    /// The fleet is being called back.
    Q_PROPERTY(bool busy READ IsBusy NOTIFY FleetChanged)
    Q_PROPERTY(bool spying READ IsSpying NOTIFY FleetChanged)
    /// Where the fleet is between its ends, from 0 to 1.
    Q_PROPERTY(double place READ Place NOTIFY TimesChanged)
    /// The fleet moves so fast that each second shows.
    Q_PROPERTY(bool quick READ IsQuick NOTIFY FleetChanged)
    // These are durations, or times of day
    Q_PROPERTY(QString arrival READ Arrival NOTIFY TimesChanged)
    /// Empty for a fleet on its way home, and for one that stays.
    Q_PROPERTY(QString homecoming READ Homecoming NOTIFY TimesChanged)
    Q_PROPERTY(QString clock READ ClockTime NOTIFY FleetChanged)
    Q_PROPERTY(QString recallText READ RecallText NOTIFY TimesChanged)

public:
    Q_INVOKABLE void Toggle();
    /// To be called with each step of its unfolding.
    Q_INVOKABLE void KeepInSight();
    Q_INVOKABLE void ToggleTimes();
    Q_INVOKABLE void Recall();
    Q_INVOKABLE void WriteMessage();
    Q_INVOKABLE void Spy();
    Q_INVOKABLE void OpenUnion();

signals:
    void FleetChanged();
    void TimesChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    int Position() const { return m_position; }
    void SetPosition(int position);
    bool IsOpen() const;
    bool IsBusy() const;
    bool IsSpying() const;
    double Place() const { return m_group ? m_group->Place() : 0; }
    bool IsQuick() const;
    QString Arrival() const;
    QString Homecoming() const;
    QString ClockTime() const;
    QString RecallText() const;
    QString TextOf(std::optional<TimePoint> time) const;
    void Update();

    Service<FleetActions> m_actions{this};
    FleetOverview* m_panel = nullptr;
    int m_position = -1;
    std::optional<FleetGroup> m_group;
    FleetFace m_face;
    Subscription m_growth;
    /// The player has unfolded this row. One that the list makes or uses again for the same fleet unfolds by itself.
    bool m_isUnfolded = false;
};

}  // namespace zorna
