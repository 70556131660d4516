#include "alliance/screens/ForumText.h"

#include <QRegularExpression>

#include "core/formatting/Markup.h"
#include "messages/reports/ReportTexts.h"

namespace zorna {

QStringList ToForumText(const std::string& written) {
    QStringList pieces;
    if (!written.empty()) {
        for (const ReportLine& piece : ReportTexts::InPieces(written, ReportTexts::FromPlayer)) {
            pieces.append(QString::fromStdString(piece.Text));
        }
    }
    return pieces;
}

QString BeginOfForumText(const QStringList& pieces) {
    static const QRegularExpression kTags("<[^>]*>");
    constexpr qsizetype kLength = 200;
    const QString text = pieces.value(0).remove(kTags).simplified().left(kLength);
    return QString::fromStdString(UnescapeMarkup(text.toStdString()));
}

}  // namespace zorna
