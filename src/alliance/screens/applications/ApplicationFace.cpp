#include "alliance/screens/applications/ApplicationFace.h"

#include <QRegularExpression>

#include "alliance/records/AllianceApplications.h"
#include "core/collections/Texts.h"
#include "core/formatting/BBCodeReplacer.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"

namespace zorna {
namespace {

/// In one line, without what its tags do to it.
QString BeginningOf(const std::string& written) {
    static const QRegularExpression kTags("<[^>]*>");
    constexpr std::size_t kLength = 200;
    QString text = QString::fromStdString(BBCodeReplacer::GetParsedString(BeginOf(written, kLength)));
    return QString::fromStdString(UnescapeMarkup(text.remove(kTags).simplified().toStdString()));
}

}  // namespace

ApplicationFace::ApplicationFace(const ApplicationResult& application)
    : Person(application.Player)
    , Date(QString::fromStdString(ToShortDateStringWithCulture(application.CreationDate)))
    , Text(QString::fromStdString(application.Text))
    , Preview(BeginningOf(application.Text))
    , CanAccept(application.Can(ApplicationAction::Accept))
    , CanReject(application.Can(ApplicationAction::Reject))
    , CanReport(application.Can(ApplicationAction::Report)) {}

}  // namespace zorna

#include "moc_ApplicationFace.cpp"
