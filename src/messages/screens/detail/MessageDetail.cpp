#include "messages/screens/detail/MessageDetail.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QAccessible>

#include "api/staticdata/StaticSettingsModel.h"
#include "api/staticdata/records/Catalogue.h"
#include "core/enums/Messages.h"
#include "core/enums/panels/MessagesPanels.h"
#include "core/formatting/Markup.h"
#include "core/localization/WordTables.h"
#include "messages/controllers/MessageController.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/records/MessageBody.h"
#include "messages/reports/MessageKind.h"
#include "messages/reports/ReportTexts.h"
#include "messages/screens/actions/MessageActions.h"
#include "messages/screens/detail/ReportCommands.h"
#include "messages/screens/share/ShareReportModal.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/panels/PanelSlot.h"
#include "ui/scrolling/BoundedScrollRect.h"

namespace zorna {
namespace {

constexpr const char* kTrash = "Messages.Trash";

std::string SpyLock(int fleet) { return "Galaxy.Spy" + std::to_string(fleet); }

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

void MessageDetail::OnCreated() {
    m_navigation = std::make_unique<MessageNavigation>(*m_controller, *m_model, *m_view);
    WordTables::SelectedLanguage().Subscribe([this](const std::string&) { Fill(); }).AddTo(m_lifetime);
}

void MessageDetail::OnEnabled() {
    // The player may step back to the report after a look into another category.
    m_view->CategoryType = m_view->CategoryOfMessage;
    m_navigation->Changes().Subscribe([this](Unit) { emit MarksChanged(); }).WhileEnabled(this);
    m_view->MessageId.Subscribe([this](std::int64_t id) { ShowMessage(id); }).WhileEnabled(this);
    m_isOpen = true;
    m_count = Count();
    m_model->Counted()
        .Subscribe([this](Unit) {
            const std::int64_t count = Count();
            if (std::exchange(m_count, count) != count || m_navigation->HasFailed()) {
                m_navigation->LookForNewer();
            }
        })
        .WhileEnabled(this);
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
    m_isOpen = false;
}

/// How many messages the category has.
std::int64_t MessageDetail::Count() const {
    const MessageCategory* category = m_model->GetMessageCategory(m_view->CategoryType.Value());
    return category != nullptr ? category->TotalCount : 0;
}

void MessageDetail::UpdateHeader(BaseHeader& header) {
    const MessageCategoryType type = m_view->CategoryType.Value();
    const MessageCategory* category = m_model->GetMessageCategory(type);
    Localizable title = category != nullptr ? Localizable::AsItStands(EscapeMarkup(category->Message->Name))
                                            : Localizable("MessagesOverview.Header");
    Localizable detail;
    if (const char* shared = SharedTitle(type)) {
        const auto& sharer = m_message.Header.SharedBy;
        title = {shared};
        detail = {"Generic.Sharing.SharedBy", {sharer ? NameInText(sharer->Name) : ""}};
    }
    ShowBasicHeader(header, title);
    header.DetailTextField()->Localize(detail);
}

void MessageDetail::ShowNewer() {
    if (!m_stage->IsMoving()) {
        m_navigation->ShowNewer();
    }
}

void MessageDetail::ShowOlder() {
    if (!m_stage->IsMoving()) {
        m_navigation->ShowOlder();
    }
}

void MessageDetail::ShowMessage(std::int64_t id) {
    const Message* message = m_model->GetMessage(id);
    const bool isOther = message == nullptr || id != m_message.Id;
    if (m_isOpen && isOther && m_message.Id != 0 && message != nullptr) {
        m_stage->Arrive(id < m_message.Id ? PanelSlot::Right : PanelSlot::Left);
        SayTopic(*message);
    }
    m_message = message != nullptr ? *message : Message();
    // A report that the player comes back to is as he left it.
    if (isOther) {
        Fill();
        m_scroll->SetNormalizedPosition(1, 1);
    }
    emit MarksChanged();
    RefreshHeader();
    m_navigation->Follow();
    m_reportCommands->Prepare(m_message);
    if (message != nullptr) {
        m_controller->MarkMessageAsRead(m_message);
    }
}

/// Screen readers stay on the arrow that has led here.
void MessageDetail::SayTopic(const Message& message) {
    if (QAccessible::isActive()) {
        const std::string topic = ReportTexts::Say(MessageKind::Of(message).Topic(message));
        SayAtOnce(*m_scroll, QQuickAccessibleAttached::stripHtml(QString::fromStdString(topic)));
    }
}

void MessageDetail::Fill() {
    m_report = m_message.Id == 0 ? OpenReport() : OpenReport(m_message, m_settings->IsLifeformEnabled().Value());
    m_commands = m_reportCommands->Of(m_message);
    emit ReportChanged();
    emit CommandsChanged();
}

bool MessageDetail::CanBeKept() const { return MessageKind::Of(m_message).CanBeKept(); }

/// Neither alone is enough: another device may have moved the message, and the player may have looked into the trash
/// since he opened it.
bool MessageDetail::IsTrashed() const {
    return m_view != nullptr && m_view->ShowTrashed.Value() && m_message.IsTrashed;
}

bool MessageDetail::HasKey() const { return !m_message.Body->HashCode.empty(); }
bool MessageDetail::IsTrashing() const { return m_busy.contains({m_message.Id, kTrash}); }

QVariantList MessageDetail::Spying() const {
    QVariantList fleets;
    for (int fleet = 0; fleet < m_report.Combat.Fleets.size(); ++fleet) {
        if (m_busy.contains({m_message.Id, SpyLock(fleet)})) {
            fleets.append(fleet);
        }
    }
    return fleets;
}

QVariantList MessageDetail::Commands() const {
    QVariantList faces;
    for (const ReportCommand& command : m_commands) {
        const auto busy = m_busy.find({m_message.Id, command.GetLock()});
        const bool isLocked = busy != m_busy.end();
        faces.append(QVariant::fromValue(
            ReportButtonFace(command, m_message.Id, isLocked, isLocked && busy->second == command.TextKey)));
    }
    return faces;
}

void MessageDetail::Do(int command) {
    // A copy of the command, as running it may change the list of commands.
    const ReportCommand chosen = m_commands.at(static_cast<std::size_t>(command));
    Run(chosen);
}

void MessageDetail::Run(const ReportCommand& command) {
    const std::pair key(m_message.Id, command.GetLock());
    if (!m_busy.try_emplace(key, command.TextKey).second) {
        return;
    }
    emit CommandsChanged();
    command.Run()
        .OnEnd([this, key] {
            m_busy.erase(key);
            emit CommandsChanged();
        })
        .AddTo(m_lifetime);
}

const BodyFleet& MessageDetail::FleetAt(int fleet) const {
    return *CombatFace::InOrder(*m_message.Body).at(static_cast<std::size_t>(fleet));
}

void MessageDetail::SpyFleet(int fleet) {
    Run({SpyLock(fleet), "",
        [this, place = FleetAt(fleet).SpaceObject.value_or(ResultSpaceObject())] { return m_actions->Spy(place); }});
}

void MessageDetail::WriteToFleet(int fleet) {
    const CombatPlayer player = FleetAt(fleet).Player.value_or(CombatPlayer());
    m_actions->Write(player.Id, player.Name);
}

void MessageDetail::AttackFleet(int fleet) {
    m_actions->Attack(FleetAt(fleet).SpaceObject.value_or(ResultSpaceObject()), Game_Messages_Overview_Detail);
}

void MessageDetail::Trash() {
    const MessageActionTypes action = IsTrashed() ? MessageActionTypes::Delete : MessageActionTypes::Trash;
    Run({kTrash, "", [this, action, message = m_message] {
             return m_actions->Move(message, action, [this, id = message.Id] {
                 // The player may have gone on since.
                 if (m_message.Id == id) {
                     Panels().Leave(GetPanelType());
                 }
             });
         }});
}

/// A star that the server refuses stays as it was, without a word.
void MessageDetail::ToggleFavourite() {
    m_controller->FavoriteMessage(m_message, !m_message.IsFavourite).OnEnd({}).AddTo(m_lifetime);
}

void MessageDetail::Share() {
    if (auto* modal = m_modals->Create<ShareReportModal>(false)) {
        modal->WithMessage(m_message, m_report).Show();
    }
}

void MessageDetail::CopyKey() { m_actions->CopyKey(m_message.Body->HashCode); }

}  // namespace zorna

#include "moc_MessageDetail.cpp"
