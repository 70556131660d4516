#pragma once

#include "ui/kit/buttons/UnreadBadge.h"

namespace zorna {

class IGameNews;

/// How many chat messages wait to be read.
class UnreadMessages : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(UnreadMessagesBase)
    Q_PROPERTY(zorna::UnreadBadge* badge MEMBER m_badge)

public:
    using Component::Component;
    void InjectDependencies(const IGameNews& news) { m_news = &news; }

protected:
    void OnEnabled() override;

private:
    const IGameNews* m_news = nullptr;
    UnreadBadge* m_badge = nullptr;
};

}  // namespace zorna
