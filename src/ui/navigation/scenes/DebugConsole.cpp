#include "ui/navigation/scenes/DebugConsole.h"

#include "shell/logging/RecentLines.h"

namespace zorna {

void DebugConsole::OnEnabled() {
    if (const auto* log = RecentLines::FindCurrent()) {
        m_lines = QString::fromStdString(log->Text());
        emit LinesChanged();
    }
}

}  // namespace zorna

#include "moc_DebugConsole.cpp"
