#include "ui/navigation/scenes/DebugOverlay.h"

#include "core/enums/PanelEnum.h"
#include "core/signals/SignalBus.h"
#include "core/signals/Signals.h"

namespace zorna {

void DebugOverlay::OnCreated() {
    m_signalBus
        ->Subscribe<PanelOpened>([this](const PanelOpened& opened) {
            QStringList names;
            for (const PanelEnum panel : opened.Targets) {
                names.append(QString::fromStdString(ToEnumMemberString(panel)));
            }
            m_screen = names.join(' ');
            emit ScreenChanged();
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "moc_DebugOverlay.cpp"
