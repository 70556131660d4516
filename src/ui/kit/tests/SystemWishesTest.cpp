#include <gtest/gtest.h>

#include <QDBusConnection>
#include <QDBusMessage>
#include <QDBusMetaType>
#include <QDBusVirtualObject>
#include <QProcess>

#include "ui/kit/tests/Eventually.h"
#include "ui/kit/theme/SettingsPortal.h"
#include "ui/kit/theme/SystemWishes.h"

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

TEST(SystemWishesTest, FollowTheDesktop) {
    QProcess bus;
    bus.start("dbus-daemon", {"--session", "--nofork", "--print-address"});
    ASSERT_TRUE(bus.waitForReadyRead());
    const QString address = QString::fromUtf8(bus.readLine()).trimmed();
    const struct {
        const char* Group;
        const char* Name;
        const char* Property;
        QVariant Usual;
        QVariant Wished;
    } settings[] = {{"org.freedesktop.appearance", "reduced-motion", "lessMotion", 0U, 1U},
        {"org.gnome.desktop.interface", "enable-animations", "lessMotion", true, false},
        {"org.kde.kdeglobals.KDE", "AnimationDurationFactor", "lessMotion", "1", "0"},
        {"org.gnome.desktop.interface", "text-scaling-factor", "textScale", 1.0, 1.2}};
    for (const auto& [group, name, property, usual, wished] : settings) {
        SCOPED_TRACE(name);
        Desktop desktop(address, group, name, wished);
        SystemWishes wishes;
        wishes.Follow(QDBusConnection::connectToBus(address, "client"));
        const QVariant before = wishes.property(property);
        EXPECT_TRUE(Eventually([&] { return wishes.property(property) != before; }));
        EXPECT_EQ(wishes.property(property), before.typeId() == QMetaType::Bool ? QVariant(true) : wished);
        desktop.Change(usual);
        EXPECT_TRUE(Eventually([&] { return wishes.property(property) == before; }));
        QDBusConnection::disconnectFromBus("client");
    }
    bus.terminate();
    bus.waitForFinished();
}

}  // namespace
}  // namespace zorna
