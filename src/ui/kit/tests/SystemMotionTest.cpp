#include <gtest/gtest.h>

#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusMetaType>
#include <QDBusVirtualObject>
#include <QProcess>
#include <QTest>

#include "ui/kit/theme/SettingsPortal.h"
#include "ui/kit/theme/SystemMotion.h"
#include "ui/kit/theme/TextSize.h"

namespace zorna {
namespace {

/// A desktop with this one setting.
struct Desktop final : QDBusVirtualObject {
    Desktop(const QString& address, const char* group, const char* name, const QVariant& value)
        : Bus(QDBusConnection::connectToBus(address, "desktop"))
        , Group(group)
        , Name(name)
        , Value(value) {
        qDBusRegisterMetaType<SettingsPortal::Settings>();
        Bus.registerVirtualObject("/org/freedesktop/portal/desktop", this);
        Bus.registerService("org.freedesktop.portal.Desktop");
    }
    ~Desktop() override { QDBusConnection::disconnectFromBus("desktop"); }

    QString introspect(const QString&) const override { return {}; }
    bool handleMessage(const QDBusMessage& question, const QDBusConnection& asker) override {
        const SettingsPortal::Settings all{{Group, {{Name, Value}}}};
        return asker.send(question.createReply(QVariant::fromValue(all)));
    }
    void Change(const QVariant& value) {
        Value = value;
        auto change = QDBusMessage::createSignal(
            "/org/freedesktop/portal/desktop", "org.freedesktop.portal.Settings", "SettingChanged");
        change << Group << Name << QVariant::fromValue(QDBusVariant(value));
        Bus.send(change);
    }

    QDBusConnection Bus;
    QString Group;
    QString Name;
    QVariant Value;
};

TEST(SystemMotionTest, FollowsTheDesktopsWishAlsoForLargerText) {
    QProcess bus;
    bus.start("dbus-daemon", {"--session", "--nofork", "--print-address"});
    ASSERT_TRUE(bus.waitForReadyRead());
    const QString address = QString::fromUtf8(bus.readLine()).trimmed();
    const struct {
        const char* Group;
        const char* Name;
        QVariant Usual;
        QVariant Less;
    } settings[] = {{"org.freedesktop.appearance", "reduced-motion", 0U, 1U},
        {"org.gnome.desktop.interface", "enable-animations", true, false},
        {"org.kde.kdeglobals.KDE", "AnimationDurationFactor", "1", "0"}};
    for (const auto& [group, name, usual, less] : settings) {
        SCOPED_TRACE(group);
        Desktop desktop(address, group, name, less);
        SystemMotion motion;
        motion.Follow(QDBusConnection::connectToBus(address, "client"));
        const auto isReduced = [&] { return motion.property("isReduced").toBool(); };
        EXPECT_TRUE(QTest::qWaitFor(isReduced));
        desktop.Change(usual);
        EXPECT_TRUE(QTest::qWaitFor([&] { return !isReduced(); }));
        QDBusConnection::disconnectFromBus("client");
    }
    Desktop desktop(address, "org.gnome.desktop.interface", "text-scaling-factor", 1.25);
    TextSize text;
    text.Follow(QDBusConnection::connectToBus(address, "client"));
    EXPECT_TRUE(QTest::qWaitFor([&] { return text.property("scale").toDouble() == 1.25; }));
    QDBusConnection::disconnectFromBus("client");
    bus.terminate();
    bus.waitForFinished();
}

}  // namespace
}  // namespace zorna
