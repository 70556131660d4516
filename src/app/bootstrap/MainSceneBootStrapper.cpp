#include "app/bootstrap/MainSceneBootStrapper.h"

#include "core/tasks/TaskExtensions.h"
#include "shell/content-update/AddressableManager.h"
#include "ui/navigation/scenes/MainCanvasController.h"

namespace zorna {

void MainSceneBootStrapper::FetchData() { FireAndForget(Fetch(m_end.get_token())); }

Task<> MainSceneBootStrapper::Fetch(std::stop_token token) {
    if (m_addressableManager.State().Value() != AddressableState::Updated) {
        const Task<> updating = m_addressableManager.TryUpdate(token);
        co_await updating;
        ThrowIfCancelled(token);
    }
    m_canvasController.SetInitialDataLoaded();
    m_canvasController.SetAllDataLoaded();
}

}  // namespace zorna
