#include "ui/layouts/FlowLayoutGroup.h"

#include <QtQuick/private/qquickitem_p.h>

#include <QQmlProperty>
#include <numeric>

namespace zorna {
namespace {

double LengthOf(const QQuickItem& item, std::size_t axis) { return axis == 0 ? item.width() : item.height(); }
double ImplicitLengthOf(const QQuickItem& item, std::size_t axis) {
    return axis == 0 ? item.implicitWidth() : item.implicitHeight();
}

/// Moves an item to its place. If its look animates that, it glides there.
void Glide(QQuickItem& item, std::size_t axis, double place) {
    QQmlProperty::write(&item, axis == 0 ? "x" : "y", place);
}

}  // namespace

std::vector<QQuickItem*> FlowLayoutGroup::Children() const {
    std::vector<QQuickItem*> children;
    for (QQuickItem* child : childItems()) {
        // A repeater stands among the children, but is nothing to see.
        if (QQuickItemPrivate::get(child)->explicitVisible && !child->inherits("QQuickRepeater")) {
            children.push_back(child);
        }
    }
    return children;
}

FlowLayoutGroup::Edge FlowLayoutGroup::EdgeOn(Axis axis) const {
    const bool isMiddle = m_alignment.testFlag(axis == 0 ? Qt::AlignHCenter : Qt::AlignVCenter);
    const bool isFar = m_alignment.testFlag(axis == 0 ? Qt::AlignRight : Qt::AlignBottom);
    return isMiddle ? Edge::Middle : isFar ? Edge::Far : Edge::Near;
}

void FlowLayoutGroup::Arrange() {
    const Axis along = m_startAxis == Qt::Horizontal ? 0 : 1;
    const Axis across = 1 - along;
    double longest = 0;
    for (const QQuickItem* child : Children()) {
        longest = std::max(longest, OwnLength(*child, along));
    }
    const double around = PaddingBefore(along) + PaddingAfter(along);
    along == 0 ? setImplicitWidth(longest + around) : setImplicitHeight(longest + around);
    const double room = LengthOf(*this, along) - around;

    std::vector<Bar> bars = MakeBars(along, room);
    double total = PaddingBefore(across) + PaddingAfter(across);
    for (Bar& bar : bars) {
        LayAlong(bar, along, room);
        // The widths come first, as a text knows its height only when it has its width.
        for (const QQuickItem* child : bar.Children) {
            bar.Thickness = std::max(bar.Thickness, OwnLength(*child, across));
        }
        total += bar.Thickness + (&bar == &bars.front() ? 0 : m_spacing[across]);
    }
    across == 0 ? setImplicitWidth(total) : setImplicitHeight(total);

    const Edge edge = EdgeOn(across);
    const double size = LengthOf(*this, across);
    double start = edge == Edge::Middle ? (size - total) / 2 : 0;
    start += edge == Edge::Far ? PaddingAfter(across) : PaddingBefore(across);
    for (const Bar& bar : bars) {
        LayAcross(bar, across, edge == Edge::Far ? size - start - bar.Thickness : start);
        start += bar.Thickness + m_spacing[across];
    }
}

std::vector<FlowLayoutGroup::Bar> FlowLayoutGroup::MakeBars(Axis along, double room) {
    std::vector<QQuickItem*> children = Children();
    if (m_invertOrder && EdgeOn(1 - along) == Edge::Far) {
        std::ranges::reverse(children);
    }
    std::vector<Bar> bars;
    for (QQuickItem* child : children) {
        const double length = std::min(OwnLength(*child, along), room);
        const bool fits = !bars.empty() && bars.back().Length + m_spacing[along] + length <= room;
        if (fits) {
            bars.back().Length += m_spacing[along] + length;
        } else {
            bars.push_back({{}, length, 0});
        }
        bars.back().Children.push_back(child);
    }
    return bars;
}

void FlowLayoutGroup::LayAlong(const Bar& bar, Axis along, double room) {
    const auto count = static_cast<double>(bar.Children.size());
    const double left = room - bar.Length;
    const bool spreads = !m_forceExpand[along] && m_expandsSpacing && count > 1;
    const double extraLength = m_forceExpand[along] ? left / count : 0;
    const double gap = m_spacing[along] + (spreads ? left / (count - 1) : 0);
    const Edge edge = m_forceExpand[along] || spreads ? Edge::Near : EdgeOn(along);
    double place = PaddingBefore(along) + (edge == Edge::Middle ? left / 2 : edge == Edge::Far ? left : 0);

    std::vector<QQuickItem*> children = bar.Children;
    if (EdgeOn(1 - along) == Edge::Far) {
        std::ranges::reverse(children);
    }
    for (QQuickItem* child : children) {
        const double length = std::min(OwnLength(*child, along), room) + extraLength;
        SetLength(*child, along, length);
        SetPlace(*child, along, place);
        place += length + gap;
    }
}

void FlowLayoutGroup::LayAcross(const Bar& bar, Axis across, double start) {
    const Edge edge = EdgeOn(across);
    for (QQuickItem* child : bar.Children) {
        const double length = m_forceExpand[across] ? bar.Thickness : OwnLength(*child, across);
        const double left = bar.Thickness - length;
        SetLength(*child, across, length);
        SetPlace(*child, across, start + (edge == Edge::Middle ? left / 2 : edge == Edge::Far ? left : 0));
    }
}

double FlowLayoutGroup::OwnLength(const QQuickItem& child, Axis axis) {
    Given& given = m_given[&child][axis];
    const double implicitLength = ImplicitLengthOf(child, axis);
    if (LengthOf(child, axis) != given.Length) {
        given.OwnLength = LengthOf(child, axis);
    } else if (implicitLength != given.ImplicitLength) {
        given.OwnLength = implicitLength;
    }
    given.ImplicitLength = implicitLength;
    return given.OwnLength;
}

void FlowLayoutGroup::SetLength(QQuickItem& child, Axis axis, double length) {
    m_given[&child][axis].Length = length;
    if (LengthOf(child, axis) != length) {
        axis == 0 ? child.setWidth(length) : child.setHeight(length);
    }
}

void FlowLayoutGroup::SetPlace(QQuickItem& child, Axis axis, double place) {
    if (std::exchange(m_given[&child][axis].Place, place) == place || &child == m_lifted) {
        return;
    }
    if (IsSorting()) {
        Glide(child, axis, place);
    } else {
        axis == 0 ? child.setX(place) : child.setY(place);
    }
}

QRectF FlowLayoutGroup::PlaceOfItsOwn(const QQuickItem& child) const {
    const auto& [x, y] = m_given.at(&child);
    return {{x.Place.value_or(0), y.Place.value_or(0)}, child.size()};
}

std::size_t FlowLayoutGroup::PlaceOf(const QQuickItem& child) const {
    const auto children = Children();
    return static_cast<std::size_t>(std::ranges::find(children, &child) - children.begin());
}

void FlowLayoutGroup::Lift(QQuickItem& child) {
    if (IsSorting() || child.parentItem() != this) {
        return;
    }
    m_lifted = &child;
    m_liftedFrom = PlaceOf(child);
    child.setZ(child.z() + 1);
    emit SortingChanged();
}

std::size_t FlowLayoutGroup::ClosestPlace() const {
    const auto children = Children();
    const std::size_t own = PlaceOf(*m_lifted);
    const QPointF half(m_lifted->width() / 2, m_lifted->height() / 2);
    const QPointF middle = m_lifted->position() + half;
    // The distance to where the child's middle would be at this place, as others may be of another size.
    const auto distance = [&](std::size_t place) {
        const QRectF there = PlaceOfItsOwn(*children[place]);
        const QPointF way = middle - (place > own ? there.bottomRight() - half : there.topLeft() + half);
        return QPointF::dotProduct(way, way);
    };
    std::size_t closest = own;
    for (std::size_t place = 0; place < children.size(); ++place) {
        closest = distance(place) < distance(closest) ? place : closest;
    }
    return closest;
}

void FlowLayoutGroup::TakePlace(std::size_t place) {
    const auto children = Children();
    const std::size_t own = PlaceOf(*m_lifted);
    if (place == own || place >= children.size()) {
        return;
    }
    place > own ? m_lifted->stackAfter(children[place]) : m_lifted->stackBefore(children[place]);
    Arrange();
}

void FlowLayoutGroup::Drop() {
    if (!IsSorting()) {
        return;
    }
    const Move move{m_liftedFrom, PlaceOf(*m_lifted)};
    const QPointF place = PlaceOfItsOwn(*m_lifted).topLeft();
    Glide(*m_lifted, 0, place.x());
    Glide(*m_lifted, 1, place.y());
    m_lifted->setZ(m_lifted->z() - 1);
    m_lifted = nullptr;
    emit SortingChanged();
    if (move.From != move.To) {
        m_moves.OnNext(move);
    }
}

void FlowLayoutGroup::itemChange(ItemChange change, const ItemChangeData& data) {
    Component::itemChange(change, data);
    if (change == ItemChildAddedChange) {
        for (const auto changed : {&QQuickItem::visibleChanged, &QQuickItem::widthChanged, &QQuickItem::heightChanged,
                 &QQuickItem::implicitWidthChanged, &QQuickItem::implicitHeightChanged}) {
            connect(data.item, changed, this, [this] { polish(); });
        }
        polish();
    } else if (change == ItemChildRemovedChange) {
        disconnect(data.item, nullptr, this, nullptr);
        m_given.erase(data.item);
        if (m_lifted == data.item) {
            m_lifted = nullptr;
            emit SortingChanged();
        }
        polish();
    }
}

void FlowLayoutGroup::geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) {
    Component::geometryChange(newGeometry, oldGeometry);
    polish();
}

}  // namespace zorna

#include "moc_FlowLayoutGroup.cpp"
