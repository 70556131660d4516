#pragma once

#include "fleet/models/ISendFleetViewModel.h"

namespace zorna {

/// A fleet that flies without cargo, for the widgets and dialogs that send one of their own.
class PlainSendFleetViewModel final : public ISendFleetViewModel {
public:
    PlainSendFleetViewModel();

    void Reset() override;
    std::optional<std::string> ToJson() const override;

private:
    Lifetime m_lifetime;
};

}  // namespace zorna
