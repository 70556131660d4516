#pragma once

#include <vector>

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

class BoundedScrollRect;

/// An arrow at the edge of a list or page behind which the player is to press something. A press on it leads there.
class WayToMark : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(WayToMarkBase)
    Q_PROPERTY(bool leadsUp MEMBER m_leadsUp NOTIFY Turned)

public:
    /// Leads to an item as long as somebody keeps the subscription. If several items are marked, one in sight is
    /// enough.
    static Subscription To(QQuickItem& marked);

signals:
    void Turned();

protected:
    void OnCreated() override;
    void OnButtonClicked() override;

private:
    static WayToMark& In(BoundedScrollRect& view);
    BoundedScrollRect& View() const;
    void LookSoon();
    void Look();
    /// The first marked item, when none is in sight.
    QQuickItem* Hidden() const;
    double PlaceOf(const QQuickItem& marked) const;

    std::vector<QQuickItem*> m_marked;
    bool m_leadsUp = false;
    Subscription m_look;
    Lifetime m_lifetime;
};

}  // namespace zorna
