#include "planet/screens/home/drawer/NavigationDrawer.h"

#include <algorithm>

#include "account/models/UserModel.h"
#include "api/staticdata/StaticSettingsModel.h"
#include "core/enums/PanelEnum.h"
#include "core/enums/panels/AccountPanels.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/enums/panels/GalaxyPanels.h"
#include "core/enums/panels/LifeformsPanels.h"
#include "core/enums/panels/MerchantsPanels.h"
#include "core/enums/panels/MessagesPanels.h"
#include "core/enums/panels/PlayerPanels.h"
#include "core/enums/panels/ShopPanels.h"
#include "core/enums/panels/SocialPanels.h"
#include "core/enums/panels/TechnologiesPanels.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "planet/screens/home/drawer/FeedbackDialog.h"
#include "ui/cells/people/IPeopleWindow.h"
#include "ui/frame/header/IGameNews.h"
#include "ui/kit/buttons/ButtonType.h"
#include "ui/kit/components/SceneServices.h"
#include "ui/kit/components/TransformExtensions.h"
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

/// All entries of the side menu, in the order that they have at first. Those that lead to a screen take its sign and
/// name. The last one stands below the others and cannot be moved.
struct EntryKind {
    const char* Name;
    PanelEnum Panel = PanelEnum::Unknown;
    ScreenSign Sign{};
};
const EntryKind kEntries[] = {
    {kMessages, Game_Messages_Overview},
    {"Alliance", Game_Alliance},
    {"Buddies", Game_Buddies},
    {kChat, Game_Chat_Overview},
    {"Highscore", Game_HomePlanet_Overview_Highscore},
    {"Inventory", Game_HomePlanet_Overview_Inventory},
    {"Merchants", Game_HomePlanet_Overview_Merchant},
    {kLifeforms, Game_HomePlanet_Overview_Lifeforms},
    {"Technologies", Game_HomePlanet_Technology_Overview},
    {"Search", Game_SearchUniverse},
    {"Notes", Game_Notes},
    {"Simulator", Game_CombatSimulator},
    {"Settings", Game_Settings},
    {kSupport, PanelEnum::Unknown, {"support", "Drawer.Support"}},
    {kFeedback, PanelEnum::Unknown, {"feedback", "General.Feedback"}},
    {kUniverseSelection, PanelEnum::Unknown, {"galaxy", "Drawer.Universe"}},
};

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
    m_holder->OnMoved()
        .Subscribe([this](FlowLayoutGroup::Move move) {
            // Entries that cannot be used now are not shown, but keep their places between the others.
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
    m_settings->IsLifeformEnabled()
        .Subscribe([this](bool hasLifeforms) {
            m_lacking = hasLifeforms ? "" : kLifeforms;
            ShowEntries();
        })
        .WhileEnabled(this);
    m_news->UnreadMessages().Subscribe([this](std::int64_t count) { ShowUnread(kMessages, count); }).WhileEnabled(this);
    m_news->UnreadChatMessages().Subscribe([this](std::int64_t count) { ShowUnread(kChat, count); }).WhileEnabled(this);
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

void NavigationDrawer::OnPlayerProfileClicked() {
    Close();
    IPeopleWindow::Current().ShowOwnProfile();
}

bool NavigationDrawer::HasPanel(const QString& panel) const {
    // The look asks this before the services have been handed over.
    return SceneServices::Current().Services().Get<PanelList>().Find(ToEnum(panel.toStdString(), PanelEnum::Unknown)) !=
           nullptr;
}

bool NavigationDrawer::ValidateMenuEntryVisibility(const std::string& name) const {
    if (name == kUniverseSelection) {
        return m_users->HasAtLeastOneAccountGroup();
    }
    const EntryKind& kind = KindOf(name);
    return name != m_lacking && (kind.Panel == PanelEnum::Unknown || m_screens->Find(kind.Panel) != nullptr);
}

void NavigationDrawer::ShowEntries() {
    m_entries.clear();
    m_universes.clear();
    for (const MenuOrder& entry : m_order.Entries()) {
        if (!ValidateMenuEntryVisibility(entry.Name) || !(entry.IsVisible || m_isSorting)) {
            continue;
        }
        const EntryKind& kind = KindOf(entry.Name);
        const ScreenSign sign = kind.Panel == PanelEnum::Unknown ? kind.Sign : m_screens->Find(kind.Panel)->Sign;
        DrawerEntry face;
        face.Name = ToText(entry.Name);
        face.Screen = ToText(ToEnumMemberString(kind.Panel));
        face.TextKey = ToText(sign.TextKey);
        face.Sprite = ToText(sign.Sprite);
        (entry.Name == kUniverseSelection ? m_universes : m_entries).append(QVariant::fromValue(face));
    }
    ShowHidden();
    emit EntriesChanged();
}

void NavigationDrawer::ShowHidden() {
    m_hidden.clear();
    for (const MenuOrder& entry : m_order.Entries()) {
        if (!entry.IsVisible) {
            m_hidden.append(ToText(entry.Name));
        }
    }
    emit HiddenChanged();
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
    m_order.RestoreDefaults(m_lacking);
    OnConfigSaveClicked();
}

void NavigationDrawer::OnToggleMenuItemVisibility(const QString& name) {
    m_order.ToggleVisibility(name.toStdString());
    // The entries stay as they are: after a move they would be made anew, also the one that was pressed.
    ShowHidden();
}

}  // namespace zorna

#include "moc_NavigationDrawer.cpp"
