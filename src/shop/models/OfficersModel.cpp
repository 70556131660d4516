#include "shop/models/OfficersModel.h"

#include <algorithm>

#include "api/staticdata/StaticData.h"
#include "core/enums/Officers.h"
#include "core/results/ResultStreams.h"
#include "player/models/PlayerModel.h"

namespace zorna {
namespace {

constexpr StaticOfficerType kFive[] = {StaticOfficerType::Admiral, StaticOfficerType::Engineer,
    StaticOfficerType::Geologist, StaticOfficerType::Commander, StaticOfficerType::Technocrat};

}  // namespace

OfficersModel::OfficersModel(const PlayerModel& player, const StaticData& staticData)
    : m_staticData(staticData) {
    player.Player()
        .Subscribe([this](const std::optional<Player>& record) {
            m_officers = record ? record->Officers : std::vector<Officer>();
            Update();
            std::vector<OfficerOffer> offers = m_offers.Value();
            for (const Officer& officer : m_officers.Value()) {
                const auto offer = std::ranges::find(offers, officer.Type, &OfficerOffer::OfficerId);
                if (offer != offers.end()) {
                    offer->Expires = std::max(offer->Expires, std::optional(officer.Expires));
                }
            }
            m_offers = std::move(offers);
        })
        .AddTo(m_lifetime);
    OfficerOfferResponse.Subscribe([this](const auto& response) { KeepKnown(response, m_offers); }).AddTo(m_lifetime);
}

void OfficersModel::Update() {
    std::vector<StaticOfficerType> onDuty;
    std::optional<TimePoint> next;
    for (const Officer& officer : m_officers.Value()) {
        if (IsOnDuty(officer.Type) && std::ranges::find(onDuty, officer.Type) == onDuty.end()) {
            onDuty.push_back(officer.Type);
            next = std::min(next.value_or(officer.Expires), officer.Expires);
        }
    }
    m_nextEnd.WaitFor(next);
    m_onDuty = std::move(onDuty);
}

bool OfficersModel::HasAllOfficers() const {
    return std::ranges::all_of(kFive, [this](StaticOfficerType type) { return IsOnDuty(type); });
}

bool OfficersModel::HasAtLeastOneOfficer() const {
    return std::ranges::any_of(kFive, [this](StaticOfficerType type) { return IsOnDuty(type); });
}

std::shared_ptr<const StaticOfficer> OfficersModel::GetStaticOfficer(StaticOfficerType type) const {
    return m_staticData.FindOfficer(static_cast<std::int64_t>(type));
}

}  // namespace zorna
