#include "tests/ScreenNames.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QtQuick/private/qquickitem_p.h>
#include <fmt/format.h>

#include <QAccessible>
#include <QQmlContext>
#include <QRegularExpression>
#include <QUrl>
#include <algorithm>

#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {
namespace {

QString NameOf(const QQuickItem& item) {
    const auto* accessible = QQuickAccessibleAttached::attachedProperties(&item);
    return accessible != nullptr ? accessible->name() : QString();
}

bool IsOnlyForTheEye(const QQuickItem& item) {
    const auto* accessible = QQuickAccessibleAttached::attachedProperties(&item);
    return accessible != nullptr && accessible->ignored();
}

/// Whether a name has something in it that is no word.
bool IsBroken(const QString& name) {
    static const QRegularExpression kNoWord(
        R"(</?(a|b|br|font|i|img|p|s|span|u)\b[^<>]*>|&(\w+|#\d+);|\(0x[0-9a-f]+|\[object |\b(undefined|NaN)\b)");
    return name.contains(kNoWord);
}

/// Words and numbers, also where nothing stands between them: "9分".
QStringList WordsOf(const QString& text) {
    static const QRegularExpression kWord(R"(\p{N}+|[\p{L}\p{M}]+)");
    QStringList words;
    for (const QRegularExpressionMatch& match : kWord.globalMatch(text.toCaseFolded())) {
        words.append(match.captured());
    }
    return words;
}

/// Whether a name has all words and numbers of a text, in whatever order.
bool Tells(const QString& name, const QString& text) {
    const QStringList told = WordsOf(name);
    return std::ranges::all_of(WordsOf(text), [&](const QString& word) {
        // A number is no part of another one.
        return word.front().isDigit() ? told.contains(word) : std::ranges::any_of(told, [&](const QString& other) {
            return other.contains(word);
        });
    });
}

/// The look in which an item stands, with those around it.
std::string PlaceOf(const QQuickItem& item) {
    constexpr int kLooks = 4;
    QStringList looks;
    for (const QQuickItem* around = &item; around != nullptr && looks.size() < kLooks; around = around->parentItem()) {
        const QQmlContext* context = qmlContext(around);
        const QString look = context != nullptr ? context->baseUrl().fileName() : QString();
        if (!look.isEmpty() && !looks.contains(look)) {
            looks.append(look);
        }
    }
    return looks.join(" in ").toStdString();
}

class Listener {
public:
    /// Comes to the items in the order of a screen reader.
    void GoThrough(const QQuickItem& item) {
        if (!item.isVisible() || !item.isEnabled() || item.opacity() == 0) {
            return;
        }
        if (!IsOnlyForTheEye(item)) {
            HearName(item);
        }
        for (const QQuickItem* child : item.childItems()) {
            GoThrough(*child);
        }
    }

    void LookFor(LocalizedTextField& label) {
        const QString text = QQuickAccessibleAttached::stripHtml(label.text());
        const QAccessibleInterface* own = QAccessible::queryAccessibleInterface(&label);
        QString told = own->state().invisible ? QString() : own->text(QAccessible::Name);
        if (IsBroken(told)) {
            Blame(label, fmt::format("the text \"{}\" is broken", told.toStdString()));
        }
        bool isForAll = label.isEnabled() && !IsOnlyForTheEye(label);
        for (const QQuickItem* around = label.parentItem(); around != nullptr && isForAll;
            around = around->parentItem()) {
            isForAll = !IsOnlyForTheEye(*around);
            told += " " + NameOf(*around);
        }
        if (isForAll && !Tells(told, text)) {
            Blame(
                label, fmt::format("\"{}\" is not told, but \"{}\"", text.toStdString(), told.trimmed().toStdString()));
        }
    }

    std::vector<std::string> Faults() { return std::move(m_faults); }

private:
    void HearName(const QQuickItem& item) {
        const QString name = NameOf(item);
        if (IsBroken(name)) {
            Blame(item, fmt::format("the name \"{}\" is broken", name.toStdString()));
        }
        const auto* accessible = QQuickAccessibleAttached::attachedProperties(&item);
        if (accessible != nullptr && accessible->role() == QAccessible::EditableText && name.trimmed().isEmpty()) {
            Blame(item, "a field has no name");
        }
        const auto* button = dynamic_cast<const Pressable*>(&item);
        if (button == nullptr || !button->IsInteractable() || item.width() <= 0 || item.height() <= 0) {
            return;
        }
        if (name.trimmed().isEmpty()) {
            Blame(item, "a button has no name");
        } else if (name == m_lastButton) {
            Blame(item, fmt::format("two buttons in a row are called \"{}\"", name.toStdString()));
        }
        m_lastButton = name;
    }
    void Blame(const QQuickItem& item, const std::string& fault) {
        m_faults.push_back(fmt::format("{} ({})", fault, PlaceOf(item)));
    }

    QString m_lastButton;
    std::vector<std::string> m_faults;
};

}  // namespace

std::vector<std::string> FindWhatIsNotTold(const QQuickItem& part, const std::vector<LocalizedTextField*>& inSight) {
    Listener listener;
    listener.GoThrough(part);
    for (LocalizedTextField* label : inSight) {
        listener.LookFor(*label);
    }
    return listener.Faults();
}

}  // namespace zorna
