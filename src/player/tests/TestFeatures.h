#pragma once

#include "planet/models/IResourcesModel.h"
#include "player/models/IAchievementsModel.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shop/models/IItemModel.h"
#include "social/models/IAllianceModel.h"

namespace zorna {

struct TestNetwork final : INetworkProvider {
    bool IsConnected() override { return IsOnline; }
    void WaitForConnection(std::function<void()>) override {}
    bool IsOnline = true;
};

/// What the other features keep of the player.
struct TestFeatures final : IAllianceModel, IResourcesModel, IAchievementsModel, IItemModel {
    void SetHasAlliance(bool) override {}
    void SetPendingApplication(std::optional<Application> application) override { Pending = std::move(application); }
    void SetPlayerResources(const std::vector<PlayerResource>& resources) override { Resources = resources; }
    void SetPlanetsWithAchievementSkin(std::vector<Achievements::Planet> planets) override { Planets = planets; }
    void SetInventoryItems(ShopItems items) override { Items = std::move(items); }

    std::optional<Application> Pending = Application();
    std::vector<PlayerResource> Resources;
    std::vector<Achievements::Planet> Planets;
    ShopItems Items;
};

}  // namespace zorna
