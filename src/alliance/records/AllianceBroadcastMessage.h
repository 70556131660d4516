#pragma once

#include "messages/records/Recipients.h"

namespace zorna {

/// A circular message to ranks and members of the alliance.
struct AllianceBroadcastMessage {
    std::string Text;
    zorna::Recipients Recipients;
    bool operator==(const AllianceBroadcastMessage&) const = default;
};

}  // namespace zorna
