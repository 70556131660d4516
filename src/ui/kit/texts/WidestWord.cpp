#include "ui/kit/texts/WidestWord.h"

#include <QFontMetricsF>
#include <QRegularExpression>
#include <algorithm>
#include <utility>

namespace zorna {

void WidestWord::SetText(const QString& text) {
    m_text = text;
    Measure();
}

void WidestWord::SetFont(const QFont& font) {
    m_font = font;
    Measure();
}

void WidestWord::Measure() {
    const double widest = In(m_text, m_font);
    if (std::exchange(m_width, widest) != widest) {
        emit Changed();
    }
}

double WidestWord::In(const QString& text, const QFont& font, double least) {
    constexpr int kSize = 100;
    // Chinese and Japanese break after any letter.
    static const QRegularExpression kBreak("<[^>]*>|[\\s\\-/\\x{200b}\\x{3000}-\\x{9fff}\\x{ff00}-\\x{ffef}]+");
    QFont measured = font;
    measured.setPixelSize(kSize);
    const QFontMetricsF metrics(measured);
    double widest = 0;
    for (const QString& word : QString(text).replace("&nbsp;", QChar(QChar::Nbsp)).split(kBreak, Qt::SkipEmptyParts)) {
        // Words that cannot be wide enough are not measured, as hardly any letter is wider than high.
        if (static_cast<double>(word.size()) > least) {
            widest = std::max(widest, metrics.horizontalAdvance(word) / kSize);
        }
    }
    return widest;
}

}  // namespace zorna

#include "moc_WidestWord.cpp"
