#include "tests/shot/Settle.h"

#include <QTest>

#include "api/requests/RequestCollection.h"
#include "core/enums/App.h"
#include "shell/scenes/SceneManager.h"
#include "tests/PracticeClient.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {

void Settle(PracticeClient& client, std::chrono::milliseconds motion) {
    const auto move = [&] { QTest::qWait(static_cast<int>(motion.count())); };
    move();
    if (client.Client->Services().Get<SceneManager>().CurrentScene().Value() == Scene::GameScene) {
        client.Await("the answers", [&] { return client.Get<RequestCollection>().Count() == 0; });
    }
    Screen::AwaitPictures(client.Client->Window());
    move();
}

}  // namespace zorna
