#include "introduction/screens/narration/Narrator.h"

#include "core/localization/ILocalizationProvider.h"
#include "core/time/FrameLoop.h"

namespace zorna {
namespace {

constexpr double kSizeFactor = 1.05;

}  // namespace

void Narrator::OnCreated() {
    m_responseButton->OnClickAsObservable()
        .Subscribe([this](Unit) {
            const auto respond = m_onResponse;
            Close();
            if (respond) {
                respond();
            }
        })
        .AddTo(Lasting());
}

void Narrator::Speak(const Narration& narration) {
    const std::string text = ILocalizationProvider::Current().Localize(narration.Text());
    m_typeWriter->FullTextToDisplay(text);
    m_text = QString::fromStdString(text);
    m_responseKey = QString::fromStdString(narration.Response);
    m_onResponse = narration.OnResponse;
    m_target = narration.Spotlight;
    // The lit item also moves with all that it stands in.
    for (const QQuickItem* around = m_target; around != nullptr; around = around->parentItem()) {
        for (const auto moved : {&QQuickItem::xChanged, &QQuickItem::yChanged, &QQuickItem::widthChanged,
                 &QQuickItem::heightChanged, &QQuickItem::visibleChanged}) {
            connect(around, moved, this, &Narrator::SetSpotlightSoon);
        }
    }
    emit Changed();
}

void Narrator::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    BaseModalWindow::geometryChange(newGeometry, oldGeometry);
    SetSpotlightSoon();
}

/// Lights the item once everything has found its place in this frame.
void Narrator::SetSpotlightSoon() {
    m_layout = EndOfFrame().Subscribe([this](std::int64_t) { SetSpotlight(); });
}

void Narrator::SetSpotlight() {
    m_lit = {};
    if (m_target != nullptr && m_target->isVisible()) {
        const QRectF target = mapRectFromItem(m_target, m_target->boundingRect());
        const double width = (kSizeFactor - 1) / 2 * target.width();
        const double height = (kSizeFactor - 1) / 2 * target.height();
        m_lit = target.adjusted(-width, -height, width, height);
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_Narrator.cpp"
