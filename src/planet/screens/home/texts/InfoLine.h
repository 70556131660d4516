#pragma once

#include <QVariant>

#include "planet/screens/home/texts/ToneText.h"

namespace zorna {

/// A line that names something and tells it.
class InfoLine {
    Q_GADGET
    Q_PROPERTY(QString textKey MEMBER m_textKey CONSTANT)
    Q_PROPERTY(QString text MEMBER m_text CONSTANT)
    Q_PROPERTY(zorna::Tones::Tone tone MEMBER m_tone CONSTANT)

public:
    InfoLine() = default;
    InfoLine(const char* textKey, const ToneText& text)
        : m_textKey(textKey)
        , m_text(QString::fromStdString(text.Text))
        , m_tone(text.Tone) {}

private:
    QString m_textKey;
    QString m_text;
    Tone m_tone = Tone::Plain;
};

}  // namespace zorna
