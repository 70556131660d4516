#include "app/bootstrap/GameSceneBootStrapper.h"

#include "account/controllers/GameController.h"
#include "account/controllers/SettingsController.h"
#include "account/controllers/UserController.h"
#include "api/staticdata/StaticEndpointController.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "app/bootstrap/StartUp.h"
#include "core/enums/App.h"
#include "core/logging/CrashHandler.h"
#include "core/sprites/ISpriteProvider.h"
#include "core/tasks/TaskExtensions.h"
#include "core/tasks/TaskRunner.h"
#include "core/time/FrameLoop.h"
#include "fleet/controllers/FleetController.h"
#include "introduction/models/TutorialModel.h"
#include "messages/controllers/MessageController.h"
#include "planet/controllers/PlanetController.h"
#include "player/controllers/PlayerController.h"
#include "player/models/PlayerModel.h"
#include "shell/content-update/AddressableManager.h"
#include "shell/scenes/SceneManager.h"
#include "shop/controllers/ShopController.h"
#include "social/controllers/ConversationController.h"
#include "ui/frame/panels/GameScenePanelControl.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {
namespace {

constexpr const char* kErrorCodeGameVersionDataLoad = "E_CODE_GAME_VERSION_DATA_LOAD";
constexpr const char* kErrorCodeInitialData = "E_CODE_INITIAL_DATA_LOAD";
constexpr const char* kErrorCodeStaticData = "E_CODE_STATIC_DATA_LOAD";
constexpr const char* kErrorCodeDynamicData = "E_CODE_DYNAMIC_DATA_LOAD";

constexpr StaticSet kPlayerIntroductionChapters{
    "playerIntroductionChapters", "immersivePlayerIntroduction/chapters", "E_PLAYER_INTRODUCTION_CONVERSION_FAILED"};

}  // namespace

GameSceneBootStrapper::GameSceneBootStrapper(Services& services)
    : m_with(services) {
    services.Scenes.CurrentScene()
        .Filter([](Scene scene) { return scene == Scene::GameScene; })
        .Subscribe([this](Scene) { FireAndForget(FetchData()); })
        .AddTo(m_lifetime);
}

Task<> GameSceneBootStrapper::FetchData() {
    if (m_with.Content.State().Value() != AddressableState::Updated) {
        const std::stop_token token = m_with.Tokens.Token();
        co_await m_with.Content.TryUpdate(token);
        ThrowIfCancelled(token);
    }
    if (!co_await JoinServer()) {
        m_with.Scenes.LoadScene(Scene::MainScene);
        co_return;
    }
    if (!co_await FetchInitialData()) {
        co_return;
    }
    m_with.Cache.ValidateStaticDataCache();
    m_with.Canvas.SetInitialDataLoaded();
    if (!co_await FetchStaticData()) {
        co_return;
    }
    if (co_await FetchDynamicData()) {
        m_with.Canvas.SetAllDataLoaded();
        // The shop has its items when the player comes to see them.
        m_with.Shop.UpdateShopItems();
    }
}

Task<bool> GameSceneBootStrapper::JoinServer() {
    if (m_with.Users.HasGameSession()) {
        co_return true;
    }
    const std::stop_token token = m_with.Tokens.Token();
    std::vector<Step> ways{AsSuccessOrError([this] { return m_with.Users.JoinLastPlayedServer(); })};
    if (!m_with.User.HasAtLeastOneAccount()) {
        // On any other server the player needs a new account, which only newcomers get. If the answer to an order for
        // one was lost, there may be an account by now: until that is known, no server is joined.
        ways.push_back(AsSuccessOrError([this] {
            return m_with.Users.IsCreatingAccount().WhenFalse().Take(1).Map(
                [](bool) -> SuccessOrError<> { return false; });
        }));
        ways.push_back(AsSuccessOrError([this] {
            return m_with.User.HasAtLeastOneAccount() ? m_with.Users.JoinLastPlayedServer()
                                                      : m_with.Users.JoinPreferredServer();
        }));
    }
    for (const Step& join : ways) {
        const SuccessOrError<> result = co_await StartUp::ResultOf(join(token), token);
        if (result.IsSuccess()) {
            co_return true;
        }
    }
    CrashHandler::CaptureMessage("[GameSceneBootStrapper] failed to join server");
    co_return false;
}

Task<bool> GameSceneBootStrapper::FetchInitialData() {
    const std::stop_token token = m_with.Tokens.Token();
    const Step version = AsSuccessOrError<GameVersion>(
        [this](std::stop_token ct) { return m_with.GameRequests.GetGameVersionAsync(std::move(ct)); });
    if (const SuccessOrError<> result = co_await StartUp::ResultOf(version(token), token); !result.IsSuccess()) {
        ShowFailure(kErrorCodeGameVersionDataLoad);
        co_return false;
    }
    const std::vector<Step> steps{
        AsSuccessOrError([this](std::stop_token) { return m_with.Sprites.LoadAtlases(); }),
        [this](std::stop_token ct) { return m_with.GameRequests.GetApiSecurityTokenAsync(std::move(ct)); },
        [this](std::stop_token ct) { return m_with.StaticData.GetStaticSettingsAsync(std::move(ct)); },
        AsSuccessOrError([this] { return m_with.Settings.UpdateGameSettings(); }),
    };
    const SuccessOrError<> result = co_await StartUp::ResultOf(TaskRunner().RunSequential(steps, token, true), token);
    if (result.IsSuccess()) {
        co_return true;
    }
    if (result.Error().ResponseCode() == 404) {
        StartUp::ShowFailure(m_with.Modals, m_with.Game, {"General.MaintenanceNotice"});
    } else if (result.Error().IsUnAuthorizedError()) {
        StartUp::ShowFailure(m_with.Modals, m_with.Game, {"General.CouldNotCreateGameSession"});
    } else {
        ShowFailure(kErrorCodeInitialData);
    }
    co_return false;
}

Task<bool> GameSceneBootStrapper::FetchStaticData() {
    const std::stop_token token = m_with.Tokens.Token();
    SuccessOrError<> result = co_await StartUp::ResultOf(m_with.StaticData.LoadSets(token), token);
    if (result.IsSuccess() && m_with.StaticSettings.IsTutorialSupported().Value()) {
        const auto store = [&model = m_with.Tutorial](StaticPlayerIntroductionChapters read) {
            model.SetStaticChapters(std::move(read));
        };
        result = co_await StartUp::ResultOf(
            m_with.StaticData.Load<StaticPlayerIntroductionChapters>(kPlayerIntroductionChapters, store, token), token);
    }
    if (!result.IsSuccess()) {
        ShowFailure(kErrorCodeStaticData);
    }
    co_return result.IsSuccess();
}

Task<bool> GameSceneBootStrapper::FetchDynamicData() {
    const std::stop_token token = m_with.Tokens.Token();
    const Task<> fetching = m_with.Players.UpdatePlayerAsync();
    // The first screens are made while the server prepares its answer, which takes longer.
    const Subscription making = EndOfFrame().Subscribe([this](std::int64_t) { m_with.Screens.MakeFirstScreens(); });
    co_await fetching;
    ThrowIfCancelled(token);
    // Everything else belongs to the player, so it is read only when he is known.
    bool isLoaded = m_with.Player.Player().Value().has_value();
    if (isLoaded) {
        const std::vector<Step> steps{
            AsSuccessOrError([this] { return m_with.Planets.UpdateBuildList(); }),
            AsSuccessOrError([this] { return m_with.Planets.UpdateTechnologies(); }),
            AsSuccessOrError([this] { return m_with.Fleets.UpdateFleetOperations(); }),
            AsSuccessOrError([this] { return m_with.Messages.UpdateMessageCategories(); }),
            AsSuccessOrError([this] { return m_with.Conversations.UpdateDirectConversationStats(); }),
        };
        const SuccessOrError<> result = co_await StartUp::ResultOf(TaskRunner().RunParallel(steps, token), token);
        isLoaded = result.IsSuccess();
    }
    if (!isLoaded) {
        ShowFailure(kErrorCodeDynamicData);
    }
    co_return isLoaded;
}

void GameSceneBootStrapper::ShowFailure(const char* code) const {
    StartUp::ShowFailure(m_with.Modals, m_with.Game, "GameSceneBootStrapper", code);
}

}  // namespace zorna
