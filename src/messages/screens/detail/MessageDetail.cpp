#include "messages/screens/detail/MessageDetail.h"

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Catalogue.h"
#include "core/formatting/Markup.h"
#include "messages/controllers/MessageController.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/records/MessageBody.h"
#include "messages/screens/actions/MessageActions.h"
#include "messages/screens/detail/ReportCommands.h"
#include "messages/screens/share/ShareReportModal.h"
#include "ui/kit/buttons/ReactiveButtonExtensions.h"
#include "ui/kit/components/Injects.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/PanelSlot.h"

namespace zorna {
namespace {

const Injects<MessageDetail> kInjects;

/// Messages that others have shared stand in categories of their own, which do not say what they are.
const char* SharedTitle(MessageCategoryType category) {
    switch (category) {
        case MessageCategoryType::SharedEspionageReports:
            return "MessagesOverview.EspionageReports";
        case MessageCategoryType::SharedBattleReports:
            return "MessagesOverview.CombatReports";
        case MessageCategoryType::SharedExpeditionReports:
            return "MessagesOverview.ExpeditionReports";
        default:
            return nullptr;
    }
}

}  // namespace

void MessageDetail::InjectDependencies(MessageController& controller, const MessageModel& model,
    MessageViewArguments& view, const StaticSettingsModel& settings, ReportCommands& commands, MessageActions& actions,
    ModalFactory& modals) {
    m_controller = &controller;
    m_model = &model;
    m_view = &view;
    m_settings = &settings;
    m_reportCommands = &commands;
    m_actions = &actions;
    m_modals = &modals;
    m_navigation = std::make_unique<MessageNavigation>(controller, model, view);
}

void MessageDetail::OnCreated() {
    BaseSubPanel::OnCreated();
    OnClickInactiveWhile(*m_trashButton, [this] { return Trash(); }).AddTo(m_lifetime);
}

void MessageDetail::OnEnabled() {
    BaseSubPanel::OnEnabled();
    m_view->MessageId.Subscribe([this](std::int64_t id) { ShowMessage(id); }).WhileEnabled(this);
    for (const auto* button : {&m_navigation->HasNewer(), &m_navigation->HasOlder()}) {
        button->Subscribe([this](bool) { emit MarksChanged(); }).WhileEnabled(this);
    }
    m_reportCommands->Changes()
        .Subscribe([this](Unit) {
            m_commands = m_reportCommands->Of(m_message);
            emit CommandsChanged();
        })
        .WhileEnabled(this);
    m_model->PageOf(m_view->CategoryType.Value())
        .Subscribe([this](const auto&) {
            if (const Message* known = m_model->GetMessage(m_message.Id)) {
                m_message = *known;
                emit MarksChanged();
            }
        })
        .WhileEnabled(this);
}

void MessageDetail::OnDisabled() {
    m_navigation->Stop();
    BaseSubPanel::OnDisabled();
}

void MessageDetail::UpdateHeader(BaseHeader& header) {
    EnableBasicHeader(ButtonType::MENU_HOME);
    const MessageCategoryType type = m_view->CategoryType.Value();
    if (const char* shared = SharedTitle(type)) {
        const auto& sharer = m_message.Header.SharedBy;
        header.ShowTitle(shared);
        header.DetailTextField()->Localize("Generic.Sharing.SharedBy", {sharer ? NameInText(sharer->Name) : ""});
    } else if (const MessageCategory* category = m_model->GetMessageCategory(type)) {
        header.ShowTitle(EscapeMarkup(category->Message->Name));
    } else {
        header.ShowTitle("MessagesOverview.Header");
    }
}

void MessageDetail::ShowMessage(std::int64_t id) {
    const Message* message = m_model->GetMessage(id);
    if (m_message.Id != 0 && message != nullptr && id != m_message.Id) {
        m_stage->Arrive(id < m_message.Id ? PanelSlot::Right : PanelSlot::Left);
    }
    m_message = message != nullptr ? *message : Message();
    Fill();
    RefreshHeader();
    m_navigation->Follow();
    m_reportCommands->Prepare(m_message);
    if (message != nullptr) {
        m_controller->MarkMessageAsRead(m_message);
    }
}

void MessageDetail::Fill() {
    m_report = m_message.Id == 0 ? OpenReport() : OpenReport(m_message, m_settings->IsLifeformEnabled().Value());
    m_commands = m_reportCommands->Of(m_message);
    emit ReportChanged();
    emit CommandsChanged();
    emit MarksChanged();
}

bool MessageDetail::HasKey() const { return !m_message.Body->HashCode.empty(); }

QVariantList MessageDetail::Commands() const {
    QVariantList faces;
    for (const ReportCommand& command : m_commands) {
        const bool isBusy = m_busy.contains({m_message.Id, command.TextKey});
        faces.append(QVariant::fromValue(ReportButtonFace(command, isBusy)));
    }
    return faces;
}

void MessageDetail::Do(int command) {
    const ReportCommand& chosen = m_commands.at(static_cast<std::size_t>(command));
    const std::pair key(m_message.Id, chosen.TextKey);
    if (!m_busy.insert(key).second) {
        return;
    }
    emit CommandsChanged();
    chosen.Run()
        .Subscribe([](Unit) {},
            [this, key] {
                m_busy.erase(key);
                emit CommandsChanged();
            })
        .AddTo(m_lifetime);
}

const BodyFleet& MessageDetail::FleetAt(int fleet) const {
    return *CombatFace::InOrder(*m_message.Body).at(static_cast<std::size_t>(fleet));
}

void MessageDetail::SpyFleet(int fleet) { m_actions->Spy(FleetAt(fleet).SpaceObject.value_or(ResultSpaceObject())); }

void MessageDetail::WriteToFleet(int fleet) {
    const CombatPlayer player = FleetAt(fleet).Player.value_or(CombatPlayer());
    m_actions->Write(player.Id, player.Name);
}

void MessageDetail::AttackFleet(int fleet) {
    m_actions->Attack(
        FleetAt(fleet).SpaceObject.value_or(ResultSpaceObject()), PanelEnum::Game_Messages_Overview_Detail);
}

Observable<Unit> MessageDetail::Trash() {
    const auto action = m_message.IsTrashed ? MessageActionTypes::Delete : MessageActionTypes::Trash;
    return m_actions->Move(m_message, action, [this, id = m_message.Id] {
        // The player may have gone on since.
        if (IsEnabledInHierarchy() && m_message.Id == id) {
            Panels().GoBack();
        }
    });
}

void MessageDetail::ToggleFavourite() { m_controller->FavoriteMessage(m_message, !m_message.IsFavourite); }

void MessageDetail::Share() {
    if (auto* modal = m_modals->Create<ShareReportModal>(false)) {
        modal->WithMessage(m_message, m_report).Show();
    }
}

void MessageDetail::CopyKey() { m_actions->CopyKey(m_message.Body->HashCode); }

}  // namespace zorna

#include "moc_MessageDetail.cpp"
