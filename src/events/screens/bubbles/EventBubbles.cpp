#include "events/screens/bubbles/EventBubbles.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/enums/panels/EventsPanels.h"
#include "core/streams/Combine.h"
#include "core/time/ServerDateTime.h"
#include "core/time/WhenDue.h"
#include "events/models/ArtifactShopEventModel.h"
#include "events/models/EventsModel.h"
#include "events/screens/daily/DailyRewardsModal.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using enum InGameEventType;

bool Has(const ActiveEvents& events, InGameEventType type) { return std::ranges::count(events, type) > 0; }

}  // namespace

void EventBubbles::OnCreated() {
    m_model->ClaimableOnboardingRewardsCount()
        .Subscribe([this](int claimable) {
            m_model->ActiveClientEvents = claimable > 0 ? ActiveEvents{ClientOnboardingRewards} : ActiveEvents();
        })
        .AddTo(m_lifetime);
    WhenAny(m_model->ActiveServerEvents(), m_model->ActiveClientEvents, m_model->RecurringRewards(),
        m_model->ClaimableRecurringRewardsCount(), m_artifacts->TimeFrame())
        .Subscribe([this](Unit) { Refresh(); })
        .AddTo(m_lifetime);
}

void EventBubbles::Refresh() {
    ActiveEvents listed = m_model->ActiveClientEvents.Value();
    std::ranges::copy(m_model->ActiveServerEvents().Value(), std::back_inserter(listed));
    std::erase_if(m_awaited, [&](InGameEventType type) { return !Has(listed, type); });
    ActiveEvents running;
    m_faces.clear();
    m_ends.Clear();
    for (const InGameEventType type : listed) {
        const EventFace face = FaceOf(type);
        if (face.Ends) {
            m_awaited.insert(type);
            WhenDue(face.End - ServerDateTime::UtcNow()).Subscribe([this](Unit) { Refresh(); }).AddTo(m_ends);
        } else if (m_awaited.contains(type)) {
            // The server may go on listing an event that has ended.
            continue;
        }
        running.push_back(type);
        m_faces.append(QVariant::fromValue(face));
    }
    for (const InGameEventType type : std::exchange(m_shown, running)) {
        if (!Has(running, type)) {
            TellOfEnd(type);
        }
    }
    emit Changed();
}

EventFace EventBubbles::FaceOf(InGameEventType type) const {
    EventFace face;
    if (type == ClientOnboardingRewards) {
        face.Sprite = "rewards";
        face.Claims = m_model->ClaimableOnboardingRewardsCount().Value();
    } else if (type == ArtifactEvent) {
        face.Sprite = "purchase_artifact";
        face.End = m_artifacts->TimeFrame()->EndTime;
    } else {
        face.Sprite = "tritium";
        face.Claims = m_model->ClaimableRecurringRewardsCount().Value();
        face.End = m_model->RecurringRewards().Value() ? m_model->RecurringRewards().Value()->EndTime : TimePoint();
    }
    face.Name = ToText(Localize(type));
    face.Ends = face.End > ServerDateTime::UtcNow();
    return face;
}

/// Tells the player that an event is over. The home world and the rewards both have bubbles, and the player reads the
/// notice once.
void EventBubbles::TellOfEnd(InGameEventType type) {
    if (type == RecurringRewardSystem) {
        m_toasts->ShowReason({"Generic.EventOverWithName", {Localize(type)}});
    }
}

void EventBubbles::Open(int event) {
    switch (m_shown.at(static_cast<std::size_t>(event))) {
        case ClientOnboardingRewards:
            if (auto* modal = m_modals->Create<DailyRewardsModal>()) {
                modal->Show();
            }
            break;
        case ArtifactEvent:
            m_panels->GoTo(Game_Event_Artifact_Shop);
            break;
        default:
            m_panels->GoTo(Game_Event_Recurring_Rewards);
    }
}

}  // namespace zorna

#include "moc_EventBubbles.cpp"
