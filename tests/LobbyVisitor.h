#pragma once

#include <QTest>

#include "account/models/UserModel.h"
#include "core/enums/App.h"
#include "tests/ClientTest.h"
#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/navigation/panels/ShownBelow.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {

inline constexpr const char* kPlay = "OverviewPanel.PlayNowButton";
inline constexpr const char* kDiscover = "OverviewPanel.PreferredServer.Button";
inline constexpr const char* kSelectUniverse = "OverviewPanel.SelectUniverse";

/// The lobby as a player finds it who has signed in before.
struct LobbyVisitor : ClientTest {
    /// Starts the app in the lobby. `arrange` sets up the lobby's world before.
    void EnterLobby(const std::function<void(practice::LobbyState&)>& arrange = [](practice::LobbyState&) {}) {
        Server.Visit([&](practice::World& world) {
            auto& lobby = world.Lobby;
            lobby.Servers.push_back({"draco", "Draco", "en-GB", 3, 2210, 6, true, true, "swift"});
            lobby.Servers.push_back({"lyra", "Lyra", "fr-FR", 120, 640, 1});
            lobby.Servers.push_back({"hydra", "Hydra", "en-GB", 9, 120, 1, true});
            arrange(lobby);
        });
        Start();
        SignIn();
        Return();
    }
    void Return() {
        Open();
        AwaitScene(Scene::MainScene);
        Await("the overview", [&] { return FindLabel(kSelectUniverse) != nullptr; });
        Sent();
    }

    const LocalizedTextField* FindLabel(const std::string& key) {
        for (const auto* label : ShownBelow<LocalizedTextField>(*Client->Window().contentItem())) {
            if (label->TextKey().toStdString() == key) {
                return label;
            }
        }
        return nullptr;
    }
    /// The button that shows the text of this key, whatever fills its placeholders.
    ButtonSimple& Button(const std::string& key) {
        const LocalizedTextField* label = FindLabel(key);
        if (label == nullptr) {
            throw std::invalid_argument("no button says " + key);
        }
        QQuickItem* item = label->parentItem();
        while (qobject_cast<ButtonSimple*>(item) == nullptr) {
            item = item->parentItem();
        }
        return *qobject_cast<ButtonSimple*>(item);
    }
    void PressButton(const std::string& key) {
        TapAt([&] {
            const auto& button = Button(key);
            return button.mapToScene(button.boundingRect().center()).toPoint();
        });
    }
    void PressText(const char* text) { Screen::Click(Client->Window(), text); }
    std::vector<std::string> Texts() { return Screen::TextsInSight(Client->Window()); }
};

}  // namespace zorna
