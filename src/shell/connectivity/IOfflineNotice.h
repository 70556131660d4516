#pragma once

#include "core/results/Localizable.h"

namespace zorna {

/// What the player sees while the device is offline.
class IOfflineNotice {
public:
    virtual ~IOfflineNotice() = default;
    virtual void Show() = 0;
    virtual void Close() = 0;
    /// How the search for a connection goes; nothing when the player has put the notice away.
    virtual void Tell(const Localizable& text) = 0;
    /// Whether the player has to wait for the connection.
    virtual void SetWaiting(bool isWaiting) = 0;
};

}  // namespace zorna
