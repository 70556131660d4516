#pragma once

#include <functional>

#include "core/results/Report.h"
#include "social/screens/buddies/PeopleRowFace.h"
#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/scrolling/BusyRows.h"
#include "ui/scrolling/RecordRows.h"

namespace zorna {

class BuddiesController;
class BuddiesModel;
class IgnoredPlayersController;
class LoadedList;
class PeopleActions;
class PlayerModel;
class SwipeHintIndicator;
class ToolTipController;
struct Buddy;

/// Who wants to be the player's buddy, who is one, and whom he does not want to hear.
class BuddiesPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LoadedList* list MEMBER m_list)
    /// Shows, over the first request, that its row can be drawn aside.
    Q_PROPERTY(zorna::SwipeHintIndicator* swipeHint MEMBER m_swipeHint)
    /// With a `PeopleRowFace` each.
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    /// The requests that the player has sent are shown, not those that he has received.
    Q_PROPERTY(bool showsSent MEMBER m_showsSent NOTIFY Changed)
    Q_PROPERTY(int received READ Received NOTIFY Changed)
    Q_PROPERTY(int sent READ Sent NOTIFY Changed)

public:
    Q_INVOKABLE void ShowRequests(bool showsSent);
    Q_INVOKABLE void FindFriends();
    // What the player does with the request or the player in this row
    Q_INVOKABLE void Accept(int row);
    Q_INVOKABLE void Decline(int row);
    Q_INVOKABLE void Withdraw(int row);
    Q_INVOKABLE void Report(int row);
    Q_INVOKABLE void Write(int row);
    Q_INVOKABLE void ShowHome(int row);
    Q_INVOKABLE void Remove(int row);
    Q_INVOKABLE void StopIgnoring(int row);

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    using Kind = PeopleRowFace::Kind;
    using RowId = std::pair<Kind, std::int64_t>;
    struct Row {
        RowId Id;
        PeopleRowFace Face;
    };
    using People = std::vector<Row>;

    QAbstractItemModel* Rows() { return &m_rows; }
    int Received() const;
    int Sent() const;
    Observable<SuccessOrLocalizableError<>> Load();
    void ShowPeople();
    /// Adds a part of the screen: its head, and its people or `nobody`.
    template <class Records, class Face>
    static void AddPart(People& people, Kind head, const Records& records, const PeopleRowFace& nobody, Face face);
    QVariant FaceOf(const Row& row) const;
    /// Gives an order about the request or the player in this row, which is busy until there is an answer.
    void Order(int row, Observable<Unit> (PeopleActions::*order)(std::int64_t));
    void WithBuddy(int row, const std::function<void(const Buddy&)>& use) const;

    Service<BuddiesController> m_buddies{this};
    Service<const BuddiesModel> m_model{this};
    Service<IgnoredPlayersController> m_ignored{this};
    Service<const PlayerModel> m_player{this};
    Service<PeopleActions> m_people{this};
    Service<ToolTipController> m_toasts{this};
    LoadedList* m_list = nullptr;
    SwipeHintIndicator* m_swipeHint = nullptr;
    RecordRows<Row, RowId> m_rows{&Row::Id, [this](const Row& row) { return FaceOf(row); }};
    BusyRows<RowId> m_busy{[this] { ShowPeople(); }};
    /// The last look for new requests.
    Subscription m_looking;
    bool m_showsSent = false;
    bool m_hasHinted = false;
};

}  // namespace zorna
