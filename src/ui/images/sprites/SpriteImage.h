#pragma once

#include <QColor>

#include "core/sprites/ISpriteProvider.h"
#include "ui/images/DrawnImage.h"

namespace zorna {

/// Shows a sprite, crisp at every size: `Sprite { name: "metal"; size: 20 }`. Without a colour it has the sprite's own
/// tint; with a lower one as well, it goes from one to the other.
class SpriteImage : public DrawnImage {
    Q_OBJECT
    QML_NAMED_ELEMENT(Sprite)
    Q_PROPERTY(QString name READ Name WRITE SetName NOTIFY NameChanged)
    Q_PROPERTY(QColor color READ Color WRITE SetColor NOTIFY ColorChanged)
    Q_PROPERTY(QColor lowerColor READ LowerColor WRITE SetLowerColor NOTIFY ColorChanged)
    /// The colour of the sign itself, for what stands beside it.
    Q_PROPERTY(QColor tint READ Tint NOTIFY NameChanged)

public:
    explicit SpriteImage(QQuickItem* parent = nullptr);

    /// Shows a sprite, or nothing.
    void SetSprite(const std::optional<Sprite>& sprite);

    QString Name() const { return m_name; }
    void SetName(const QString& name);
    QColor Color() const { return m_color; }
    void SetColor(const QColor& color);
    QColor LowerColor() const { return m_lowerColor; }
    void SetLowerColor(const QColor& color);
    QColor Tint() const;

signals:
    void NameChanged();
    void ColorChanged();

protected:
    QUrl Source() const override;

private:
    QString m_name;
    QColor m_color;
    QColor m_lowerColor;
};

}  // namespace zorna
