#pragma once

#include "api/requests/AnswersInOrder.h"
#include "api/requests/Controller.h"
#include "messages/records/Recipients.h"

namespace zorna {

enum class MessageActionTypes : std::uint8_t;
enum class MessageCategoryType;

class INavigation;
class MessageEndpoints;
class MessageModel;
struct Message;
struct Messages;
struct MessageViewArguments;
struct PlayerMessagesResponse;
struct ShareMessageResponse;
struct TrashMessagesResponse;

/// Every command of the message centre. `MessageModel` follows what it does.
class MessageController final : public Controller {
public:
    MessageController(ICancellationTokenFactory& tokens, MessageEndpoints& api, MessageViewArguments& view,
        MessageModel& model, INavigation& navigation);

    /// Asks how many messages there are.
    Observable<SuccessOrError<>> UpdateMessageCategories();

    // Pages count from 1.
    Observable<PlayerMessagesResponse> GetPlayerMessages(
        MessageCategoryType category, std::int64_t limit, std::int64_t page);
    Observable<PlayerMessagesResponse> GetPlayerMessagesTrashed(
        MessageCategoryType category, std::int64_t limit, std::int64_t page);

    /// Succeeds at once for a message that is read already.
    Observable<SuccessOrError<>> MarkMessageAsRead(const Message& message);
    Observable<SuccessOrError<>> MarkMessagesAsRead(const std::vector<Message>& messages);
    /// Marks a message as favourite, or no longer. The model follows once the server has saved it.
    Observable<SuccessOrError<>> FavoriteMessage(const Message& message, bool isFavorite);

    /// Moves messages into the trash (`Trash`), out of it (`Restore`) or deletes them for good (`Delete`).
    Observable<TrashMessagesResponse> TrashMessages(const std::vector<Message>& messages, MessageActionTypes action);
    Observable<TrashMessagesResponse> TrashMessage(const Message& message, MessageActionTypes action);
    /// Deletes all that lies in the category's trash.
    Observable<TrashMessagesResponse> EmptyTrash(MessageCategoryType category);

    Observable<ShareMessageResponse> ShareMessage(
        const Message& message, const std::string& comment, const Recipients& to);

    /// Opens the message, or the list when there is none to open. Tells whether the message is shown.
    bool ShowMessageDetails(const Message* message);

private:
    Observable<PlayerMessagesResponse> GetPage(
        MessageCategoryType category, std::function<ApiTask(std::stop_token)> request,
        std::function<void(const Messages&)> onNew = [](const Messages&) {});
    /// Moves messages into the trash of a category or out of it. If the answer is lost, the trash shows what has become
    /// of them.
    RequestBuilder<TrashMessagesResponse> Move(MessageCategoryType category, const std::vector<std::int64_t>& ids,
        bool isTrashed, std::function<ApiTask(std::stop_token)> request);
    Observable<TrashMessagesResponse> Delete(MessageCategoryType category, const std::vector<std::int64_t>& ids);
    RequestContinuation CountAgain();

    MessageEndpoints& m_api;
    MessageViewArguments& m_view;
    MessageModel& m_model;
    INavigation& m_navigation;
    AnswersInOrder m_counts;
    /// How often messages have been moved. A page that was asked for before a move does not say where they are now.
    std::int64_t m_moves = 0;
    /// How often messages were read or starred. A page that was asked for before does not have these marks.
    std::int64_t m_marks = 0;
};

}  // namespace zorna
