#pragma once

#include "app/links/IAction.h"

namespace zorna {

class ILogger;
class IPanelControl;

/// Opens a screen by its name.
class ViewAction final : public IAction {
public:
    ViewAction(IPanelControl& panelControl, ILogger& logger)
        : m_panelControl(panelControl)
        , m_logger(logger) {}

    std::string_view CommandName() const override { return "view"; }
    void Execute(const DeepLink& link) override;

private:
    IPanelControl& m_panelControl;
    ILogger& m_logger;
};

}  // namespace zorna
