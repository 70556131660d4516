#include "app/connections/Purse.h"

#include "core/enums/Resources.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/streams/Just.h"
#include "core/time/FrameLoop.h"
#include "planet/models/ResourcesModel.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

constexpr PanelEnum kStore = Game_HomePlanet_Overview_DarkMatterStore;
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

void Purse::GoToStore(std::function<void()> comeBack) {
    const PanelItem here = m_panels.CurrentSubPanelType().Value();
    m_panels.GoTo(kStore);
    if (!m_panels.CurrentSubPanelType()->Contains(kStore)) {
        return;
    }
    m_return =
        m_panels.CurrentSubPanelType().Subscribe([this, here, comeBack = std::move(comeBack)](const PanelItem& now) {
            if (now.Contains(kStore)) {
                return;
            }
            if (now == here && comeBack) {
                // The player has come back from the store. What waits for him goes on once his screen is there.
                m_arrival = EndOfFrame().Subscribe([comeBack](std::int64_t) { comeBack(); });
            }
            m_return.Dispose();
        });
}

}  // namespace zorna
