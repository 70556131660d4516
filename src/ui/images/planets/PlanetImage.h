#pragma once

#include "ui/images/DrawnImage.h"

namespace zorna {

/// Shows a planet or moon: `Planet { look: "terra-4711"; size: 44 }`. `NameOfPlanet` gives the look of one by its id
/// and temperature; any other text, such as the name of a picture that the server gives, is a planet too.
class PlanetImage : public DrawnImage {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(QString look READ Look WRITE SetLook NOTIFY LookChanged)

public:
    QString Look() const { return m_look; }
    void SetLook(const QString& look);

signals:
    void LookChanged();

protected:
    /// The address of the picture; none while nobody sees it.
    QUrl Source() const override;
    QSize PixelsFor(qreal ratio) const override;
    QSize RoughPixelsFor(QSize pixels) const override;

    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    QString m_look;
};

}  // namespace zorna
