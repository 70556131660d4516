#pragma once

#include <set>

#include "messages/records/Message.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/scrolling/ListRows.h"

namespace zorna {

enum class MessageActionTypes : std::uint8_t;
enum class MessageCategoryType;

class LoadedList;
class MessageActions;
class MessageController;
class MessageModel;
class ModalFactory;
class Pagination;
class ToolTipController;
struct MessageViewArguments;
struct Messages;
struct PlayerMessagesResponse;

/// One page of a category's messages, or of its trash.
class MessageList : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    Q_PROPERTY(zorna::Pagination* pager MEMBER m_pager)
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    Q_PROPERTY(bool trashed READ IsTrash NOTIFY TrashChanged)

public:
    void InitializeSubPanel() override;
    void UpdateHeader(BaseHeader& header) override;

    /// The message of a row; none for a row that is about to go.
    const Message* MessageAt(int position) const;
    /// Opens a message. False for one that its row tells in full: that counts as read now.
    bool Open(const Message& message);
    /// Moves a message into the trash, or deletes it for good where it lies there already.
    Observable<Unit> Trash(const Message& message);
    Observable<Unit> Restore(const Message& message);

    Q_INVOKABLE void ToggleTrash();
    Q_INVOKABLE void TrashPage();
    Q_INVOKABLE void RestorePage();

signals:
    void TrashChanged();
    /// Each row draws itself anew.
    void MessagesChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QAbstractItemModel* Rows() { return &m_rows; }
    bool IsTrash() const;
    struct Place {
        MessageCategoryType Category{};
        bool IsTrash = false;
        std::int32_t Page = 1;
        bool operator==(const Place&) const = default;
    };
    Place PlaceInView() const;
    void BeginView();
    Observable<PlayerMessagesResponse> Load();
    void ShowPage(const Messages& page);
    void ShowRows(std::vector<Message> messages);
    /// Loads the page again after messages have been moved, or may have been.
    Observable<Unit> RefreshAfter(const Observable<Unit>& moving);
    /// Marks those messages as read whose rows tell all there is to read.
    void MarkTold();
    void FollowMarks();
    void Ask(const char* question, MessageActionTypes action);

    Service<MessageController> m_controller{this};
    Service<MessageModel> m_model{this};
    Service<MessageViewArguments> m_view{this};
    Service<MessageActions> m_actions{this};
    Service<ModalFactory> m_modals{this};
    Service<ToolTipController> m_toasts{this};
    LoadedList* m_list = nullptr;
    Pagination* m_pager = nullptr;
    ListRows m_rows;
    std::vector<Message> m_shown;
    /// The category and the page of the rows.
    Place m_shownPlace;
    /// The view has had rows since it began.
    bool m_wasFilled = false;
    /// How often pages have been asked for.
    int m_loads = 0;
    /// The messages that the server was told to be read since the list came into sight.
    std::set<std::int64_t> m_told;
    Lifetime m_lifetime;
};

}  // namespace zorna
