#pragma once

#include <QQuickItem>

#include "core/streams/ReactiveProperty.h"
#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

/// The number of new messages or the like, on tabs and menu entries. It is hidden at 0.
class UnreadBadge : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(UnreadBadgeBase)
    Q_PROPERTY(int count READ Count WRITE SetBadgeDisplayForValue)
    Q_PROPERTY(zorna::LocalizedTextField* label MEMBER m_unreadCount)

public:
    explicit UnreadBadge(QQuickItem* parent = nullptr);

    void SetBadgeDisplayForValue(std::int64_t newUnreadCount);
    void Show() { setVisible(true); }
    void Hide() { setVisible(false); }

    ReactiveProperty<std::int64_t> UnreadCount;

protected:
    void OnCreated() override { SetBadgeDisplayForValue(UnreadCount.Value()); }

private:
    int Count() const { return static_cast<int>(UnreadCount.Value()); }

    LocalizedTextField* m_unreadCount = nullptr;
};

}  // namespace zorna
