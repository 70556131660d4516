#pragma once

#include "ui/navigation/panels/BaseSubPanel.h"
#include "ui/scrolling/ListRows.h"

namespace zorna {

class GameEntrance;

/// A list of servers, each a row that leads into the game. While one row does, no other can be pressed, and the list
/// stays as it is.
class ServerListPanel : public BaseSubPanel {
    Q_OBJECT
    QML_ANONYMOUS
    Q_PROPERTY(QAbstractItemModel* rows READ Rows CONSTANT)
    /// The row through which the player is entering the game; -1 for none.
    Q_PROPERTY(int enteringRow READ EnteringRow NOTIFY EnteringRowChanged)

public:
    const GameEntrance& Entrance() const { return *m_entrance; }
    int EnteringRow() const { return m_enteringRow; }
    void Enter(int row, const std::function<Observable<Unit>()>& enter);

signals:
    void EnteringRowChanged();

protected:
    void OnDisabled() override;

    /// Makes the rows anew, now or when nobody is entering any more.
    void Refresh();
    virtual std::size_t CountRows() = 0;

private:
    QAbstractItemModel* Rows() { return &m_rows; }
    void SetEnteringRow(int row);

    Service<const GameEntrance> m_entrance{this};
    ListRows m_rows;
    int m_enteringRow = -1;
    bool m_isOutdated = false;
};

}  // namespace zorna
