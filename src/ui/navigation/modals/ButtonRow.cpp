#include "ui/navigation/modals/ButtonRow.h"

#include <algorithm>
#include <numeric>
#include <vector>

#include "ui/kit/buttons/ButtonSimple.h"
#include "ui/kit/texts/WidestWord.h"

namespace zorna {
namespace {

/// The widths of buttons of which some need more than an equal share: by their captions, or by their longest words
/// where not all captions fit in one line.
std::vector<qreal> ShareByWords(const QList<QQuickItem*>& buttons, qreal width) {
    constexpr qreal kEdges = 24;
    const qreal room = width - kEdges * qreal(buttons.size());
    std::vector<qreal> captions;
    std::vector<qreal> words;
    for (const QQuickItem* button : buttons) {
        const auto* simple = qobject_cast<const ButtonSimple*>(button);
        const LocalizedTextField* caption = simple != nullptr ? simple->LocalizedText() : nullptr;
        captions.push_back(caption != nullptr ? caption->implicitWidth() : 1);
        words.push_back(caption != nullptr ? std::max(WidestWord::In(caption->text(), caption->font()), 1.0) : 1);
    }
    const auto sum = [](const std::vector<qreal>& all) { return std::accumulate(all.begin(), all.end(), 0.0); };
    std::vector<qreal>& shares = sum(captions) <= room ? captions : words;
    std::ranges::transform(
        shares, shares.begin(), [&, all = sum(shares)](qreal each) { return kEdges + room * each / all; });
    return shares;
}

}  // namespace

void ButtonRow::itemChange(ItemChange change, const ItemChangeData& data) {
    QQuickItem::itemChange(change, data);
    if (change == ItemChildAddedChange) {
        for (const auto changed :
            {&QQuickItem::implicitWidthChanged, &QQuickItem::implicitHeightChanged, &QQuickItem::visibleChanged}) {
            connect(data.item, changed, this, &QQuickItem::polish);
        }
        polish();
    }
}

void ButtonRow::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    QQuickItem::geometryChange(newGeometry, oldGeometry);
    if (newGeometry.width() != oldGeometry.width()) {
        polish();
    }
}

void ButtonRow::updatePolish() {
    QList<QQuickItem*> buttons = childItems();
    buttons.removeIf([](const QQuickItem* button) { return !button->isVisible(); });
    if (buttons.isEmpty()) {
        setImplicitHeight(0);
        return;
    }
    if (width() <= 0) {
        return;
    }
    const qreal room = width() - m_spacing * qreal(buttons.size() - 1);
    const qreal share = room / qreal(buttons.size());
    const bool fits = std::ranges::all_of(
        buttons, [&](const QQuickItem* button) { return button->implicitWidth() - m_slack <= share; });
    const bool isLine = fits || m_isInLine;
    const std::vector<qreal> widths =
        isLine && !fits ? ShareByWords(buttons, room) : std::vector(buttons.size(), isLine ? share : width());
    QPointF place;
    for (qsizetype i = 0; i < buttons.size(); ++i) {
        QQuickItem* button = buttons[i];
        button->setPosition(place);
        button->setSize({widths[i], button->implicitHeight()});
        (isLine ? place.rx() : place.ry()) += m_spacing + (isLine ? button->width() : button->height());
    }
    setImplicitHeight(isLine ? buttons.first()->height() : place.y() - m_spacing);
}

}  // namespace zorna

#include "moc_ButtonRow.cpp"
