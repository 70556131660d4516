#include "ui/navigation/tests/Stage.h"

#include <private/qquickpixmapcache_p.h>

#include <QQmlComponent>
#include <QTest>

#include "core/enums/App.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/tasks/TaskExtensions.h"
#include "ui/images/Images.h"
#include "ui/images/fonts/Fonts.h"
#include "ui/kit/tests/Eventually.h"
#include "ui/navigation/control/MainScenePanelControl.h"
#include "ui/navigation/control/PanelConfiguration.h"
#include "ui/navigation/tests/DoorPanel.h"
#include "ui/navigation/tests/Screen.h"

namespace zorna {

Stage::Stage(QSize size) {
    [[maybe_unused]] static const bool hasFonts = (LoadFonts(), true);
    FireAndForget(Texts.InitializeAsync());
    Services.BindInstance(Bus);
    Services.BindInstance(Scenes);
    Services.BindInstance(Preferences).As<IPreferences>();
    Services.BindInstance(Screens);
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
    EXPECT_TRUE(Eventually([&] { return Window.isExposed(); }));
}

Stage::~Stage() {
    Window.contentItem()->setVisible(false);
    // The window frees pictures that nobody shows any more only when it draws the next time, so it draws once more.
    qDeleteAll(Window.contentItem()->childItems());
    QQuickPixmap::purgeCache();
    Window.grabWindow();
}

BasePanel& Stage::OpenView(std::string_view view) {
    constexpr auto kUnderTest = Game_Alliance;
    std::erase_if(Screens.Panels, [](const PanelConfig& panel) { return panel.Type == kUnderTest; });
    Screens.Panels.push_back({kUnderTest, view});
    BasePanel* panel = Services.Get<PanelConfiguration>().GetRegisteredPanel(kUnderTest);
    if (panel == nullptr) {
        throw std::runtime_error("cannot make " + std::string(view));
    }
    Panels().GoTo(kUnderTest);
    return *panel;
}

void Stage::Click(const QString& text) { Screen::Click(Window, text); }

void Stage::Touch(const QString& text) {
    static QPointingDevice* const finger = QTest::createTouchDevice();
    const QPoint place = Screen::Find(Window, text);
    QTest::touchEvent(&Window, finger).press(0, place, &Window);
    QTest::touchEvent(&Window, finger).release(0, place, &Window);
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
