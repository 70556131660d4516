#pragma once

#include "ui/cells/places/IGalaxyWindow.h"

namespace zorna {

class GalaxyViewModel;
class INavigation;
class SystemBrowser;

/// Leads from any coordinates on the screens to the galaxy's own.
class GalaxyWindow final : public IGalaxyWindow {
public:
    GalaxyWindow(SystemBrowser& browser, GalaxyViewModel& view, INavigation& navigation)
        : m_browser(browser)
        , m_view(view)
        , m_navigation(navigation) {}

    void Show(const Coordinate& place) override;

private:
    SystemBrowser& m_browser;
    GalaxyViewModel& m_view;
    INavigation& m_navigation;
};

}  // namespace zorna
