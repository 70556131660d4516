#pragma once

#include "ui/navigation/panels/HeaderPanel.h"

namespace zorna {

class Footer;
class IGameNews;
class ViewPlace;

/// Holds the screens of the game, and opens them for the buttons of its menus.
class GameOverview : public HeaderPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Footer* footer MEMBER m_footer)
    /// The place of the menu behind the header's left button.
    Q_PROPERTY(zorna::ViewPlace* sideMenu MEMBER m_sideMenu)

public:
    bool SimpleButtonPressHandler(ButtonType type) override;

private:
    void OnLeftSideMenuClicked();

    Service<const IGameNews> m_news{this};
    Service<const PanelList> m_screens{this};
    Footer* m_footer = nullptr;
    ViewPlace* m_sideMenu = nullptr;
};

}  // namespace zorna
