#include <algorithm>

#include "api/staticdata/records/Technology.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"
#include "core/formatting/Coordinates.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Markup.h"
#include "core/streams/Combine.h"
#include "planet/controllers/BuildListController.h"
#include "planet/controllers/BuildListsResponse.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/models/TechnologyModel.h"
#include "planet/records/BuildListCost.h"
#include "planet/screens/construction/ConstructionManager.h"
#include "planet/screens/construction/dialogs/DemolishBuildingModal.h"
#include "player/models/PlayerModel.h"
#include "shell/dialogs/IQuestions.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/modals/GenericBackModal.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"
#include "ui/prices/PriceFace.h"

namespace zorna {
namespace {

/// The state of what a question is about. Each value takes the place of the one before; when none comes, the question
/// closes.
template <class T>
using Standing = Observable<std::optional<T>>;
using Command = std::function<Observable<BuildListsResponse>()>;

/// A question with the price that the player pays when he says yes.
struct PricedQuestion {
    Localizable Text;
    Cost Price;
};

/// Asks a question as long as its subject is there. Yes sends the command. Until that has ended the question takes no
/// more presses; then it tells of a failure and closes.
template <class T, class F>
void Ask(GenericYesNoModal& modal, const Standing<T>& subject, F show, ToolTipController& toasts, Command command,
    std::function<void()> onSuccess = {}) {
    const auto isOpen = std::make_shared<bool>(false);
    const Subscription asking = subject.Subscribe([&modal, show, isOpen](const std::optional<T>& now) {
        *isOpen = now.has_value();
        *isOpen ? show(*now) : modal.Close();
    });
    if (!*isOpen) {
        modal.deleteLater();
        return;
    }
    modal.Show([&modal, &toasts, asking, command = std::move(command), onSuccess = std::move(onSuccess)](
                   ButtonSimple&, IModal&) {
        asking.Dispose();
        // `onSuccess` may ask something else, so this question has to be gone before.
        BusyUntil(modal, command(), [&toasts, onSuccess](const BuildListsResponse& response) {
            if (!response.IsSuccess()) {
                toasts.ShowError(response);
            } else if (onSuccess) {
                onSuccess();
            }
        }).WhileEnabled(&modal);
    });
}

void AskToPay(ModalFactory& modals, ToolTipController& toasts, const Standing<PricedQuestion>& question,
    const Command& command, const std::function<void()>& onSuccess = {}) {
    if (auto* modal = modals.Create<GenericYesNoModal>(false)) {
        const auto show = [modal](const PricedQuestion& now) {
            modal->SetContentLocaKey(now.Text);
            if (now.Price.Amount > 0) {
                modal->SetPrice(now.Price);
            }
        };
        Ask(*modal, question, show, toasts, command, onSuccess);
    }
}

/// Dide Zizara can buy nothing here, perhaps because the player has too little of it.
void TellImpossible(ModalFactory& modals, const Static::Technology& technology, bool hasEnough) {
    if (auto* modal = modals.Create<GenericBackModal>()) {
        if (hasEnough) {
            modal->SetContentLocaKey("Reason.NotNow");
        } else {
            modal->SetContentLocaKey("Technology.Purchase.Impossible", {EscapeMarkup(technology.Name)});
        }
        modal->Show();
    }
}

bool IsResearch(const Static::Technology& technology) {
    return technology.BuildTypes() == BuildTypes::Research || technology.BuildTypes() == BuildTypes::LifeformResearch;
}

/// Nothing when the order can't be accelerated any more.
std::optional<PricedQuestion> AccelerateQuestion(const BuildListEntry& entry, bool halve) {
    if (!entry.Accelerate) {
        return {};
    }
    const bool isResearch = IsResearch(*entry.Technology);
    const char* key =
        halve ? (isResearch ? "AccelerateBuildListEntryModal.MessageResearch"
                            : "AccelerateBuildListEntryModal.MessageBuilding")
              : (isResearch ? "AccelerateBuildListEntryModal.MessageFinishResearch"
                            : "AccelerateBuildListEntryModal.MessageFinishBuilding");
    const Milliseconds duration = entry.StartTime && entry.EndTime ? *entry.EndTime - *entry.StartTime : Milliseconds();
    const Cost price{ResourceType::DarkMatter, entry.Accelerate->DarkMatterCost};
    return PricedQuestion{
        .Text = {key, {std::int64_t{halve ? 50 : 0}, FormatTimeSpan(duration / 2), PriceInWords(price)}},
        .Price = price};
}

/// Follows an order for a question, until the order is done or gone, or `ask` has no question about it.
template <class F>
auto WhileQueued(const PlanetModel& planet, const BuildListEntry& entry, F ask) {
    using Question = decltype(std::optional(ask(entry)));
    const auto isIt = [id = entry.ListId, technology = entry.Technology](const BuildListEntry* held) {
        return held->ListId == id && held->Technology && held->Technology->Id == technology->Id;
    };
    const Observable<Question> asked = planet.BuildList.Map([isIt, ask](const std::optional<BuildList>& queues) {
        const auto entries = queues ? queues->All() : std::vector<const BuildListEntry*>();
        const auto held = std::ranges::find_if(entries, isIt);
        return held != entries.end() ? Question(ask(**held)) : std::nullopt;
    });
    if (!entry.IsInProgress() || !entry.EndTime) {
        return asked;
    }
    const auto done =
        Timer(std::max(entry.RemainingTimeSpan(), Milliseconds::zero())).Map([](std::int64_t) { return Question(); });
    return Merge<Question>({asked, done});
}

/// Follows an option of a technology for a question, until its level changes or the planet is left. Brief records leave
/// the options out: the last one that was told holds for as long as the level stays.
template <class Option, class F>
auto WhileAtLevel(const TechnologyModel& technologies, const PlanetTechnology& technology, Option option, F ask) {
    return technologies.Technologies().Map(
        [&technologies, latest = std::make_shared<Option>(std::move(option)), ask, id = technology.TechnologyId(),
            planet = technology.PlanetId, level = technology.Level](const auto&) {
            const PlanetTechnologyPtr now = technologies.GetPlanetaryTechnology(id);
            const bool isIt = now && now->PlanetId == planet && now->Level == level;
            return isIt ? ask(*now, *latest) : std::nullopt;
        });
}

/// The name of the planet now. The entry has the name from when the queue was read.
std::string PlaceOf(const BuildListEntry& entry, const PlayerModel& player) {
    if (!entry.Planet) {
        return {};
    }
    const BasicSpaceObject* now = player.GetSpaceObject(entry.Planet->Id);
    const BasicSpaceObject& planet = now != nullptr ? *now : *entry.Planet;
    return EscapeMarkup(planet.Name) + " " + FormatWithBrackets(planet.Coordinates);
}

}  // namespace

void ConstructionManager::ShowAccelerateDialog(
    const PlanetTechnology& technology, BuildPage buildPage, bool halve, std::function<void()> onSuccessAction) const {
    const BuildListEntry* entry = m_planet.GetBuildListEntryForTechnology(buildPage, technology.TechnologyId(), true);
    if (entry == nullptr || !entry->Accelerate) {
        return;
    }
    // The player may have bought Dide Zizara since the queue was read.
    if (!entry->Accelerate->SufficientDarkMatter &&
        !m_resources.HasEnoughDarkMatter(entry->Accelerate->DarkMatterCost)) {
        TellImpossible(m_modals, *entry->Technology, false);
        return;
    }
    AskToPay(
        m_modals, m_toasts,
        WhileQueued(m_planet, *entry, [halve](const BuildListEntry& held) { return AccelerateQuestion(held, halve); }),
        [&buildLists = m_buildLists, type = PlanetModel::GetBuildListTypeForEntry(*entry)] {
            return buildLists.AccelerateBuildListEntry(type);
        },
        onSuccessAction);
}

void ConstructionManager::ShowCancelBuildListEntryDialog(
    const PlanetTechnology& technology, BuildPage buildPage) const {
    if (const BuildListEntry* entry =
            m_planet.GetBuildListEntryForTechnology(buildPage, technology.TechnologyId(), false)) {
        AskToCancel(*entry, "DeleteBuildListEntryModal.MessageResearch");
    }
}

void ConstructionManager::ShowCancelBuildListEntryDialog(const BuildListEntry& entry) const {
    if (entry.Technology) {
        AskToCancel(entry, "DeleteBuildListEntryModal.MessageGlobalResearch");
    }
}

void ConstructionManager::AskToCancel(const BuildListEntry& entry, const char* lifeformResearchKey) const {
    auto* modal = m_modals.Create<GenericYesNoModal>(false);
    if (modal == nullptr) {
        return;
    }
    modal->SetDestructive();
    const auto question = [this, lifeformResearchKey](const BuildListEntry& held) -> Localizable {
        const std::string name = EscapeMarkup(held.Technology->Name);
        if (IsUnit(held.Technology->BuildTypes())) {
            return {"DeleteBuildListEntryModal.MessageProduction", {name, held.Amount, ""}};
        }
        if (!IsResearch(*held.Technology)) {
            return {"DeleteBuildListEntryModal.MessageConstruction", {name, held.Level, ""}};
        }
        // Only the player's own research is shared by all planets; lifeforms research for theirs alone.
        const bool isShared = held.Technology->BuildTypes() == BuildTypes::Research;
        return {isShared ? "DeleteBuildListEntryModal.MessageResearch" : lifeformResearchKey,
            {name, held.Level, isShared ? PlaceOf(held, m_player) : ""}};
    };
    Ask(
        *modal, WhileQueued(m_planet, entry, question),
        [modal](const Localizable& now) { modal->SetContentLocaKey(now); }, m_toasts,
        [&buildLists = m_buildLists, entry] {
            return buildLists.DeleteBuildListEntry(PlanetModel::GetBuildListTypeForEntry(entry), entry);
        });
}

void ConstructionManager::ShowDemolishBuildingDialog(const PlanetTechnology& technology) const {
    if (!m_planet.HasTechnologies()) {
        m_toasts.ShowInfoForKey("CLIENT_OTHER_PLANET");
        return;
    }
    auto* modal = technology.Demolish && technology.Technology ? m_modals.Create<DemolishBuildingModal>() : nullptr;
    if (modal == nullptr) {
        return;
    }
    const auto latest = [](const PlanetTechnology& now, DemolishOption& option) {
        option = now.Demolish.value_or(option);
        return std::optional(option);
    };
    Ask(
        *modal, WhileAtLevel(m_technologies, technology, *technology.Demolish, latest),
        [modal, name = technology.Technology->Name](const DemolishOption& now) { modal->SetCosts(now, name); },
        m_toasts,
        [&buildLists = m_buildLists, building = technology.Technology] {
            return buildLists.DemolishBuilding(*building);
        });
}

void ConstructionManager::ShowPurchaseTechnologyDialog(
    const BuildListCost& cost, const PlanetTechnology& technology, ShipyardType shipyard) const {
    if (!technology.Technology) {
        return;
    }
    const StaticTechnologyPtr bought = technology.Technology;
    if (!cost.Possible) {
        TellImpossible(m_modals, *bought, m_resources.HasEnoughDarkMatter(cost.DarkMatterCost));
        return;
    }
    const char* key = IsUnit(bought->BuildTypes()) ? "PurchaseProductionListEntryModal.Message"
                                                   : "PurchaseBuildListEntryModal.Message";
    const std::string name = EscapeMarkup(bought->Name);
    // The server takes no other price than the one that the player has seen.
    const auto price = std::make_shared<Cost>(Cost{ResourceType::DarkMatter, cost.DarkMatterCost});
    const auto latest = [key, name, price](const PlanetTechnology& now, std::int64_t& told) {
        const auto& option = now.Upgrade ? now.Upgrade : now.Build;
        if (option && option->DarkMatterCost != told) {
            told = option->DarkMatterCost;
            price->Amount = told;
        }
        return price->Amount > 0
                   ? std::optional(PricedQuestion{.Text = {key, {name, PriceInWords(*price)}}, .Price = *price})
                   : std::nullopt;
    };
    const auto& option = technology.Upgrade ? technology.Upgrade : technology.Build;
    AskToPay(m_modals, m_toasts,
        WhileAtLevel(m_technologies, technology, option ? option->DarkMatterCost : cost.DarkMatterCost, latest),
        [&buildLists = m_buildLists, bought, price, shipyard] {
            return IsUnit(bought->BuildTypes())
                       ? buildLists.BuildProductionItem(*bought, 1, price->Amount, shipyard)
                       : buildLists.BuildConstructionOrResearch(*bought, price->Amount, BuildListAction::Upgrade);
        });
}

void ConstructionManager::CanBuildOrImprove(std::function<void()> onYesPressed) const {
    const auto& planet = m_planet.CurrentSpaceObject().Value();
    const bool isPlanet = planet && planet->Type == SpaceObjectType::Planet;
    m_questions.AskYesNo(
        {isPlanet ? "LOCA_BUILDLIST_LAST_SLOT_WARNING_PLANET" : "LOCA_BUILDLIST_LAST_SLOT_WARNING_MOON"},
        std::move(onYesPressed), [] {});
}

}  // namespace zorna
