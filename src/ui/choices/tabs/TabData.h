#pragma once

#include "core/results/Localizable.h"

namespace zorna {

struct TabData {
    /// The screen's own number for the tab.
    std::int64_t TabId = 0;
    std::string TabLocKey;
    TextParameters TabLocParams;
    bool IsUnreadIndicatorShown = false;
    std::int64_t UnreadBadgeValue = 0;
    bool operator==(const TabData&) const = default;
};

}  // namespace zorna
