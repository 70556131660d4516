#include "ui/choices/tabs/TabBase.h"

namespace zorna {

void TabBase::SetCurrent(bool isCurrent) {
    if (m_isCurrent != isCurrent) {
        m_isCurrent = isCurrent;
        emit CurrentChanged();
    }
}

}  // namespace zorna

#include "moc_TabBase.cpp"
