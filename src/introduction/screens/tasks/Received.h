#pragma once

#include <QVariant>

#include "introduction/records/Reward.h"

namespace zorna {

class ModalFactory;

/// What a task or a chapter brings, as `RewardLine` takes it.
QVariantList FacesOf(const std::vector<ImmersivePlayerIntroduction::Reward>& rewards);
/// Shows the player what he has just received.
void ShowReceived(ModalFactory& modals, const std::vector<ImmersivePlayerIntroduction::Reward>& rewards);

}  // namespace zorna
