#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "core/streams/ReactiveProperty.h"
#include "social/controllers/ConversationResponses.h"

namespace zorna {

class ConversationModel;
class INavigation;
class RequestCollection;
class SignalBus;
class SocialEndpoints;

/// Reads, sends and reports what players write each other, and opens their conversations.
class ConversationController final : public Controller {
public:
    ConversationController(ICancellationTokenFactory& tokens, SocialEndpoints& api, RequestCollection& requests,
        INavigation& navigation, SignalBus& signalBus, ConversationModel& model)
        : Controller(tokens)
        , m_api(api)
        , m_requests(requests)
        , m_navigation(navigation)
        , m_signalBus(signalBus)
        , m_model(model) {}

    // These refresh what `ConversationModel` holds
    Observable<SuccessOrError<>> UpdateDirectConversations();
    Observable<SuccessOrError<>> UpdateDirectConversationStats();

    Observable<SuccessOrError<DirectConversationResult>> FetchDirectConversationMessage(
        const ConversationKey& conversation);
    /// Reads `limit` messages, the first of them `offset` after the reference; below 0 they are older than that.
    Observable<SuccessOrError<DirectConversationMessagesResult>> FetchDirectConversationMessages(
        const ConversationKey& conversation, std::int64_t referenceMessageId, std::int32_t offset, std::int32_t limit);
    /// The sender of a message, and the latest message before it: by these it is found when its answer was lost.
    struct Writer {
        std::int64_t Id = 0;
        std::int64_t After = 0;
    };
    Observable<SendDirectConversationMessageResponse> SendDirectConversationMessage(
        const ConversationKey& conversation, const std::string& text, const Writer& writer);
    Observable<DirectConversationsMarkAsReadResponse> MarkDirectMessagesAsReadUntil(
        const ConversationKey& conversation, std::int64_t messageId);
    /// Reports one message after the other, until one is refused.
    Observable<SuccessOrError<>> ReportDirectMessages(
        const ConversationKey& conversation, std::vector<std::int64_t> messageIds);

    /// Opens the screen of a conversation.
    void ShowConversation(const DirectConversation& conversation);
    /// Opens the conversation with another player, whether or not they have written yet. The stream ends when it is
    /// open or cannot be opened.
    Observable<Unit> ShowConversation(std::int64_t playerId, const std::string& playerName);

private:
    Observable<SuccessOrError<SendDirectMessageResult>> Find(
        const ConversationKey& conversation, const std::string& text, const Writer& writer);
    void ReportNext(const ConversationKey& conversation, std::vector<std::int64_t> messageIds,
        const Subject<SuccessOrError<>>& reported);
    template <class T>
    Observable<SuccessOrError<>> Refresh(const char* name, ApiTask (SocialEndpoints::*call)(std::stop_token),
        AnswersInOrder& answers, ReactiveProperty<std::optional<SuccessOrError<T>>>& response);

    SocialEndpoints& m_api;
    RequestCollection& m_requests;
    INavigation& m_navigation;
    SignalBus& m_signalBus;
    ConversationModel& m_model;
    AnswersInOrder m_conversationAnswers;
    AnswersInOrder m_statisticAnswers;
    /// Only the conversation that was asked for last opens, and none when the player has gone elsewhere meanwhile.
    Lifetime m_opening;
};

}  // namespace zorna
