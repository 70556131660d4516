#include <QQmlEngine>
#include <QTest>

#include "api/records/Language.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/localization/WordTables.h"
#include "tests/ClientTest.h"
#include "tests/ScreenFit.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

constexpr QSize kSmallest(320, 568);

struct Words {
    std::string Name;
    std::string Language;
    double TextScale;
    std::vector<QSize> Devices{kSmallest, {390, 844}, {844, 390}, {1024, 768}};
};

/// All languages but the two that are tried on every device, in large letters on the smallest one.
std::vector<Words> OtherLanguages() {
    std::vector<Words> others;
    for (const Language::Codes& codes : Language::SupportedLanguages) {
        if (codes.isoCode != "en-GB" && codes.isoCode != "de-DE") {
            std::string name(codes.isoCode);
            std::erase(name, '-');
            others.push_back({std::move(name), std::string(codes.isoCode), 1.3, {kSmallest}});
        }
    }
    return others;
}

/// Walks through all screens of the game, on small and large devices, upright and on their side.
struct FittingTest : ClientTest, testing::WithParamInterface<Words> {};

TEST_P(FittingTest, EveryScreenFitsEveryDevice) {
    OpenWithHeldClock();
    Client->Services().Get<ILocalizationProvider>().UpdateDisplayLanguage(GetParam().Language);
    EnterGame();
    StopRefreshing();
    AwaitAnswers();
    WordTables::SelectLanguage(GetParam().Language);
    Client->Window().showNormal();
    Screen::StandStill(*qmlEngine(Client->Window().contentItem()->childItems().constLast()), GetParam().TextScale);
    const auto panels = Get<PanelList>().Panels;
    for (const QSize& device : GetParam().Devices) {
        Client->Window().resize(device);
        for (const PanelConfig& panel : panels) {
            Get<IPanelControl>().GoTo(panel.Type);
            QTest::qWait(1);
            AwaitAnswers();
            QTest::qWait(1);
            for (const std::string& fault : FindWhatDoesNotFit(Client->Window())) {
                ADD_FAILURE() << panel.View << " at " << device.width() << " x " << device.height() << ": " << fault;
            }
        }
    }
}

INSTANTIATE_TEST_SUITE_P(
    Languages, FittingTest, testing::ValuesIn(OtherLanguages()), [](const auto& words) { return words.param.Name; });
INSTANTIATE_TEST_SUITE_P(Words, FittingTest,
    testing::Values(Words{"English", "en-GB", 1}, Words{"GermanInLargeLetters", "de-DE", 1.3}),
    [](const auto& words) { return words.param.Name; });

}  // namespace
}  // namespace zorna
