#pragma once

#include "core/streams/ReactiveProperty.h"
#include "core/streams/Subject.h"

namespace zorna {

class GameCanvas;
class GameManager;
class ZornaCanvas;

/// Tells a scene's canvas how far the scene's data are.
class MainCanvasController {
public:
    MainCanvasController(GameManager& gameManager, ZornaCanvas& canvas)
        : m_gameManager(gameManager)
        , m_zornaCanvas(canvas) {}

    Observable<Unit> OnInitialDataLoaded() const { return m_onInitialDataLoaded; }
    Observable<Unit> OnAllDataLoaded() const { return m_onAllDataLoaded; }

    void SetInitialDataLoaded() const { m_onInitialDataLoaded.OnNext({}); }
    void SetAllDataLoaded() const;

    /// The root of the game; none while the lobby is up.
    GameCanvas* GetGameCanvas() const;

    /// Whether the introduction of a first login is on screen.
    ReactiveProperty<bool> IsPlayerIntroductionShown;

private:
    GameManager& m_gameManager;
    ZornaCanvas& m_zornaCanvas;
    Subject<Unit> m_onInitialDataLoaded;
    Subject<Unit> m_onAllDataLoaded;
};

}  // namespace zorna
