#include "ui/kit/spoken/Unheard.h"

namespace zorna {

Unheard::Unheard(QQuickItem* parent)
    : Component(parent) {
    connect(this, &Unheard::CoveredChanged, this, &Unheard::Follow);
}

void Unheard::Follow() {
    if (m_isCovered && IsEnabledInHierarchy()) {
        m_silence.Inside(*parentItem());
    } else {
        m_silence.End();
    }
}

}  // namespace zorna

#include "moc_Unheard.cpp"
