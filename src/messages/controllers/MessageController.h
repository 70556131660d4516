#pragma once

#include <map>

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

    /// How many messages there are.
    Observable<SuccessOrError<>> UpdateMessageCategories();

    // Pages count from 1.
    Observable<PlayerMessagesResponse> GetPlayerMessages(
        MessageCategoryType category, std::int64_t limit, std::int64_t page);
    Observable<PlayerMessagesResponse> GetPlayerMessagesTrashed(
        MessageCategoryType category, std::int64_t limit, std::int64_t page);

    /// A message that is read already succeeds at once.
    Observable<SuccessOrError<>> MarkMessageAsRead(const Message& message);
    Observable<SuccessOrError<>> MarkMessagesAsRead(const std::vector<Message>& messages);
    /// The model has what the player has chosen last, and takes it back unless the server has saved it.
    Observable<SuccessOrError<>> FavoriteMessage(const Message& message, bool isFavorite);

    /// Into the trash (`Trash`), out of it (`Restore`) or away for good (`Delete`).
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
    /// Into the trash of a category or out of it, which shows afterwards what has become of them.
    RequestBuilder<TrashMessagesResponse> Move(MessageCategoryType category, const std::vector<std::int64_t>& ids,
        bool isTrashed, std::function<ApiTask(std::stop_token)> request);
    Observable<TrashMessagesResponse> Delete(MessageCategoryType category, const std::vector<std::int64_t>& ids);
    RequestContinuation CountAgain();

    MessageEndpoints& m_api;
    MessageViewArguments& m_view;
    MessageModel& m_model;
    INavigation& m_navigation;
    AnswersInOrder m_counts;
    /// How often messages have changed their place. Pages that were asked for before tell of known ones what is over.
    std::int64_t m_moves = 0;
    /// How often a message was read or starred. Such a page knows nothing of it.
    std::int64_t m_marks = 0;
    /// The last change of each star, while its answer is on its way.
    std::map<std::int64_t, std::weak_ptr<const void>> m_stars;
};

}  // namespace zorna
