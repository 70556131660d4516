#pragma once

#include "core/container/AppWide.h"
#include "core/streams/ReactiveProperty.h"
#include "core/time/NextEnd.h"
#include "shop/records/Officer.h"
#include "shop/records/OfficerOffer.h"

namespace zorna {

class PlayerModel;
class StaticData;
struct StaticOfficer;

/// The player's officers, and those that could be hired.
class OfficersModel : public AppWide<OfficersModel> {
public:
    OfficersModel(const PlayerModel& player, const StaticData& staticData);

    const ReactiveProperty<std::vector<Officer>>& Officers() const { return m_officers; }
    /// The officers whose time has not ended. Followers are also told when an officer's time ends.
    const ReactiveProperty<std::vector<StaticOfficerType>>& OnDuty() const { return m_onDuty; }
    bool IsOnDuty(StaticOfficerType type) const { return HasOfficer(m_officers.Value(), type); }
    /// Whether all five officers are on duty; the commanding staff is not counted among them.
    bool HasAllOfficers() const;
    bool HasAtLeastOneOfficer() const;

    /// What an officer is; nothing for one that the server does not know.
    std::shared_ptr<const StaticOfficer> GetStaticOfficer(StaticOfficerType type) const;

    /// What the server has answered last.
    ReactiveProperty<std::optional<zorna::OfficerOfferResponse>> OfficerOfferResponse;
    /// The offers as they could be read last, with the ends that the player's record has told since.
    const ReactiveProperty<std::vector<OfficerOffer>>& Offers() const { return m_offers; }

private:
    void Update();

    const StaticData& m_staticData;
    ReactiveProperty<std::vector<OfficerOffer>> m_offers;
    ReactiveProperty<std::vector<Officer>> m_officers;
    ReactiveProperty<std::vector<StaticOfficerType>> m_onDuty;
    NextEnd m_nextEnd{[this] { Update(); }};
    Lifetime m_lifetime;
};

}  // namespace zorna
