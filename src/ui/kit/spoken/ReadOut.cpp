#include "ui/kit/spoken/ReadOut.h"

namespace zorna {

void ReadOut::Begin(QQuickItem& place) {
    End();
    m_before = Foothold::Change({.Next = &place});
    m_place = &place;
}

void ReadOut::End() {
    if (auto before = std::exchange(m_before, std::nullopt)) {
        const Foothold inside = Foothold::Change({});
        if (inside.Next != nullptr && inside.Next != m_place) {
            // A new screen has opened behind it.
            before->Next = inside.Next;
        }
        Foothold::Change(std::move(*before));
    }
}

}  // namespace zorna
