#pragma once

#include <QObject>

#include "core/streams/Subscription.h"

namespace zorna {

/// Tells the player, once, that the device does not take what the app wants to keep.
class DiskNotice {
public:
    /// Can be called from any thread.
    void Report();

private:
    void Tell();

    QObject m_mainThread;
    Subscription m_later;
    bool m_isTold = false;
};

}  // namespace zorna
