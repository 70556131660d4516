#pragma once

#include <gtest/gtest.h>

#include <QRegularExpression>

namespace zorna {

/// From now on a look that complains, such as of a value that is not there, fails the test that meets it.
inline void FailWhenLooksComplain() {
    static QtMessageHandler tell = nullptr;
    tell = qInstallMessageHandler([](QtMsgType type, const QMessageLogContext& context, const QString& message) {
        // Only looks count. Missing pictures do not, as the rooms below the pictures have none.
        static const QRegularExpression kLook("\\.qml:\\d+(?!.*Invalid image provider)");
        if (message.contains(kLook)) {
            ADD_FAILURE() << message.toStdString();
        }
        tell(type, context, message);
    });
}

}  // namespace zorna
