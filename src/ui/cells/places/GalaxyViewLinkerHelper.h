#pragma once

#include <QString>

#include "core/values/Coordinate.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// Coordinates that open the galaxy when they are pressed. Without a place they do nothing.
class GalaxyViewLinkerHelper : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(CoordinatesLinkBase)
    /// "4:221:7", with or without brackets.
    Q_PROPERTY(QString place READ Place WRITE SetPlace NOTIFY PlaceChanged)

public:
    GalaxyViewLinkerHelper& SetGalaxyCoordinates(const std::optional<Coordinate>& place);
    void JumpToGalaxyView();

signals:
    void PlaceChanged();

protected:
    void OnButtonClicked() override { JumpToGalaxyView(); }

private:
    /// "[4:221:7]"
    QString Place() const;
    void SetPlace(const QString& place);

    std::optional<Coordinate> m_place;
};

}  // namespace zorna
