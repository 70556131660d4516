#include "ui/kit/theme/TextSize.h"

#include <QFont>
#include <QGuiApplication>
#include <algorithm>

#ifdef Q_OS_ANDROID
#include <QJniObject>
#elif defined(Q_OS_LINUX)
#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusPendingCallWatcher>
#include <QDBusVariant>
#endif

namespace zorna {

TextSize::TextSize(QObject* parent)
    : QObject(parent) {
    // Who changes the setting leaves the app for it.
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, &TextSize::Measure);
    Measure(qGuiApp->applicationState());
}

#ifdef Q_OS_ANDROID

void TextSize::Measure(Qt::ApplicationState /*state*/) {
    const QJniObject context(QNativeInterface::QAndroidApplication::context());
    SetScale(context.callObjectMethod("getResources", "()Landroid/content/res/Resources;")
                 .callObjectMethod("getConfiguration", "()Landroid/content/res/Configuration;")
                 .getField<jfloat>("fontScale"));
}

#elif defined(Q_OS_LINUX)

void TextSize::Measure(Qt::ApplicationState state) {
    // The start does not wait for it, and X11 enlarges the whole window.
    if (state != Qt::ApplicationActive || !QGuiApplication::platformName().startsWith("wayland")) {
        return;
    }
    QDBusMessage question = QDBusMessage::createMethodCall(
        "org.freedesktop.portal.Desktop", "/org/freedesktop/portal/desktop", "org.freedesktop.portal.Settings", "Read");
    question << "org.gnome.desktop.interface"
             << "text-scaling-factor";
    auto* answer = new QDBusPendingCallWatcher(QDBusConnection::sessionBus().asyncCall(question), this);
    connect(answer, &QDBusPendingCallWatcher::finished, this, [this, answer] {
        answer->deleteLater();
        QVariant value = answer->reply().arguments().value(0);
        while (value.canConvert<QDBusVariant>()) {
            value = value.value<QDBusVariant>().variant();
        }
        SetScale(value.toDouble());
    });
}

#else

void TextSize::Measure(Qt::ApplicationState /*state*/) {
    // Of running text on a phone whose owner has changed nothing. There the app's font follows his setting.
    constexpr double kUsualPoints = 17;
    if (QGuiApplication::platformName() == "ios") {
        SetScale(QGuiApplication::font().pointSizeF() / kUsualPoints);
    }
}

#endif

void TextSize::SetScale(double told) {
    // Screens hold up to this.
    constexpr double kLargest = 1.3;
    const double scale = std::clamp(told, 1.0, kLargest);
    if (m_scale != scale) {
        m_scale = scale;
        emit Changed();
    }
}

}  // namespace zorna

#include "moc_TextSize.cpp"
