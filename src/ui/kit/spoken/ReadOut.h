#pragma once

#include <optional>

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
    /// Whether readers are led back now. What has begun since then does so when it ends.
    bool End();

private:
    std::optional<Foothold> m_before;
    QPointer<QQuickItem> m_place;
};

}  // namespace zorna
