#pragma once

#include "player/records/ClassActivation.h"
#include "ui/cells/offers/Purchases.h"

namespace zorna {

/// The offer of switching a class this way, with the price in its caption.
OfferedAction Offer(const ClassActivationMethod& method);

/// What the player is asked when he switches a class this way, his own or his alliance's, and what he reads then.
/// `offer` names it among all that is being bought.
Purchase ToPurchase(const ClassActivationMethod& method, const std::string& className, std::string offer);

}  // namespace zorna
