#include "ui/marks/Highlighter.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <algorithm>
#include <utility>
#include <vector>

#include "core/localization/WordTables.h"
#include "core/streams/ReactiveProperty.h"
#include "core/time/FrameLoop.h"
#include "introduction/models/HighlighterModel.h"
#include "introduction/records/ImiAction.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/effects/CallToActionFactory.h"
#include "ui/marks/WayToMark.h"
#include "ui/scrolling/ScrollRectExtensions.h"

namespace zorna {
namespace {

ReactiveProperty<int>& Count() {
    static ReactiveProperty<int> count;
    return count;
}

std::vector<const QQuickItem*>& Marked() {
    static std::vector<const QQuickItem*> marked;
    return marked;
}

void CountAnew() { Count() = static_cast<int>(Marked().size()); }

Subscription Add(const QQuickItem& item) {
    Marked().push_back(&item);
    return Subscription(MakeLink([&item] {
        Marked().erase(std::ranges::find(Marked(), &item));
        CountAnew();
    }));
}

bool IsOneInSight(const BoundedScrollRect& view) {
    return std::ranges::any_of(Marked(), [&view](const QQuickItem* item) {
        return view.isAncestorOf(item) && ScrollRectExtensions::IsItemVisible(view, *item);
    });
}

}  // namespace

const ReactiveProperty<int>& Highlighter::InSight() { return Count(); }

bool Highlighter::AreOthersInSight() const {
    return std::ranges::any_of(Marked(), [this](const QQuickItem* item) { return item != parentItem(); });
}

void Highlighter::OnDisabled() {
    m_way.Dispose();
    m_sight.Dispose();
    m_inSight.Dispose();
}

void Highlighter::Mark(bool isMarked) {
    const bool wasMarked = std::exchange(m_isMarked, isMarked);
    // The item comes into sight only later, as what has just been made has no place yet. At the app's end there are no
    // more frames.
    if (!wasMarked && isMarked && FrameLoop::FindCurrent() != nullptr) {
        m_sight = EndOfFrame().Subscribe([this](std::int64_t) { ComeIntoSight(); });
    }
    if (isMarked) {
        CallToActionFactory::Current().Create(*parentItem());
        if (m_inSight.IsDisposed()) {
            m_inSight = Add(*parentItem());
            CountAnew();
        }
    } else if (wasMarked) {
        CallToActionFactory::Current().Destroy(*parentItem());
        m_inSight.Dispose();
    }
    if (wasMarked != isMarked || m_way.IsDisposed()) {
        ShowWay();
    }
    Tell();
}

void Highlighter::Tell() {
    auto* control = TransformExtensions::GetComponentInRealParent<Pressable>(*this, true);
    if (control == nullptr && parentItem() != nullptr) {
        // A row has its button beside its amount.
        const auto inside = TransformExtensions::GetComponentsInDirectChildren<Pressable>(*parentItem(), true);
        control = inside.empty() ? nullptr : inside.front();
    }
    if (control == nullptr) {
        return;
    }
    const auto* model = HighlighterModel::FindCurrent();
    const auto action = m_isMarked && model != nullptr ? model->TrackedAction.Value() : nullptr;
    const QString before = std::exchange(m_told,
        action == nullptr || action->Name.empty()
            ? QString()
            : QString::fromStdString(", " + WordTables::Text("Tutorial.ChapterOverview") + ": " + action->Name));
    auto* accessible = QQuickAccessibleAttached::attachedProperties(control);
    if (before != m_told && !before.isEmpty() && accessible->name().endsWith(before)) {
        accessible->setName(accessible->name().chopped(before.size()));
    }
    if (m_told.isEmpty()) {
        return;
    }
    const auto add = [this, accessible] {
        if (!m_told.isEmpty() && !accessible->name().isEmpty() && !accessible->name().endsWith(m_told)) {
            accessible->setName(accessible->name() + m_told);
        }
    };
    add();
    // The control may get another name meanwhile.
    disconnect(m_names);
    m_names = connect(accessible, &QQuickAccessibleAttached::nameChanged, this, add);
}

void Highlighter::ComeIntoSight() {
    constexpr Milliseconds kGlide{240};
    auto* view = TransformExtensions::GetComponentInRealParent<BoundedScrollRect>(*this, true);
    if (m_isMarked && view != nullptr && !view->IsVertical() && !IsOneInSight(*view)) {
        ScrollRectExtensions::FocusOnItem(*view, *parentItem(), kGlide);
    }
}

void Highlighter::ShowWay() {
    m_way.Dispose();
    if (!m_isMarked || !IsEnabledInHierarchy() || window() == nullptr) {
        return;
    }
    // Follows all items around this one, as a look may move them to another place.
    for (QQuickItem* above = parentItem(); above != nullptr; above = above->parentItem()) {
        connect(above, &QQuickItem::parentChanged, this, &Highlighter::ShowWay, Qt::UniqueConnection);
    }
    m_way = WayToMark::To(*parentItem());
}

}  // namespace zorna

#include "moc_Highlighter.cpp"
