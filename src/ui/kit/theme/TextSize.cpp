#include "ui/kit/theme/TextSize.h"

#include <QFont>
#include <QGuiApplication>
#include <algorithm>

#if defined(Q_OS_ANDROID)
#include <QJniObject>
#elif defined(Q_OS_LINUX)
#include <QTimer>

#include "ui/kit/theme/SettingsPortal.h"
#endif

namespace zorna {
namespace {

#if defined(Q_OS_ANDROID)

double ScaleNow() {
    const QJniObject app(QNativeInterface::QAndroidApplication::context());
    return app.callObjectMethod("getResources", "()Landroid/content/res/Resources;")
        .callObjectMethod("getConfiguration", "()Landroid/content/res/Configuration;")
        .getField<jfloat>("fontScale");
}

#elif defined(Q_OS_IOS)

/// The app's font follows the setting.
double ScaleNow() {
    // Of running text on a phone whose owner has changed nothing.
    constexpr double kUsualPoints = 17;
    return QGuiApplication::font().pointSizeF() / kUsualPoints;
}

#endif

}  // namespace

TextSize::TextSize(QObject* parent)
    : QObject(parent) {
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
    // Who changes the setting leaves the app for it.
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, [this] { SetScale(ScaleNow()); });
    SetScale(ScaleNow());
#elif defined(Q_OS_LINUX)
    // The first pictures need the time more. X11 enlarges the whole window.
    constexpr std::chrono::milliseconds kAfterTheStart(500);
    if (QGuiApplication::platformName().startsWith("wayland") &&
        qEnvironmentVariableIsSet("DBUS_SESSION_BUS_ADDRESS")) {
        QTimer::singleShot(kAfterTheStart, this, [this] { Follow(QDBusConnection::sessionBus()); });
    }
#endif
}

#if defined(Q_OS_LINUX) && !defined(Q_OS_ANDROID)
void TextSize::Follow(const QDBusConnection& desktop) {
    constexpr const char* kGroup = "org.gnome.desktop.interface";
    const auto* portal = new SettingsPortal(desktop, {kGroup}, this);
    connect(portal, &SettingsPortal::Told, this,
        [this](const auto& settings) { SetScale(settings.value(kGroup).value("text-scaling-factor").toDouble()); });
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
