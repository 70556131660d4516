#include "messages/controllers/MessageController.h"

#include <algorithm>
#include <stdexcept>

#include "api/endpoints/MessageEndpoints.h"
#include "api/requests/JsonBodies.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Messages.h"
#include "core/enums/panels/MessagesPanels.h"
#include "messages/controllers/MessageResponses.h"
#include "messages/models/MessageModel.h"
#include "messages/models/MessageViewArguments.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {

MessageController::MessageController(ICancellationTokenFactory& tokens, MessageEndpoints& api,
    MessageViewArguments& view, MessageModel& model, INavigation& navigation)
    : Controller(tokens)
    , m_api(api)
    , m_view(view)
    , m_model(model)
    , m_navigation(navigation) {}

RequestContinuation MessageController::CountAgain() {
    return Then([this] { return UpdateMessageCategories(); });
}

Observable<SuccessOrError<>> MessageController::UpdateMessageCategories() {
    using Categories = std::vector<MessageCategory>;
    const auto keep = m_counts.Newest([this](Categories categories) { m_model.Set(std::move(categories)); });
    RequestOptions<Categories, Success> read;
    read.Map = [keep](Categories categories) {
        keep(std::move(categories));
        return Success();
    };
    return Request<SuccessOrError<>>([this](std::stop_token ct) { return m_api.GetMessageCategories(ct); })
        .WithResponse(200, std::move(read))
        .WithConversionError("E_MESSAGE_CATEGORY_CONVERSION_ERROR")
        .Execute();
}

Observable<PlayerMessagesResponse> MessageController::GetPage(MessageCategoryType category,
    std::function<ApiTask(std::stop_token)> request, std::function<void(const Messages&)> onNew) {
    return Request<PlayerMessagesResponse>(std::move(request))
        .OnDone([this, category, onNew = std::move(onNew), moves = m_moves, marks = m_marks](
                    const PlayerMessagesResponse& response) {
            if (!response.IsSuccess()) {
                return;
            }
            Messages page = response.Success();
            if (moves == m_moves) {
                onNew(page);
            } else {
                std::erase_if(
                    page.Results, [this](const Message& message) { return m_model.GetMessage(message.Id) != nullptr; });
            }
            if (marks != m_marks) {
                for (Message& message : page.Results) {
                    const Message* known = m_model.GetMessage(message.Id);
                    message = known != nullptr ? *known : message;
                }
            }
            m_model.Replace(page, category);
        })
        .Execute();
}

Observable<PlayerMessagesResponse> MessageController::GetPlayerMessages(
    MessageCategoryType category, std::int64_t limit, std::int64_t page) {
    return GetPage(
        category, [=, this](std::stop_token ct) { return m_api.GetPlayerMessagesAsync(category, limit, page, ct); },
        [=, this](const Messages& messages) { m_model.SetOrder(messages, category, (page - 1) * limit, limit); });
}

Observable<PlayerMessagesResponse> MessageController::GetPlayerMessagesTrashed(
    MessageCategoryType category, std::int64_t limit, std::int64_t page) {
    return GetPage(category,
        [=, this](std::stop_token ct) { return m_api.GetPlayerMessagesTrashedAsync(category, limit, page, ct); });
}

Observable<SuccessOrError<>> MessageController::MarkMessageAsRead(const Message& message) {
    if (message.IsRead()) {
        return AtEndOfFrame<SuccessOrError<>>(Success());
    }
    return Request<SuccessOrError<>>(
        [this, id = message.Id](std::stop_token ct) { return m_api.PostMessageReadAsync(id, ct); })
        .OnDone([this, id = message.Id](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                ++m_marks;
                m_model.SetRead({id}, Clock::Current().UtcNow());
                if (m_counts.IsAwaited()) {
                    // The count that is on its way may still have this message as unread.
                    m_counts.Outdate();
                    UpdateMessageCategories();
                }
            }
        })
        .Execute();
}

Observable<SuccessOrError<>> MessageController::MarkMessagesAsRead(const std::vector<Message>& messages) {
    return Request<SuccessOrError<>>(
        [this, ids = IdsOf(messages)](std::stop_token ct) { return m_api.PostMessagesAsRead(ids, ct); })
        .WithResponse<Success>(201, CountAgain())
        .StoreAt([this, ids = IdsOf(messages)](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                ++m_marks;
                m_model.SetRead(ids, Clock::Current().UtcNow());
            }
        })
        .Execute();
}

Observable<SuccessOrError<>> MessageController::FavoriteMessage(const Message& message, bool isFavorite) {
    return Request<SuccessOrError<>>([this, id = message.Id, isFavorite](std::stop_token) {
        return m_api.PatchMessageFavoriteAsync(id, isFavorite, {});
    })
        .OnDone([this, id = message.Id, isFavorite](const SuccessOrError<>& result) {
            if (result.IsSuccess()) {
                ++m_marks;
                m_model.SetFavourite(id, isFavorite);
            }
        })
        .Execute();
}

Observable<TrashMessagesResponse> MessageController::TrashMessages(
    const std::vector<Message>& messages, MessageActionTypes action) {
    const std::vector<std::int64_t> ids = IdsOf(messages);
    if (ids.empty()) {
        // No ids would mean all messages to the server.
        return AtEndOfFrame<TrashMessagesResponse>(Success());
    }
    if (action == MessageActionTypes::Delete) {
        return Delete(m_view.CategoryType.Value(), ids);
    }
    if (action != MessageActionTypes::Trash && action != MessageActionTypes::Restore) {
        throw std::out_of_range("action");
    }
    const bool isTrashed = action == MessageActionTypes::Trash;
    const auto moving =
        Move(m_view.CategoryType.Value(), ids, isTrashed,
            [this, ids, isTrashed](std::stop_token ct) { return m_api.PatchMessagesTrashed(ids, isTrashed, ct); })
            .StoreAt([this, ids, isTrashed](const TrashMessagesResponse& response) {
                if (response.IsSuccess()) {
                    ++m_moves;
                    m_model.SetTrashed(ids, isTrashed);
                }
            })
            .Execute();
    if (isTrashed) {
        m_model.SetLeaving(ids, true);
        moving.OnEnd([this, ids] { m_model.SetLeaving(ids, false); }).AddTo(m_lifetime);
    }
    return moving;
}

Observable<TrashMessagesResponse> MessageController::TrashMessage(const Message& message, MessageActionTypes action) {
    return TrashMessages({message}, action);
}

Observable<TrashMessagesResponse> MessageController::EmptyTrash(MessageCategoryType category) {
    return Delete(category, {});
}

Observable<TrashMessagesResponse> MessageController::Delete(
    MessageCategoryType category, const std::vector<std::int64_t>& ids) {
    return Move(category, ids, false, [this, category, ids](std::stop_token ct) {
        return m_api.DeleteMessages(static_cast<std::int32_t>(category), ids, ct);
    }).Execute();
}

RequestBuilder<TrashMessagesResponse> MessageController::Move(MessageCategoryType category,
    const std::vector<std::int64_t>& ids, bool isTrashed, std::function<ApiTask(std::stop_token)> request) {
    // An empty list of ids means all messages, as it does to the server.
    const auto isMeant = [ids](const Message& message) {
        return ids.empty() || std::ranges::count(ids, message.Id) > 0;
    };
    constexpr std::int64_t kMost = 100;
    const auto lookIntoTrash = [=, this] { return GetPlayerMessagesTrashed(category, kMost, 1); };
    return Request<TrashMessagesResponse>(std::move(request))
        .WithResponse<Success>(204, CountAgain())
        .RecognisedBy(lookIntoTrash, [=, wanted = isTrashed ? std::ssize(ids) : 0](const Messages& trash) {
            const bool isDone = std::ranges::count_if(trash.Results, isMeant) == wanted;
            // Only one page of the trash is looked at, so with more of them a missing message proves nothing.
            return std::ssize(trash.Results) == kMost && isDone != isTrashed ? Fate::Unknown : DoneIf(isDone);
        });
}

Observable<ShareMessageResponse> MessageController::ShareMessage(
    const Message& message, const std::string& comment, const Recipients& to) {
    return Request<ShareMessageResponse>([this, id = message.Id, body = JsonObject{{"comment", comment}, {"to", to}}](
                                             std::stop_token ct) {
        return m_api.PostShareMessageAsync(id, body, ct);
    }).Execute();
}

bool MessageController::ShowMessageDetails(const Message* message) {
    const bool hasDetails = message != nullptr && HasDetails(message->Type());
    if (hasDetails) {
        m_view.CategoryOfMessage = m_view.CategoryType.Value();
        m_view.MessageId = message->Id;
    }
    m_navigation.GoTo(hasDetails ? Game_Messages_Overview_Detail : Game_Messages_Overview_MessageList);
    return hasDetails;
}

}  // namespace zorna
