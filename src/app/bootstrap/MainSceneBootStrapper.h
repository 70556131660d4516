#pragma once

#include <stop_token>

#include "core/tasks/Task.h"
#include "ui/navigation/scenes/ISceneBootstrapper.h"

namespace zorna {

class AddressableManager;
class MainCanvasController;

/// Loads what the lobby needs before its first screen.
class MainSceneBootStrapper final : public ISceneBootstrapper {
public:
    MainSceneBootStrapper(AddressableManager& addressableManager, const MainCanvasController& canvasController)
        : m_addressableManager(addressableManager)
        , m_canvasController(canvasController) {}
    MainSceneBootStrapper(const MainSceneBootStrapper&) = delete;
    MainSceneBootStrapper& operator=(const MainSceneBootStrapper&) = delete;
    ~MainSceneBootStrapper() override { m_end.request_stop(); }

    void FetchData() override;

private:
    Task<> Fetch(std::stop_token token);

    AddressableManager& m_addressableManager;
    const MainCanvasController& m_canvasController;
    std::stop_source m_end;
};

}  // namespace zorna
