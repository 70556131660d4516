#pragma once

namespace zorna {

class IConfigurationProvider;
class IGameInstallationProvider;
class ToolTipController;

/// Leads the player to the people who help, with a report on the device at hand to paste.
class SupportController {
public:
    SupportController(IGameInstallationProvider& installation, const IConfigurationProvider& configuration,
        ToolTipController& toolTips)
        : m_installation(installation)
        , m_configuration(configuration)
        , m_toolTips(toolTips) {}

    void OpenSupport();

private:
    void CollectUserData() const;

    IGameInstallationProvider& m_installation;
    const IConfigurationProvider& m_configuration;
    ToolTipController& m_toolTips;
};

}  // namespace zorna
