#include "ui/kit/theme/SystemMotion.h"

#include <QGuiApplication>

#if defined(Q_OS_ANDROID)
#include <QJniObject>
#elif defined(Q_OS_IOS)
extern "C" bool UIAccessibilityIsReduceMotionEnabled();
#elif defined(Q_OS_LINUX)
#include "ui/kit/theme/SettingsPortal.h"
#endif

namespace zorna {
namespace {

#if defined(Q_OS_ANDROID)

/// The switch that removes animations leaves them no time.
bool IsReducedNow() {
    const QJniObject app(QNativeInterface::QAndroidApplication::context());
    const auto settings = app.callObjectMethod("getContentResolver", "()Landroid/content/ContentResolver;");
    const QJniObject name = QJniObject::fromString("animator_duration_scale");
    return QJniObject::callStaticMethod<jfloat>("android/provider/Settings$Global", "getFloat",
               "(Landroid/content/ContentResolver;Ljava/lang/String;F)F", settings.object(), name.object<jstring>(),
               jfloat(1)) == 0;
}

#elif defined(Q_OS_IOS)

bool IsReducedNow() { return UIAccessibilityIsReduceMotionEnabled(); }

#elif defined(Q_OS_LINUX)

/// Each desktop has its own setting.
bool IsReducedIn(const SettingsPortal::Settings& settings) {
    const auto find = [&](const char* group, const char* name) { return settings.value(group).value(name); };
    const QVariant shared = find("org.freedesktop.appearance", "reduced-motion");
    const QVariant gnome = find("org.gnome.desktop.interface", "enable-animations");
    const QVariant plasma = find("org.kde.kdeglobals.KDE", "AnimationDurationFactor");
    return shared.toUInt() == 1 || (gnome.isValid() && !gnome.toBool()) || (plasma.isValid() && plasma.toDouble() == 0);
}

#endif

}  // namespace

SystemMotion::SystemMotion(QObject* parent)
    : QObject(parent) {
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
    // Who changes the setting leaves the app for it.
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, [this] { Set(IsReducedNow()); });
    Set(IsReducedNow());
#elif defined(Q_OS_LINUX)
    SettingsPortal::AfterTheStart(this, [this](const QDBusConnection& desktop) { Follow(desktop); });
#endif
}

#if defined(Q_OS_LINUX) && !defined(Q_OS_ANDROID)
void SystemMotion::Follow(const QDBusConnection& desktop) {
    const auto* portal = new SettingsPortal(
        desktop, {"org.freedesktop.appearance", "org.gnome.desktop.interface", "org.kde.kdeglobals.KDE"}, this);
    connect(portal, &SettingsPortal::Told, this, [this](const auto& settings) { Set(IsReducedIn(settings)); });
}
#endif

void SystemMotion::Set(bool isReduced) {
    if (m_isReduced != isReduced) {
        m_isReduced = isReduced;
        emit Changed();
    }
}

}  // namespace zorna

#include "moc_SystemMotion.cpp"
