#include "social/screens/conversation/ConversationPanel.h"

#include <QAccessible>
#include <QGuiApplication>
#include <QInputMethod>
#include <algorithm>

#include "core/enums/BuildingTypes.h"
#include "core/enums/Messages.h"
#include "core/enums/panels/AlliancePanels.h"
#include "core/formatting/ForumText.h"
#include "core/streams/Combine.h"
#include "core/time/FrameLoop.h"
#include "planet/models/TechnologyModel.h"
#include "player/models/PlayerModel.h"
#include "social/controllers/BuddiesController.h"
#include "social/controllers/Chat.h"
#include "social/models/ConversationModel.h"
#include "ui/cells/lists/LoadedList.h"
#include "ui/inputs/fields/InputField.h"
#include "ui/kit/spoken/SpokenLabel.h"
#include "ui/kit/texts/ToText.h"
#include "ui/navigation/control/IPanelControl.h"
#include "ui/navigation/links/LinkOpener.h"
#include "ui/people/PeopleActions.h"
#include "ui/people/Strangers.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

/// The player is near the start when no more than this share of the conversation's length is above him.
constexpr double kNear = 0.15;
/// A row counts as read when it begins at least so many points above the lower edge.
constexpr double kReadable = 24;
constexpr double kAtEnd = 1e-5;
constexpr int kMostLines = 4;
/// The level of the metal mine below which a player is too new to write to strangers.
constexpr std::int64_t kNeededMineLevel = 3;

}  // namespace

void ConversationPanel::UpdateHeader(BaseHeader& header) {
    EnableBasicHeader(ButtonType::MENU_HOME);
    header.ToggleTitle(true);
    header.ToggleBackButton(true);
    const DirectConversation& shown = m_model->Shown;
    if (IsGroup() && shown.Alliance) {
        header.TitleTextField()->SetText(shown.Alliance->Name.ToString());
    } else if (shown.Player) {
        header.TitleTextField()->SetText(shown.Player->Name.ToString());
    }
    if (IGameHeader* game = GameHeader()) {
        game->HeaderButton()->SetInteractable(IsGroup() && shown.Alliance);
    }
}

void ConversationPanel::OnCreated() {
    m_list->OnValueChanged().Subscribe([this](const QPointF& place) { FollowPlace(place.y()); }).UntilItEnds();
    m_list->LoadWith([this] { return Load(); });
    // The keyboard and a longer text make the list lower; a player at its end stays there.
    connect(m_list, &QQuickItem::heightChanged, this, [this] {
        if (m_isPlaced && IsAtEnd()) {
            GoToEnd();
        }
    });
    // The input must not grow while it still lays out its text.
    connect(m_input->Editor(), SIGNAL(lineCountChanged()), this, SIGNAL(Changed()), Qt::QueuedConnection);
}

int ConversationPanel::Lines() const {
    const QQuickItem* editor = m_input != nullptr ? m_input->Editor() : nullptr;
    return editor != nullptr ? std::clamp(editor->property("lineCount").toInt(), 1, kMostLines) : 1;
}

// The look reads these before the services are there.
int ConversationPanel::Unseen() const { return m_chat != nullptr ? static_cast<int>(m_chat->UnseenCount()) : 0; }
bool ConversationPanel::IsAtEnd() const { return m_isAtEnd && (m_chat == nullptr || !History().HasNewer()); }
bool ConversationPanel::ShowsEnd() const { return m_isLastInSight && (m_chat == nullptr || !History().HasNewer()); }

/// Opens the conversation, too, for the list is enabled before the screen around it.
Observable<SuccessOrError<>> ConversationPanel::Load() {
    if (!std::exchange(m_isOpen, true)) {
        m_isPlaced = false;
        m_isAtEnd = m_isLastInSight = true;
        m_chat->Open();
        m_rows.Generate(History().Rows().size());
        History()
            .OnChanged()
            .Subscribe([this](const ChatHistory::Change& change) { ShowRows(change); })
            .WhileEnabled(m_list);
    }
    return m_chat->Load();
}

void ConversationPanel::OnEnabled() {
    m_isReady = false;
    EndOfFrame()
        .Subscribe([this](std::int64_t) {
            m_isReady = true;
            emit Changed();
        })
        .WhileEnabled(this);
    m_input->OnValueChanged()
        .Subscribe([this](const QString& text) { m_chat->Draft = text.toStdString(); })
        .WhileEnabled(this);
    m_chat->Draft
        .Subscribe([this](const std::string& text) {
            m_input->SetText(QString::fromStdString(text));
            if (!m_input->IsFocused()) {
                // Whoever comes back to what he has written goes on at its end.
                m_input->SetCaretPosition(m_input->Editor()->property("length").toInt());
            }
            Refresh();
        })
        .WhileEnabled(this);
    WhenAny(m_chat->IsSending(), m_strangers->OnKnown(), m_technologies->Technologies(),
        m_player->CurrentSpaceObjectId(), m_model->DirectConversationStatistics())
        .Subscribe([this](Unit) { Refresh(); })
        .WhileEnabled(this);
    if (IGameHeader* game = GameHeader()) {
        game->HeaderButton()
            ->OnClickAsObservable()
            .Subscribe([this](Unit) { Panels().GoTo(Game_Alliance); })
            .WhileEnabled(this);
    }
    if (!IsGroup()) {
        m_buddies->UpdateBuddies();
    }
}

void ConversationPanel::OnDisabled() {
    m_isOpen = false;
    m_chat->Close();
    m_rows.Generate(0);
    m_selected.clear();
}

const ChatHistory& ConversationPanel::History() const { return m_chat->History(); }
bool ConversationPanel::IsGroup() const { return m_model->Shown.Type == ConversationType::Alliance; }

void ConversationPanel::Refresh() {
    m_isSending = m_chat->IsSending().Value();
    m_isBarred = !MayWrite();
    m_canSend = !m_isBarred && m_model->Shown.Id != 0 && !m_chat->Draft->empty();
    m_isStranger = IsStranger();
    m_canReport = m_reporting.IsDisposed() && !SelectedOfOthers().empty();
    emit Changed();
}

bool ConversationPanel::MayWrite() const {
    const auto& player = m_player->Player().Value();
    const bool isElsewhere = player && player->CurrentPlanetId != player->HomePlanetId;
    const auto mine = static_cast<std::int64_t>(BuildingTypes::MetalMine);
    m_model->IsDirectMessagingAllowed = m_model->IsDirectMessagingAllowed || isElsewhere ||
                                        m_technologies->CurrentTechLevelForPlanet(mine) >= kNeededMineLevel;
    return m_model->IsDirectMessagingAllowed;
}

bool ConversationPanel::IsStranger() const {
    const std::int64_t id = m_model->Shown.Id;
    return !IsGroup() && !m_knownStrangers.contains(id) && m_strangers->Contains(id);
}

void ConversationPanel::ShowRows(const ChatHistory::Change& change) {
    // A player at the end of older messages goes on reading there when newer ones come.
    const bool staysAtEnd = IsAtEnd() && !change.HadNewer;
    const std::int64_t newest = std::exchange(m_newest, History().Newest());
    if (change.Removed != change.Inserted) {
        m_rows.Remove(change.First, change.Removed);
        m_rows.Insert(change.First, change.Inserted);
    }
    emit RowsChanged();
    if (!m_isPlaced && History().Newest() > 0) {
        m_isPlaced = true;
        RefreshHeader();
        ShowFirstNew();
    } else if (staysAtEnd) {
        GoToEnd();
        if (QAccessible::isActive()) {
            SayAnswers(newest);
        }
    }
}

void ConversationPanel::SayAnswers(std::int64_t after) {
    QStringList said;
    for (const ChatHistory::Row& row : History().Rows()) {
        if (row.Type == ChatBubbleType::Other && row.Id > after) {
            const ChatMessage& message = History().MessageOf(row);
            said << (IsGroup() ? ToText(message.Sender.NameWithoutFlag()) + ", " : QString()) +
                        ToText(ForumText::InOneLine(message.Text));
        }
    }
    if (!said.isEmpty()) {
        SayAtOnce(*m_list, said.join("\n"));
    }
}

void ConversationPanel::ShowFirstNew() {
    const auto& rows = History().Rows();
    const auto mark = std::ranges::find(rows, ChatBubbleType::GeneralUnreadMessage, &ChatHistory::Row::Type);
    if (mark == rows.end()) {
        GoToEnd();
    } else {
        ScrollRectExtensions::FocusOnRow(*m_list, static_cast<int>(mark - rows.begin()));
    }
}

void ConversationPanel::GoToEnd() {
    const auto go = [this](Unit) { m_list->SetNormalizedPosition(0, 1); };
    if (History().HasNewer()) {
        m_chat->LoadNewest().Subscribe(go).WhileEnabled(this);
    } else {
        go({});
    }
}

/// The lowest row that can be read; nothing as long as the list has not laid out its rows.
std::optional<std::size_t> ConversationPanel::LastInSight() const {
    const QQuickItem& view = *m_list->Content();
    const double edge = view.property("contentY").toReal() + view.height() - kReadable;
    const double length = view.property("contentHeight").toReal();
    if (length > 0 && edge >= view.property("originY").toReal() + length) {
        return History().Rows().size() - 1;
    }
    int last = -1;
    QMetaObject::invokeMethod(
        m_list->Content(), "indexAt", Q_RETURN_ARG(int, last), Q_ARG(qreal, view.width() / 2), Q_ARG(qreal, edge));
    return last < 0 ? std::nullopt : std::optional(static_cast<std::size_t>(last));
}

void ConversationPanel::FollowPlace(double fromEnd) {
    const auto& rows = History().Rows();
    const auto last = m_isPlaced && !rows.empty() ? LastInSight() : std::nullopt;
    if (!last || *last >= rows.size()) {
        return;
    }
    for (std::size_t i = *last + 1; i-- > 0;) {
        if (rows[i].IsMessage() && rows[i].Id != ChatMessage::kPending) {
            m_chat->SetSeen(rows[i].Id);
            break;
        }
    }
    const bool fits = m_list->GetBounds().height() <= m_list->height();
    m_isAtEnd = fits || fromEnd <= kAtEnd;
    // Of a message that is higher than the screen, much may still be below.
    QQuickItem* lowest = nullptr;
    QMetaObject::invokeMethod(
        m_list->Content(), "itemAtIndex", Q_RETURN_ARG(QQuickItem*, lowest), Q_ARG(int, static_cast<int>(*last)));
    m_isLastInSight =
        m_isAtEnd ||
        (*last + 1 == rows.size() && lowest != nullptr && ScrollRectExtensions::IsItemVisible(*m_list, *lowest));
    emit Changed();
    m_chat->SetNearStart(fits || fromEnd > 1 - kNear);
}

void ConversationPanel::Send() {
    // A word that is still being composed belongs to the message.
    QGuiApplication::inputMethod()->commit();
    if (!m_canSend) {
        return;
    }
    m_chat->Send();
    GoToEnd();
}

bool ConversationPanel::IsSelected(std::int64_t messageId) const {
    return std::ranges::count(m_selected, messageId) > 0;
}

void ConversationPanel::Toggle(std::int64_t messageId) {
    if (std::erase(m_selected, messageId) == 0) {
        m_selected.push_back(messageId);
    }
    Refresh();
    emit RowsChanged();
}

bool ConversationPanel::HasSeen(std::int64_t messageId) const { return m_chat->HasSeen(messageId); }

void ConversationPanel::OpenLink(const QString& link) const { m_links->Open(link); }

void ConversationPanel::EndSelection() {
    m_selected.clear();
    Refresh();
    emit RowsChanged();
}

std::vector<std::int64_t> ConversationPanel::SelectedOfOthers() const {
    std::vector<std::int64_t> messages = m_selected;
    std::erase_if(messages, [&rows = History().Rows()](std::int64_t id) {
        return std::ranges::count(rows, ChatHistory::Row{ChatBubbleType::Other, id}) == 0;
    });
    return messages;
}

void ConversationPanel::Await(Subscription& running, const Observable<Unit>& command) {
    running = command.OnEnd([this, &running] {
        running = {};
        Refresh();
    });
    Refresh();
}

void ConversationPanel::Report() { Await(m_reporting, m_people->Report(m_model->Shown.Key(), SelectedOfOthers())); }

void ConversationPanel::Answer(const Observable<Unit>& command) {
    Await(m_answering, command.Map([this, id = m_model->Shown.Id](Unit) {
        m_knownStrangers.insert(id);
        return Unit();
    }));
}

void ConversationPanel::AskToBeBuddies() {
    const auto& player = m_model->Shown.Player;
    Answer(m_people->SendBuddyRequest(m_model->Shown.Id, player ? player->Name.NameWithoutFlag() : ""));
}

void ConversationPanel::Ignore() { Answer(m_people->Ignore(m_model->Shown.Id)); }

void ConversationPanel::HideStranger() {
    m_knownStrangers.insert(m_model->Shown.Id);
    Refresh();
}

}  // namespace zorna

#include "moc_ConversationPanel.cpp"
