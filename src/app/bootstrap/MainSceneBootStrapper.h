#pragma once

#include <stop_token>

#include "core/tasks/Task.h"
#include "ui/navigation/scenes/ISceneBootstrapper.h"

namespace zorna {

class AddressableManager;
class ContentStore;
class DeviceIdProvider;
class GameManager;
class IEventTrackingProvider;
class IGameInstallationProvider;
class ISpriteProvider;
class LocalizationProvider;
class MainCanvasController;
class ModalFactory;
class SessionTokenProvider;

/// Loads what the lobby needs before its first screen.
class MainSceneBootStrapper final : public ISceneBootstrapper {
public:
    MainSceneBootStrapper(ISpriteProvider& sprites, ModalFactory& modalFactory, GameManager& gameManager,
        AddressableManager& addressableManager, const ContentStore& content,
        const MainCanvasController& canvasController, IEventTrackingProvider& eventTracking,
        IGameInstallationProvider& installation, LocalizationProvider& localization, SessionTokenProvider& lobbySession,
        DeviceIdProvider& deviceId);
    MainSceneBootStrapper(const MainSceneBootStrapper&) = delete;
    MainSceneBootStrapper& operator=(const MainSceneBootStrapper&) = delete;
    ~MainSceneBootStrapper() override { m_end.request_stop(); }

    void FetchData() override;

private:
    Task<> Fetch(std::stop_token token);
    Task<bool> FetchInitialData(std::stop_token token);

    ISpriteProvider& m_sprites;
    ModalFactory& m_modalFactory;
    GameManager& m_gameManager;
    AddressableManager& m_addressableManager;
    const ContentStore& m_content;
    const MainCanvasController& m_canvasController;
    IEventTrackingProvider& m_eventTracking;
    IGameInstallationProvider& m_installation;
    LocalizationProvider& m_localization;
    SessionTokenProvider& m_lobbySession;
    DeviceIdProvider& m_deviceId;
    std::stop_source m_end;
};

}  // namespace zorna
