#include "ui/images/sprites/SpriteImage.h"

#include "ui/images/sprites/SpriteTable.h"

namespace zorna {
namespace {

constexpr int kUsualSize = 24;

QString Digits(const QColor& color) {
    return color.name(color.alpha() < 255 ? QColor::HexArgb : QColor::HexRgb).mid(1);
}

}  // namespace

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

void SpriteImage::SetLowerColor(const QColor& color) {
    if (m_lowerColor != color) {
        m_lowerColor = color;
        emit ColorChanged();
        Refresh();
    }
}

QColor SpriteImage::Tint() const {
    const SpriteLook* look = SpriteTable::BuiltIn().Find(m_name.toStdString());
    return look != nullptr ? look->Tint : QColor();
}

QUrl SpriteImage::Source() const {
    if (m_name.isEmpty()) {
        return {};
    }
    QUrl source("image://sprites");
    source.setPath('/' + m_name + (m_color.isValid() ? "/" : ""));
    if (m_color.isValid()) {
        source.setFragment(Digits(m_color) + (m_lowerColor.isValid() ? '-' + Digits(m_lowerColor) : QString()));
    }
    return source;
}

}  // namespace zorna

#include "moc_SpriteImage.cpp"
