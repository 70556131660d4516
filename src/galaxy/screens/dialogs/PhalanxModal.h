#pragma once

#include <QVariant>

#include "core/streams/Observable.h"
#include "core/time/Clock.h"
#include "galaxy/controllers/GalaxyResponses.h"
#include "ui/cells/places/WorldFace.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

/// A movement in the list that a phalanx gives.
class SeenFleetFace {
    Q_GADGET
    QML_VALUE_TYPE(seenFleet)
    Q_PROPERTY(QString mission MEMBER Mission)
    Q_PROPERTY(QString tone MEMBER Tone)
    /// The key of what the colour of a hostile fleet says.
    Q_PROPERTY(QString dangerKey MEMBER DangerKey)
    Q_PROPERTY(zorna::WorldFace from MEMBER From CONSTANT)
    Q_PROPERTY(zorna::WorldFace to MEMBER To CONSTANT)
    Q_PROPERTY(zorna::TimePoint end MEMBER End)
    Q_PROPERTY(QString arrival MEMBER Arrival)
    Q_PROPERTY(QString count MEMBER Count)
    Q_PROPERTY(QString speed MEMBER Speed)
    /// `UnitFace` each: the ships of each fleet, then what they carry.
    Q_PROPERTY(QVariantList units MEMBER Units)

public:
    SeenFleetFace() = default;
    bool operator==(const SeenFleetFace&) const = default;
    explicit SeenFleetFace(const Galaxy::Phalanx& seen);

    QString Mission;
    QString Tone = "chosen";
    QString DangerKey;
    WorldFace From;
    WorldFace To;
    TimePoint End;
    QString Arrival;
    QString Count;
    QString Speed;
    QVariantList Units;
};

/// What a phalanx sees. Each scan is paid for, so it scans once, and what it has seen stays until it is closed.
class PhalanxModal : public BaseModalWindow<PhalanxModal> {
    Q_OBJECT
    QML_ELEMENT
    /// `SeenFleetFace` each.
    Q_PROPERTY(QVariantList fleets MEMBER m_fleets NOTIFY Changed)
    Q_PROPERTY(bool loading MEMBER m_isLoading NOTIFY Changed)
    /// Why the list is empty.
    Q_PROPERTY(zorna::LocalizedTextField* reason MEMBER m_reason)

public:
    void Scan(const std::function<Observable<CheckPhalanxResponse>()>& scan);

private:
    void ShowResult(const std::optional<CheckPhalanxResponse>& result);

    LocalizedTextField* m_reason = nullptr;
    QVariantList m_fleets;
    bool m_isLoading = true;
};

}  // namespace zorna
