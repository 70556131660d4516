#include "ui/frame/sheet/BasePanelResizer.h"

#include "ui/frame/header/IGameNews.h"

namespace zorna {

void BasePanelResizer::OnCreated() {
    m_news->FleetsUnderWay()
        .Subscribe([this](int fleets) {
            m_fleets = fleets;
            setVisible(fleets > 0);
            emit FleetsChanged();
        })
        .AddTo(m_lifetime);
    m_news->NextMovement().Subscribe([this](const auto&) { emit FleetsChanged(); }).AddTo(m_lifetime);
}

const NextMovement& BasePanelResizer::Next() const {
    static const NextMovement none{.Tone = "chosen"};
    const bool isAny = m_news != nullptr && m_news->NextMovement().Value();
    return isAny ? *m_news->NextMovement().Value() : none;
}

QString BasePanelResizer::NextMissionKey() const { return QString::fromStdString(Next().MissionKey); }
TimePoint BasePanelResizer::NextArrival() const { return Next().Arrival; }
QString BasePanelResizer::NextTone() const { return QString::fromStdString(Next().Tone); }
QString BasePanelResizer::NextSideKey() const { return QString::fromStdString(Next().SideKey); }
bool BasePanelResizer::IsNextReturning() const { return Next().IsReturning; }

}  // namespace zorna

#include "moc_BasePanelResizer.cpp"
