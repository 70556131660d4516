#include "ui/frame/tests/GameFrame.h"

#include <private/qquickpixmapcache_p.h>

#include <QQmlComponent>

#include "core/enums/App.h"
#include "ui/images/Images.h"
#include "ui/kit/tests/Eventually.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {

using namespace std::chrono_literals;

GameFrameTest::GameFrameTest() {
    Services.BindInstance(Bus);
    Services.BindInstance(Scenes);
    Services.BindInstance(Preferences).As<IPreferences>();
    Services.BindInstance(Game).As<IGameNews>();
    Services.BindInstance(Network).As<INetworkProvider>();
    Services.BindInstance(Rules);
    Services.BindInstance(Settings).As<IUiSettings>();
    Services.BindInstance(Panels);
    Services.Bind<PanelConfiguration>();
    Services.Bind<ModalFactory>();
    Services.Bind<ToolTipController>();
    Engine.addImportPath(":/qt/qml");
    AddImages(Engine);
    QQmlComponent look(&Engine);
    look.setData(
        "import Zorna.Frame\nGameFrame { anchors.fill: parent;"
        "defaultBasePanel: 'Game_HomePlanet_Overview_SendFleet';"
        "defaultDevelopmentPanel: 'Game_HomePlanet_Overview_HomeWorld' }",
        QUrl("game.qml"));
    Frame = qobject_cast<GameScenePanelControl*>(look.beginCreate(Engine.rootContext()));
    if (Frame == nullptr) {
        throw std::runtime_error(look.errorString().toStdString());
    }
    Services.BindInstance(*Frame).As<IPanelControl>();
    Window.resize(390, 844);
    Frame->setParent(&Window);
    Frame->setParentItem(Window.contentItem());
    look.completeCreate();
    Window.show();
    EXPECT_TRUE(Eventually([&] { return Window.isExposed(); }));
    Sheet = Frame->findChild<Footer*>();
    Rest();
}

GameFrameTest::~GameFrameTest() {
    Frame->setVisible(false);
    // The window has to draw once more, for only then does it drop the pictures that nobody shows any more.
    delete Frame;
    QQuickPixmap::purgeCache();
    Window.grabWindow();
}

void GameFrameTest::RunFrames(int count) {
    for (int i = 0; i < count; ++i) {
        Time.Advance(16ms);
        Animations.Run(16ms);
        Frames.RunFrame();
    }
}

void GameFrameTest::Tap(const QQuickItem& item) {
    QTest::mouseClick(&Window, Qt::LeftButton, {}, MiddleOf(item));
    Rest();
}

}  // namespace zorna
