// Does what Qt 6.11 does for TalkBack (src/plugins/platforms/android and QtAccessibilityDelegate.java in qtbase), and
// what TalkBack makes of it.
#include <QGuiApplication>
#include <QRect>
#include <QWindow>
#include <vector>

#include "Reader.h"

namespace zorna {
namespace {

Element* Root() {
    QWindow* window = QGuiApplication::focusWindow();
    return window != nullptr ? window->accessibleRoot() : nullptr;
}

std::vector<Element*> ChildrenOf(Element* element) {
    std::vector<Element*> children;
    for (int i = 0; i < element->childCount(); ++i) {
        if (Element* child = element->child(i)) {
            children.push_back(child);
        }
    }
    return children;
}

/// descriptionForInterface (androidjniaccessibility.cpp).
QString TextOf(Element* element) {
    QStringList texts{element->text(QAccessible::Name), element->text(QAccessible::Description)};
    texts.removeAll("");
    const QString value = texts.isEmpty() ? element->text(QAccessible::Value) : QString();
    return !value.isEmpty()            ? value
           : element->valueInterface() ? (texts.join(", ") + " " + ValueOf(element)).trimmed()
                                       : texts.join(", ");
}

// populateNode (androidjniaccessibility.cpp) tells Android what an element is.

bool IsVisible(Element* element) { return !element->state().invisible; }

bool IsScrollable(Element* element) {
    return !FirstOf({Actions::increaseAction(), Actions::decreaseAction()}, element).isEmpty();
}

bool IsClickable(Element* element) {
    const bool isText = element->role() == QAccessible::StaticText || element->role() == QAccessible::Heading;
    return !isText && !FirstOf({Actions::pressAction(), Actions::toggleAction()}, element).isEmpty();
}

/// Texts with accessible properties can have the focus only in later versions (QAccessibleQuickItem::state).
bool IsFocusable(Element* element) {
    const bool isText = element->role() == QAccessible::StaticText || element->role() == QAccessible::EditableText;
    const auto isAttached = [](const QObject* child) { return child->inherits("QQuickAccessibleAttached"); };
    return element->state().focusable || (isText && !element->state().disabled && element->object() != nullptr &&
                                             std::ranges::any_of(element->object()->children(), isAttached));
}

// The rules of TalkBack's AccessibilityNodeInfoUtils: hasText, isActionableForAccessibility, isTopLevelScrollItem,
// isSpeakingNode, isAccessibilityFocusable and shouldFocusNode.

bool HasText(Element* element) { return !IsScrollable(element) && !TextOf(element).isEmpty(); }

bool IsActionable(Element* element) { return IsVisible(element) && (IsClickable(element) || IsFocusable(element)); }

bool IsInList(Element* element) {
    Element* parent = element->parent();
    return parent != nullptr && (parent->role() == QAccessible::List || parent->role() == QAccessible::Table ||
                                    (parent->role() != QAccessible::ComboBox && IsScrollable(parent)));
}

bool Speaks(Element* element) {
    return HasText(element) || element->state().checkable ||
           std::ranges::any_of(ChildrenOf(element), [element](Element* child) {
               return IsVisible(child) && !IsActionable(child) && (IsClickable(element) || !IsInList(child)) &&
                      Speaks(child);
           });
}

bool TakesFocus(Element* element) {
    return IsActionable(element) || (IsVisible(element) && IsInList(element) && Speaks(element));
}

bool IsStop(Element* element) {
    if (element->rect() == Root()->rect() && element->childCount() > 0 && !IsActionable(element)) {
        return false;
    }
    if (TakesFocus(element)) {
        return Speaks(element) || std::ranges::none_of(ChildrenOf(element), IsVisible);
    }
    for (Element* around = element->parent(); around != nullptr; around = around->parent()) {
        if (TakesFocus(around)) {
            return false;
        }
    }
    return IsVisible(element) && (HasText(element) || element->state().checkable);
}

void AddStops(Element* element, QList<Id>& stops) {
    for (Element* child : ChildrenOf(element)) {
        if (IsStop(child)) {
            stops << QAccessible::uniqueId(child);
        }
        AddStops(child, stops);
    }
}

/// What has no text is told by the texts inside it that are no stops.
QString Spoken(Element* element) {
    if (const QString text = TextOf(element); !text.isEmpty()) {
        return text;
    }
    QStringList texts;
    for (Element* child : ChildrenOf(element)) {
        texts << (IsVisible(child) && !TakesFocus(child) ? Spoken(child) : QString());
    }
    return texts.join(" ");
}

class TalkBack : public Reader {
public:
    QList<Id> Stops() override {
        QList<Id> stops;
        if (Root() != nullptr) {
            AddStops(Root(), stops);
        }
        return stops;
    }

    QStringList Say(Element* element) override {
        return {Spoken(element), element->valueInterface() ? QString() : ValueOf(element)};
    }

    /// hitTest_helper (androidjniaccessibility.cpp). From there TalkBack goes outwards to the next stop.
    Id Touch(const QPoint& finger) override {
        Element* found = Root();
        for (Element* inside = found; inside != nullptr; inside = found->childAt(finger.x(), finger.y())) {
            found = inside;
        }
        while (found != Root() && !IsStop(found)) {
            found = found->parent();
        }
        return found != Root() ? QAccessible::uniqueId(found) : kNowhere;
    }

    /// performActionForVirtualViewId (QtAccessibilityDelegate.java): what can have the focus gets it, and the reader
    /// stands only where Qt then tells of one.
    void GoTo(Element* stop) override {
        m_wanted = QAccessible::uniqueId(stop);
        if (m_wanted != m_place && !FirstOf({Actions::setFocusAction()}, stop).isEmpty()) {
            stop->actionInterface()->doAction(Actions::setFocusAction());
        } else {
            m_place = m_wanted;
        }
    }

    /// clickAction_helper (androidjniaccessibility.cpp).
    QStringList Presses(Element* stop) override {
        return IsClickable(stop) ? QStringList{Actions::pressAction(), Actions::toggleAction()} : QStringList();
    }

    /// scrollForward and scrollBackward (androidjniaccessibility.cpp), of what can do so around the element.
    bool Scroll(Element* stop, bool isOn) override {
        while (stop != nullptr && !IsScrollable(stop)) {
            stop = stop->parent();
        }
        if (stop == nullptr || stop->childCount() == 0) {
            return false;
        }
        const QRect before = stop->child(0)->rect();
        stop->actionInterface()->doAction(isOn ? Actions::increaseAction() : Actions::decreaseAction());
        return stop->childCount() > 0 && stop->child(0)->rect() != before;
    }

    /// notifyAccessibilityUpdate (qandroidplatformaccessibility.cpp) and what QtAccessibilityDelegate.java makes of it.
    void Notice(QAccessible::Event change, Element* element) override {
        const Id id = QAccessible::uniqueId(element);
        const bool isName = change == QAccessible::NameChanged || change == QAccessible::DescriptionChanged;
        if (change == QAccessible::Focus && std::exchange(m_wanted, kNowhere) == id) {
            m_place = id;
        } else if (change == QAccessible::Focus && m_place != id) {
            JumpTo(element);
        } else if (change == QAccessible::ObjectHide && m_place == id) {
            LosePlace();
        } else if (change == QAccessible::ValueChanged && element->valueInterface() != nullptr) {
            Tell("says: " + ValueOf(element));
        } else if (isName && m_place == id) {
            Tell("says: " + TextOf(element));
        }
    }

private:
    Id m_wanted = kNowhere;
};

}  // namespace

std::unique_ptr<Reader> MakeTalkBack() { return std::make_unique<TalkBack>(); }

}  // namespace zorna
