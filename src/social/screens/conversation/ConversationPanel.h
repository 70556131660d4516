#pragma once

#include <set>

#include "core/results/Report.h"
#include "social/models/ChatHistory.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/scrolling/ListRows.h"

namespace zorna {

class BuddiesController;
class Chat;
class ConversationModel;
class InputField;
class LinkOpener;
class LoadedList;
class PeopleActions;
class PlayerModel;
class Strangers;
class TechnologyModel;

/// What the player and somebody else write each other, or the members of his alliance.
class ConversationPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    Q_PROPERTY(zorna::InputField* input MEMBER m_input)
    Q_PROPERTY(zorna::LinkOpener* links MEMBER m_links)
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    /// How many lines the input shows.
    Q_PROPERTY(int lines READ Lines NOTIFY Changed)
    /// How many messages of others stand below those in sight.
    Q_PROPERTY(int unseen READ Unseen NOTIFY Changed)
    /// The newest message is in sight.
    Q_PROPERTY(bool showsEnd READ ShowsEnd NOTIFY Changed)
    Q_PROPERTY(bool sending MEMBER m_isSending NOTIFY Changed)
    Q_PROPERTY(bool canSend MEMBER m_canSend NOTIFY Changed)
    /// The screen has opened, so its input can be used.
    Q_PROPERTY(bool ready MEMBER m_isReady NOTIFY Changed)
    /// The player may not write to others yet.
    Q_PROPERTY(bool isBarred MEMBER m_isBarred NOTIFY Changed)
    /// The other player is no buddy, and the player has not decided yet whether to ask or to ignore him, or neither.
    Q_PROPERTY(bool isStranger MEMBER m_isStranger NOTIFY Changed)
    /// What the player has decided about the stranger is being sent.
    Q_PROPERTY(bool isAnswering READ IsAnswering NOTIFY Changed)
    Q_PROPERTY(bool selecting READ IsSelecting NOTIFY Changed)
    /// Messages of others are selected, and none are being reported.
    Q_PROPERTY(bool canReport MEMBER m_canReport NOTIFY Changed)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void Send();
    Q_INVOKABLE void GoToEnd();
    Q_INVOKABLE void Report();
    Q_INVOKABLE void EndSelection();
    Q_INVOKABLE void AskToBeBuddies();
    Q_INVOKABLE void Ignore();
    Q_INVOKABLE void HideStranger();

    // What the bubbles need to know
    const ChatHistory& History() const;
    bool IsGroup() const;
    bool IsSelecting() const { return !m_selected.empty(); }
    bool IsSelected(std::int64_t messageId) const;
    void Toggle(std::int64_t messageId);
    bool HasSeen(std::int64_t messageId) const;
    void OpenLink(const QString& link) const;

signals:
    /// Tells each bubble to draw itself anew.
    void RowsChanged();

protected:
    void OnCreated() override;
    void OnEnabled() override;
    void OnDisabled() override;

private:
    QAbstractItemModel* Rows() { return &m_rows; }
    int Lines() const;
    int Unseen() const;
    bool IsAtEnd() const;
    bool ShowsEnd() const;
    Observable<SuccessOrError<>> Load();
    void ShowRows(const ChatHistory::Change& change);
    /// Lets screen readers say what others have written after this message, as the player sees it come.
    void SayAnswers(std::int64_t after);
    void ShowFirstNew();
    std::optional<std::size_t> LastInSight() const;
    void FollowPlace(double fromEnd);
    std::vector<std::int64_t> SelectedOfOthers() const;
    bool IsStranger() const;
    bool IsAnswering() const { return !m_answering.IsDisposed(); }
    /// Sends what the player has decided about the stranger, who is none any more once that is done.
    void Answer(const Observable<Unit>& command);
    /// Runs a command; the buttons that belong to it wait until it has ended.
    void Await(Subscription& running, const Observable<Unit>& command);
    bool MayWrite() const;
    /// Updates all that the screen shows besides the messages.
    void Refresh();

    Service<Chat> m_chat{this};
    Service<ConversationModel> m_model{this};
    Service<BuddiesController> m_buddies{this};
    Service<Strangers> m_strangers{this};
    Service<const PlayerModel> m_player{this};
    Service<const TechnologyModel> m_technologies{this};
    Service<PeopleActions> m_people{this};
    LoadedList* m_list = nullptr;
    InputField* m_input = nullptr;
    LinkOpener* m_links = nullptr;
    ListRows m_rows;
    /// In the order in which the player has selected them.
    std::vector<std::int64_t> m_selected;
    /// Strangers about whom the player has decided.
    std::set<std::int64_t> m_knownStrangers;
    Subscription m_reporting;
    Subscription m_answering;
    /// The last message that has been shown.
    std::int64_t m_newest = 0;
    bool m_isOpen = false;
    /// The first messages are there, and the player stands where he goes on reading.
    bool m_isPlaced = false;
    bool m_isReady = false;
    /// The list is scrolled to its end; newer messages may still have to be loaded.
    bool m_isAtEnd = true;
    bool m_isLastInSight = true;
    bool m_isBarred = false;
    bool m_isSending = false;
    bool m_canSend = false;
    bool m_isStranger = false;
    bool m_canReport = false;
};

}  // namespace zorna
