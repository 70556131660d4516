#pragma once

#include <QObject>
#include <QVariantList>

#include "player/records/PlayerProfile.h"

namespace zorna {

/// What `Standing` shows of one ranking.
class StandingFace {
    Q_GADGET
    Q_PROPERTY(QString sprite MEMBER m_sprite CONSTANT)
    /// The name of the group that the ranking belongs to, if any.
    Q_PROPERTY(QString group MEMBER m_group CONSTANT)
    Q_PROPERTY(QString name MEMBER m_name CONSTANT)
    // These are empty until the server tells them
    Q_PROPERTY(QString points MEMBER m_points CONSTANT)
    Q_PROPERTY(QString rank MEMBER m_rank CONSTANT)
    /// Where the rank goes: 1 up, -1 down, 0 stable.
    Q_PROPERTY(int trend MEMBER m_trend CONSTANT)

public:
    StandingFace() = default;
    explicit StandingFace(const DashboardData& section);
    bool operator==(const StandingFace&) const = default;

private:
    QString m_sprite;
    QString m_group;
    QString m_name;
    QString m_points;
    QString m_rank;
    int m_trend = 0;
};

/// A profile's figures in the order in which they are shown.
struct Dashboard {
    explicit Dashboard(const PlayerProfile& profile);

    /// The counts, `name` and `amount` each.
    QVariantList Counts;
    /// Rankings that belong together: a list of `StandingFace` each.
    QVariantList Standings;
};

}  // namespace zorna
