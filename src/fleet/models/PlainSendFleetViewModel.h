#pragma once

#include "fleet/models/ISendFleetViewModel.h"

namespace zorna {

/// A fleet that flies without cargo, for the widgets and dialogs that send one of their own.
class PlainSendFleetViewModel final : public ISendFleetViewModel {};

}  // namespace zorna
