#include <QtQml/private/qqmlmetatype_p.h>
#include <fmt/format.h>

#include <QQmlEngine>
#include <QTest>
#include <set>

#include "api/records/Language.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/localization/WordTables.h"
#include "fleet/controllers/WreckFieldController.h"
#include "fleet/controllers/WreckFieldResponse.h"
#include "planet/controllers/PlanetController.h"
#include "tests/ClientTest.h"
#include "tests/Dialogs.h"
#include "tests/ScreenFit.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

constexpr QSize kSmallest(320, 568);

struct Words {
    std::string Name;
    std::string Language;
    double TextScale;
    std::vector<QSize> Devices{kSmallest, {390, 844}, {844, 390}, {1024, 768}};
    bool HasDialogs = true;
};

/// All languages but the two that are tried on every device, in large letters on the smallest one.
std::vector<Words> OtherLanguages() {
    std::vector<Words> others;
    for (const Language::Codes& codes : Language::SupportedLanguages) {
        if (codes.isoCode != "en-GB" && codes.isoCode != "de-DE") {
            std::string name(codes.isoCode);
            std::erase(name, '-');
            others.push_back({std::move(name), std::string(codes.isoCode), 1.3, {kSmallest}, false});
        }
    }
    return others;
}

/// The class of a dialog, whatever its look adds.
std::string ClassOf(const QObject& dialog) {
    const QMetaObject* type = dialog.metaObject();
    while (!QByteArrayView(type->className()).startsWith("zorna::")) {
        type = type->superClass();
    }
    return type->className();
}

/// Those that looks can be made for.
std::set<std::string> AllDialogs() {
    std::set<std::string> all;
    for (const QQmlType& type : QQmlMetaType::qmlTypes()) {
        const QMetaObject* meta = type.metaObject();
        if (meta != nullptr && meta->inherits(&ModalWindow::staticMetaObject) && !type.elementName().isEmpty()) {
            all.insert(meta->className());
        }
    }
    return all;
}

/// Walks through all screens and dialogs of the game, on small and large devices, upright and on their side.
struct FittingTest : ClientTest, testing::WithParamInterface<Words> {
    void Expect(const QQuickItem& part, const std::string& name) {
        const QSize device = Client->Window().size();
        if (qEnvironmentVariableIsSet("ZORNA_PICTURES")) {
            Screen::Draw(Client->Window(), fmt::format("{}-{}-{}", GetParam().Name, device.width(), name));
        }
        for (const std::string& fault : FindWhatDoesNotFit(part)) {
            ADD_FAILURE() << name << " at " << device.width() << " x " << device.height() << ": " << fault;
        }
    }
    /// On the home planet, also in its dock.
    void LeaveWrecks() {
        const auto leave = [](practice::World& world) {
            world.Planets.Find(1).WreckField = practice::Json(world.Planets.Find(6).WreckField);
        };
        Server.Visit(leave);
        Results(Get<WreckFieldController>().Repair());
        Server.Visit(leave);
        Results(Get<PlanetController>().UpdateCurrentPlanet());
    }
};

TEST_P(FittingTest, EveryScreenFitsEveryDevice) {
    OpenWithHeldClock();
    Client->Services().Get<ILocalizationProvider>().UpdateDisplayLanguage(GetParam().Language);
    EnterGame();
    StopRefreshing();
    AwaitAnswers();
    WordTables::SelectLanguage(GetParam().Language);
    Client->Window().showNormal();
    Screen::StandStill(*qmlEngine(Client->Window().contentItem()->childItems().constLast()), GetParam().TextScale);
    LeaveWrecks();
    const auto panels = Get<PanelList>().Panels;
    std::set<std::string> dialogs;
    for (const QSize& device : GetParam().Devices) {
        Client->Window().resize(device);
        for (const PanelConfig& panel : panels) {
            Get<IPanelControl>().GoTo(panel.Type);
            QTest::qWait(1);
            AwaitAnswers();
            QTest::qWait(1);
            Expect(*Client->Window().contentItem(), std::string(panel.View));
        }
        if (GetParam().HasDialogs) {
            VisitDialogs(*this, [&](const ModalWindow& dialog) {
                dialogs.insert(ClassOf(dialog));
                Expect(dialog, ClassOf(dialog));
            });
        }
    }
    if (GetParam().HasDialogs) {
        EXPECT_EQ(dialogs, AllDialogs());
    }
}

INSTANTIATE_TEST_SUITE_P(
    Languages, FittingTest, testing::ValuesIn(OtherLanguages()), [](const auto& words) { return words.param.Name; });
INSTANTIATE_TEST_SUITE_P(Words, FittingTest,
    testing::Values(Words{"English", "en-GB", 1}, Words{"GermanInLargeLetters", "de-DE", 1.3}),
    [](const auto& words) { return words.param.Name; });

}  // namespace
}  // namespace zorna
