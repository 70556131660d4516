#include "ui/kit/spoken/SpokenLabel.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QtQuick/private/qquickitem_p.h>
#include <QtQuick/private/qquicktext_p.h>
#include <QtQuick/private/qquicktextedit_p.h>
#include <QtQuick/private/qquicktextinput_p.h>
#include <QPointer>

#include <set>

#include "core/time/Clock.h"
#include "ui/kit/spoken/SpokenItem.h"
#include "ui/kit/spoken/SpokenNews.h"

namespace zorna {
namespace {

/// Whether something around the item says the same, as buttons and rows do with their names, or is only for the eye.
bool IsPassedOver(const QQuickItem& item) {
    for (const QQuickItem* around = item.parentItem(); around != nullptr; around = around->parentItem()) {
        const auto* accessible = QQuickAccessibleAttached::attachedProperties(around);
        if (accessible != nullptr && (accessible->ignored() || !accessible->name().isEmpty())) {
            return true;
        }
    }
    return false;
}

class SpokenLabel : public SpokenItem {
public:
    explicit SpokenLabel(QQuickText* label)
        : SpokenItem(label)
        , m_label(*label) {
        QObject::connect(label, &QQuickText::textChanged, label, [label] {
            QAccessibleEvent change(label, QAccessible::NameChanged);
            QAccessible::updateAccessibility(&change);
        });
    }
    /// Qt would keep the links of a text after the text itself.
    ~SpokenLabel() override {
        for (const QAccessible::Id link : m_links) {
            QAccessible::deleteAccessibleInterface(link);
        }
    }

    QAccessibleInterface* child(int index) const override {
        QAccessibleInterface* const child = SpokenItem::child(index);
        if (child != nullptr && child->object() == nullptr) {
            m_links.insert(QAccessible::uniqueId(child));
        }
        return child;
    }

    using SpokenItem::text;
    QString text(QAccessible::Text type) const override {
        const QString given = SpokenItem::text(type);
        return type != QAccessible::Name || !given.isEmpty() ? given
               : m_label.textFormat() == QQuickText::PlainText
                   ? m_label.text()
                   : QQuickAccessibleAttached::stripHtml(m_label.text()).remove(QChar::ObjectReplacementCharacter);
    }

    QAccessible::State state() const override {
        QAccessible::State state = SpokenItem::state();
        // Qt tells this only of items that have accessible properties.
        state.invisible = !m_label.isVisible() || m_label.opacity() == 0 || IsPassedOver(m_label) ||
                          text(QAccessible::Name).trimmed().isEmpty();
        state.offscreen = !viewRect().intersects(rect());
        return state;
    }

private:
    const QQuickText& m_label;
    mutable std::set<QAccessible::Id> m_links;
};

/// Whether the reader is told nothing of a field but its name.
bool HearsOnlyNames() {
#if defined(Q_OS_ANDROID) && QT_VERSION < QT_VERSION_CHECK(6, 11, 2)
    return true;
#else
    return IsHeardOnIPhone();
#endif
}

/// A field to write in.
class SpokenField : public SpokenItem {
public:
    using SpokenItem::SpokenItem;

    using SpokenItem::text;
    QString text(QAccessible::Text type) const override {
        const auto* const line = qobject_cast<QQuickTextInput*>(object());
        const bool isHidden = line != nullptr && line->echoMode() != QQuickTextInput::Normal;
        if (type == QAccessible::Value && isHidden) {
            // Qt by itself would let some phones read the password out.
            return line->displayText();
        }
        // Later versions of Qt keep the names of hidden passwords, too, and iPhones do not find such a field.
        const QString told =
            type == QAccessible::Name && isHidden ? line->property("name").toString() : SpokenItem::text(type);
        const QString written = type == QAccessible::Name && HearsOnlyNames() && !isHidden
                                    ? SpokenItem::text(QAccessible::Value)
                                    : QString();
        return written.isEmpty() ? told : told + ", " + written;
    }
};

QAccessibleInterface* Speak(const QString& /*className*/, QObject* object) {
    auto* item = qobject_cast<QQuickItem*>(object);
    if (auto* label = qobject_cast<QQuickText*>(item)) {
        return new SpokenLabel(label);
    }
    if (qobject_cast<QQuickTextInput*>(item) != nullptr || qobject_cast<QQuickTextEdit*>(item) != nullptr) {
        return new SpokenField(item);
    }
    return item != nullptr && QQuickItemPrivate::get(item)->isAccessible ? new SpokenItem(item) : nullptr;
}

}  // namespace

void LetBeHeard(QQuickText& label) {
    static const bool kSpeaks = (QAccessible::installFactory(Speak), TellPhonesOnlyNews(), true);
    QQuickItemPrivate::get(&label)->isAccessible = kSpeaks;
}

void SayAtOnce(QQuickText& label) {
    if (QAccessible::isActive()) {
        SayAtOnce(label, QAccessible::queryAccessibleInterface(&label)->text(QAccessible::Name));
    }
}

void SayAtOnce([[maybe_unused]] QQuickItem& place, [[maybe_unused]] const QString& words) {
#if QT_VERSION >= QT_VERSION_CHECK(6, 8, 0)
    if (!QAccessible::isActive()) {
        return;
    }
    const auto say = [place = QPointer(&place), words] {
        if (place != nullptr) {
            QAccessibleAnnouncementEvent event(place, words);
            QAccessible::updateAccessibility(&event);
        }
    };
    // Readers break off to tell where they stand, such as after a dialog, and would not come back to this. Only Android
    // says what is short to its end.
    constexpr qsizetype kShort = 30;
    constexpr Milliseconds kUntilItStands{500};
    const bool isSafe = words.size() <= kShort && !IsHeardOnIPhone();
    isSafe ? say() : Clock::Current().After(kUntilItStands, say).UntilItEnds();
#endif
}

}  // namespace zorna
