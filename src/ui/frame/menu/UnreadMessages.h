#pragma once

#include "ui/kit/buttons/UnreadBadge.h"

namespace zorna {

class IGameNews;

/// How many chat messages wait to be read.
class UnreadMessages : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(UnreadMessagesBase)
    Q_PROPERTY(zorna::UnreadBadge* badge MEMBER m_badge)

protected:
    void OnEnabled() override;

private:
    Service<const IGameNews> m_news{this};
    UnreadBadge* m_badge = nullptr;
};

}  // namespace zorna
