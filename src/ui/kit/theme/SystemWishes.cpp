#include "ui/kit/theme/SystemWishes.h"

#include <QFont>
#include <QGuiApplication>
#include <QTimer>
#include <algorithm>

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

double TextScaleNow() {
    const QJniObject app(QNativeInterface::QAndroidApplication::context());
    return app.callObjectMethod("getResources", "()Landroid/content/res/Resources;")
        .callObjectMethod("getConfiguration", "()Landroid/content/res/Configuration;")
        .getField<jfloat>("fontScale");
}

/// Whether the system asks for less motion: its switch for that leaves animations no time.
bool HasLessMotionNow() {
    const QJniObject app(QNativeInterface::QAndroidApplication::context());
    const auto settings = app.callObjectMethod("getContentResolver", "()Landroid/content/ContentResolver;");
    const QJniObject name = QJniObject::fromString("animator_duration_scale");
    return QJniObject::callStaticMethod<jfloat>("android/provider/Settings$Global", "getFloat",
               "(Landroid/content/ContentResolver;Ljava/lang/String;F)F", settings.object(), name.object<jstring>(),
               jfloat(1)) == 0;
}

#elif defined(Q_OS_IOS)

/// How much larger the player reads, by the app's font, which follows his setting.
double TextScaleNow() {
    constexpr double kUsualPoints = 17;
    return QGuiApplication::font().pointSizeF() / kUsualPoints;
}

bool HasLessMotionNow() { return UIAccessibilityIsReduceMotionEnabled(); }

#elif defined(Q_OS_LINUX)

constexpr const char* kShared = "org.freedesktop.appearance";
constexpr const char* kGnome = "org.gnome.desktop.interface";
constexpr const char* kPlasma = "org.kde.kdeglobals.KDE";

double TextScaleIn(const SettingsPortal::Settings& settings) {
    // On X11 the whole window is enlarged already.
    return QGuiApplication::platformName() == "xcb"
               ? 0
               : settings.value(kGnome).value("text-scaling-factor").toDouble();
}

/// Whether a desktop asks for less motion. Each one has its own setting.
bool HasLessMotionIn(const SettingsPortal::Settings& settings) {
    const QVariant shared = settings.value(kShared).value("reduced-motion");
    const QVariant gnome = settings.value(kGnome).value("enable-animations");
    const QVariant plasma = settings.value(kPlasma).value("AnimationDurationFactor");
    return shared.toUInt() == 1 || (gnome.isValid() && !gnome.toBool()) || (plasma.isValid() && plasma.toDouble() == 0);
}

#endif

}  // namespace

SystemWishes::SystemWishes(QObject* parent)
    : QObject(parent) {
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
    // The settings are read when the player comes back, as he leaves the app to change them.
    const auto look = [this] { Set(TextScaleNow(), HasLessMotionNow()); };
    connect(qGuiApp, &QGuiApplication::applicationStateChanged, this, look);
    look();
#elif defined(Q_OS_LINUX)
    // The settings are asked for only after the start, as the first pictures need the time more. Without an address Qt
    // would start a bus of its own.
    constexpr std::chrono::milliseconds kAfterTheStart(500);
    if (qEnvironmentVariableIsSet("DBUS_SESSION_BUS_ADDRESS")) {
        QTimer::singleShot(kAfterTheStart, this, [this] { Follow(QDBusConnection::sessionBus()); });
    }
#endif
}

#if defined(Q_OS_LINUX) && !defined(Q_OS_ANDROID)
void SystemWishes::Follow(const QDBusConnection& desktop) {
    const auto* portal = new SettingsPortal(desktop, {kShared, kGnome, kPlasma}, this);
    connect(portal, &SettingsPortal::Told, this,
        [this](const auto& settings) { Set(TextScaleIn(settings), HasLessMotionIn(settings)); });
}
#endif

void SystemWishes::Set(double textScale, bool hasLessMotion) {
    // The largest scale for which screens are made.
    constexpr double kLargest = 1.3;
    m_textScale = std::clamp(textScale, 1.0, kLargest);
    m_hasLessMotion = hasLessMotion;
    emit Changed();
}

}  // namespace zorna

#include "moc_SystemWishes.cpp"
