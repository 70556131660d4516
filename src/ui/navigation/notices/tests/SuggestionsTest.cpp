#include "api/endpoints/INetworkModel.h"
#include "api/staticdata/StaticData.h"
#include "core/enums/Officers.h"
#include "core/enums/panels/ShopPanels.h"
#include "ui/navigation/notices/suggestions/GenericModalManager.h"
#include "ui/navigation/tests/Stage.h"

namespace zorna {
namespace {

using testing::Contains;
using testing::ElementsAre;

struct Door final : INavigation {
    void GoTo(PanelEnum panel, PanelEnum) override { Opened.push_back(panel); }
    std::vector<PanelEnum> Opened;
};
struct Network final : INetworkModel {
    const ReactiveProperty<std::string>& BaseUrl() const override { return Address; }
    ReactiveProperty<std::string> Address;
};

struct SuggestionsTest : Stage {
    Door Navigation;
    Network Server;
    StaticData Data{Server};
    GenericModalManager Suggestions{Modals(), Navigation, Data};
};

TEST_F(SuggestionsTest, WhatIsMissingIsOneTapAway) {
    Suggestions.ShowBuyDarkMatterSuggestionModal();
    Click("Get Dide Zizara");
    Modals().CloseAll();
    Data.StaticOfficers = {std::make_shared<StaticOfficer>(StaticOfficer{.Name = "Engineer", .Id = 4})};
    Suggestions.ShowOfficerPurchaseSuggestionModal(StaticOfficerType::Engineer);
    Suggestions.ShowOfficerPurchaseSuggestionModal(StaticOfficerType::Engineer);
    EXPECT_THAT(TextsInSight(), Contains("You need this officer: Engineer"));
    Click("Officers");
    EXPECT_THAT(
        Navigation.Opened, ElementsAre(Game_HomePlanet_Overview_DarkMatterStore, Game_HomePlanet_Overview_Officers));
    Modals().CloseAll();
    EXPECT_EQ(Modals().CurrentModal(), nullptr);
}

}  // namespace
}  // namespace zorna
