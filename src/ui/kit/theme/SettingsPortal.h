#pragma once

#include <QDBusConnection>
#include <QObject>
#include <QVariantMap>

namespace zorna {

/// Reads the settings of a Linux desktop that programs may know, whichever desktop it is. The answers come later, and
/// again after each change.
class SettingsPortal : public QObject {
    Q_OBJECT

public:
    /// The settings by group and name.
    using Settings = QMap<QString, QVariantMap>;

    SettingsPortal(const QDBusConnection& desktop, const QStringList& groups, QObject* parent);

signals:
    void Told(const zorna::SettingsPortal::Settings& settings);

private slots:
    void Ask();

private:
    QDBusConnection m_desktop;
    QStringList m_groups;
};

}  // namespace zorna
