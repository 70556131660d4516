#include "ui/frame/menu/MenuFace.h"

#include "account/models/IUiSettings.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<MenuFace> kInjects;
}

void MenuFace::OnEnabled() {
    m_uiSettings->ShowMenuLabels()
        .Subscribe([this](bool isShown) {
            m_hasLabel = isShown;
            emit HasLabelChanged();
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_MenuFace.cpp"
