#include "ui/kit/spoken/SpokenNews.h"

#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>
#include <QRegularExpression>
#include <QVariant>

#if defined(Q_OS_IOS)
#include <objc/message.h>
#include <objc/runtime.h>
extern "C" const id UIAccessibilityElementFocusedNotification;
extern "C" const id UIAccessibilityFocusedElementKey;
#endif

namespace zorna {
namespace {

/// Where an iPhone's reader stands, or is sent to.
QAccessible::Id s_place = 0;

/// Whether something has got the focus of which a reader says nothing: it is hidden, or it is a whole list or screen,
/// or what an iPhone's reader has just pressed.
bool IsSilentFocus(const QAccessibleEvent& change) {
    const QAccessibleInterface* place = change.type() == QAccessible::Focus ? change.accessibleInterface() : nullptr;
    const auto isNoNews = [&] {
        if (place->text(QAccessible::Name).isEmpty()) {
            // Android tells what is inside a row without a name.
            return IsHeardOnIPhone() || place->role() == QAccessible::Pane;
        }
        return IsHeardOnIPhone() && change.object()->property(kIsPressed).toBool();
    };
    return place != nullptr && (place->state().invisible || isNoNews());
}

/// Whether something has got a name that differs from the last one in its numbers alone, such as a countdown. That one
/// also goes on from "1m" to "59s".
bool IsOnlyCounting(QAccessibleEvent& change) {
    constexpr const char* kLastWords = "lastWords";
    static const QRegularExpression kTimes(R"((\d[\d.,]*\p{L}+\s*)+)");
    static const QRegularExpression kNumbers(R"([\d.,\s]+)");
    const QAccessibleInterface* named = change.accessibleInterface();
    // A slider that the player moves changes nothing but its number, too.
    if (named == nullptr || named->object() == nullptr || named->role() == QAccessible::Slider) {
        return false;
    }
    const QString words = named->text(QAccessible::Name).replace(kTimes, "#").remove(kNumbers);
    const QVariant before = named->object()->property(kLastWords);
    named->object()->setProperty(kLastWords, words);
    return before == words;
}

/// Names are made of several parts, which change one after the other.
void TellNameOnceWhole(QObject* named, const std::function<void(QAccessibleEvent&)>& tell) {
    constexpr const char* kIsChanging = "isNameChanging";
    if (named == nullptr || named->property(kIsChanging).toBool()) {
        return;
    }
    named->setProperty(kIsChanging, true);
    QMetaObject::invokeMethod(
        named,
        [named, tell] {
            named->setProperty(kIsChanging, false);
            QAccessibleEvent name(named, QAccessible::NameChanged);
            if (!IsOnlyCounting(name)) {
                tell(name);
            }
        },
        Qt::QueuedConnection);
}

#if defined(Q_OS_IOS)
template <class Answer, class... Details>
Answer Ask(id whom, const char* question, Details... details) {
    return reinterpret_cast<Answer (*)(id, SEL, Details...)>(objc_msgSend)(
        whom, sel_registerName(question), details...);
}

void FollowReader() {
    const id center = Ask<id>(reinterpret_cast<id>(objc_getClass("NSNotificationCenter")), "defaultCenter");
    const auto tell = ^(id change) {
      const id place = Ask<id>(Ask<id>(change, "userInfo"), "objectForKey:", UIAccessibilityFocusedElementKey);
      // Only Qt's own elements have a number; the keyboard's keys have none.
      if (class_respondsToSelector(object_getClass(place), sel_registerName("axid"))) {
          TellArrival(Ask<QAccessible::Id>(place, "axid"));
      }
    };
    Ask<id>(center, "addObserverForName:object:queue:usingBlock:", UIAccessibilityElementFocusedNotification, id(),
        id(), tell);
}
#endif

}  // namespace

bool IsHeardOnIPhone() {
#if defined(Q_OS_IOS)
    return true;
#else
    return qEnvironmentVariableIsSet("ZORNA_VOICEOVER");
#endif
}

void TellNews(QAccessibleEvent& change, const std::function<void(QAccessibleEvent&)>& tell) {
    const bool isState = change.type() == QAccessible::StateChanged || change.type() == QAccessible::ValueChanged;
    if (IsSilentFocus(change)) {
        return;
    }
    if (change.type() == QAccessible::Focus) {
        // It is sent only to what is in sight.
        s_place = change.uniqueId();
    }
    if (isState && IsHeardOnIPhone()) {
        // Qt would send iPhones there, from wherever they are. A new name is told only to who stands on it.
        QAccessibleEvent name(change.object(), QAccessible::NameChanged);
        tell(name);
    } else if (change.type() == QAccessible::NameChanged) {
        TellNameOnceWhole(change.object(), tell);
    } else {
        tell(change);
    }
}

void TellArrival(QAccessible::Id place) {
    QAccessibleInterface* told =
        std::exchange(s_place, place) != place ? QAccessible::accessibleInterface(place) : nullptr;
    if (told != nullptr && told->actionInterface() != nullptr) {
        told->actionInterface()->doAction(kArrive);
    }
}

void TellPhonesOnlyNews() {
#if defined(Q_OS_IOS)
    FollowReader();
#endif
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
    QAccessible::installUpdateHandler([](QAccessibleEvent* change) {
        auto* reader = QGuiApplicationPrivate::platformIntegration()->accessibility();
        if (reader != nullptr && reader->isActive()) {
            TellNews(*change, [reader](QAccessibleEvent& news) { reader->notifyAccessibilityUpdate(&news); });
        }
    });
#endif
}

}  // namespace zorna
