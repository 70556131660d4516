#pragma once

#include "ui/navigation/panels/BaseHeader.h"
#include "ui/navigation/panels/BasePanel.h"

namespace zorna {

/// The base of every screen that is laid into a slot of its scene.
class BaseSubPanel : public BasePanel {
    Q_OBJECT
    QML_ELEMENT

public:
    using BasePanel::BasePanel;

    /// Where it stands among the others.
    const PanelConfig& Place() const { return Configuration(); }
    DisplayOption Option() const { return Configuration().Option; }
    FooterOption Footer() const { return Configuration().Footer; }

    /// Each time before the panel is shown in its slot.
    virtual void InitializeSubPanel() {}
    /// Puts the scene's header into the state that this screen needs. By itself it shows the name by which menus lead
    /// here, if there is one.
    virtual void UpdateHeader(BaseHeader& header);

protected:
    /// For a screen whose title has changed: updates the header if it belongs to this screen now.
    void RefreshHeader();
    /// None in a scene with another header.
    IGameHeader* GameHeader() const;
    /// The header of the game's main screens; `None` leaves its right button as it is.
    void EnableGameHeader(ButtonType rightButton);
    /// The plain header with a title.
    void EnableBasicHeader(ButtonType rightButton);
    /// What most screens need: that header with the ways back and home.
    void ShowBasicHeader(BaseHeader& header, const Localizable& title);

private:
    void EnableHeader(IGameHeader::HeaderType type, ButtonType rightButton);
};

}  // namespace zorna
