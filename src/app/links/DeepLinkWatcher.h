#pragma once

#include <QObject>

#include "app/links/DeepLink.h"
#include "core/streams/ReactiveProperty.h"

class QUrl;

namespace zorna {

/// Keeps the link that the app was started with, or that came since, until a scene has followed it.
class DeepLinkWatcher : public QObject {
    Q_OBJECT

public:
    DeepLinkWatcher();
    ~DeepLinkWatcher() override;

    const ReactiveProperty<zorna::DeepLink>& DeepLink() const { return m_deepLink; }
    bool HasLink() const { return m_deepLink.Value() != zorna::DeepLink(); }
    /// An empty text makes no link pending.
    void Set(const std::string& url);
    /// Hands the pending link over; then none is pending any more.
    zorna::DeepLink Take();
    /// Whether another scene may be loaded for the link. True only once: if that scene cannot start, the app is back
    /// here.
    bool TryOtherScene() { return !std::exchange(m_hasTriedOtherScene, true); }

private:
    /// The platform brings a link, or the player has pressed one inside the app.
    Q_INVOKABLE void Open(const QUrl& url);

    ReactiveProperty<zorna::DeepLink> m_deepLink;
    bool m_hasTriedOtherScene = false;
};

}  // namespace zorna
