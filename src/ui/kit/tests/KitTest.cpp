#include "ui/kit/tests/KitTest.h"

#include <QtQuick/private/qquickwindow_p.h>
#include <QQmlComponent>
#include <QTest>

#include "core/localization/WordTables.h"
#include "ui/kit/tests/Eventually.h"

namespace zorna {

KitTest::KitTest() {
    Services.BindInstance(Bus);
    Engine.addImportPath(":/qt/qml");
    Window.resize(390, 844);
}

KitTest::~KitTest() { WordTables::SelectLanguage("en-GB"); }

QQuickItem& KitTest::Show(const QByteArray& look) {
    QQmlComponent component(&Engine);
    component.setData("import QtQuick\nimport Zorna.Kit\n" + look, QUrl("look.qml"));
    auto* item = qobject_cast<QQuickItem*>(component.beginCreate(Engine.rootContext()));
    if (item == nullptr) {
        throw std::invalid_argument(component.errorString().toStdString());
    }
    item->setParent(Window.contentItem());
    item->setParentItem(Window.contentItem());
    component.completeCreate();
    Window.show();
    Window.requestActivate();
    EXPECT_TRUE(Eventually([&] { return Window.isActive(); }));
    LayOut();
    return *item;
}

void KitTest::LayOut() { QQuickWindowPrivate::get(&Window)->polishItems(); }

QQuickItem* KitTest::FindItem(const QQuickItem& above, const char* name) {
    for (QQuickItem* item : above.childItems()) {
        QQuickItem* found = item->objectName() == name ? item : FindItem(*item, name);
        if (found != nullptr) {
            return found;
        }
    }
    return nullptr;
}

void KitTest::Press(const QQuickItem& item, QPointF offset, Qt::MouseButton button) {
    QTest::mouseClick(&Window, button, {}, item.mapToScene(item.boundingRect().center() + offset).toPoint());
}

void KitTest::Touch(const QQuickItem& item) {
    static QPointingDevice* const finger = QTest::createTouchDevice();
    const QPoint place = item.mapToScene(item.boundingRect().center()).toPoint();
    QTest::touchEvent(&Window, finger).press(0, place, &Window);
    QTest::touchEvent(&Window, finger).release(0, place, &Window);
}

void KitTest::PressKey(Qt::Key key) { QTest::keyClick(&Window, key); }

}  // namespace zorna
