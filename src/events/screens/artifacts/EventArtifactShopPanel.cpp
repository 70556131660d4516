#include "events/screens/artifacts/EventArtifactShopPanel.h"

#include <algorithm>

#include "api/staticdata/records/Item.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "events/controllers/EventsController.h"
#include "events/models/ArtifactShopEventModel.h"
#include "events/models/EventsModel.h"
#include "shop/models/OfficersModel.h"
#include "ui/cells/lists/StepFace.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

using enum ArtifactShop::Progress::ProgressState;

QString Words(const char* key, const TextParameters& parameters = {}) {
    return ToText(ILocalizationProvider::Current().LocalizeKey(key, parameters));
}

/// The label of the extra reward, which comes with what the player buys in its tier.
QString LabelOfExtra(const ArtifactShop::Progress* progress) {
    if (progress != nullptr && progress->State == Claimed) {
        return progress->SpecialClaimed ? Words("Event.ArtifactShop.Reward.Claimed") : QString();
    }
    const bool isActive = progress != nullptr && progress->State == Active;
    return Words(isActive ? "Event.ArtifactShop.Reward.Free" : "Event.ArtifactShop.Reward.Locked");
}

}  // namespace

void EventArtifactShopPanel::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"Event.ArtifactShop.Header"});
    if (IGameHeader* game = GameHeader()) {
        game->HeaderButton()->SetInteractable(true);
    }
}

void EventArtifactShopPanel::OnEnabled() {
    m_opened = -1;
    m_model->ActiveServerEvents()
        .Subscribe([this](const ActiveEvents& events) {
            if (std::ranges::count(events, InGameEventType::ArtifactEvent) == 0) {
                Panels().GoOn({GetPanelType()}, PanelEnum::Game_HomePlanet_Overview_HomeWorld);
            }
        })
        .WhileEnabled(this);
    if (IGameHeader* game = GameHeader()) {
        game->HeaderButton()->OnClickAsObservable().Subscribe([this](Unit) { emit asked(); }).WhileEnabled(this);
    }
    WhenAny(m_event->Tiers(), m_event->Progress()).Subscribe([this](Unit) { UpdateTiers(); }).WhileEnabled(this);
    WhenAny(m_event->ArtifactsAmount(), m_event->DiscoveriesAmount(), m_officers->OnDuty())
        .Subscribe([this](Unit) { ShowAll(); })
        .WhileEnabled(this);
}

bool EventArtifactShopPanel::HasAllOfficers() const { return m_officers != nullptr && m_officers->HasAllOfficers(); }

/// Opens the active tier, for which the player has come.
void EventArtifactShopPanel::UpdateTiers() {
    const auto& active = m_event->ActiveTier().Value();
    const auto& tiers = m_event->Tiers().Value();
    m_tier = active ? active->Id : tiers.empty() ? 0 : tiers.back().Id;
    m_opened = -1;
    ShowAll();
}

void EventArtifactShopPanel::ShowAll() {
    const ArtifactShop::Artifacts& artifacts = m_event->ArtifactsAmount().Value();
    const ArtifactShop::Discoveries& discoveries = m_event->DiscoveriesAmount().Value();
    m_artifacts = ToText(FormatNumberAbbreviated(artifacts.Current));
    m_maxArtifacts = ToText(FormatNumberAbbreviated(artifacts.Max));
    m_share = artifacts.Max > 0
                  ? std::min(1.0, static_cast<double>(artifacts.Current) / static_cast<double>(artifacts.Max))
                  : 0;
    m_discoveries = Words("Event.ArtifactShop.Discoveries.Amount",
        {ToStringWithCulture(discoveries.Current), ToStringWithCulture(discoveries.Max)});
    m_bonus = discoveries.Bonus > 0
                  ? Words("Event.ArtifactShop.BonusDiscoveries.Amount", {ToStringWithCulture(discoveries.Bonus)})
                  : QString();
    m_tiers.clear();
    for (const ArtifactShop::Tier& tier : m_event->Tiers().Value()) {
        const auto* progress = m_event->FindProgress(tier.Id);
        const bool isClaimed = progress != nullptr && progress->State == Claimed;
        const bool isLocked = progress == nullptr || progress->State == Locked;
        m_tiers.append(QVariant::fromValue(StepFace(std::to_string(tier.Id),
            isClaimed  ? StepFace::State::Done
            : isLocked ? StepFace::State::Locked
                       : StepFace::State::Open)));
    }
    m_rewards.clear();
    m_extra.clear();
    if (const ArtifactShop::Tier* tier = m_event->FindTier(m_tier)) {
        m_tierNumber = static_cast<int>(tier->Index);
        for (const ArtifactShop::Reward& reward : tier->Rewards) {
            m_rewards.append(FaceOf(reward));
        }
        if (tier->CommandingStaffReward && tier->CommandingStaffReward->Item) {
            m_extra = FaceOf(*tier->CommandingStaffReward);
            m_extra["label"] = LabelOfExtra(m_event->FindProgress(tier->Id));
        }
    }
    emit Changed();
}

QVariantMap EventArtifactShopPanel::FaceOf(const ArtifactShop::Reward& reward) const {
    const auto* progress = m_event->FindProgress(reward.TierId);
    const bool isActive = progress != nullptr && progress->State == Active;
    const bool isOver = progress != nullptr && progress->State == Claimed;
    const bool isClaimed = isOver && progress->ClaimedReward == reward.Item;
    QVariantMap face{{"price", ToText(FormatNumberAbbreviated(reward.Price))}, {"claimed", isClaimed},
        {"active", isActive}, {"canBuy", isActive && m_event->ArtifactsAmount()->Current >= reward.Price},
        {"label", isClaimed  ? Words("Event.ArtifactShop.Reward.Claimed")
                  : isActive ? Words("Event.ArtifactShop.Reward.Buy")
                  : isOver   ? QString()
                             : Words("Event.ArtifactShop.Reward.Locked")},
        {"reason", isClaimed  ? "Event.ArtifactShop.Reward.Claimed"
                   : isActive ? "NotEnoughArtifacts"
                   : isOver   ? "Event.ArtifactShop.About"
                              : "Event.ArtifactShop.Reward.Locked"}};
    if (reward.Item) {
        face["image"] = QVariant::fromValue(reward.Item->ImageData());
        face["name"] = ToText(reward.Item->Name);
        face["text"] = ToText(reward.Item->StaticDescription);
    }
    return face;
}

void EventArtifactShopPanel::SelectTab(const QString& tier) {
    m_tier = tier.toLongLong();
    m_opened = -1;
    ShowAll();
}

void EventArtifactShopPanel::Open(int reward) {
    if (std::exchange(m_opened, reward) != reward) {
        emit Changed();
    }
}

void EventArtifactShopPanel::BuyItem(int reward) {
    const ArtifactShop::Tier* tier = m_event->FindTier(m_tier);
    if (tier == nullptr || reward < 0 || std::cmp_greater_equal(reward, tier->Rewards.size())) {
        return;
    }
    const ArtifactShop::Reward bought = tier->Rewards[static_cast<std::size_t>(reward)];
    FirstOrNone(m_events->BuyEventArtifact(bought))
        .Subscribe(
            [toasts = m_toasts.Get(), name = bought.Item ? bought.Item->Name : std::string()](const auto& result) {
                if (result && !result->IsSuccess()) {
                    toasts->ShowError(*result);
                } else if (result) {
                    toasts->ShowInfo({"Event.ArtifactShop.Reward.Bought", {name}});
                }
            })
        .UntilItEnds();
}

void EventArtifactShopPanel::Hire() { Panels().GoTo(Game_HomePlanet_Overview_Officers); }

}  // namespace zorna

#include "moc_EventArtifactShopPanel.cpp"
