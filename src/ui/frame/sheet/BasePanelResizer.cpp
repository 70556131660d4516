#include "ui/frame/sheet/BasePanelResizer.h"

#include "ui/frame/header/IGameNews.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<BasePanelResizer> kInjects;
}

void BasePanelResizer::OnCreated() {
    m_news->FleetsUnderWay()
        .Subscribe([this](int fleets) {
            m_fleets = fleets;
            setVisible(fleets > 0);
            emit FleetsChanged();
        })
        .AddTo(m_lifetime);
}

}  // namespace zorna

#include "moc_BasePanelResizer.cpp"
