#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>
#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QAccessible>

#include "alliance/models/AllianceModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Technology.h"
#include "core/enums/Players.h"
#include "core/time/FrameLoop.h"
#include "core/time/ManualClock.h"
#include "introduction/models/HighlighterModel.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/effects/CallToActionFactory.h"
#include "ui/kit/tests/KitTest.h"
#include "ui/marks/WayToMark.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {
namespace {

using Action = ImmersivePlayerIntroduction::ActionType;

struct MarksTest : KitTest {
    MarksTest() {
        Player own;
        own.HomePlanetId = 1;
        own.CurrentPlanetId = 1;
        Players.PlayerResponse = SuccessOrError<Player>(own);
    }
    void Ask(ImiAction action) { Model.TrackedAction = std::make_shared<const ImiAction>(std::move(action)); }
    bool IsMarked(const char* name) { return Marks.HasCallToAction(Find<QQuickItem>(name)); }

    void Pass(Milliseconds time) {
        for (; time > Milliseconds::zero(); time -= Milliseconds(10)) {
            Time.Advance(Milliseconds(10));
            Frames.RunFrame();
        }
    }

    static std::shared_ptr<const Static::Technology> Technology(std::int64_t id) {
        auto technology = std::make_shared<Static::Technology>();
        technology->Id = id;
        return technology;
    }

    ManualClock Time;
    FrameLoop Frames;
    AllianceModel Alliance;
    StaticSettingsModel Settings;
    PlayerModel Players{Alliance, Settings};
    ReactiveProperty<bool> IsShown{true};
    HighlighterModel Model{Players, IsShown};
    CallToActionFactory Marks;
};

TEST_F(MarksTest, OnlyWhatIsAskedForIsMarked) {
    Show(R"(import Zorna.Marks
        Row {
            TextButton { objectName: "mine"; width: 80; ActionHighlighter { objectName: "row"; technology: 1; level: 3 } }
            TextButton { objectName: "cruiser"; width: 80; ActionHighlighter { ship: 206 } }
            TextButton { objectName: "rename"; width: 80; ActionHighlighter { actions: ["rename_space_object"]; goesWhenPressed: true } }
            TextButton { objectName: "planets"; width: 80; SwitchPlanetHighlighter {} }
            TextButton { objectName: "colony"; width: 80; SwitchPlanetHighlighter { planet: 2 } }
            TextButton { objectName: "freight"; width: 80; ActionHighlighter { actions: ["recall_fleet"]; mission: 3; missionAtHand: 6 } }
        })");
    const char* const names[] = {"mine", "cruiser", "rename", "planets", "colony", "freight"};
    const auto marked = [&] {
        std::string all;
        for (const char* name : names) {
            all += IsMarked(name) ? std::string(name) + " " : "";
        }
        return all;
    };
    EXPECT_EQ(marked(), "");
    Ask({.Id = 1, .Type = Action::BuildTechnology, .TechnologyDetails = Technology(1)});
    EXPECT_EQ(marked(), "mine ");
    // The mine of this level is being built already.
    Ask({.Id = 1, .Type = Action::BuildTechnology, .TechnologyDetails = Technology(1), .Level = 2});
    EXPECT_EQ(marked(), "");
    Ask({.Id = 1, .Type = Action::BuildTechnology, .TechnologyDetails = Technology(1), .Level = 3});
    EXPECT_EQ(marked(), "mine ");
    // The row shows another technology now.
    Find<QQuickItem>("row").setProperty("technology", 2);
    EXPECT_EQ(marked(), "");
    Ask({.Id = 2, .Type = Action::SendFleet, .RequiredTechnologies = {{Technology(206), 1}}});
    EXPECT_EQ(marked(), "cruiser ");
    Ask({.Id = 3, .Type = Action::RenameSpaceObject, .SpaceObjectTarget = SpaceObjectTargetTypes::Colony});
    EXPECT_EQ(marked(), "planets colony ");
    Ask({.Id = 6, .Type = Action::RecallFleet, .Mission = std::make_shared<const Static::Mission>("Transport", 3)});
    EXPECT_EQ(marked(), "freight ");
    // Any fleet will do, also the one that the player deals with.
    Ask({.Id = 7, .Type = Action::RecallFleet});
    EXPECT_EQ(marked(), "");
    Ask({.Id = 4, .Type = Action::RenameSpaceObject});
    EXPECT_EQ(marked(), "rename ");
    int presses = 0;
    QObject::connect(&Find<Pressable>("rename"), &Pressable::clicked, [&] { ++presses; });
    Press(Find<QQuickItem>("rename"));
    EXPECT_EQ(presses, 1);
    EXPECT_EQ(marked(), "");
    // The player has looked elsewhere, and what he was asked for is still to be done.
    Find<QQuickItem>("rename").setVisible(false);
    Find<QQuickItem>("rename").setVisible(true);
    EXPECT_EQ(marked(), "rename ");
    Press(Find<QQuickItem>("rename"));
    EXPECT_EQ(marked(), "");
    Ask({.Id = 5, .Type = Action::RenameSpaceObject});
    EXPECT_EQ(marked(), "rename ");
    IsShown = false;
    EXPECT_EQ(marked(), "");
}

TEST_F(MarksTest, ScreenReadersTellWhatIsAskedFor) {
    Show(R"(import Zorna.Marks
        Column {
            TextButton { objectName: "mine"; text: "Upgrade"; ActionHighlighter { technology: 1 } }
            Item {
                ActionHighlighter { technology: 1 }
                TextButton { objectName: "row"; text: "Mine" }
            }
        })");
    auto& mine = Find<QQuickItem>("mine");
    const auto told = [&](const char* name = "mine") {
        return QQuickAccessibleAttached::attachedProperties(&Find<QQuickItem>(name))->name().toStdString();
    };
    Ask({.Id = 1, .Name = "Mine, level 3", .Type = Action::BuildTechnology, .TechnologyDetails = Technology(1)});
    EXPECT_EQ(told(), "Upgrade, First steps: Mine, level 3");
    EXPECT_EQ(told("row"), "Mine, First steps: Mine, level 3");
    mine.setProperty("text", "Build");
    EXPECT_EQ(told(), "Build, First steps: Mine, level 3");
    IsShown = false;
    EXPECT_EQ(told(), "Build");
}

/// Other buttons give way to a mark, and to nothing else.
TEST_F(MarksTest, KnowsThatThePlayerIsLedElsewhere) {
    Show(R"(import Zorna.Marks
        Row {
            TextButton { ActionHighlighter { objectName: "way"; technology: 1; level: 3 } }
            TextButton { ActionHighlighter { objectName: "other"; technology: 2 } }
        })");
    const auto leadsElsewhere = [this] { return Find<QQuickItem>("way").property("leadsElsewhere").toBool(); };
    EXPECT_FALSE(leadsElsewhere());
    Ask({.Id = 1, .Type = Action::BuildTechnology, .TechnologyDetails = Technology(1), .Level = 3});
    EXPECT_FALSE(leadsElsewhere());
    Find<QQuickItem>("way").setProperty("level", 4);
    EXPECT_FALSE(leadsElsewhere());
    Find<QQuickItem>("other").setProperty("technology", 1);
    EXPECT_TRUE(leadsElsewhere());
    IsShown = false;
    EXPECT_FALSE(leadsElsewhere());
}

/// Each page of the classes has a button that is marked.
TEST_F(MarksTest, AStripMovesToAMarkOnlyWhenNoneIsInSight) {
    auto& strip = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Marks
        import Zorna.Scrolling
        BoundedScrollRect {
            width: 320; height: 200; horizontal: true; vertical: false
            content: Row {
                TextButton { width: 320; ActionHighlighter { actions: ["select_character_class"] } }
                TextButton { width: 320; ActionHighlighter { actions: ["select_character_class"] } }
                TextButton { width: 320; ActionHighlighter { actions: ["join_alliance"] } }
            }
        })"));
    Ask({.Id = 1, .Type = Action::SelectCharacterClass});
    Pass(Milliseconds(500));
    EXPECT_EQ(strip.Content()->x(), 0);
    Ask({.Id = 2, .Type = Action::JoinAlliance});
    Pass(Milliseconds(500));
    EXPECT_NEAR(strip.Content()->x(), -640, 1);
}

TEST_F(MarksTest, AnArrowLeadsToWhatIsScrolledOutOfSight) {
    auto& page = static_cast<BoundedScrollRect&>(Show(R"(import Zorna.Marks
        import Zorna.Scrolling
        BoundedScrollRect {
            width: 320; height: 200
            content: Item {
                width: 320; height: 2000
                Item { objectName: "end"; y: 1500; TextButton { ActionHighlighter { actions: ["rename_space_object"] } } }
            }
        })"));
    const auto arrow = [&]() -> const WayToMark* {
        Pass(Milliseconds(300));
        const auto* way = page.findChild<WayToMark*>();
        return way != nullptr && way->isVisible() ? way : nullptr;
    };
    EXPECT_EQ(arrow(), nullptr);
    Ask({.Id = 1, .Type = Action::RenameSpaceObject});
    ASSERT_NE(arrow(), nullptr);
    // The phone is turned, and turned back.
    page.setHeight(1700);
    EXPECT_EQ(arrow(), nullptr);
    page.setHeight(200);
    ASSERT_NE(arrow(), nullptr);
    Press(*arrow());
    EXPECT_EQ(arrow(), nullptr);
    EXPECT_NEAR(page.Content()->y(), -1425, 20);
    // The page stays where the player scrolls to.
    page.SetNormalizedPosition(0, 1);
    ASSERT_NE(arrow(), nullptr);
    EXPECT_TRUE(arrow()->property("leadsUp").toBool());
    // The look has moved the marked item to another place.
    Find<QQuickItem>("end").setParentItem(Window.contentItem());
    EXPECT_EQ(arrow(), nullptr);
    Find<QQuickItem>("end").setParentItem(page.Content());
    EXPECT_NE(arrow(), nullptr);
    Ask({.Id = 2, .Type = Action::JoinAlliance});
    EXPECT_EQ(arrow(), nullptr);
}

TEST_F(MarksTest, AScreenReaderGoesWhereTheArrowLeads) {
    QGuiApplicationPrivate::platformIntegration()->accessibility()->setActive(true);
    static QString at;
    const auto before = QAccessible::installUpdateHandler([](QAccessibleEvent* event) {
        at = event->type() == QAccessible::Focus ? event->accessibleInterface()->text(QAccessible::Name) : at;
    });
    auto& page = Show(R"(import Zorna.Marks
        import Zorna.Scrolling
        BoundedScrollRect {
            width: 320; height: 200
            content: Item {
                width: 320; height: 2000
                Label { text: "Planets" }
                TextButton { y: 1500; text: "Rename"; ActionHighlighter { actions: ["rename_space_object"] } }
            }
        })");
    Ask({.Id = 1, .Type = Action::RenameSpaceObject});
    Pass(Milliseconds(300));
    QAccessible::queryAccessibleInterface(page.findChild<WayToMark*>())
        ->actionInterface()
        ->doAction(QAccessibleActionInterface::pressAction());
    Pass(Milliseconds(500));
    emit Window.afterAnimating();
    QAccessible::installUpdateHandler(before);
    EXPECT_EQ(at, "Rename");
}

}  // namespace
}  // namespace zorna
