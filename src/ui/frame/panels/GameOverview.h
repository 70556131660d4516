#pragma once

#include "ui/navigation/panels/ParentPanel.h"

namespace zorna {

class Footer;
class IGameNews;

/// Holds the screens of the game, and opens them for the buttons of its menus.
class GameOverview : public ParentPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::Footer* footer MEMBER m_footer)

public:
    using ParentPanel::ParentPanel;
    void InjectDependencies(const IGameNews& news, const PanelList& screens) {
        m_news = &news;
        m_screens = &screens;
    }

    bool SimpleButtonPressHandler(ButtonType type) override;

private:
    const IGameNews* m_news = nullptr;
    const PanelList* m_screens = nullptr;
    Footer* m_footer = nullptr;
};

}  // namespace zorna
