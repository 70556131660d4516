#pragma once

#include <QVariantList>
#include <set>

#include "core/time/Clock.h"
#include "events/records/InGameEvents.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class ArtifactShopEventModel;
class EventsModel;
class IPanelControl;
class ModalFactory;
class ToolTipController;

/// What a bubble shows of its event.
class EventFace {
    Q_GADGET
    QML_VALUE_TYPE(eventFace)
    Q_PROPERTY(QString sprite MEMBER Sprite)
    Q_PROPERTY(QString name MEMBER Name)
    /// How much there is to claim.
    Q_PROPERTY(int claims MEMBER Claims)
    Q_PROPERTY(zorna::TimePoint end MEMBER End)
    Q_PROPERTY(bool ends MEMBER Ends)

public:
    bool operator==(const EventFace&) const = default;
    QString Sprite;
    QString Name;
    int Claims = 0;
    TimePoint End;
    bool Ends = false;
};

/// The running events on the home world, a bubble each.
class EventBubbles : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(EventBubblesBase)
    /// `EventFace` each.
    Q_PROPERTY(QVariantList events MEMBER m_faces NOTIFY Changed)

public:
    Q_INVOKABLE void Open(int event);

protected:
    void OnCreated() override;

private:
    void Refresh();
    EventFace FaceOf(InGameEventType type) const;
    void TellOfEnd(InGameEventType type);

    Service<EventsModel> m_model{this};
    Service<const ArtifactShopEventModel> m_artifacts{this};
    Service<IPanelControl> m_panels{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    ActiveEvents m_shown;
    /// The events whose end the player is waiting for. One that had ended before he came stays as long as it is listed.
    std::set<InGameEventType> m_awaited;
    QVariantList m_faces;
    Lifetime m_ends;
    Lifetime m_lifetime;
};

}  // namespace zorna
