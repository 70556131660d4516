#include <gtest/gtest.h>

#include <QGuiApplication>

#include "QmlModules.h"
#include "ui/kit/tests/Complaints.h"

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM")) {
        qputenv("QT_QPA_PLATFORM", "offscreen");
    }
    const QGuiApplication app(argc, argv);
    zorna::FailWhenLooksComplain();
    return RUN_ALL_TESTS();
}
