#pragma once

namespace zorna {

/// Loads what a scene needs before its first screen can open, and tells the scene's `MainCanvasController`.
class ISceneBootstrapper {
public:
    virtual ~ISceneBootstrapper() = default;
    virtual void FetchData() = 0;
};

}  // namespace zorna
