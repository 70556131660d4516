#include "planet/screens/home/world/WorldSettings.h"

#include "account/models/SettingsModel.h"
#include "core/enums/ButtonStyle.h"
#include "core/enums/PanelEnum.h"
#include "core/formatting/Markup.h"
#include "core/formatting/Numbers.h"
#include "core/localization/ILocalizationProvider.h"
#include "planet/controllers/PlanetController.h"
#include "planet/controllers/PlanetResponses.h"
#include "planet/models/PlanetModel.h"
#include "planet/models/ResourcesModel.h"
#include "planet/screens/home/texts/InfoLine.h"
#include "planet/screens/home/texts/PlanetTexts.h"
#include "player/models/PlayerModel.h"
#include "ui/kit/buttons/BusyUntil.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToldOperations.h"

namespace zorna {

void WorldSettings::OnEnabled() {
    m_nameField->ResetError();
    m_shownName.clear();
    m_hasSent = false;
    m_planet->CurrentSpaceObject().Subscribe([this](const auto&) { UpdateInformationPanel(); }).WhileEnabled(this);
    m_player->PlanetCount()
        .Subscribe([this](std::int64_t count) {
            m_canAbandon = count > 1;
            emit Changed();
        })
        .WhileEnabled(this);
    m_settings->Player()
        .Subscribe([this](const std::optional<PlayerSettings>& settings) {
            const std::int64_t free = settings ? settings->PlanetMovesFree : 0;
            if (free < 1) {
                m_relocateButton->Localize("PlanetSettings.Relocate");
            } else {
                m_relocateButton->Localize("PlanetSettings.RelocateFree", {free});
            }
        })
        .WhileEnabled(this);
}

void WorldSettings::UpdateInformationPanel() {
    const auto& planet = m_planet->CurrentSpaceObject().Value();
    if (!planet) {
        return;
    }
    if (std::exchange(m_shownName, planet->Name) != planet->Name) {
        m_nameField->SetValue(planet->Name);
        // The server has a new name, so the error goes: the renaming may have worked although its answer was lost.
        m_nameField->ResetError();
    }
    const auto& highscore = m_player->Highscore().Value();
    const auto& honor = m_resources->HonorScore().Value();
    m_facts.clear();
    const auto add = [this](const char* key, std::string text) {
        m_facts.append(QVariant::fromValue(InfoLine(key, {std::move(text)})));
    };
    add("PlanetSettings.Diameter", PlanetTexts::Diameter(*planet));
    if (planet->Temperature) {
        add("PlanetSettings.Temperature", m_texts->Localize(PlanetTexts::Temperature(*planet)));
    }
    add("General.Points", ToStringWithCulture(highscore ? highscore->Score : 0));
    add("ResourceType.Honorscore", ToStringWithCulture(honor ? honor->Amount : 0));
    emit Changed();
}

void WorldSettings::RenamePlanet() {
    const auto& planet = m_planet->CurrentSpaceObject().Value();
    const std::string name = m_nameField->GetValue();
    if (!m_nameField->HasValue()) {
        m_nameField->SetError("PlanetRename.EmptyName");
    } else if (!planet || name == planet->Name) {
        m_nameField->SetError("PlanetRename.SameName");
    } else {
        m_hasSent = true;
        emit Changed();
        const auto renaming = m_told->Tell(m_controller->RenamePlanet(name), {},
            [settings = QPointer(this), id = planet->Id](const Localizable& reason) {
                return settings != nullptr && settings->ShowRefusal(id, reason);
            });
        BusyUntil(*m_renameButton, renaming, [this](Unit) {
            m_nameField->ResetError();
            UpdateInformationPanel();
        }).AddTo(m_lifetime);
    }
}

bool WorldSettings::ShowRefusal(std::int64_t planetId, const Localizable& reason) {
    m_hasSent = false;
    emit Changed();
    const bool isInSight = IsEnabledInHierarchy() && planetId == m_planet->CurrentSpaceObjectId();
    if (isInSight) {
        m_nameField->SetError(reason.Key, reason.Parameters);
    }
    return isInSight;
}

void WorldSettings::RelocateButtonClicked() { m_panelControl->GoTo(PanelEnum::Game_GalaxyOverview_Overview); }

void WorldSettings::AbandonCurrentPlanet() {
    const auto& planet = m_planet->CurrentSpaceObject().Value();
    auto* question = planet ? m_modals->Create<GenericYesNoModal>(false) : nullptr;
    if (question == nullptr) {
        return;
    }
    question->SetContentText(
        EscapeMarkup(m_texts->LocalizeKey("LOCA_ERROR_REALLY_GIVEUP_COLONY") + "\n" + PlanetTexts::Place(*planet)));
    question->SetDestructive();
    question->NoButton().SetButtonStyle(ButtonStyle::GREEN);
    question->Ask([this, id = planet->Id] { return m_told->Tell(m_controller->DeletePlanet(id)); });
}

}  // namespace zorna

#include "moc_WorldSettings.cpp"
