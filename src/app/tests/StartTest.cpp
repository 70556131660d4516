#include <gtest/gtest.h>

#include <QDir>
#include <QTest>

#include "app/App.h"
#include "practice/PracticeServer.h"
#include "practice/World.h"
#include "practice/tests/TestFolder.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {
namespace {

using practice::kContentFilePath;

/// The whole client, as the player starts it, against a practice server.
struct StartTest : testing::TestWithParam<QSize> {
    StartTest() {
        Server.Visit([](practice::World& world) { world.Content.Files = practice::SectorCharts(); });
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
    /// Keeps a picture in the folder that ZORNA_PICTURES names.
    void Draw(const QString& name) {
        if (const QString folder = qEnvironmentVariable("ZORNA_PICTURES"); !folder.isEmpty()) {
            QTest::qWait(400);
            const QString file = QString("%1-%2.png").arg(name).arg(Client->Window().width());
            Client->Window().grabWindow().save(QDir(folder).filePath(file));
        }
    }

    practice::TestFolder Folder;
    practice::PracticeServer Server{Folder.Path / "server"};
    std::optional<App> Client;
};

TEST_P(StartTest, AKilledDownloadIsTriedAgainAndLeadsToTheFirstPanel) {
    const std::string files(kContentFilePath);
    Server.Disturb({.Path = files, .Times = 12});
    const int held = Server.Disturb({.Path = files, .Times = 4, .Hold = true});
    const int killed = Server.Disturb({.Path = files, .Times = 99, .Cut = true});
    Client.emplace();
    Client->Window().resize(GetParam());
    ASSERT_TRUE(Sees("50%"));
    EXPECT_NE(Find("Updating..."), nullptr);
    Draw("splash");
    Server.Release(held);
    ASSERT_TRUE(Sees("Try again"));
    Draw("failure");

    Server.Release(killed);
    Press("Try again");
    ASSERT_TRUE(Sees("Welcome, commander"));
    Draw("lobby");
}

INSTANTIATE_TEST_SUITE_P(Sizes, StartTest, testing::Values(QSize(320, 568), QSize(390, 844), QSize(820, 1180)));

}  // namespace
}  // namespace zorna
