#include "api/staticdata/StaticData.h"

#include <algorithm>

#include "api/endpoints/INetworkModel.h"
#include "core/enums/Lifeforms.h"

namespace zorna {
namespace {

template <class T, class Id>
std::shared_ptr<const T> Find(const ReactiveProperty<SharedRecords<T>>& records, const Id& id) {
    const auto found = std::ranges::find(records.Value(), id, &T::Id);
    return found != records.Value().end() ? *found : nullptr;
}

}  // namespace

// In the header, each file that includes it would compile all of these properties.
StaticData::StaticData(const INetworkModel& network)
    : m_network(network) {}

std::shared_ptr<const Static::Technology> StaticData::FindTechnology(std::int64_t id) const {
    return Find(StaticTechnologies, id);
}
std::shared_ptr<const Static::Item> StaticData::FindItem(const std::string& id) const { return Find(Items, id); }
std::shared_ptr<const StaticOfficer> StaticData::FindOfficer(std::int64_t id) const { return Find(StaticOfficers, id); }
std::shared_ptr<const Static::Mission> StaticData::FindMission(std::int64_t id) const {
    return Find(StaticMissions, id);
}

std::string StaticData::LifeformName(LifeformTypes type) const {
    const auto lifeform = std::ranges::find(StaticLifeforms.Value(), type, &Static::Lifeform::Type);
    return lifeform != StaticLifeforms.Value().end() ? lifeform->Name : "";
}

RemoteImageData StaticData::ItemImage(std::string imageName) const {
    return {
        m_network.BaseUrl().Value() + "static/images/itemImages/", std::move(imageName), RemoteImageDataDomain::Images};
}

}  // namespace zorna
