#include "api/staticdata/records/Technology.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "planet/controllers/ConstructionManager.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/PlanetTechnology.h"
#include "tests/ClientTest.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

struct ConstructionTest : ClientTest {
    ConstructionTest() {
        Start();
        SignIn();
        Play();
        AwaitGame();
        Client->Services().Get<SignalBus>().Fire(StopBackgroundTasks());
    }
};

TEST_F(ConstructionTest, AQuestionClosesHoweverItsCommandEnds) {
    const auto astrophysics = Get<TechnologyModel>().GetStaticTechnology(124);
    BuildListEntry entry{.BuildType = {BuildTypes::Research}, .Technology = astrophysics, .ListId = 7, .Level = 3};
    const practice::Disturbance ends[] = {
        {.Times = 0}, {.Status = 409, .ErrorTypes = {"QUEUE_FULL"}}, {.Status = 200, .Body = "?"}, {.Cut = true}};
    for (practice::Disturbance end : ends) {
        ++entry.Level;
        Get<PlanetModel>().BuildList = BuildList{.Research = {entry}};
        Get<ConstructionManager>().ShowCancelBuildListEntryDialog({.Technology = astrophysics}, BuildPage::Research);
        AwaitText({"DeleteBuildListEntryModal.MessageResearch", {astrophysics->Name, entry.Level, ""}});
        end.Path = "player/me/spaceObject/current/buildList/{}/{}";
        Server.Disturb(end);
        Press({"Generic.Yes"});
        Await("the end of the question", [this] { return !Get<ModalFactory>().IsAnyOfTypeShown<GenericYesNoModal>(); });
    }
}

}  // namespace
}  // namespace zorna
