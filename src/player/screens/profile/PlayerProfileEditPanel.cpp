#include "player/screens/profile/PlayerProfileEditPanel.h"

#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Players.h"
#include "core/streams/Combine.h"
#include "core/streams/FirstOrNone.h"
#include "player/controllers/PlayerProfileController.h"
#include "player/models/PlayerProfileModel.h"
#include "ui/cells/forms/EditDraft.h"
#include "ui/cells/forms/Form.h"
#include "ui/inputs/fields/FormInput.h"
#include "ui/kit/buttons/ToggleButton.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/navigation/control/IPanelControl.h"

namespace zorna {
namespace {

/// All figures that there are, by the names that the player reads.
std::vector<DashboardTypes> Figures() {
    std::vector<std::pair<QString, DashboardTypes>> named;
    for (const DashboardTypes type : GetValues<DashboardTypes>()) {
        if (type != DashboardTypes::Empty && !GetAttributes(type).ignore) {
            named.emplace_back(QString::fromStdString(Localize(type)), type);
        }
    }
    std::ranges::sort(named,
        [](const auto& left, const auto& right) { return QString::localeAwareCompare(left.first, right.first) < 0; });
    std::vector<DashboardTypes> figures;
    std::ranges::transform(named, std::back_inserter(figures), &std::pair<QString, DashboardTypes>::second);
    return figures;
}

bool Has(const std::vector<DashboardTypes>& types, DashboardTypes type) { return std::ranges::count(types, type) > 0; }

}  // namespace

void PlayerProfileEditPanel::UpdateHeader(BaseHeader& header) {
    ShowBasicHeader(header, {"PlayerProfileEditPanel.Header"});
}

void PlayerProfileEditPanel::OnCreated() {
    m_name->SendWith([this] { return m_controller->UpdatePlayerName(m_name->Input().GetValue()); },
        {"Settings.General.PlayerRename.Success"});
    m_figures.OnMade = [this](DashboardDropdown& made) {
        made.OnChanged()
            .Subscribe([this](const DashboardDropdown::Change& change) { ChangeFigure(change); })
            .UntilItEnds();
    };
}

void PlayerProfileEditPanel::OnEnabled() {
    m_genderChoice->Clear();
    for (const GenderType gender : GetValues<GenderType>()) {
        m_genderChoice->AddKey(GetLocaKey(gender) + ".WithIcon", {}, {}, gender);
    }
    m_order.clear();
    m_isReady = false;
    emit Changed();
    EditDraft(*m_genderChoice, m_gender).WhileEnabled(this);
    EditDraft(*m_globalSwitch, m_isGlobal).WhileEnabled(this);
    EditDraft(*m_profileSwitch, m_isVisible).WhileEnabled(this);
    EditDraft(*m_achievementsSwitch, m_showsAchievements).WhileEnabled(this);
    m_model->Profile
        .Subscribe([this](const std::optional<PlayerProfile>& profile) {
            if (profile) {
                Follow(*profile);
            }
        })
        .WhileEnabled(this);
    WhenAny(m_isGlobal.Value(), m_isVisible.Value(), m_showsAchievements.Value(), m_sections.Value())
        .Subscribe([this](Unit) { ShowFiguresSoon(); })
        .WhileEnabled(this);
    WhenAny(m_gender.Value(), m_isGlobal.Value(), m_isVisible.Value(), m_showsAchievements.Value(), m_sections.Value())
        .Subscribe([this](Unit) { m_saving.Begin(); })
        .WhileEnabled(this);
    if (!m_isReady) {
        FirstOrNone(m_controller->UpdatePlayerProfile(ProfileVisibilityType::Local))
            .Subscribe([this](const std::optional<PlayerProfileResponse>& result) {
                if (!m_isReady) {
                    if (result) {
                        m_toasts->ShowError(*result);
                    }
                    Panels().Leave(GetPanelType());
                }
            })
            .WhileEnabled(this);
    }
}

void PlayerProfileEditPanel::OnDisabled() {
    m_showing.Dispose();
    m_saving.Finish();
    // A player who has no profile yet makes one here, whether he has changed something or not.
    Save();
}

void PlayerProfileEditPanel::Save() {
    if (!m_isReady) {
        return;
    }
    const PlayerProfile edited = Edited();
    const bool isNew = !edited.IsStored && !m_model->IsProfileSaving.Value();
    // The profile is saved only if something was changed here, for another device may have changed it.
    if (isNew || edited != *m_model->Profile.Value()) {
        m_told->Tell(m_controller->SavePlayerProfile(edited));
    }
}

void PlayerProfileEditPanel::Follow(const PlayerProfile& profile) {
    m_currentName->Localize("PlayerSettings.CurrentName", {profile.Name.ToString()});
    std::vector<DashboardTypes> sections;
    std::ranges::transform(profile.DashboardEntries, std::back_inserter(sections), &DashboardData::Type);
    if (!m_isReady) {
        // What was changed on an earlier visit has been saved, or is lost, so it is dropped here.
        m_gender.Discard();
        m_isGlobal.Discard();
        m_isVisible.Discard();
        m_showsAchievements.Discard();
        m_sections.Discard();
        // Without any choice in it the profile changes nothing below.
        ShowFiguresSoon();
    }
    m_gender.Store(profile.Gender);
    m_isGlobal.Store(profile.GlobalProfile);
    m_isVisible.Store(profile.ProfileVisible);
    m_showsAchievements.Store(profile.AchievementsVisible);
    m_sections.Store(std::move(sections));
    m_isReady = true;
    emit Changed();
}

PlayerProfile PlayerProfileEditPanel::Edited() const {
    PlayerProfile profile = *m_model->Profile.Value();
    const std::vector<DashboardData> before = std::exchange(profile.DashboardEntries, {});
    for (const DashboardTypes type : m_sections.Value().Value()) {
        const auto entry = std::ranges::find(before, type, &DashboardData::Type);
        profile.DashboardEntries.push_back(entry != before.end() ? *entry : DashboardData{type});
    }
    profile.Gender = m_gender.Value().Value();
    profile.GlobalProfile = m_isGlobal.Value().Value();
    profile.ProfileVisible = m_isVisible.Value().Value();
    profile.AchievementsVisible = m_showsAchievements.Value().Value();
    return profile;
}

/// The figures are shown anew only at the end of the frame, as a dropdown may still be reporting its choice.
void PlayerProfileEditPanel::ShowFiguresSoon() {
    m_showing = EndOfFrame().Subscribe([this](std::int64_t) { ShowFigures(); });
}

void PlayerProfileEditPanel::ShowFigures() {
    if (!m_isReady) {
        return;
    }
    const std::vector<DashboardTypes> figures = Figures();
    const auto& chosen = m_sections.Value().Value();
    std::erase_if(m_order, [&](DashboardTypes type) { return type == DashboardTypes::Empty || !Has(chosen, type); });
    std::vector<DashboardTypes> others;
    for (const DashboardTypes type : figures) {
        if (!Has(chosen, type)) {
            others.push_back(type);
        } else if (!Has(m_order, type)) {
            m_order.push_back(type);
        }
    }
    m_room = Edited().RemainingDashboardOptionsCount();
    std::vector<DashboardTypes> shown = m_order;
    if (m_room > 0 && !others.empty()) {
        shown.push_back(DashboardTypes::Empty);
    }
    m_figures.Show(
        *m_figureLook, *m_figurePlace, shown, [](DashboardTypes type) { return type; },
        [&](DashboardDropdown& figure, DashboardTypes type) { figure.Show(type, others); });
    emit Changed();
}

/// The new figure takes the place of the old one, both in sight and in what is saved.
void PlayerProfileEditPanel::ChangeFigure(DashboardDropdown::Change change) {
    std::vector<DashboardTypes> sections = m_sections.Value().Value();
    if (change.Before != DashboardTypes::Empty) {
        std::erase(sections, change.Before);
    }
    if (!Has(sections, change.Now)) {
        sections.push_back(change.Now);
    }
    std::ranges::replace(m_order, change.Before, change.Now);
    m_sections.Edit(std::move(sections));
}

}  // namespace zorna

#include "moc_PlayerProfileEditPanel.cpp"
