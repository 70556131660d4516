#include "messages/screens/list/MessageList.h"

#include <algorithm>

#include "api/staticdata/records/Catalogue.h"
#include "core/enums/Messages.h"
#include "core/formatting/Markup.h"
#include "core/localization/WordTables.h"
#include "core/streams/FirstOrNone.h"
#include "messages/controllers/MessageController.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "messages/reports/MessageKind.h"
#include "messages/screens/actions/MessageActions.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/cells/lists/Pagination.h"
#include "ui/navigation/modals/GenericYesNoModal.h"
#include "ui/navigation/modals/ModalFactory.h"
#include "ui/navigation/toasts/ToolTipController.h"

namespace zorna {
namespace {

constexpr std::int64_t kPageSize = MessageModel::kPageSize;

std::int32_t PagesFor(std::int64_t total) {
    return static_cast<std::int32_t>(std::max<std::int64_t>((total + kPageSize - 1) / kPageSize, 1));
}

}  // namespace

bool MessageList::IsTrash() const { return m_view != nullptr && m_view->ShowTrashed.Value(); }

void MessageList::OnCreated() {
    m_list->LoadWith([this] { return Load(); });
    m_pager->OnChosen()
        .Subscribe([this](int page) {
            m_view->CurrentPage = page;
            m_list->LoadPage();
        })
        .AddTo(m_lifetime);
    // New messages stand above the others. Whoever steps back to the list goes on where he was.
    m_view->CategoryType.Subscribe([this](MessageCategoryType) { m_list->SetNormalizedPosition(1, 1); })
        .AddTo(m_lifetime);
    // The texts of rows are in the language in which they were made, so another language needs new ones.
    WordTables::SelectedLanguage().Subscribe([this](const std::string&) { ShowRows({}); }).AddTo(m_lifetime);
}

MessageList::Place MessageList::PlaceInView() const {
    return {m_view->CategoryType.Value(), IsTrash(), m_view->CurrentPage.Value()};
}

/// The list begins with its first page, unless the player was at its end. The trash always begins anew, as a message
/// may have been deleted for good.
void MessageList::InitializeSubPanel() {
    const bool isNew = IsTrash() || m_shownPlace.Category != m_view->CategoryType.Value();
    if (isNew || m_view->CurrentPage.Value() < m_view->Pages) {
        m_view->CurrentPage = 1;
    }
    if (IsTrash() || m_shownPlace != PlaceInView()) {
        BeginView();
    }
    emit TrashChanged();
}

void MessageList::BeginView() {
    ShowRows({});
    m_wasFilled = false;
}

void MessageList::OnEnabled() {
    m_told.clear();
    m_model->Counted().Subscribe([this](Unit) { m_list->Refresh(); }).WhileEnabled(this);
    m_model->PageOf(m_view->CategoryType.Value()).Subscribe([this](const auto&) { FollowMarks(); }).WhileEnabled(this);
    m_view->CurrentPage.Subscribe([this](std::int32_t page) { m_pager->SetPage(page); }).WhileEnabled(this);
}

void MessageList::UpdateHeader(BaseHeader& header) {
    const MessageCategory* category = m_model->GetMessageCategory(m_view->CategoryType.Value());
    if (category == nullptr) {
        ShowBasicHeader(header, {"MessagesOverview.Header"});
        return;
    }
    const std::string name = EscapeMarkup(category->Message->Name);
    ShowBasicHeader(header, IsTrash() ? Localizable("LOCA_MESSAGES_TRASH") : Localizable::AsItStands(name));
    header.DetailTextField()->SetText(IsTrash() ? name : "");
}

Observable<PlayerMessagesResponse> MessageList::Load() {
    ++m_loads;
    const MessageCategoryType category = m_view->CategoryType.Value();
    const std::int64_t page = m_view->CurrentPage.Value();
    const auto messages = IsTrash() ? m_controller->GetPlayerMessagesTrashed(category, kPageSize, page)
                                    : m_controller->GetPlayerMessages(category, kPageSize, page);
    return messages.Map([this](const PlayerMessagesResponse& response) {
        if (response.IsSuccess()) {
            ShowPage(response.Success());
        } else if (!m_shown.empty()) {
            // The load has failed and the rows of the page before are still there, so that page is the current one.
            m_view->CurrentPage = m_shownPlace.Page;
        }
        return response;
    });
}

void MessageList::ShowPage(const Messages& page) {
    m_view->Pages = PagesFor(page.Total);
    m_pager->SetPages(m_view->Pages);
    if (m_view->CurrentPage.Value() > m_view->Pages) {
        // The last page is empty now, so the one before is loaded.
        m_view->CurrentPage = m_view->Pages;
        m_list->Refresh();
        return;
    }
    m_shownPlace = PlaceInView();
    ShowRows(page.Results);
    // The page may show a message as it was before the player moved it.
    FollowMarks();
    const bool wasFilled = std::exchange(m_wasFilled, !page.Results.empty());
    if (wasFilled && !m_wasFilled && IsTrash()) {
        ToggleTrash();
    }
    MarkTold();
}

void MessageList::ShowRows(std::vector<Message> messages) {
    const auto before = IdsOf(m_shown);
    m_shown = std::move(messages);
    m_rows.Change(before, IdsOf(m_shown));
    emit MessagesChanged();
}

void MessageList::MarkTold() {
    std::vector<Message> told;
    std::ranges::copy_if(m_shown, std::back_inserter(told), [this](const Message& message) {
        return !message.IsRead() && MessageKind::Of(message).IsReadInList() && m_told.insert(message.Id).second;
    });
    if (told.empty()) {
        return;
    }
    FirstOrNone(m_controller->MarkMessagesAsRead(told))
        .Subscribe([this, ids = IdsOf(told)](const std::optional<SuccessOrError<>>& result) {
            if (!result || !result->IsSuccess()) {
                // The server was not told, so the next refresh tells it again.
                std::erase_if(m_told, [&ids](std::int64_t id) { return std::ranges::count(ids, id) > 0; });
            }
        })
        .WhileEnabled(this);
}

/// Takes over what has become of the shown messages elsewhere. Those that were moved have no row here any more.
void MessageList::FollowMarks() {
    const auto& all = m_model->PageOf(m_view->CategoryType.Value())->Results;
    std::vector<Message> shown;
    for (const Message& message : m_shown) {
        const auto known = std::ranges::find(all, message.Id, &Message::Id);
        if (known == all.end() || known->IsTrashed == message.IsTrashed) {
            shown.push_back(known == all.end() ? message : *known);
        }
    }
    const bool hadRows = !m_shown.empty();
    ShowRows(std::move(shown));
    if (hadRows && m_shown.empty()) {
        // Others may move up. Until they are there, the list does not say that there are none.
        m_list->Reload();
    }
}

const Message* MessageList::MessageAt(int position) const {
    return position >= 0 && std::cmp_less(position, m_shown.size())
               ? &m_shown[static_cast<std::size_t>(position)]
               : nullptr;
}

bool MessageList::Open(const Message& message) {
    if (MessageKind::Of(message).Look == MessageKind::Looks::OnlyRow) {
        m_controller->MarkMessageAsRead(message);
        return false;
    }
    m_controller->ShowMessageDetails(&message);
    return true;
}

Observable<Unit> MessageList::Trash(const Message& message) {
    return RefreshAfter(m_actions->Move(message, IsTrash() ? MessageActionTypes::Delete : MessageActionTypes::Trash));
}

Observable<Unit> MessageList::Restore(const Message& message) {
    return RefreshAfter(m_actions->Move(message, MessageActionTypes::Restore));
}

Observable<Unit> MessageList::RefreshAfter(const Observable<Unit>& moving) {
    moving
        .OnEnd([this, loads = m_loads] {
            // After most moves the new counts have begun a refresh already. One that began before the move does not
            // count, as it knows nothing of it.
            if (loads == m_loads) {
                m_list->Refresh();
            }
        })
        .WhileEnabled(this);
    return moving;
}

void MessageList::ToggleTrash() {
    m_view->ShowTrashed = !IsTrash();
    m_view->CurrentPage = 1;
    BeginView();
    emit TrashChanged();
    RefreshHeader();
    m_list->Reload();
}

void MessageList::TrashPage() {
    Ask(IsTrash() ? "Generic.Trash.ConfirmEmptyTrashAction" : "Messages.ConfirmPageDeletion",
        IsTrash() ? MessageActionTypes::Delete : MessageActionTypes::Trash);
}

void MessageList::RestorePage() { Ask("Messages.ConfirmRestorePage", MessageActionTypes::Restore); }

void MessageList::Ask(const char* question, MessageActionTypes action) {
    // The pager may name a page whose messages are still on their way.
    if (m_shown.empty() || m_shownPlace != PlaceInView()) {
        const bool isEmpty = m_shown.empty() && !m_list->IsLoading();
        m_toasts->ShowReason({m_list->HasFailed() ? "List.Failed"
                              : isEmpty           ? "Messages.NoMessagesFound"
                                                  : "Generic.OneMoment"});
        return;
    }
    if (auto* modal = m_modals->Create<GenericYesNoModal>()) {
        const bool isForGood = action == MessageActionTypes::Delete;
        if (isForGood) {
            modal->SetDestructive();
        }
        // The messages that the player saw when he was asked, not those that have come since.
        const auto yes = [this, action, isForGood, page = m_shown, category = m_view->CategoryType.Value()] {
            return RefreshAfter(isForGood ? m_actions->EmptyTrash(category) : m_actions->MoveAll(page, action));
        };
        modal->SetContentLocaKey(question).Ask(yes);
    }
}

}  // namespace zorna

#include "moc_MessageList.cpp"
