#pragma once

#include "ui/navigation/panels/BaseHeader.h"
#include "ui/navigation/panels/BasePanel.h"

namespace zorna {

/// The base of every screen that is laid into a slot of its scene.
class BaseSubPanel : public BasePanel {
    Q_OBJECT
    QML_ELEMENT

public:
    /// Where the panel stands among the others.
    const PanelConfig& Place() const { return Configuration(); }
    DisplayOption Option() const { return Configuration().Option; }
    FooterOption Footer() const { return Configuration().Footer; }

    /// Runs each time before the panel is shown in its slot.
    virtual void InitializeSubPanel() {}
    /// Puts the scene's header into the state that this screen needs. Unless a screen overrides it, the header shows
    /// the name by which menus lead here, if there is one.
    virtual void UpdateHeader(BaseHeader& header);

protected:
    /// Updates the header when the screen's title has changed, if the header belongs to this screen now.
    void RefreshHeader();
    /// The game's header; none in a scene with another header.
    IGameHeader* GameHeader() const;
    /// Shows the header of the game's main screens. `None` leaves its right button as it is.
    void EnableGameHeader(ButtonType rightButton);
    /// Shows the plain header with a title.
    void EnableBasicHeader(ButtonType rightButton);
    /// Shows the plain header with the ways back and home, as most screens need it.
    void ShowBasicHeader(BaseHeader& header, const Localizable& title);

private:
    void EnableHeader(IGameHeader::HeaderType type, ButtonType rightButton);
};

}  // namespace zorna
