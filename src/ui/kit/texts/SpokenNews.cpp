#include "ui/kit/texts/SpokenNews.h"

#include <QtGui/private/qguiapplication_p.h>
#include <QtGui/qpa/qplatformaccessibility.h>
#include <QtGui/qpa/qplatformintegration.h>
#include <QAccessible>
#include <QRegularExpression>
#include <QVariant>

namespace zorna {

bool IsOnlyCounting(QAccessibleEvent& change) {
    constexpr const char* kLastWords = "lastWords";
    static const QRegularExpression kNumbers(R"([\d.,\s]+)");
    const QAccessibleInterface* named =
        change.type() == QAccessible::NameChanged ? change.accessibleInterface() : nullptr;
    // A slider that the player moves changes nothing but its number, too.
    if (named == nullptr || named->object() == nullptr || named->role() == QAccessible::Slider) {
        return false;
    }
    const QString words = named->text(QAccessible::Name).remove(kNumbers);
    const QVariant before = named->object()->property(kLastWords);
    named->object()->setProperty(kLastWords, words);
    return before == words;
}

void TellPhonesOnlyNews() {
#if defined(Q_OS_ANDROID) || defined(Q_OS_IOS)
    QAccessible::installUpdateHandler([](QAccessibleEvent* event) {
        auto* reader = QGuiApplicationPrivate::platformIntegration()->accessibility();
        if (reader != nullptr && reader->isActive() && !IsOnlyCounting(*event)) {
            reader->notifyAccessibilityUpdate(event);
        }
    });
#endif
}

}  // namespace zorna
