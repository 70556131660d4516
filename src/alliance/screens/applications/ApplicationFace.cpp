#include "alliance/screens/applications/ApplicationFace.h"

#include "alliance/records/AllianceApplications.h"
#include "core/formatting/Dates.h"
#include "messages/reports/ReportTexts.h"

namespace zorna {
namespace {

/// A closed row shows two lines.
constexpr qsizetype kPreviewLength = 200;

}  // namespace

ApplicationFace::ApplicationFace(const ApplicationResult& application)
    : Person(application.Player)
    , Date(QString::fromStdString(ToShortDateStringWithCulture(application.CreationDate)))
    , Text(QString::fromStdString(ReportTexts::FromPlayer(application.Text)))
    , Preview(QString::fromStdString(application.Text).left(kPreviewLength).simplified())
    , CanAccept(application.Can(ApplicationAction::Accept))
    , CanReject(application.Can(ApplicationAction::Reject))
    , CanReport(application.Can(ApplicationAction::Report)) {}

}  // namespace zorna

#include "moc_ApplicationFace.cpp"
