#include "ui/frame/menu/MenuFace.h"

#include "account/models/IUiSettings.h"
#include "core/streams/Combine.h"

namespace zorna {

void MenuFace::OnEnabled() {
    // The menu in a line always has names; only the fan can do without.
    WhenAny(m_uiSettings->ShowLinearMenu(), m_uiSettings->ShowMenuLabels())
        .Subscribe([this](Unit) {
            m_hasLabel = m_uiSettings->ShowLinearMenu().Value() || m_uiSettings->ShowMenuLabels().Value();
            emit HasLabelChanged();
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_MenuFace.cpp"
