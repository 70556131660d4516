#include "planet/screens/home/drawer/NavigationDrawer.h"

#include <algorithm>

#include "account/models/UserModel.h"
#include "api/staticdata/StaticData.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/Classes.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Lifeforms.h"
#include "core/enums/Officers.h"
#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/Combine.h"
#include "core/time/EverySecond.h"
#include "core/values/GameColor.h"
#include "planet/models/PlanetModel.h"
#include "player/models/PlayerModel.h"
#include "player/models/PlayerProfileModel.h"
#include "shell/lifecycle/GameManager.h"
#include "shop/models/OfficersModel.h"
#include "shop/models/StoreModel.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/kit/components/SceneServices.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/images/IRemoteImage.h"
#include "ui/kit/texts/FontAwesomeHelper.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/kit/texts/ToText.h"
#include "ui/layouts/FlowLayoutGroup.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/drawer/Drawer.h"
#include "ui/navigation/panels/PanelConfig.h"

namespace zorna {
namespace {

constexpr const char* kUniverseSelection = "UniverseSelection";
constexpr const char* kMessages = "Messages";
constexpr const char* kChat = "Chat";
constexpr const char* kLifeforms = "Lifeforms";
constexpr const char* kSupport = "Support";
constexpr const char* kFeedback = "Feedback";

/// In the order that they have by themselves. Those with a screen take its sign and name.
struct EntryKind {
    const char* Name;
    PanelEnum Panel = PanelEnum::Unknown;
    ScreenSign Sign{};
};
const EntryKind kEntries[] = {
    {kMessages, PanelEnum::Game_Messages_Overview},
    {"Alliance", PanelEnum::Game_Alliance},
    {"Buddies", PanelEnum::Game_Buddies},
    {kChat, PanelEnum::Game_Chat_Overview},
    {"Highscore", PanelEnum::Game_HomePlanet_Overview_Highscore},
    {"Inventory", PanelEnum::Game_HomePlanet_Overview_Inventory},
    {"Merchants", PanelEnum::Game_HomePlanet_Overview_Merchant},
    {kLifeforms, PanelEnum::Game_HomePlanet_Overview_Lifeforms},
    {"Technologies", PanelEnum::Game_HomePlanet_Technology_Overview},
    {"Search", PanelEnum::Game_SearchUniverse},
    {"Notes", PanelEnum::Game_Notes},
    {"Simulator", PanelEnum::Game_CombatSimulator},
    {"Settings", PanelEnum::Game_Settings},
    {kSupport, PanelEnum::Unknown, {"support", "Drawer.Support"}},
    {kFeedback, PanelEnum::Unknown, {"feedback", "General.Feedback"}},
    {kUniverseSelection, PanelEnum::Unknown, {"galaxy", "Drawer.Universe"}},
};

constexpr StaticOfficerType kOfficers[] = {StaticOfficerType::Commander, StaticOfficerType::Admiral,
    StaticOfficerType::Engineer, StaticOfficerType::Geologist, StaticOfficerType::Technocrat};

std::vector<std::string> Names() {
    std::vector<std::string> names;
    std::ranges::transform(kEntries, std::back_inserter(names), &EntryKind::Name);
    return names;
}

const EntryKind& KindOf(std::string_view name) {
    return *std::ranges::find(kEntries, name, [](const EntryKind& kind) { return std::string_view(kind.Name); });
}

}  // namespace

NavigationDrawer::NavigationDrawer(QQuickItem* parent)
    : Component(parent)
    , m_order(Names()) {}

void NavigationDrawer::OnCreated() {
    m_feedback = std::make_unique<FeedbackDialog>(*m_lobby, *m_drafts, *m_modals, *m_toasts);
    FillUniverses();
    m_universes->OnPicked()
        .Subscribe([this](std::int64_t option) { ChangeUniverse(static_cast<int>(option)); })
        .AddTo(m_lifetime);
    m_holder->OnMoved()
        .Subscribe([this](FlowLayoutGroup::Move move) {
            // Entries that cannot be used now keep their places between the others.
            const auto placeOf = [this](std::size_t shown) {
                const auto name = m_entries.at(static_cast<qsizetype>(shown)).value<DrawerEntry>().Name.toStdString();
                const auto& all = m_order.Entries();
                return static_cast<std::size_t>(std::ranges::find(all, name, &MenuOrder::Name) - all.begin());
            };
            m_order.Move(placeOf(move.From), placeOf(move.To));
            m_entries.move(static_cast<qsizetype>(move.From), static_cast<qsizetype>(move.To));
        })
        .AddTo(m_lifetime);
}

void NavigationDrawer::OnEnabled() {
    m_signalBus->Subscribe<OpeningPanel>([this](const OpeningPanel&) { Close(); }).WhileEnabled(this);
    m_settings->IsLifeformEnabled().Subscribe([this](bool) { ShowEntries(); }).WhileEnabled(this);
    WhenAny(m_player->Name(), m_player->NewbieProtectionsCooldownTime(), EverySecond())
        .Subscribe([this](Unit) { ShowName(); })
        .WhileEnabled(this);
    m_staff->OnDuty().Subscribe([this](const auto&) { ShowOfficers(); }).WhileEnabled(this);
    WhenAny(m_player->Player(), m_profile->Profile).Subscribe([this](Unit) { ShowPicture(); }).WhileEnabled(this);
    m_player->Highscore()
        .NotNull()
        .Subscribe([this](const std::optional<Highscore>& highscore) {
            m_rank = ToText(highscore->Position);
            emit PlayerChanged();
        })
        .WhileEnabled(this);
    m_player->ClassType()
        .Subscribe([this](PlayerClassTypes playerClass) {
            m_classSprite = ToText(GetSpriteName(playerClass));
            m_classKey = ToText(GetLocaKey(playerClass));
            emit PlayerChanged();
        })
        .WhileEnabled(this);
    m_planet->Lifeform().Subscribe([this](const auto&) { ShowLifeform(); }).WhileEnabled(this);
    m_store->Purchasables()
        .Subscribe([this](const PurchasableItems& items) {
            const std::int32_t bonus = HappyHourBonus(items);
            m_happyHour = bonus > 0 ? ToText("+" + ToPercentWithCulture(bonus)) : QString();
            emit StoreChanged();
        })
        .WhileEnabled(this);
    m_news->UnreadMessages().Subscribe([this](std::int64_t count) { ShowUnread(kMessages, count); }).WhileEnabled(this);
    m_news->UnreadChatMessages().Subscribe([this](std::int64_t count) { ShowUnread(kChat, count); }).WhileEnabled(this);
}

void NavigationDrawer::ShowPicture() {
    const auto& profile = m_profile->Profile.Value();
    const auto& player = m_player->Player().Value();
    auto* const picture = qobject_cast<IRemoteImage*>(m_profilePicture);
    if (picture != nullptr && (profile || player)) {
        picture->SetImage(profile ? profile->CurrentImage : AvatarImage(player->ProfilePicture));
    }
}

void NavigationDrawer::OnDisabled() {
    if (m_isSorting) {
        OnConfigAbortClicked();
    }
}

void NavigationDrawer::Close() {
    if (auto* drawer = TransformExtensions::GetComponentInRealParent<Drawer>(*this)) {
        drawer->Close();
    }
}

void NavigationDrawer::Press(const QString& name) {
    const EntryKind& kind = KindOf(name.toStdString());
    Close();
    if (name == kSupport) {
        m_signalBus->Fire(SimpleButtonPressed{ButtonType::SIDE_SUPPORT});
    } else if (name == kFeedback) {
        m_feedback->Show();
    } else {
        m_panelControl->GoTo(kind.Panel);
    }
}

void NavigationDrawer::ShowPanel(const QString& panel) {
    Close();
    m_panelControl->GoTo(ToEnum(panel.toStdString(), PanelEnum::Unknown));
}

bool NavigationDrawer::HasPanel(const QString& panel) const {
    // Looks ask before the services have been handed over.
    return SceneServices::Current().Services().Get<PanelList>().Find(ToEnum(panel.toStdString(), PanelEnum::Unknown)) !=
           nullptr;
}

bool NavigationDrawer::ValidateMenuEntryVisibility(const std::string& name) const {
    if (name == kUniverseSelection) {
        return m_users->HasAtLeastOneAccountGroup();
    }
    if (name == kLifeforms && !m_settings->IsLifeformEnabled().Value()) {
        return false;
    }
    const EntryKind& kind = KindOf(name);
    return kind.Panel == PanelEnum::Unknown || m_screens->Find(kind.Panel) != nullptr;
}

void NavigationDrawer::ShowEntries() {
    m_entries.clear();
    m_hasUniverses = false;
    for (const MenuOrder& entry : m_order.Entries()) {
        if (!ValidateMenuEntryVisibility(entry.Name) || !(entry.IsVisible || m_isSorting)) {
            continue;
        }
        if (entry.Name == kUniverseSelection && !m_isSorting) {
            m_hasUniverses = true;
            continue;
        }
        const EntryKind& kind = KindOf(entry.Name);
        const ScreenSign sign = kind.Panel == PanelEnum::Unknown ? kind.Sign : m_screens->Find(kind.Panel)->Sign;
        DrawerEntry face;
        face.Name = ToText(entry.Name);
        face.Screen = ToText(ToEnumMemberString(kind.Panel));
        face.TextKey = ToText(sign.TextKey);
        face.Sprite = ToText(sign.Sprite);
        face.IsVisible = entry.IsVisible;
        m_entries.append(QVariant::fromValue(face));
    }
    emit EntriesChanged();
}

void NavigationDrawer::ShowUnread(const char* entry, std::int64_t count) {
    m_unread[entry] = static_cast<int>(count);
    emit UnreadChanged();
}

void NavigationDrawer::SetSorting(bool isSorting) {
    m_isSorting = isSorting;
    ShowEntries();
}

void NavigationDrawer::OnConfigSaveClicked() {
    m_order.Save();
    SetSorting(false);
}

void NavigationDrawer::OnConfigAbortClicked() {
    m_order.Discard();
    SetSorting(false);
}

void NavigationDrawer::OnConfigRestoreClicked() {
    m_order.RestoreDefaults();
    OnConfigSaveClicked();
}

void NavigationDrawer::OnToggleMenuItemVisibility(const QString& name) {
    m_order.ToggleVisibility(name.toStdString());
    ShowEntries();
}

void NavigationDrawer::FillUniverses() {
    m_universes->ClearOptions();
    if (!m_users->HasAtLeastOneAccountGroup()) {
        return;
    }
    const auto& selected = m_users->SelectedAccount().Value();
    const AccountGroup* current = selected ? m_users->GetAccountGroup(*selected) : nullptr;
    std::int64_t chosen = 0;
    for (std::size_t position = 0; position < m_users->NumberOfGameAccounts(); ++position) {
        const GameAccount& account = *m_users->GetGameAccount(position);
        const AccountGroup* server = m_users->GetAccountGroup(account);
        if (account.IsBanned() || server == nullptr) {
            continue;
        }
        if (current != nullptr && server->Group == current->Group) {
            chosen = m_universes->OptionsCount();
        }
        m_universes->AddOption(OptionData(server->Name, account.Id, server->GetLanguageWithFallback("EU")));
    }
    m_universes->SetValueWithoutNotify(chosen);
}

/// The lobby goes on to that account by itself.
void NavigationDrawer::ChangeUniverse(int option) {
    const auto* id = m_universes->Options().at(static_cast<std::size_t>(option)).GetData<std::string>();
    const auto& selected = m_users->SelectedAccount().Value();
    if (id == nullptr || (selected && selected->Id == *id)) {
        return;
    }
    for (std::size_t position = 0; position < m_users->NumberOfGameAccounts(); ++position) {
        if (const GameAccount& account = *m_users->GetGameAccount(position); account.Id == *id) {
            m_users->AutoLoginTargetAccount = account;
            m_game->SignOutOfGame();
            return;
        }
    }
}

void NavigationDrawer::ShowName() {
    const std::string name = m_player->Name()->ToString();
    const std::string sign = GameColor::InThemeColor("warning", FontAwesomeHelper::TriangleExclamation);
    const QString outlawTime = ToText(m_player->TimeUntilOutlawStatusRevoked());
    m_playerName->SetText(outlawTime.isEmpty() ? name : sign + " " + name);
    if (std::exchange(m_outlawTime, outlawTime) != outlawTime) {
        emit PlayerChanged();
    }
}

void NavigationDrawer::ShowOfficers() {
    m_officers.clear();
    for (const StaticOfficerType type : kOfficers) {
        m_officers.append(m_staff->IsOnDuty(type));
    }
    emit PlayerChanged();
}

void NavigationDrawer::ShowLifeform() {
    const auto& lifeform = m_planet->Lifeform().Value();
    const LifeformTypes type = lifeform ? lifeform->Type : LifeformTypes::Unknown;
    m_hasLifeforms = m_settings->IsLifeformEnabled().Value();
    m_lifeformSprite = ToText(GetSpriteName(type));
    m_lifeformName = type != LifeformTypes::Unknown ? ToText(m_staticData->LifeformName(type)) : "";
    emit LifeformChanged();
}

}  // namespace zorna

#include "moc_NavigationDrawer.cpp"
