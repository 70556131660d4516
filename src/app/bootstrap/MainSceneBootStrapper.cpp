#include "app/bootstrap/MainSceneBootStrapper.h"

#include "account/session/DeviceIdProvider.h"
#include "account/session/SessionTokenProvider.h"
#include "app/bootstrap/StartUp.h"
#include "core/logging/Log.h"
#include "core/sprites/ISpriteProvider.h"
#include "core/storage/IGameInstallationProvider.h"
#include "core/tasks/TaskExtensions.h"
#include "core/tasks/TaskRunner.h"
#include "shell/analytics/IEventTrackingProvider.h"
#include "shell/content-update/AddressableManager.h"
#include "shell/localization/LocalizationProvider.h"
#include "shell/localization/RemoteWords.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {
namespace {

constexpr const char* kErrorCodeInitialData = "E_CODE_INITIAL_DATA_LOAD";

/// Reads what the last run has left. The key store may take its time: the scene can be gone by then.
Task<> OpenAccount(SessionTokenProvider& lobbySession, DeviceIdProvider& deviceId) {
    if (lobbySession.IsLoaded()) {
        co_return;
    }
    co_await deviceId.Initialize();
    co_await lobbySession.Initialize();
}

}  // namespace

MainSceneBootStrapper::MainSceneBootStrapper(ISpriteProvider& sprites, ModalFactory& modalFactory,
    GameManager& gameManager, AddressableManager& addressableManager, const ContentStore& content,
    const MainCanvasController& canvasController, IEventTrackingProvider& eventTracking,
    IGameInstallationProvider& installation, LocalizationProvider& localization, SessionTokenProvider& lobbySession,
    DeviceIdProvider& deviceId)
    : m_sprites(sprites)
    , m_modalFactory(modalFactory)
    , m_gameManager(gameManager)
    , m_addressableManager(addressableManager)
    , m_content(content)
    , m_canvasController(canvasController)
    , m_eventTracking(eventTracking)
    , m_installation(installation)
    , m_localization(localization)
    , m_lobbySession(lobbySession)
    , m_deviceId(deviceId) {}

void MainSceneBootStrapper::FetchData() { FireAndForget(Fetch(m_end.get_token())); }

Task<> MainSceneBootStrapper::Fetch(std::stop_token token) {
    if (m_addressableManager.State().Value() != AddressableState::Updated) {
        co_await m_addressableManager.TryUpdate(token);
        ThrowIfCancelled(token);
    }
    if (co_await FetchInitialData(token)) {
        m_canvasController.SetInitialDataLoaded();
        m_canvasController.SetAllDataLoaded();
    }
}

Task<bool> MainSceneBootStrapper::FetchInitialData(std::stop_token token) {
    Log("Game Installation ID is: " + m_installation.InstallationId());
    const std::vector<Step> steps{
        AsSuccessOrError([this](std::stop_token) { return m_eventTracking.Initialize(); }),
        AsSuccessOrError([this](std::stop_token) { return m_sprites.LoadAtlases(); }),
        AsSuccessOrError([this](std::stop_token step) { return m_localization.InitializeAsync(std::move(step)); }),
        AsSuccessOrError([this](std::stop_token step) { return UseRemoteWords(m_content, std::move(step)); }),
        AsSuccessOrError([this](std::stop_token) { return OpenAccount(m_lobbySession, m_deviceId); }),
    };
    const SuccessOrError<> result = co_await StartUp::ResultOf(TaskRunner().RunParallel(steps, token), token);
    if (!result.IsSuccess()) {
        StartUp::ShowFailure(m_modalFactory, m_gameManager, "MainSceneBootStrapper", kErrorCodeInitialData);
    }
    co_return result.IsSuccess();
}

}  // namespace zorna
