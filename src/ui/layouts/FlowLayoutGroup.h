#pragma once

#include <QMarginsF>
#include <algorithm>
#include <array>
#include <optional>
#include <unordered_map>
#include <vector>

#include "core/streams/Subject.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// Places its children one after the other and begins a new bar where the next doesn't fit: rows below each other, or
/// columns beside each other. A row whose children are as wide as itself makes a list. Children can be drawn to another
/// place with a `Draggable`.
class FlowLayoutGroup : public Component {
    Q_OBJECT
    QML_ELEMENT
    /// Horizontal: rows. Vertical: columns.
    Q_PROPERTY(Qt::Orientation startAxis READ StartAxis WRITE SetStartAxis NOTIFY LayoutChanged)
    Q_PROPERTY(Qt::Alignment childAlignment READ ChildAlignment WRITE SetItemAlignment NOTIFY LayoutChanged)
    Q_PROPERTY(double spacingX READ SpacingX WRITE SetSpacingX NOTIFY LayoutChanged)
    Q_PROPERTY(double spacingY READ SpacingY WRITE SetSpacingY NOTIFY LayoutChanged)
    Q_PROPERTY(QMarginsF padding READ Padding WRITE SetPadding NOTIFY LayoutChanged)
    /// The room that is left in a bar goes between its children, or to them.
    Q_PROPERTY(bool expandHorizontalSpacing READ ExpandsSpacing WRITE SetExpandsSpacing NOTIFY LayoutChanged)
    Q_PROPERTY(
        bool childForceExpandWidth READ ChildForceExpandWidth WRITE SetChildForceExpandWidth NOTIFY LayoutChanged)
    Q_PROPERTY(
        bool childForceExpandHeight READ ChildForceExpandHeight WRITE SetChildForceExpandHeight NOTIFY LayoutChanged)
    /// Where bars grow from the far edge, their children stand from there, too, unless they are taken from the last.
    Q_PROPERTY(bool invertOrder READ IsOrderInverted WRITE SetOrderInverted NOTIFY LayoutChanged)
    /// Whether one of its children is being drawn to another place.
    Q_PROPERTY(bool sorting READ IsSorting NOTIFY SortingChanged)

public:
    /// A child has come to another place. The screen does the same to what it shows, stores that, and gives it back:
    /// `move.ApplyTo(m_worlds);`
    struct Move {
        std::size_t From;
        std::size_t To;

        template <class Items>
        void ApplyTo(Items& items) const {
            const auto at = [&](std::size_t place) { return items.begin() + static_cast<std::ptrdiff_t>(place); };
            if (From < To) {
                std::rotate(at(From), at(From + 1), at(To + 1));
            } else {
                std::rotate(at(To), at(From), at(From + 1));
            }
        }
        bool operator==(const Move&) const = default;
    };

    Qt::Orientation StartAxis() const { return m_startAxis; }
    void SetStartAxis(Qt::Orientation axis) { Set(m_startAxis, axis); }
    Qt::Alignment ChildAlignment() const { return m_alignment; }
    void SetItemAlignment(Qt::Alignment alignment) { Set(m_alignment, alignment); }
    double SpacingX() const { return m_spacing[0]; }
    void SetSpacingX(double spacing) { Set(m_spacing[0], spacing); }
    double SpacingY() const { return m_spacing[1]; }
    void SetSpacingY(double spacing) { Set(m_spacing[1], spacing); }
    QMarginsF Padding() const { return m_padding; }
    void SetPadding(const QMarginsF& padding) { Set(m_padding, padding); }
    bool ExpandsSpacing() const { return m_expandsSpacing; }
    void SetExpandsSpacing(bool expands) { Set(m_expandsSpacing, expands); }
    bool ChildForceExpandWidth() const { return m_forceExpand[0]; }
    void SetChildForceExpandWidth(bool expands) { Set(m_forceExpand[0], expands); }
    bool ChildForceExpandHeight() const { return m_forceExpand[1]; }
    void SetChildForceExpandHeight(bool expands) { Set(m_forceExpand[1], expands); }
    bool IsOrderInverted() const { return m_invertOrder; }
    void SetOrderInverted(bool isInverted) { Set(m_invertOrder, isInverted); }

    /// One child at a time leaves its place and goes with the finger; the others make room for it.
    void Lift(QQuickItem& child);
    /// The place to which the lifted child has come closest, its own one among them.
    std::size_t ClosestPlace() const;
    void TakePlace(std::size_t place);
    /// Lets the lifted child sink into its place, and tells when that is a new one.
    void Drop();
    bool IsSorting() const { return m_lifted != nullptr; }
    std::size_t PlaceOf(const QQuickItem& child) const;
    Observable<Move> OnMoved() const { return m_moves; }

signals:
    void LayoutChanged();
    void SortingChanged();

protected:
    void OnEnabled() override { Arrange(); }
    void updatePolish() override { Arrange(); }
    void itemChange(ItemChange change, const ItemChangeData& data) override;
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    /// Lengths along an axis: 0 is across the screen, 1 down.
    using Axis = std::size_t;
    enum class Edge { Near, Middle, Far };
    struct Bar {
        std::vector<QQuickItem*> Children;
        double Length = 0;
        double Thickness = 0;
    };
    /// What the group has given a child on one axis, and the length that it has by itself.
    struct Given {
        double OwnLength = 0;
        double ImplicitLength = 0;
        std::optional<double> Length;
        std::optional<double> Place;
    };

    template <class T>
    void Set(T& member, T value) {
        if (std::exchange(member, value) != value) {
            polish();
            emit LayoutChanged();
        }
    }
    std::vector<QQuickItem*> Children() const;
    void Arrange();
    std::vector<Bar> MakeBars(Axis along, double room);
    void LayAlong(const Bar& bar, Axis along, double room);
    void LayAcross(const Bar& bar, Axis across, double start);
    Edge EdgeOn(Axis axis) const;
    double PaddingBefore(Axis axis) const { return axis == 0 ? m_padding.left() : m_padding.top(); }
    double PaddingAfter(Axis axis) const { return axis == 0 ? m_padding.right() : m_padding.bottom(); }
    double OwnLength(const QQuickItem& child, Axis axis);
    void SetLength(QQuickItem& child, Axis axis, double length);
    void SetPlace(QQuickItem& child, Axis axis, double place);
    /// The place where a child belongs, wherever it is at the moment.
    QRectF PlaceOfItsOwn(const QQuickItem& child) const;

    Qt::Orientation m_startAxis = Qt::Horizontal;
    Qt::Alignment m_alignment = Qt::AlignLeft | Qt::AlignTop;
    std::array<double, 2> m_spacing{};
    QMarginsF m_padding;
    std::array<bool, 2> m_forceExpand{};
    bool m_expandsSpacing = false;
    bool m_invertOrder = false;
    std::unordered_map<const QQuickItem*, std::array<Given, 2>> m_given;
    QQuickItem* m_lifted = nullptr;
    std::size_t m_liftedFrom = 0;
    Subject<Move> m_moves;
};

}  // namespace zorna
