#pragma once

#include <optional>
#include <utility>

#include "ui/kit/spoken/Foothold.h"

namespace zorna {

/// Lets screen readers begin with the first thing in what has opened, as soon as that is there. Phones tell of it only
/// then. Afterwards they are where they were.
class ReadOut {
public:
    ReadOut() = default;
    ~ReadOut() { End(); }
    ReadOut(const ReadOut&) = delete;
    ReadOut& operator=(const ReadOut&) = delete;

    void Begin(QQuickItem& place);
    void End();
    /// Lets another one, which has begun since then, lead back to where readers were.
    void HandTo(ReadOut& next) { next.m_before = std::exchange(m_before, std::nullopt); }

private:
    std::optional<Foothold> m_before;
    QPointer<QQuickItem> m_place;
};

}  // namespace zorna
