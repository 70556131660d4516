#include "app/connections/Purse.h"

#include "core/enums/Resources.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/streams/Just.h"
#include "planet/models/ResourcesModel.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

using Amount = std::optional<std::int64_t>;

}  // namespace

Observable<Amount> Purse::Has(ResourceType resource) const {
    if (resource == ResourceType::DarkMatter) {
        return m_resources.DarkMatter().Map([this](const auto&) { return Amount(m_resources.GetDarkMatterAmount()); });
    }
    if (resource == ResourceType::HonorScore) {
        return m_resources.HonorScore().Map(
            [](const auto& score) { return score ? Amount(score->Amount) : std::nullopt; });
    }
    if (const auto* stock = m_resources.GetResource(resource)) {
        return stock->Map([](const std::optional<Resource>& held) {
            return held ? Amount(static_cast<std::int64_t>(held->Amount)) : std::nullopt;
        });
    }
    return Just(Amount());
}

void Purse::GoToStore() { m_panels.GoTo(Game_HomePlanet_Overview_DarkMatterStore); }

}  // namespace zorna
