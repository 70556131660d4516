#include "alliance/screens/applications/ApplicationFace.h"

#include "alliance/records/AllianceApplications.h"
#include "alliance/screens/ForumText.h"
#include "core/formatting/Dates.h"

namespace zorna {

ApplicationFace::ApplicationFace(const ApplicationResult& application)
    : Person(application.Player)
    , Date(QString::fromStdString(ToShortDateStringWithCulture(application.CreationDate)))
    , Text(ToForumText(application.Text))
    , Preview(BeginOfForumText(Text))
    , CanAccept(application.Can(ApplicationAction::Accept))
    , CanReject(application.Can(ApplicationAction::Reject))
    , CanReport(application.Can(ApplicationAction::Report)) {}

}  // namespace zorna

#include "moc_ApplicationFace.cpp"
