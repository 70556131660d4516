#pragma once

#include "ui/cells/gifts/IDailyGifts.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

class EventsController;
class IPanelControl;
class ModalFactory;

/// Opens the dialog of the gifts once it is known what has been claimed.
class DailyGifts final : public IDailyGifts, private ToldOperations {
public:
    DailyGifts(EventsController& events, IPanelControl& panels, ModalFactory& modals, ToolTipController& toasts)
        : ToldOperations(toasts)
        , m_events(events)
        , m_panels(panels)
        , m_modals(modals) {}

    Observable<Unit> Show() override;

private:
    EventsController& m_events;
    IPanelControl& m_panels;
    ModalFactory& m_modals;
};

}  // namespace zorna
