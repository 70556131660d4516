#include "core/enums/PanelEnum.h"
#include "core/enums/SpaceObjects.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/GenericInfoTextModal.h"
#include "ui/navigation/modals/GenericInputTextModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/SelectionModal.h"
#include "ui/navigation/tests/Stage.h"

namespace zorna {
namespace {

constexpr const char* kLongText =
    "Fleets that are on their way when the truce begins fly on. Whoever attacks during the truce loses all ships that "
    "take part in the attack, and the alliance loses its standing.\n\nThe truce ends by itself after three days. Until "
    "then no member of the two alliances can spy on the other, trade is free of duty, and debris fields belong to "
    "those "
    "in whose system they lie. Whoever leaves an alliance during the truce is bound to it all the same.\n\nThe council "
    "of both alliances can end the truce early. All members are told twelve hours before.";

const std::map<std::string, void (*)(ModalFactory&)> kModals{
    {"question",
        [](ModalFactory& modals) {
            modals.Create<GenericYesNoModal>()
                ->SetTitle("Recall the fleet?")
                .SetContentText("It comes back with what it has loaded. The deuterium for the way is lost.")
                .Show();
        }},
    {"warning",
        [](ModalFactory& modals) {
            modals.Create<GenericYesNoModal>()
                ->SetTitle("Delete all reports?")
                .SetDestructive()
                .SetContentText("7 fleet reports move to the trash. You can bring them back for 7 days.")
                .SetYesButtonLoca("Delete")
                .SetNoButtonLoca("Keep them")
                .Show();
        }},
    {"message",
        [](ModalFactory& modals) {
            auto* modal = modals.Create<GenericBackModal>(false);
            modal->SetTitle("Your session has ended");
            modal->SetContentLocaKey("You have signed in on another device. Sign in again to go on here.");
            modal->Show();
        }},
    {"input",
        [](ModalFactory& modals) {
            auto* modal = modals.Create<GenericInputTextModal>();
            modal->SetHeaderText("Feedback").SetContentLocaKey("What can we do better?").ObserveInputLength(10, 5000);
            modal->InputField().SetText("The galaxy");
            modal->Show();
        }},
    {"text",
        [](ModalFactory& modals) {
            modals.Create<GenericInfoTextModal>()
                ->SetHeader("The truce of the three northern alliances")
                .SetContent(kLongText)
                .Show();
        }},
    {"selection",
        [](ModalFactory& modals) {
            std::vector<SelectionValue> ranks;
            for (const char* rank :
                {"Newcomer", "Trader", "Scout", "Diplomat", "Officer", "Admiral of the northern fleet", "Founder",
                    "Guest", "Veteran", "Treasurer", "Herald", "Quartermaster"}) {
                ranks.emplace_back(std::string(rank), rank);
            }
            modals.Create<SelectionModal>()
                ->SetHeader("Assign a rank")
                .SetOptions(std::move(ranks))
                .SetSelectedValue({std::string("Scout"), ""})
                .SetConfirmButtonText("Save")
                .Show();
        }},
};

struct Device {
    const char* Name;
    QSize Size;
    double TextScale;
};
constexpr std::array kScreens{Device{"small", {320, 568}, 1}, Device{"usual", {390, 844}, 1},
    Device{"large", {820, 1180}, 1}, Device{"small-large-text", {320, 568}, 1.3}};

struct LooksTest : Stage, testing::WithParamInterface<Device> {
    LooksTest()
        : Stage(GetParam().Size) {
        Screen::StandStill(Engine, GetParam().TextScale);
        Panels().GoTo(PanelEnum::Game_HomePlanet_Overview_SendFleet);
    }
    void Draw(const std::string& name) { Screen::Draw(Window, name + "-" + GetParam().Name); }
};

TEST_P(LooksTest, EveryDialogFitsTheScreen) {
    for (const auto& [name, show] : kModals) {
        show(Modals());
        Draw(name);
        SCOPED_TRACE(name);
        Screen::ExpectToFit(*Modals().CurrentModal());
        Modals().CloseAll();
    }
    Draw("panel");
    ToolTips().ShowInfoForKey("Report shared with your alliance");
    Draw("toast-info");
    Time.Advance(std::chrono::seconds(2));
    ToolTips().ShowWarningForKey("Your fleet slots are full");
    Draw("toast-warning");
    Time.Advance(std::chrono::seconds(2));
    ToolTips().ShowErrorForKey("The server did not answer. What you see is four minutes old; we keep trying.");
    Draw("toast-error");
}

INSTANTIATE_TEST_SUITE_P(Screens, LooksTest, testing::ValuesIn(kScreens),
    [](const auto& screen) { return "Screen" + std::to_string(screen.index); });

}  // namespace
}  // namespace zorna
