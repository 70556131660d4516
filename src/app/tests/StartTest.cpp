#include <gtest/gtest.h>

#include <QDir>
#include <QTest>

#include "app/App.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "practice/PracticeServer.h"
#include "practice/World.h"
#include "practice/tests/TestFolder.h"
#include "ui/kit/components/Injects.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {
namespace {

using practice::kContentFilePath;

/// The whole client, as the player starts it, against a practice server.
struct StartTest : testing::Test {
    StartTest() {
        Server.Visit([](practice::World& world) {
            world.Content.Files = practice::SectorCharts();
            world.Content.Files["words/en-GB.txt"] = "Lobby.ContentIsUpToDate = Fresh from the server\n";
        });
        const auto at = Server.At();
        for (const auto& [name, value] :
            {std::pair("ZORNA_CONTENT", at.Content), {"ZORNA_LOBBY", at.Lobby}, {"ZORNA_GAME", at.GameServers},
                {"ZORNA_AUTHORITY", Server.Trust().Authority.string()}, {"XDG_DATA_HOME", Folder.Path.string()}}) {
            qputenv(name, QByteArray::fromStdString(value));
        }
    }

    bool Sees(const std::string& text) {
        return QTest::qWaitFor([&] { return Find(text) != nullptr; }, 10'000);
    }
    LocalizedTextField* Find(const std::string& text) {
        for (auto* label : ShownBelow<LocalizedTextField>(*Client->Window().contentItem())) {
            if (label->text().toStdString() == text) {
                return label;
            }
        }
        return nullptr;
    }
    void Press(const std::string& text) {
        const auto* label = Find(text);
        QTest::mouseClick(
            &Client->Window(), Qt::LeftButton, {}, label->mapToScene(label->boundingRect().center()).toPoint());
    }
    /// Keeps pictures of what is in sight, in three sizes, in the folder that ZORNA_PICTURES names.
    void Draw(const QString& name) {
        const QString folder = qEnvironmentVariable("ZORNA_PICTURES");
        for (const QSize size : {QSize(320, 568), QSize(820, 1180), QSize(390, 844)}) {
            if (!folder.isEmpty()) {
                Client->Window().resize(size);
                QTest::qWait(500);
                const QString file = QString("%1-%2.png").arg(name).arg(size.width());
                Client->Window().grabWindow().save(QDir(folder).filePath(file));
            }
        }
    }

    practice::TestFolder Folder;
    practice::PracticeServer Server{Folder.Path / "server"};
    std::optional<App> Client;
};

TEST_F(StartTest, AKilledDownloadIsTriedAgainAndLeadsToTheFirstPanel) {
    const std::string files(kContentFilePath);
    Server.Disturb({.Path = files, .Times = 12});
    const int held = Server.Disturb({.Path = files, .Times = 4, .Hold = true});
    const int killed = Server.Disturb({.Path = files, .Times = 99, .Cut = true});
    Client.emplace();
    ASSERT_TRUE(Sees("50%"));
    EXPECT_NE(Find("Updating..."), nullptr);
    Draw("splash");
    Server.Release(held);
    ASSERT_TRUE(Sees("Try again"));
    Draw("failure");

    Server.Release(killed);
    Press("Try again");
    ASSERT_TRUE(Sees("Welcome, commander"));
    EXPECT_NE(Find("Fresh from the server"), nullptr);
    Draw("lobby");
}

TEST_F(StartTest, SigningOutLeadsToTheFirstPanelWhateverTheLobbySays) {
    Client.emplace();
    ASSERT_TRUE(Sees("Welcome, commander"));
    auto& panels = SceneServices::Current().Services().Get<IPanelControl>();
    panels.GoTo(PanelEnum::Lobby_Overview);
    Server.Stop();
    Client->Services().Get<SignalBus>().Fire(SignOutRequestedSignal());
    const auto isWelcomed = [&] { return panels.CurrentSubPanelType().Value().Contains(PanelEnum::Welcome); };
    EXPECT_TRUE(QTest::qWaitFor(isWelcomed));
    panels.GoBack();
    EXPECT_TRUE(isWelcomed()) << "there is no way back into the account";
}

}  // namespace
}  // namespace zorna
