#include "app/App.h"

#include <QGuiApplication>

#include "app/installers/Installers.h"
#include "core/time/ApplicationEvent.h"
#include "shell/localization/LocalizationProvider.h"
#include "ui/navigation/scenes/SceneContent.h"

namespace zorna {
namespace {

const SceneContent::Recipes kScenes{
    {Scene::Loader, {"Scenes/SplashScene.qml", InstallSplash}},
    {Scene::MainScene, {"Scenes/LobbyScene.qml", InstallLobby}},
};

/// Before the first scene's look says otherwise.
constexpr QSize kWindowSize(390, 844);
const QColor kSpace("#060A12");

void FollowPlatform(const ApplicationEvent& events) {}

}  // namespace

}  // namespace zorna
