#include "ui/kit/spoken/ReadOut.h"

#include <algorithm>
#include <utility>
#include <vector>

namespace zorna {
namespace {

/// In the order in which they have begun.
std::vector<ReadOut*> s_open;

}  // namespace

void ReadOut::Begin(QQuickItem& place) {
    End();
    m_before = Foothold::Change({.Next = &place});
    m_place = &place;
    s_open.push_back(this);
}

bool ReadOut::End() {
    auto before = std::exchange(m_before, std::nullopt);
    if (!before) {
        return false;
    }
    const auto next = s_open.erase(std::ranges::find(s_open, this));
    if (next != s_open.end()) {
        (*next)->m_before = std::move(before);
        return false;
    }
    const Foothold inside = Foothold::Change({});
    if (inside.Next != nullptr && inside.Next != m_place) {
        // A new screen has opened behind it.
        before->Next = inside.Next;
    }
    Foothold::Change(std::move(*before));
    return true;
}

}  // namespace zorna
