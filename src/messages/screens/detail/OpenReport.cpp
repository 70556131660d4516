#include "messages/screens/detail/OpenReport.h"

#include "messages/records/Message.h"
#include "messages/reports/MessageKind.h"
#include "messages/reports/ReportPage.h"

namespace zorna {

OpenReport::OpenReport(const Message& message, bool hasLifeforms) {
    const MessageKind& kind = MessageKind::Of(message);
    if (kind.Look == MessageKind::Looks::Combat) {
        Look = "combat";
        Combat = CombatFace(message);
    } else if (kind.Look == MessageKind::Looks::Espionage) {
        Look = "espionage";
        Espionage = EspionageFace(message, hasLifeforms);
    } else if (kind.Page != nullptr) {
        Look = "plain";
        Plain = ReportFace(message, kind.Page(message));
    } else {
        Look = "row";
        Row = MessageFace(message);
    }
}

}  // namespace zorna

#include "moc_OpenReport.cpp"
