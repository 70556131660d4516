#include "ui/frame/menu/ClickBlocker.h"

namespace zorna {

void ClickBlocker::OnButtonClicked() {
    setVisible(false);
    m_onCloseAction.OnNext({});
}

}  // namespace zorna

#include "moc_ClickBlocker.cpp"
