// Does what Qt 6.11 does for VoiceOver: src/plugins/platforms/ios in qtbase.
#include <QGuiApplication>
#include <QRect>
#include <QTimer>
#include <QWindow>

#include "Reader.h"
#include "ui/kit/spoken/SpokenNews.h"

namespace zorna {
namespace {

/// createAccessibleContainer and createAccessibleElement (quiview_accessibility.mm): what is inside comes first.
void AddWithChildren(Element* element, QList<Id>& stops) {
    if (element == nullptr || element->state().invisible) {
        return;
    }
    for (int i = 0; i < element->childCount(); ++i) {
        AddWithChildren(element->child(i), stops);
    }
    const auto texts = {QAccessible::Name, QAccessible::Value, QAccessible::Description};
    if (std::ranges::any_of(texts, [&](auto text) { return !element->text(text).isEmpty(); })) {
        stops << QAccessible::uniqueId(element);
    }
}

class VoiceOver : public Reader {
public:
    VoiceOver() {
        QObject::connect(&m_wakes, &QTimer::timeout, [this] { Follow(); });
        m_wakes.start(5);
    }

    QList<Id> Stops() override { return m_stops; }

    QList<Id> StopsAnew() override {
        QList<Id> stops;
        for (QWindow* window : QGuiApplication::topLevelWindows()) {
            AddWithChildren(window->accessibleRoot(), stops);
        }
        return stops;
    }

    /// accessibilityLabel, accessibilityValue and accessibilityHint (quiaccessibilityelement.mm).
    QStringList Say(Element* element) override {
        const bool hasValue = element->valueInterface() != nullptr || element->editableTextInterface() != nullptr;
        return {element->text(QAccessible::Name), hasValue ? ValueOf(element) : QString(),
            element->text(QAccessible::Description)};
    }

    /// iPhones take the first of the list that has the point.
    Id Touch(const QPoint& finger) override {
        const auto found = std::ranges::find_if(m_stops, [&](Id stop) {
            Element* element = QAccessible::accessibleInterface(stop);
            return element != nullptr && element->rect().contains(finger);
        });
        return found != m_stops.end() ? *found : kNowhere;
    }

    void GoTo(Element* stop) override { m_place = QAccessible::uniqueId(stop); }

    /// accessibilityActivate (quiaccessibilityelement.mm).
    QStringList Presses(Element* /*stop*/) override { return {Actions::pressAction(), Actions::showMenuAction()}; }

    /// accessibilityIncrement, accessibilityDecrement and accessibilityScroll (quiaccessibilityelement.mm) ask the
    /// element itself, even if it cannot do that, and say that it has.
    bool Scroll(Element* stop, bool isOn) override {
        if (Actions* actions = stop->actionInterface()) {
            actions->doAction(stop->valueInterface() ? isOn ? Actions::increaseAction() : Actions::decreaseAction()
                              : isOn ? Actions::scrollDownAction()
                                                     : Actions::scrollUpAction());
        }
        return stop->actionInterface() != nullptr;
    }

    /// notifyAccessibilityUpdate and invalidateCache (qiosplatformaccessibility.mm).
    void Notice(QAccessible::Event change, Element* element) override {
        const Id id = QAccessible::uniqueId(element);
        if (change == QAccessible::ObjectCreated || change == QAccessible::ObjectShow ||
            change == QAccessible::ObjectHide || change == QAccessible::ObjectDestroyed) {
            m_stops.clear();
            m_isNewScreen |= element->role() == QAccessible::Window || element->role() == QAccessible::Dialog;
        } else if (change == QAccessible::NameChanged || change == QAccessible::DescriptionChanged) {
            m_sentTo = id == m_place ? id : m_sentTo;
        } else if (change == QAccessible::Focus || change == QAccessible::StateChanged ||
                   change == QAccessible::ValueChanged) {
            m_sentTo = element->window() != nullptr ? id : m_sentTo;
        }
    }

private:
    /// Looks again as early as VoiceOver may do so after a change, and then goes where the last change sends it.
    /// initAccessibility (quiview_accessibility.mm) keeps what is found until something else is shown or hidden.
    void Follow() {
        if (m_stops.isEmpty()) {
            m_stops = StopsAnew();
            if (!m_stops.isEmpty() && std::exchange(m_isNewScreen, false)) {
                JumpTo(QAccessible::accessibleInterface(m_stops.first()));
            } else if (m_place != kNowhere && !m_stops.contains(m_place)) {
                LosePlace();
            }
        }
        if (Element* element = QAccessible::accessibleInterface(std::exchange(m_sentTo, kNowhere))) {
            JumpTo(element);
        }
        // UIKit tells where it goes (UIAccessibilityElementFocusedNotification).
        TellArrival(m_place);
    }

    QList<Id> m_stops;
    bool m_isNewScreen = true;
    Id m_sentTo = kNowhere;
    QTimer m_wakes;
};

}  // namespace

std::unique_ptr<Reader> MakeVoiceOver() { return std::make_unique<VoiceOver>(); }

}  // namespace zorna
