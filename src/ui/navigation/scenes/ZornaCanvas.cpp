#include "ui/navigation/scenes/ZornaCanvas.h"

namespace zorna {

void ZornaCanvas::Toggle(QQuickItem* part, bool isShown) {
    if (part != nullptr) {
        part->setVisible(isShown);
    }
}

}  // namespace zorna

#include "moc_ZornaCanvas.cpp"
