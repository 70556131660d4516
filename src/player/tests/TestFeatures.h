#pragma once

#include "alliance/models/AllianceModel.h"
#include "player/models/AchievementsModel.h"
#include "shell/connectivity/INetworkProvider.h"
#include "shop/models/ItemModel.h"

namespace zorna {

struct TestNetwork final : INetworkProvider {
    bool IsConnected() override { return IsOnline; }
    void WaitForConnection(std::function<void()>) override {}
    bool IsOnline = true;
};

/// What the other features keep of the player.
struct TestFeatures {
    AllianceModel Alliance;
    AchievementsModel Achievements;
    ItemModel Items;
};

}  // namespace zorna
