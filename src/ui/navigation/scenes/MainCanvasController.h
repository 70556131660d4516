#pragma once

#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"

namespace zorna {

class GameManager;

/// Tells a scene's canvas how far the scene's data are.
class MainCanvasController {
public:
    explicit MainCanvasController(GameManager& gameManager)
        : m_gameManager(gameManager) {}

    Observable<Unit> OnInitialDataLoaded() const { return m_onInitialDataLoaded; }
    Observable<Unit> OnAllDataLoaded() const { return m_onAllDataLoaded; }

    void SetInitialDataLoaded() const { m_onInitialDataLoaded.OnNext({}); }
    void SetAllDataLoaded() const;

    /// While the introduction of a first login is on screen.
    ReactiveProperty<bool> IsPlayerIntroductionShown;

private:
    GameManager& m_gameManager;
    Subject<Unit> m_onInitialDataLoaded;
    Subject<Unit> m_onAllDataLoaded;
};

}  // namespace zorna
