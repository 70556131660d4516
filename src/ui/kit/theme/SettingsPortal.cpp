#include "ui/kit/theme/SettingsPortal.h"

#include <QDBusArgument>
#include <QDBusMessage>
#include <QDBusPendingCallWatcher>

namespace zorna {
namespace {

constexpr const char* kService = "org.freedesktop.portal.Desktop";
constexpr const char* kPath = "/org/freedesktop/portal/desktop";
constexpr const char* kInterface = "org.freedesktop.portal.Settings";

}  // namespace

SettingsPortal::SettingsPortal(const QDBusConnection& desktop, const QStringList& groups, QObject* parent)
    : QObject(parent)
    , m_desktop(desktop)
    , m_groups(groups) {
    m_desktop.connect(kService, kPath, kInterface, "SettingChanged", this, SLOT(Ask()));
    Ask();
}

void SettingsPortal::Ask() {
    QDBusMessage question = QDBusMessage::createMethodCall(kService, kPath, kInterface, "ReadAll");
    question << m_groups;
    auto* asking = new QDBusPendingCallWatcher(m_desktop.asyncCall(question), this);
    connect(asking, &QDBusPendingCallWatcher::finished, this, [this, asking] {
        const QDBusMessage answer = asking->reply();
        asking->deleteLater();
        if (answer.type() == QDBusMessage::ReplyMessage && answer.signature() == "a{sa{sv}}") {
            emit Told(qdbus_cast<Settings>(answer.arguments().constFirst()));
        }
    });
}

}  // namespace zorna

#include "moc_SettingsPortal.cpp"
