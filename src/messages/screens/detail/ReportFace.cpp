#include "messages/screens/detail/ReportFace.h"

#include "core/collections/Texts.h"
#include "messages/records/Message.h"
#include "messages/reports/MessageKind.h"
#include "messages/reports/ReportPage.h"
#include "messages/reports/ReportTexts.h"

namespace zorna {

ReportFace::ReportFace(const Message& message, const ReportPage& page)
    : Title(QString::fromStdString(
          page.Title.empty() ? ReportTexts::Say(MessageKind::Of(message).Topic(message)) : page.Title))
    , Date(QString::fromStdString(ReportTexts::TimeOf(message))) {
    for (const ReportLine& line : page.Lines) {
        Lines.append(QVariant::fromValue(ReportLineFace{QString::fromStdString(line.Text),
            QString::fromStdString(line.Sprite), line.Picture ? QVariant::fromValue(*line.Picture) : QVariant(),
            line.IsHeading, QString::fromStdString(line.Amount), QString::fromStdString(line.Lost)}));
    }
}

/// How many lines are shown at first: nobody reads hundreds of them at once, nor many screens of text.
int ReportFace::Beginning() const {
    constexpr int kMostLines = 40;
    constexpr auto kMostLetters = 2 * static_cast<qsizetype>(kLongestPiece);
    int count = 0;
    for (qsizetype letters = 0; count < std::min<qsizetype>(kMostLines, Lines.size()) && letters < kMostLetters;) {
        letters += Lines[count++].value<ReportLineFace>().Text.size();
    }
    return count;
}

}  // namespace zorna

#include "moc_ReportFace.cpp"
