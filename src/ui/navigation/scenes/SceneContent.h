#pragma once

#include <QQuickItem>
#include <map>
#include <memory>

#include "core/container/Container.h"
#include "core/enums/Unknown.h"
#include "shell/scenes/SceneManager.h"

class QQmlComponent;
class QQmlEngine;
class QQuickWindow;

namespace zorna {

/// What a scene is made of.
struct SceneRecipe {
    /// The file of its look, in the program's resources.
    const char* Look;
    /// Binds the services that live as long as the scene.
    void (*Install)(Container& services, QQuickItem& scene);
    /// Ends what is still under way in the scene, while all its services are there.
    void (*End)(Container& services) = nullptr;
    /// The scene to which most players go from here. Its look is read while they are busy with this one.
    Scene Next = kUnknown<Scene>;
};

/// Makes scenes and puts them into the app's window, one at a time, each with a container of its own.
class SceneContent final : public ISceneContent {
public:
    using Recipes = std::map<Scene, SceneRecipe>;

    SceneContent(Container& project, QQmlEngine& engine, QQuickWindow& window, Recipes recipes);
    ~SceneContent() override;

    /// Shows the scene that the app starts with.
    void Begin(Scene scene);
    /// Takes down the scene that is up, before the services that it uses go.
    void Clear();

    Task<> Load(Scene scene, std::function<void(float)> onProgress) override;
    void Activate() override;
    void QuitApp() override;

private:
    struct Made;
    std::unique_ptr<Made> Make(Scene scene, QQmlComponent& look);
    /// Makes the space that lies behind the scenes from the second one on; the first comes up by itself.
    void MakeSpace();

    Container& m_project;
    QQmlEngine& m_engine;
    QQuickWindow& m_window;
    Recipes m_recipes;
    std::unique_ptr<QQuickItem> m_space;
    std::unique_ptr<Made> m_shown;
    /// A scene that is loaded and waits to take the place of the one on screen.
    std::unique_ptr<Made> m_loaded;
    /// The look of the next scene. The engine remembers what it has read of it as long as this object is there.
    std::unique_ptr<QQmlComponent> m_next;
    std::stop_source m_end;
};

/// Binds a service that stands in the scene's look.
template <class T>
Bound<T> BindFromScene(Container& services, QQuickItem& scene) {
    return services.Bind<T>([&scene]() -> T& {
        auto* root = qobject_cast<T*>(&scene);
        T* found = root != nullptr ? root : scene.findChild<T*>();
        if (found == nullptr) {
            throw std::logic_error("the scene's look has no " + NameOf(KeyOf<T>()));
        }
        return *found;
    });
}

}  // namespace zorna
