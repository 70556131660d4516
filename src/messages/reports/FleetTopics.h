#pragma once

#include "core/results/Localizable.h"

namespace zorna {

struct Message;

/// What rows say of fleets that tell more than names and places.
namespace FleetTopics {

Localizable Return(const Message& message);
Localizable Transport(const Message& message);
Localizable Recycle(const Message& message);
Localizable RecycleDarkMatter(const Message& message);
Localizable Recover(const Message& message);
Localizable Destroy(const Message& message);
Localizable EventPlanet(const Message& message);
Localizable UnionInvite(const Message& message);

}  // namespace FleetTopics
}  // namespace zorna
