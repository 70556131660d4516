#include "ui/navigation/tests/Stage.h"

#include <private/qquickpixmapcache_p.h>

#include <QQmlComponent>
#include <QTest>

#include "core/tasks/TaskExtensions.h"
#include "ui/images/Images.h"
#include "ui/images/fonts/Fonts.h"
#include "ui/navigation/control/MainScenePanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/tests/DoorPanel.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {
namespace {

PanelList& Panels() {
    static PanelList panels{{
        {PanelEnum::Game_HomePlanet_Overview_SendFleet, "FleetView"},
        {PanelEnum::Game_GalaxyOverview_Overview, "GalaxyView"},
        {PanelEnum::Game_HomePlanet_Overview_HomeWorld, "GalaxyView"},
    }};
    return panels;
}

}  // namespace

Stage::Stage(QSize size) {
    [[maybe_unused]] static const bool hasFonts = (LoadFonts(), true);
    FireAndForget(Texts.InitializeAsync());
    Services.BindInstance(Bus);
    Services.BindInstance(Scenes);
    Services.BindInstance(Preferences).As<IPreferences>();
    Services.BindInstance(zorna::Panels());
    Services.Bind<PanelConfiguration>();
    Services.Bind<ModalFactory>();
    Services.Bind<ToolTipController>();

    qmlRegisterType<DoorPanel>("Zorna.Tests", 1, 0, "DoorPanel");
    Engine.addImportPath(":/qt/qml");
    AddImages(Engine);
    QQmlComponent look(&Engine, QUrl("qrc:/qt/qml/Zorna/Tests/Stage.qml"));
    auto* scene = qobject_cast<QQuickItem*>(look.beginCreate(Engine.rootContext()));
    if (scene == nullptr) {
        throw std::runtime_error(look.errorString().toStdString());
    }
    Services.BindInstance(*scene->findChild<MainScenePanelControl*>()).As<IPanelControl>();
    Window.resize(size);
    scene->setParent(&Window);
    scene->setParentItem(Window.contentItem());
    look.completeCreate();
    Window.show();
    EXPECT_TRUE(QTest::qWaitForWindowExposed(&Window));
}

Stage::~Stage() {
    // Pictures that nobody shows any more go when the window draws the next time.
    qDeleteAll(Window.contentItem()->childItems());
    QQuickPixmap::purgeCache();
    Window.grabWindow();
}

void Stage::Click(const QString& text) { Screen::Click(Window, text); }

void Stage::Touch(const QString& text) {
    static QPointingDevice* const finger = QTest::createTouchDevice();
    const QPoint place = Screen::Find(Window, text);
    QTest::touchEvent(&Window, finger).press(0, place, &Window);
    QTest::touchEvent(&Window, finger).release(0, place, &Window);
}

void Stage::Drag(QPoint from, QPoint to) {
    QTest::mousePress(&Window, Qt::LeftButton, {}, from);
    for (int step = 1; step <= 4; ++step) {
        QTest::mouseMove(&Window, from + (to - from) * step / 4);
    }
    QTest::mouseRelease(&Window, Qt::LeftButton, {}, to);
}

QQuickItem* Stage::Add(const char* look) {
    QQmlComponent component(&Engine);
    component.setData(QByteArray("import QtQuick\nimport Zorna.Kit\nimport Zorna.Navigation\n") + look, {});
    auto* item = qobject_cast<QQuickItem*>(component.create());
    EXPECT_NE(item, nullptr) << component.errorString().toStdString();
    item->setParent(&Window);
    item->setParentItem(Window.contentItem());
    return item;
}

void Stage::PressKey(Qt::Key key) { QTest::keyClick(&Window, key); }

}  // namespace zorna
