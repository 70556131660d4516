#include <QQmlComponent>
#include <QQuickWindow>

#include "core/enums/PanelEnum.h"
#include "core/enums/SpaceObjects.h"
#include "core/storage/IPreferences.h"
#include "shell/connectivity/IOfflineNotice.h"
#include "shell/lifecycle/GameManager.h"
#include "tests/ClientTest.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/notices/SignOutNotice.h"
#include "ui/navigation/notices/limits/OutdatedAppModal.h"
#include "ui/navigation/notices/limits/RateLimitedModal.h"
#include "ui/navigation/notices/minigame/MiniGame.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

struct Device {
    const char* Name;
    QSize Size;
};
constexpr Device kDevices[] = {{"small", {320, 568}}, {"usual", {390, 844}}, {"large", {820, 1180}}};

/// What the whole app has to tell the player, on every size of screen.
struct NoticesTest : ClientTest, testing::WithParamInterface<const char*> {
    void Check(const std::string& name) {
        for (const auto& [device, size] : kDevices) {
            SCOPED_TRACE(name + " " + device);
            Client->Window().resize(size);
            Screen::Draw(Client->Window(), name + "-" + device + "-" + GetParam());
            if (const ModalWindow* modal = Modals().CurrentModal()) {
                Screen::ExpectToFit(*modal);
            }
        }
        Modals().CloseAll();
    }
    void CheckSignOut(const std::string& name, const SignOutNotice& notice) {
        notice.Show(Modals(), Get<GameManager>());
        Check(name);
    }
    ModalFactory& Modals() { return Get<ModalFactory>(); }
};

TEST_P(NoticesTest, FitEveryScreen) {
    Open();
    Client->Services().Get<IPreferences>().Set("DisplayLanguage", std::string(GetParam()));
    Start();
    Screen::StandStill(*qmlEngine(Client->Window().contentItem()->childItems().first()));
    CheckSignOut("session", {"InvalidSessionModal.Title", {"InvalidSessionModal.Message"}});
    CheckSignOut(
        "start", {"StartUp.Failed", {"Generic.InternalErrorWithErrorCode", {"E_CODE_GAME_VERSION_DATA_LOAD"}}});
    Modals().Create<RateLimitedModal>()->SetRateLimitText("RateLimitedAppError.Error", {"7"}).Show();
    Check("pause");
    Modals().Create<OutdatedAppModal>()->Show();
    Check("outdated");
    Get<IOfflineNotice>().Show();
    Check("offline");
    Get<IPanelControl>().GoTo(PanelEnum::General_Maintenance);
    Check("maintenance");
    for (auto* game : Client->Window().contentItem()->childItems().constFirst()->findChildren<MiniGame*>()) {
        game->setVisible(true);
        game->parentItem()->property("closeButton").value<Pressable*>()->Hide();
    }
    Check("game");
}

INSTANTIATE_TEST_SUITE_P(Languages, NoticesTest, testing::Values("en-GB", "de-DE"),
    [](const auto& language) { return std::string(language.param).substr(0, 2); });

}  // namespace
}  // namespace zorna
