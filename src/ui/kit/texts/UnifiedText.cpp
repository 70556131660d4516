#include "ui/kit/texts/UnifiedText.h"

#include <QScopedValueRollback>

#include "ui/kit/texts/FittingSize.h"

namespace zorna {

UnifiedText::UnifiedText(QQuickItem* parent)
    : LocalizedTextField(parent) {
    connect(this, &QQuickText::textChanged, this, [this] {
        if (m_isAutoSize) {
            FindGroup();
            const int needed = m_neededSize;
            ResetFontSize();
            if (needed == m_shownSize && m_neededSize > needed) {
                // The longest text of the group has become shorter, so all can be larger.
                MeasureAll();
            }
        }
    });
    connect(this, &QQuickText::fontChanged, this, &UnifiedText::TakeFont);
}

UnifiedText::~UnifiedText() {
    if (m_group != nullptr) {
        m_group->Deregister(*this);
    }
}

void UnifiedText::componentComplete() {
    LocalizedTextField::componentComplete();
    m_isAutoSize = fontSizeMode() != FixedSize;
    m_largestSize = font().pixelSize();
    if (m_isAutoSize && !text().isEmpty()) {
        FindGroup();
        ResetFontSize();
    }
}

/// Takes over the size of the font, which the theme makes larger for players who ask for it. Any other change of the
/// font, such as its weight, leaves the size that is shown.
void UnifiedText::TakeFont() {
    if (!m_isAutoSize || m_isMeasuring) {
        return;
    }
    if (font().pixelSize() != m_shownSize) {
        m_largestSize = font().pixelSize();
    }
    MeasureAll();
}

void UnifiedText::MeasureAll() {
    if (m_group != nullptr) {
        m_group->ResetBeforeFrame();
    } else {
        ResetFontSize();
    }
}

void UnifiedText::SetShownSize(int pixelSize) {
    m_shownSize = pixelSize;
    SetPixelSize(*this, pixelSize);
}

void UnifiedText::FindGroup() {
    for (QQuickItem* item = parentItem(); m_group == nullptr && item != nullptr; item = item->parentItem()) {
        m_group = qobject_cast<UnifiedTextGroup*>(item);
        if (m_group != nullptr) {
            m_group->Register(*this);
        }
    }
}

void UnifiedText::ResetFontSize() {
    if (!m_isAutoSize || m_isMeasuring) {
        return;
    }
    Measure();
    if (m_group != nullptr) {
        m_group->OnSizeChanged(*this);
    }
}

void UnifiedText::Measure() {
    const QScopedValueRollback guard(m_isMeasuring, true);
    SetPixelSize(*this, m_largestSize);
    m_neededSize = FittingSize(*this);
    SetShownSize(m_neededSize);
}

void UnifiedText::ShowInSize(int pixelSize) {
    const QScopedValueRollback guard(m_isMeasuring, true);
    SetShownSize(pixelSize);
}

void UnifiedText::itemChange(ItemChange change, const ItemChangeData& data) {
    LocalizedTextField::itemChange(change, data);
    if (change == ItemParentHasChanged && m_isAutoSize && !text().isEmpty()) {
        if (m_group != nullptr) {
            m_group->Deregister(*this);
            m_group = nullptr;
        }
        FindGroup();
        ResetFontSize();
    }
}

void UnifiedText::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    LocalizedTextField::geometryChange(newGeometry, oldGeometry);
    if (!m_isAutoSize || m_isMeasuring || newGeometry.size() == oldGeometry.size()) {
        return;
    }
    MeasureAll();
}

void UnifiedTextGroup::Register(UnifiedText& text) {
    if (!m_texts.contains(&text)) {
        m_texts.append(&text);
    }
}

void UnifiedTextGroup::OnSizeChanged(UnifiedText& text) {
    if (text.NeededSize() >= m_minFontSize) {
        text.ShowInSize(m_minFontSize);
        return;
    }
    m_minFontSize = text.NeededSize();
    for (UnifiedText* other : std::as_const(m_texts)) {
        other->ShowInSize(m_minFontSize);
    }
}

void UnifiedTextGroup::ResetFontSize() {
    if (m_isResetting) {
        return;
    }
    const QScopedValueRollback guard(m_isResetting, true);
    m_minFontSize = kLargest;
    for (UnifiedText* text : QList(m_texts)) {
        text->ResetFontSize();
    }
}

}  // namespace zorna

#include "moc_UnifiedText.cpp"
