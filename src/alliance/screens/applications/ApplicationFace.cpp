#include "alliance/screens/applications/ApplicationFace.h"

#include "alliance/records/AllianceApplications.h"
#include "core/formatting/Dates.h"
#include "core/formatting/ForumText.h"

namespace zorna {
namespace {
constexpr std::size_t kPreviewLength = 200;
}

ApplicationFace::ApplicationFace(const ApplicationResult& application)
    : Person(application.Player)
    , Date(QString::fromStdString(ToShortDateStringWithCulture(application.CreationDate)))
    , Text(QString::fromStdString(application.Text))
    , Preview(QString::fromStdString(ForumText::InOneLine(application.Text, kPreviewLength)))
    , CanAccept(application.Can(ApplicationAction::Accept))
    , CanReject(application.Can(ApplicationAction::Reject))
    , CanReport(application.Can(ApplicationAction::Report)) {}

}  // namespace zorna

#include "moc_ApplicationFace.cpp"
