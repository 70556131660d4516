#include "social/controllers/ConversationController.h"

#include <algorithm>

#include "api/endpoints/SocialEndpoints.h"
#include "api/requests/KeepAnswer.h"
#include "api/requests/RequestCollection.h"
#include "api/responses/ApiResponse.h"
#include "core/enums/Messages.h"
#include "core/enums/panels/SocialPanels.h"
#include "core/formatting/AsWritten.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"
#include "core/streams/FirstOrNone.h"
#include "shell/dialogs/INavigation.h"
#include "social/models/ConversationModel.h"

namespace zorna {
namespace {

/// How many messages are searched for one whose answer was lost.
constexpr std::int32_t kSearched = 50;

}  // namespace

template <class T>
Observable<SuccessOrError<>> ConversationController::Refresh(const char* name,
    ApiTask (SocialEndpoints::*call)(std::stop_token), AnswersInOrder& answers,
    ReactiveProperty<std::optional<SuccessOrError<T>>>& response) {
    const Subject<SuccessOrError<>> subject;
    if (m_requests.IsActive(subject, name)) {
        return subject;
    }
    return KeepAnswer<T>(
        Request<SuccessOrError<>>([this, call](std::stop_token ct) { return (m_api.*call)(std::move(ct)); }),
        "CONVERSION_ERROR", answers, [&response](const SuccessOrError<T>& answer) { response = answer; }, subject);
}

Observable<SuccessOrError<>> ConversationController::UpdateDirectConversations() {
    return Refresh("GetPlayerConversations", &SocialEndpoints::GetPlayerConversations, m_conversationAnswers,
        m_model.DirectConversationsResponse);
}

Observable<SuccessOrError<>> ConversationController::UpdateDirectConversationStats() {
    return Refresh("GetPlayerConversationStats", &SocialEndpoints::GetPlayerConversationStats, m_statisticAnswers,
        m_model.DirectConversationStatsResponse);
}

Observable<SuccessOrError<DirectConversationResult>> ConversationController::FetchDirectConversationMessage(
    const ConversationKey& conversation) {
    return Request<SuccessOrError<DirectConversationResult>>([this, conversation](std::stop_token ct) {
        return m_api.GetPlayerConversationMessage(conversation.Type, conversation.Id, ct);
    }).Execute();
}

Observable<SuccessOrError<DirectConversationMessagesResult>> ConversationController::FetchDirectConversationMessages(
    const ConversationKey& conversation, std::int64_t referenceMessageId, std::int32_t offset, std::int32_t limit) {
    return Request<SuccessOrError<DirectConversationMessagesResult>>([=, this](std::stop_token ct) {
        return m_api.GetPlayerConversationMessages(
            conversation.Type, conversation.Id, referenceMessageId, offset, limit, ct);
    }).Execute();
}

Observable<SendDirectConversationMessageResponse> ConversationController::SendDirectConversationMessage(
    const ConversationKey& conversation, const std::string& text, const Writer& writer) {
    RequestOptions<SendDirectMessageResult> numbered;
    numbered.Map = [](const SendDirectMessageResult& sent) {
        return sent.MessageId > 0 ? sent : throw ConversionException();
    };
    return Request<SendDirectConversationMessageResponse>([=, this](std::stop_token ct) {
        return m_api.PostPlayerConversationMessage(conversation.Type, conversation.Id, text, ct);
    })
        .WithResponse(201, std::move(numbered))
        .RecognisedBy([=, this] { return Find(conversation, text, writer); },
            [](const SendDirectMessageResult& found) {
                return found.MessageId > 0 ? std::optional(found) : std::nullopt;
            })
        .Execute();
}

/// Searches the conversation for a message whose answer was lost. Others may have written after it.
Observable<SuccessOrError<SendDirectMessageResult>> ConversationController::Find(
    const ConversationKey& conversation, const std::string& text, const Writer& writer) {
    using Found = SuccessOrError<SendDirectMessageResult>;
    const Subject<Found> found;
    const auto tell = [found](const std::optional<Found>& result) {
        if (result) {
            found.OnNext(*result);
        }
        found.OnCompleted();
    };
    const auto isIt = [=](const DirectConversationMessage& each) {
        return each.Id > writer.After && each.From.Id == writer.Id && IsAsWritten(each.Text, text);
    };
    const auto look = [=, this, alive = Alive()](std::int64_t known, std::int32_t offset) {
        if (alive.expired()) {
            tell(std::nullopt);
            return;
        }
        FirstOrNone(FetchDirectConversationMessages(conversation, known, offset, kSearched))
            .Subscribe([tell, isIt](const std::optional<SuccessOrError<DirectConversationMessagesResult>>& page) {
                if (!IsSuccess(page)) {
                    tell(page ? std::optional<Found>(page->Error()) : std::nullopt);
                    return;
                }
                const auto& messages = page->Success().Results;
                const auto message = std::ranges::find_if(messages, isIt);
                tell(Found(SendDirectMessageResult{message != messages.end() ? message->Id : 0}));
            })
            .UntilItEnds();
    };
    if (writer.After > 0) {
        look(writer.After, 1);
        return found;
    }
    // No message was known before the lost one, so the latest messages are searched.
    FirstOrNone(FetchDirectConversationMessage(conversation))
        .Subscribe([=](const std::optional<SuccessOrError<DirectConversationResult>>& head) {
            const auto latest = IsSuccess(head) ? head->Success().DirectMessage : std::nullopt;
            if (latest) {
                look(latest->Id, 1 - kSearched);
            } else if (!IsSuccess(head)) {
                tell(head ? std::optional<Found>(head->Error()) : std::nullopt);
            } else {
                tell(Found(SendDirectMessageResult()));
            }
        })
        .UntilItEnds();
    return found;
}

Observable<DirectConversationsMarkAsReadResponse> ConversationController::MarkDirectMessagesAsReadUntil(
    const ConversationKey& conversation, std::int64_t messageId) {
    return Request<DirectConversationsMarkAsReadResponse>([=, this](std::stop_token ct) {
        return m_api.PutPlayerConversationMessageReadUntil(conversation.Type, conversation.Id, messageId, ct);
    })
        .WithResponse<Success>(204, Then([this] { return UpdateDirectConversationStats(); }))
        .Execute();
}

Observable<SuccessOrError<>> ConversationController::ReportDirectMessages(
    const ConversationKey& conversation, std::vector<std::int64_t> messageIds) {
    const Subject<SuccessOrError<>> reported;
    std::ranges::reverse(messageIds);
    if (!messageIds.empty()) {
        ReportNext(conversation, std::move(messageIds), reported);
    } else {
        reported.OnCompleted();
    }
    return reported;
}

/// Reports the last message of the list, then the others.
void ConversationController::ReportNext(const ConversationKey& conversation, std::vector<std::int64_t> messageIds,
    const Subject<SuccessOrError<>>& reported) {
    const std::int64_t next = messageIds.back();
    messageIds.pop_back();
    FirstOrNone(Request<SuccessOrError<>>([=, this](std::stop_token ct) {
        return m_api.PostPlayerConversationMessageReport(conversation.Type, conversation.Id, next, ct);
    }).Execute())
        .Subscribe([=, this](const std::optional<SuccessOrError<>>& result) {
            if (IsSuccess(result) && !messageIds.empty()) {
                ReportNext(conversation, messageIds, reported);
                return;
            }
            if (result) {
                reported.OnNext(*result);
            }
            reported.OnCompleted();
        })
        .AddTo(m_lifetime);
}

void ConversationController::ShowConversation(const DirectConversation& conversation) {
    m_opening.Clear();
    m_model.Shown = conversation;
    m_navigation.GoTo(Game_Chat_DirectMessage);
}

Observable<Unit> ConversationController::ShowConversation(std::int64_t playerId, const std::string& playerName) {
    const ConversationKey key{ConversationType::Direct, playerId};
    DirectConversation fresh{.Id = key.Id, .Type = key.Type};
    fresh.Player.emplace().Name = PlayerName(playerName);
    if (!m_model.HasStatistic(key)) {
        ShowConversation(m_model.FindConversation(key).value_or(fresh));
        return {};
    }
    m_opening.Clear();
    const auto open =
        m_navigation.WhileHere([this, key, fresh] { ShowConversation(m_model.FindConversation(key).value_or(fresh)); });
    const Subject<Unit> ended;
    Subscription(MakeLink([ended] { ended.OnCompleted(); })).AddTo(m_opening);
    m_signalBus.Subscribe<PanelOpened>([this](const PanelOpened&) { m_opening.Clear(); }).AddTo(m_opening);
    FirstOrNone(UpdateDirectConversations())
        .Subscribe([open, ended](const std::optional<SuccessOrError<>>& result) {
            const auto lead = open;
            ended.OnCompleted();
            if (IsSuccess(result)) {
                lead();
            }
        })
        .AddTo(m_opening);
    return ended;
}

}  // namespace zorna
