#include "core/enums/SpaceObjects.h"
#include "ui/frame/header/GameHeader.h"
#include "ui/frame/menu/GameBottomButton.h"
#include "ui/frame/tests/GameFrame.h"
#include "ui/images/fonts/Fonts.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

struct Device {
    const char* Name;
    QSize Size;
    bool HasWholeMenu;
};
constexpr std::array kDevices{Device{"small", {320, 568}, false}, Device{"usual", {390, 844}, false},
    Device{"landscape", {844, 390}, false}, Device{"tablet", {820, 1180}, true},
    Device{"tablet-landscape", {1180, 820}, true}};

struct LooksTest : GameFrameTest, testing::WithParamInterface<Device> {
    LooksTest() {
        [[maybe_unused]] static const bool hasFonts = (LoadFonts(), true);
        Screen::StandStill(Engine);
        Window.setColor(QColor("#060A12"));
        Window.resize(GetParam().Size);
        Rest();
    }
    void Draw(const std::string& name) { Screen::Draw(Window, "frame-" + name + "-" + GetParam().Name); }
};

TEST_P(LooksTest, TheFrameFitsTheScreen) {
    auto& header = *Frame->property("header").value<GameHeader*>();
    header.TitleTextField()->SetText("Aurelia");
    header.DetailTextField()->SetText("[4:221:7]");
    const QRectF screen({}, QSizeF(GetParam().Size));
    const auto isWhole = [&](const QQuickItem* item) {
        return screen.contains(item->mapRectToScene(item->boundingRect()));
    };
    Draw("closed");
    EXPECT_TRUE(isWhole(&header));
    const auto entries = ShownBelow<GameBottomButton>(*Frame);
    EXPECT_EQ(std::ranges::all_of(entries, isWhole), GetParam().HasWholeMenu);
    Game.Targets = std::vector<std::int64_t>{7};
    Frame->GoTo(kFleets);
    Rest();
    Draw("half");
    Game.Targets = std::vector<std::int64_t>();
    Settings.ShowLinearMenu() = false;
    Frame->GoTo(kPlanet);
    Rest();
    Draw("radial");
}

INSTANTIATE_TEST_SUITE_P(Devices, LooksTest, testing::ValuesIn(kDevices),
    [](const auto& device) { return "Device" + std::to_string(device.index); });

}  // namespace
}  // namespace zorna
