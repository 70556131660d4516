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
    constexpr int kSize = 100;
    // Chinese and Japanese break after any letter.
    static const QRegularExpression kBreak("<[^>]*>|[\\s\\-/\\x{200b}\\x{3000}-\\x{9fff}\\x{ff00}-\\x{ffef}]+");
    QFont measured = m_font;
    measured.setPixelSize(kSize);
    const QFontMetricsF metrics(measured);
    double widest = 0;
    for (const QString& word : m_text.split(kBreak, Qt::SkipEmptyParts)) {
        widest = std::max(widest, metrics.horizontalAdvance(word) / kSize);
    }
    if (std::exchange(m_width, widest) != widest) {
        emit Changed();
    }
}

}  // namespace zorna

#include "moc_WidestWord.cpp"
