#pragma once

#include "account/models/IUiSettings.h"

namespace zorna {

/// The lobby has no menu to set up: what it shares with the game stands in its simplest form.
class LobbyUiSettings final : public IUiSettings {
public:
    ReactiveProperty<bool>& ShowLinearMenu() override { return m_showLinearMenu; }
    ReactiveProperty<bool>& ShowMenuLabels() override { return m_showMenuLabels; }

private:
    ReactiveProperty<bool> m_showLinearMenu;
    ReactiveProperty<bool> m_showMenuLabels;
};

}  // namespace zorna
