#include "account/screens/lobby/universes/ServerListPanel.h"

#include "account/screens/lobby/entrance/GameEntrance.h"

namespace zorna {

void ServerListPanel::Enter(int row, const std::function<Observable<Unit>()>& enter) {
    if (m_enteringRow >= 0) {
        return;
    }
    SetEnteringRow(row);
    enter().OnEnd([this] { SetEnteringRow(-1); }).WhileEnabled(this);
}

void ServerListPanel::OnDisabled() { SetEnteringRow(-1); }

void ServerListPanel::Refresh() {
    m_isOutdated = m_enteringRow >= 0;
    if (!m_isOutdated) {
        m_rows.Generate(CountRows());
    }
}

void ServerListPanel::SetEnteringRow(int row) {
    if (std::exchange(m_enteringRow, row) != row) {
        emit EnteringRowChanged();
    }
    if (m_isOutdated) {
        Refresh();
    }
}

}  // namespace zorna

#include "moc_ServerListPanel.cpp"
