#include <QTest>

#include "core/configuration/Configuration.h"
#include "core/configuration/IConfigurationProvider.h"
#include "ui/navigation/tests/Browser.h"
#include "ui/navigation/tests/Stage.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

struct Settings final : IConfigurationProvider {
    const Configuration* Config() const override { return &Held; }
    Configuration Held;
};

struct LinkOpenerTest : Stage {
    LinkOpenerTest() {
        Settings.Held.TrustedDomains = {"zorna.example"};
        Services.BindInstance(Settings).As<IConfigurationProvider>();
        Label = Add("import Zorna.Kit\nLabel { id: text; LinkOpener { label: text } }");
    }
    void Follow(const char* link) { emit static_cast<QQuickText*>(Label)->linkActivated(link); }

    struct Settings Settings;
    Browser Device{{"https", "http", "mailto", "ftp", "file", "zrk"}};
    QQuickItem* Label = nullptr;
};

TEST_F(LinkOpenerTest, AsksBeforeALinkLeadsToStrangers) {
    for (const char* trusted : {"https://zorna.example/news", "http://forum.zorna.example", "ftp://zorna.example/",
             "zrk://game?view=Game_Alliance"}) {
        Follow(trusted);
        EXPECT_THAT(std::exchange(Device.Opened, {}), ElementsAre(trusted));
    }
    for (const char* strange :
        {"https://notzorna.example/", "https://zorna.example@evil.example/<b>", "mailto:a@b.example"}) {
        Follow(strange);
        EXPECT_THAT(Device.Opened, IsEmpty()) << strange;
        EXPECT_THAT(TextsInSight(), Contains(HasSubstr(strange)));
        Follow("https://other.example");
        Click("Cancel");
        EXPECT_THAT(Device.Opened, IsEmpty()) << strange;
        Frames.RunFrame();
        Follow(strange);
        Click("Continue");
        EXPECT_EQ(std::exchange(Device.Opened, {}).size(), 1U) << strange;
        Frames.RunFrame();
    }
    for (const char* other : {"file:///etc/passwd", "game", "zrk://shop?view=Game_Alliance", " "}) {
        Follow(other);
        EXPECT_THAT(Device.Opened, IsEmpty()) << other;
        EXPECT_EQ(Modals().CurrentModal(), nullptr) << other;
    }
}

TEST_F(LinkOpenerTest, ALookNamesTheLinkOfAButton) {
    Add(R"(Pressable { width: 90; height: 90; LinkOpener { id: page } onClicked: page.Open("https://zorna.example") })");
    QTest::mouseClick(&Window, Qt::LeftButton, {}, {45, 45});
    EXPECT_THAT(Device.Opened, ElementsAre("https://zorna.example"));
}

TEST_F(LinkOpenerTest, OtherPlayersLeadToScreensOfTheGameOnly) {
    Label = Add("import Zorna.Kit\nLabel { id: text; LinkOpener { label: text; fromPlayer: true } }");
    for (const char* other : {"zrk://lobby?createAccount=new", "zrk://lobby?view=General_Maintenance",
             "zrk://game?view=Lobby&createAccount=new", "zrk://game://createAccount?view=Lobby",
             "zrk://lobby=createAccount=@game?view=Lobby"}) {
        Follow(other);
        EXPECT_THAT(Device.Opened, IsEmpty()) << other;
    }
    Follow("zrk://game?view=Game_Alliance");
    EXPECT_EQ(Device.Opened.size(), 1U);
}

TEST_F(LinkOpenerTest, ALongTextComesAsItIsRead) {
    QQuickItem& text = *Add("WrittenText { width: 300 }");
    const auto length = [&] { return text.property("pieces").toStringList().join("").size(); };
    const QString written = QString("word ").repeated(5000);
    text.setProperty("written", written);
    EXPECT_LT(length(), written.size());
    const auto hasMore = [&] { return text.property("more").toBool(); };
    for (int i = 0; i < 10 && hasMore(); ++i) {
        QMetaObject::invokeMethod(&text, "ShowMore");
    }
    EXPECT_EQ(length(), written.size());
    text.setProperty("written", written + "[b]!");
    EXPECT_TRUE(hasMore());
}

}  // namespace
}  // namespace zorna
