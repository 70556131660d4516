#pragma once

#include "api/staticdata/records/Catalogue.h"
#include "api/staticdata/records/Item.h"
#include "api/staticdata/records/StaticOfficer.h"
#include "api/staticdata/records/Technology.h"
#include "core/container/AppWide.h"
#include "core/streams/ReactiveProperty.h"

namespace zorna {

class INetworkModel;

/// Records that answers name by their id, so that everybody holds the same ones.
template <class T>
using SharedRecords = std::vector<std::shared_ptr<const T>>;

/// What the joined game server tells every player alike, apart from its settings. The features' models give it on.
class StaticData : public AppWide<StaticData> {
public:
    explicit StaticData(const INetworkModel& network);

    ReactiveProperty<SharedRecords<Static::Technology>> StaticTechnologies;
    ReactiveProperty<SharedRecords<Static::ResourceDetail>> StaticResources;
    ReactiveProperty<SharedRecords<Static::Item>> Items;
    ReactiveProperty<Static::ShopCategories> ShopCategories;
    ReactiveProperty<SharedRecords<StaticOfficer>> StaticOfficers;
    ReactiveProperty<SharedRecords<Static::Mission>> StaticMissions;
    ReactiveProperty<SharedRecords<Static::MessageCategory>> StaticMessageCategories;
    ReactiveProperty<std::vector<Static::NPC>> StaticNPCs;
    ReactiveProperty<std::vector<Static::Lifeform>> StaticLifeforms;
    ReactiveProperty<std::vector<Static::CharacterClass>> StaticCharacterClasses;
    ReactiveProperty<std::vector<Static::OnboardingReward>> StaticOnboardingRewards;
    /// The classes of alliances; nothing until loaded.
    ReactiveProperty<std::optional<StaticAllianceClasses>> StaticClasses;

    // Null or empty when the server has no such record.
    std::shared_ptr<const Static::Technology> FindTechnology(std::int64_t id) const;
    std::shared_ptr<const Static::Item> FindItem(const std::string& id) const;
    std::shared_ptr<const StaticOfficer> FindOfficer(std::int64_t id) const;
    std::shared_ptr<const Static::Mission> FindMission(std::int64_t id) const;
    std::string LifeformName(LifeformTypes type) const;

    /// The picture of an item by its file name.
    RemoteImageData ItemImage(std::string imageName) const;

private:
    const INetworkModel& m_network;
};

}  // namespace zorna
