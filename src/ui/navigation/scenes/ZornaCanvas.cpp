#include "ui/navigation/scenes/ZornaCanvas.h"

namespace zorna {

void ZornaCanvas::UpdateMainBackgroundSprite(const QString& newSprite) {
    m_mainBackground = newSprite;
    emit MainBackgroundChanged();
}

void ZornaCanvas::Toggle(QQuickItem* part, bool isShown) {
    if (part != nullptr) {
        part->setVisible(isShown);
    }
}

}  // namespace zorna

#include "moc_ZornaCanvas.cpp"
