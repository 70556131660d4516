#include "lifeforms/screens/evolution/LifeformTechSelection.h"

#include <algorithm>

#include "api/staticdata/StaticSettingsModel.h"
#include "core/formatting/Markup.h"
#include "core/streams/FirstOrNone.h"
#include "lifeforms/controllers/LifeformController.h"
#include "lifeforms/records/LifeformResponses.h"
#include "lifeforms/screens/evolution/OptionFace.h"
#include "lifeforms/screens/evolution/TreeChange.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"
#include "ui/cells/offers/Purchases.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/modals/GenericInfoTextModal.h"
#include "ui/navigation/modals/ModalFactory.h"

namespace zorna {
namespace {

using Way = LifeformTechtreeSlotSelectionOptionTypes;

OptionFace FaceOf(const LifeformTechtreeSelectOptionTechnology& option) {
    OptionFace face;
    face.Technology = TechnologyLine(*option.Technology);
    face.Level = static_cast<int>(option.TechnologyLevel);
    face.Chance = option.ActivationChance;
    return face;
}

}  // namespace

void LifeformTechSelection::OnEnabled() {
    m_purchases->UnderWay()
        .Subscribe([this](const std::set<std::string>& offers) {
            m_isBusy = offers.contains(kTreeChange);
            emit Changed();
        })
        .WhileEnabled(this);
    m_player->Lifeforms().Subscribe([this](const auto&) { ShowOptions(); }).WhileEnabled(this);
    if (m_slot != 0) {
        Load();
    }
}

void LifeformTechSelection::OnDisabled() {
    m_fetch.Dispose();
    m_isLoading = false;
    // Next time the same slot may be one of another planet.
    m_options.clear();
}

void LifeformTechSelection::Show(LifeformTierTypes tier, std::int32_t slot, bool hasPeople) {
    const bool isOther = std::pair(tier, slot) != std::pair(m_tier, m_slot);
    m_tier = tier;
    m_slot = slot;
    m_hasPeople = hasPeople;
    if (isOther) {
        m_options.clear();
        ShowOptions();
        if (IsEnabledInHierarchy()) {
            Load();
        }
    }
    emit Changed();
}

void LifeformTechSelection::Load() {
    m_isLoading = true;
    m_hasFailed = false;
    emit Changed();
    m_fetch = FirstOrNone(m_lifeforms->GetTechTreeSlotOptions(m_tier, m_slot))
                  .Subscribe([this](const std::optional<LifeformTechtreeSelectOptionResponse>& answer) {
                      m_isLoading = false;
                      m_hasFailed = !IsSuccess(answer);
                      if (!m_hasFailed) {
                          m_options = answer->Success();
                          for (auto& option : m_options) {
                              std::erase_if(option.Technologies, [](const Option& each) { return !each.Technology; });
                          }
                      }
                      ShowOptions();
                  });
}

auto LifeformTechSelection::OptionsOf(LifeformTechtreeSlotSelectionOptionTypes type) const
    -> const std::vector<Option>& {
    static const std::vector<Option> none;
    const auto found = std::ranges::find(m_options, type, &LifeformTechtreeSelectOption::Option);
    return found != m_options.end() ? found->Technologies : none;
}

auto LifeformTechSelection::FindForArtifacts(const Option& random) const -> const Option* {
    const auto& living = m_planet->Lifeform().Value();
    const LifeformTypes lifeform = random.Technology->LifeformId;
    if (!m_rules->AreArtifactsEnabled().Value() || (living && living->Type == lifeform)) {
        return nullptr;
    }
    const auto& sold = OptionsOf(Way::Artifacts);
    const auto found =
        std::ranges::find_if(sold, [=](const Option& each) { return each.Technology->LifeformId == lifeform; });
    return found != sold.end() ? &*found : nullptr;
}

void LifeformTechSelection::ShowOptions() {
    const auto& known = m_player->Lifeforms().Value();
    const std::int64_t owned = known ? known->Artifacts.Current : 0;
    m_guaranteed.clear();
    for (const Option& option : OptionsOf(Way::Guaranteed)) {
        m_guaranteed.append(QVariant::fromValue(FaceOf(option)));
    }
    m_random.clear();
    for (const Option& option : OptionsOf(Way::Random)) {
        OptionFace face = FaceOf(option);
        if (const Option* sold = FindForArtifacts(option)) {
            face.Price = ToText(sold->ArtifactCosts);
            face.IsAffordable = owned >= sold->ArtifactCosts;
        }
        m_random.append(QVariant::fromValue(face));
    }
    emit Changed();
}

void LifeformTechSelection::Choose(int option) {
    const std::string name =
        EscapeMarkup(OptionsOf(Way::Guaranteed).at(static_cast<std::size_t>(option)).Technology->Name);
    m_purchases->Buy({.Offer = kTreeChange, .Question = Localizable("Research.SelectTechnologyConfirmation", {name})},
        [lifeforms = m_lifeforms.Get(), tier = m_tier, slot = m_slot] {
            return lifeforms->SetTechTreeSlot(tier, slot, Way::Guaranteed);
        });
}

void LifeformTechSelection::LetChanceDecide() {
    m_purchases->Buy({.Offer = kTreeChange, .Question = Localizable("Research.SelectRandomTechnologyConfirmation")},
        [lifeforms = m_lifeforms.Get(), tier = m_tier, slot = m_slot] {
            return lifeforms->SetTechTreeSlot(tier, slot, Way::Random);
        });
}

void LifeformTechSelection::BuyWithArtifacts(int option) {
    const Static::Technology& wanted = *OptionsOf(Way::Random).at(static_cast<std::size_t>(option)).Technology;
    m_purchases->Buy({.Offer = kTreeChange},
        [lifeforms = m_lifeforms.Get(), tier = m_tier, slot = m_slot, lifeform = wanted.LifeformId] {
            return lifeforms->SetTechTreeSlot(tier, slot, Way::Artifacts, lifeform);
        });
}

void LifeformTechSelection::Explain(bool isRandom, int option) {
    const auto& shown =
        *OptionsOf(isRandom ? Way::Random : Way::Guaranteed).at(static_cast<std::size_t>(option)).Technology;
    if (auto* modal = m_modals->Create<GenericInfoTextModal>()) {
        const auto asItStands = [](const std::string& text) { return Localizable::AsItStands(EscapeMarkup(text)); };
        const Localizable name = asItStands(shown.Name);
        const Localizable text = asItStands(shown.LongDescription);
        modal->SetHeader(name.Key, name.Parameters).SetContent(text.Key, text.Parameters).Show();
    }
}

}  // namespace zorna

#include "moc_LifeformTechSelection.cpp"
