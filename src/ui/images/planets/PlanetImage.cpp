#include "ui/images/planets/PlanetImage.h"

namespace zorna {

void PlanetImage::SetLook(const QString& look) {
    if (m_look != look) {
        m_look = look;
        emit LookChanged();
        Refresh();
    }
}

QUrl PlanetImage::Source() const {
    QUrl source;
    if (!m_look.isEmpty()) {
        source.setUrl("image://planets");
        source.setPath('/' + m_look);
    }
    return source;
}

}  // namespace zorna

#include "moc_PlanetImage.cpp"
