#include "account/screens/lobby/universes/MyUniverseListEntry.h"

#include "account/controllers/UserController.h"
#include "account/screens/lobby/entrance/GameEntrance.h"
#include "account/screens/lobby/universes/UniverseOverview.h"

namespace zorna {

void MyUniverseListEntry::Init(int newIndex) {
    m_server =
        static_cast<const UniverseOverview&>(Panel()).GetFilteredAccountGroups().at(static_cast<std::size_t>(newIndex));
    Banned().Init(*m_userModel, m_server);
    ShowServer(&m_server);
}

void MyUniverseListEntry::OnServerClicked() {
    Enter([this] {
        // The question outlives this row, which may scroll out of sight before the player answers. So nothing of the
        // row is captured.
        return Panel().Entrance().EnterNewUniverse(
            [&users = *m_users, server = m_server] { return users.JoinServerAnew(server); });
    });
}

}  // namespace zorna

#include "moc_MyUniverseListEntry.cpp"
