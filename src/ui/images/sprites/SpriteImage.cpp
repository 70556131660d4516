#include "ui/images/sprites/SpriteImage.h"

namespace zorna {

constexpr int kUsualSize = 24;

SpriteImage::SpriteImage(QQuickItem* parent)
    : DrawnImage(parent) {
    SetSize(kUsualSize);
}

void SpriteImage::SetSprite(const std::optional<Sprite>& sprite) {
    SetName(sprite ? QString::fromStdString(sprite->Name) : QString());
}

void SpriteImage::SetName(const QString& name) {
    if (m_name != name) {
        m_name = name;
        emit NameChanged();
        Refresh();
    }
}

void SpriteImage::SetColor(const QColor& color) {
    if (m_color != color) {
        m_color = color;
        emit ColorChanged();
        Refresh();
    }
}

QUrl SpriteImage::Source() const {
    if (m_name.isEmpty()) {
        return {};
    }
    QUrl source("image://sprites");
    source.setPath('/' + m_name + (m_color.isValid() ? "/" : ""));
    if (m_color.isValid()) {
        source.setFragment(m_color.name(m_color.alpha() < 255 ? QColor::HexArgb : QColor::HexRgb).mid(1));
    }
    return source;
}

}  // namespace zorna

#include "moc_SpriteImage.cpp"
