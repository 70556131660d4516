#include <gtest/gtest.h>

#include <QGuiApplication>

#include "tests/Film.h"
#include "tests/SecondDevice.h"
#include "tests/StrictLog.h"
#include "ui/kit/tests/Complaints.h"

int main(int argc, char** argv) {
    testing::InitGoogleTest(&argc, argv);
    if (!qEnvironmentVariableIsSet("QT_QPA_PLATFORM")) {
        qputenv("QT_QPA_PLATFORM", "offscreen");
    }
    QGuiApplication::setApplicationName("zorna");
    QGuiApplication::setApplicationVersion("1.2.3");
    const QGuiApplication app(argc, argv);
    zorna::FailWhenLooksComplain();
    zorna::StrictLog::Begin();
    zorna::Film::Begin();
    const auto asSecondDevice = zorna::SecondDevice::Main();
    return asSecondDevice ? *asSecondDevice : RUN_ALL_TESTS();
}
