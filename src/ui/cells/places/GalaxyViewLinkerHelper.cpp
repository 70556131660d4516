#include "ui/cells/places/GalaxyViewLinkerHelper.h"

#include "core/formatting/Coordinates.h"
#include "ui/cells/places/IGalaxyWindow.h"

namespace zorna {

GalaxyViewLinkerHelper& GalaxyViewLinkerHelper::SetGalaxyCoordinates(const std::optional<Coordinate>& place) {
    if (std::exchange(m_place, place) != place) {
        emit PlaceChanged();
    }
    return *this;
}

void GalaxyViewLinkerHelper::JumpToGalaxyView() {
    if (IGalaxyWindow* galaxy = IGalaxyWindow::FindCurrent(); galaxy != nullptr && m_place) {
        galaxy->Show(*m_place);
    }
}

QString GalaxyViewLinkerHelper::Place() const { return QString::fromStdString(FormatWithBrackets(m_place)); }

void GalaxyViewLinkerHelper::SetPlace(const QString& place) {
    QString digits = place;
    digits.remove('[').remove(']');
    SetGalaxyCoordinates(TryParseCoordinate(digits.toStdString()));
}

}  // namespace zorna

#include "moc_GalaxyViewLinkerHelper.cpp"
