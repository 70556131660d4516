#include <gtest/gtest.h>

#include <QGuiApplication>
#include <QQmlExtensionPlugin>

Q_IMPORT_QML_PLUGIN(Zorna_KitPlugin)
Q_IMPORT_QML_PLUGIN(Zorna_LayoutsPlugin)
Q_IMPORT_QML_PLUGIN(Zorna_ScrollingPlugin)

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM")) {
        qputenv("QT_QPA_PLATFORM", "offscreen");
    }
    const QGuiApplication app(argc, argv);
    return RUN_ALL_TESTS();
}
