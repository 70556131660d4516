#include "messages/screens/detail/OpenReport.h"

#include "messages/records/Message.h"
#include "messages/reports/MessageKind.h"
#include "messages/reports/ReportPage.h"
#include "messages/screens/list/MessageFace.h"

namespace zorna {

OpenReport::OpenReport(const Message& message, bool hasLifeforms) {
    const MessageKind& kind = MessageKind::Of(message);
    if (kind.Look == MessageKind::Looks::Combat) {
        Look = "combat";
        Combat = CombatFace(message);
    } else if (kind.Look == MessageKind::Looks::Espionage) {
        Look = "espionage";
        Espionage = EspionageFace(message, hasLifeforms);
    } else {
        // One that its row tells in full can still be the neighbour of others.
        Look = "plain";
        Plain = ReportFace(message, kind.Page != nullptr ? kind.Page(message) : ReportPage());
        if (kind.Page == nullptr) {
            Plain.Add(MessageFace(message).Table);
        }
    }
}

}  // namespace zorna

#include "moc_OpenReport.cpp"
