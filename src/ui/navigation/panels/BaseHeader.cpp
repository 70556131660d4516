#include "ui/navigation/panels/BaseHeader.h"

namespace zorna {

void BaseHeader::ToggleBackground(bool isShown) {
    if (m_background != nullptr) {
        m_background->setVisible(isShown);
    }
}

}  // namespace zorna

#include "moc_BaseHeader.cpp"
