#include "ui/kit/spoken/SpokenNews.h"

#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>
#include <QAccessible>
#include <QRegularExpression>
#include <QVariant>

namespace zorna {
namespace {

/// Whether something has got the focus of which a reader says nothing: it is hidden, or it is a whole screen, or what
/// an iPhone's reader has just pressed.
bool IsSilentFocus(const QAccessibleEvent& change) {
    const QAccessibleInterface* place = change.type() == QAccessible::Focus ? change.accessibleInterface() : nullptr;
    const auto isNoNews = [&] {
        return place->text(QAccessible::Name).isEmpty() || change.object()->property(kIsPressed).toBool();
    };
    return place != nullptr && (place->state().invisible || (IsHeardOnIPhone() && isNoNews()));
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

void TellPhonesOnlyNews() {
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
