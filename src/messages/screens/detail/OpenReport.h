#pragma once

#include "messages/screens/combat/CombatFace.h"
#include "messages/screens/detail/ReportFace.h"
#include "messages/screens/espionage/EspionageFace.h"
#include "messages/screens/list/MessageFace.h"

namespace zorna {

/// A message as its kind shows it when it is open.
class OpenReport {
    Q_GADGET
    QML_VALUE_TYPE(openReport)
    /// Which of the faces below is shown: "row", "plain", "combat" or "espionage"; empty for no message.
    Q_PROPERTY(QString look MEMBER Look)
    /// A message that its row tells in full has no other look, but can still be the neighbour of others.
    Q_PROPERTY(zorna::MessageFace row MEMBER Row CONSTANT)
    Q_PROPERTY(zorna::ReportFace plain MEMBER Plain CONSTANT)
    Q_PROPERTY(zorna::CombatFace combat MEMBER Combat CONSTANT)
    Q_PROPERTY(zorna::EspionageFace espionage MEMBER Espionage CONSTANT)

public:
    OpenReport() = default;
    bool operator==(const OpenReport&) const = default;
    OpenReport(const Message& message, bool hasLifeforms);

    QString Look;
    MessageFace Row;
    ReportFace Plain;
    CombatFace Combat;
    EspionageFace Espionage;
};

}  // namespace zorna
