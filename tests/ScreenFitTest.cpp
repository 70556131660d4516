#include "tests/ScreenFit.h"

#include "ui/kit/tests/KitTest.h"

namespace zorna {
namespace {

using testing::ElementsAre;
using testing::IsEmpty;
using testing::StartsWith;

struct ScreenFitTest : KitTest {
    std::vector<std::string> FaultsOf(const QByteArray& look) {
        QQuickItem& shown = Show("Column { width: 300; " + look + " }");
        const auto faults = FindWhatDoesNotFit(*Window.contentItem());
        Remove(shown);
        return faults;
    }
};

TEST_F(ScreenFitTest, FindsWhatScreenReadersDoNotTell) {
    const std::pair<const char*, const char*> faults[] = {
        {"IconButton {}", "a button has no name"},
        {"Item { Accessible.role: Accessible.EditableText }", "a field has no name"},
        {"Item { Accessible.name: '<b>Moon</b>' }", "the name \"<b>Moon</b>\" is broken"},
        {"Item { Accessible.name: '3&nbsp;ships' }", "the name \"3&nbsp;ships\" is broken"},
        {"Item { id: moon; Accessible.name: 'Moon ' + moon }", "the name \"Moon QQuickItem"},
        {"Item { Accessible.name: 'Moon ' + {} }", "the name \"Moon [object Object]\" is broken"},
        {"TextButton { text: 'Cancel' } Label { text: 'Moon' } TextButton { text: 'Cancel' }",
            "two buttons in a row are called \"Cancel\""},
        {"Column { Accessible.name: 'Mine 13'; Label { text: 'Mine' } Label { text: '3' } }",
            "\"3\" is not told, but \"Mine 13\""},
        {"Item { width: 99; height: 50; TextButton { text: 'Moon' } Item { width: 99; height: 50; Accessible.role: "
         "Accessible.Grouping } }",
            "TextButton \"Moon\" is hidden from a finger that explores"},
    };
    for (const auto& [look, fault] : faults) {
        EXPECT_THAT(FaultsOf(look), ElementsAre(StartsWith(fault))) << look;
    }
    EXPECT_THAT(FaultsOf(R"(
        TextButton { text: "Cancel" }
        TextButton { text: "Cancel"; interactable: false }
        TextButton { text: "Cancel"; visible: false }
        TextButton { text: "Cancel"; Accessible.ignored: true }
        Column {
            Accessible.name: "Metal mine, 3分"
            Label { markup: "3 <b>METAL</b>" }
            Label { text: "3分" }
            Label { text: "MM"; Accessible.ignored: true }
        }
        Label { text: "a < b & c" })"),
        IsEmpty());
}

}  // namespace
}  // namespace zorna
