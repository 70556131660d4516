#include "ui/kit/spoken/ReadOut.h"

namespace zorna {

void ReadOut::Begin(QQuickItem& place) {
    End();
    m_before = Foothold::Change({.Next = &place});
}

void ReadOut::End() {
    if (auto before = std::exchange(m_before, std::nullopt)) {
        before->Since = Clock::Current().UtcNow();
        Foothold::Change(std::move(*before));
    }
}

}  // namespace zorna
