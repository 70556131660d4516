#include "ui/images/narrator/NarratorImage.h"

namespace zorna {

NarratorImage::NarratorImage(QQuickItem* parent)
    : DrawnImage(parent) {
    connect(this, &NarratorImage::Changed, this, &NarratorImage::Refresh);
}

QUrl NarratorImage::Source() const {
    return QUrl(QStringLiteral("image://narrator/%1%2")
            .arg(m_isRound ? QStringLiteral("round") : QStringLiteral("free"),
                m_isSpeaking ? QStringLiteral("-speaking") : QString()));
}

}  // namespace zorna

#include "moc_NarratorImage.cpp"
