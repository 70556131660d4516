#include "ui/navigation/scenes/SceneContent.h"

#include <QCoreApplication>
#include <QQmlComponent>
#include <QQmlEngine>
#include <QQuickWindow>

#include "core/enums/App.h"
#include "core/logging/Log.h"
#include "core/tasks/AsyncUtils.h"
#include "ui/kit/components/SceneServices.h"

namespace zorna {
namespace {

/// The share that reading a look has in the progress; making it is the rest.
constexpr float kReadingShare = 0.5F;

Task<> Read(QQmlComponent& look, QUrl address, std::function<void(float)> onProgress, std::stop_token token) {
    const TaskSource<> finished;
    QObject::connect(&look, &QQmlComponent::progressChanged,
        [onProgress](qreal progress) { onProgress(static_cast<float>(progress) * kReadingShare); });
    QObject::connect(&look, &QQmlComponent::statusChanged, [finished](QQmlComponent::Status status) {
        if (status != QQmlComponent::Loading) {
            finished.SetResult();
        }
    });
    look.loadUrl(address, QQmlComponent::Asynchronous);
    if (look.isLoading()) {
        const std::stop_callback onCancel(token, [finished] { finished.SetCancelled(); });
        co_await finished.GetTask();
    }
    // Leaves the look's own signal and the scene that asked before going on, as both may be destroyed next.
    co_await Delay(Milliseconds::zero(), token);
}

QUrl AddressOf(const SceneRecipe& recipe) { return QUrl(QStringLiteral("qrc:/qt/qml/Zorna/") + recipe.Look); }

}  // namespace

/// A scene that has been made. Its look goes before the services that the look uses.
struct SceneContent::Made {
    Made(Container& project, const SceneRecipe& recipe)
        : end(recipe.End)
        , next(recipe.Next)
        , services(&project) {}
    Made(const Made&) = delete;
    Made& operator=(const Made&) = delete;
    ~Made() {
        // Hides the look first, so that all that listens in it stops while the services are still whole.
        if (look) {
            look->setVisible(false);
        }
        if (access && end != nullptr) {
            end(services);
        }
    }

    void (*end)(Container& services);
    Scene next;
    Container services;
    std::optional<SceneServices> access;
    std::unique_ptr<QQuickItem> look;
};

SceneContent::SceneContent(Container& project, QQmlEngine& engine, QQuickWindow& window, Recipes recipes)
    : m_project(project)
    , m_engine(engine)
    , m_window(window)
    , m_recipes(std::move(recipes)) {}

SceneContent::~SceneContent() { Clear(); }

void SceneContent::Begin(Scene scene) {
    QQmlComponent look(&m_engine, AddressOf(m_recipes.at(scene)));
    m_loaded = Make(scene, look);
    Activate();
}

void SceneContent::Clear() {
    m_end.request_stop();
    m_next.reset();
    m_loaded.reset();
    m_shown.reset();
    m_space.reset();
}

void SceneContent::MakeSpace() {
    if (m_space) {
        return;
    }
    QQmlComponent look(&m_engine, QUrl(QStringLiteral("qrc:/qt/qml/Zorna/Scenes/SceneSpace.qml")));
    m_space.reset(qobject_cast<QQuickItem*>(look.create(m_engine.rootContext())));
    if (m_space) {
        m_space->setParent(m_window.contentItem());
        m_space->setParentItem(m_window.contentItem());
    } else {
        LogError(look.errorString().toStdString());
    }
}

Task<> SceneContent::Load(Scene scene, std::function<void(float)> onProgress) {
    QQmlComponent look(&m_engine);
    co_await Read(look, AddressOf(m_recipes.at(scene)), onProgress, m_end.get_token());
    MakeSpace();
    m_loaded = Make(scene, look);
}

std::unique_ptr<SceneContent::Made> SceneContent::Make(Scene scene, QQmlComponent& look) {
    if (look.isError()) {
        throw std::runtime_error(look.errorString().toStdString());
    }
    auto made = std::make_unique<Made>(m_project, m_recipes.at(scene));
    made->look.reset(qobject_cast<QQuickItem*>(look.beginCreate(m_engine.rootContext())));
    if (!made->look) {
        throw std::runtime_error(std::string(m_recipes.at(scene).Look) + " is nothing that can be seen");
    }
    made->look->setVisible(false);
    try {
        m_recipes.at(scene).Install(made->services, *made->look);
        made->services.Start();
        made->access.emplace(made->services);
        look.completeCreate();
    } catch (...) {
        LogException(std::current_exception());
        throw;
    }
    return made;
}

void SceneContent::Activate() {
    if (!m_loaded) {
        return;
    }
    if (m_shown) {
        m_shown->look->setVisible(false);
    }
    m_shown.reset();
    m_shown = std::move(m_loaded);
    m_shown->look->setParentItem(m_window.contentItem());
    if (m_space) {
        m_space->stackAfter(m_shown->look.get());
    }
    m_shown->look->setVisible(true);
    if (m_shown->next != Scene::Unknown) {
        // The look of the next scene is read only once this scene is on screen, so that this one does not wait for it.
        QObject::connect(
            &m_window, &QQuickWindow::frameSwapped, m_shown->look.get(),
            [this] {
                m_next = std::make_unique<QQmlComponent>(
                    &m_engine, AddressOf(m_recipes.at(m_shown->next)), QQmlComponent::Asynchronous);
            },
            static_cast<Qt::ConnectionType>(Qt::QueuedConnection | Qt::SingleShotConnection));
    }
}

void SceneContent::QuitApp() { QCoreApplication::quit(); }

}  // namespace zorna
