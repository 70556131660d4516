#pragma once

#include "ui/navigation/headers/LobbyHeader.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

/// The base of the lobby's screens that set up its header.
class LobbyBaseSubPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT

protected:
    /// The lobby's header; none while the panels that are up have another one.
    zorna::LobbyHeader* LobbyHeader() const;
};

}  // namespace zorna
