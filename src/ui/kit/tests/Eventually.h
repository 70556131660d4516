#pragma once

#include <QTest>

#include "core/tests/Patience.h"

namespace zorna {

/// Lets the event loop run until the condition holds. False when that takes too long.
template <class F>
bool Eventually(F condition) {
    return QTest::qWaitFor(condition, static_cast<int>(std::chrono::milliseconds(kPatience).count()));
}

}  // namespace zorna
