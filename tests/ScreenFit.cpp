#include "tests/ScreenFit.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QtQuick/private/qquicktext_p_p.h>
#include <fmt/format.h>

#include <QQuickWindow>
#include <QRegularExpression>
#include <QResource>
#include <QSet>
#include <QTextDocumentFragment>
#include <algorithm>
#include <iterator>
#include <map>

#include "core/localization/WordTables.h"
#include "tests/ScreenNames.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/components/TransformExtensions.h"
#include "ui/kit/texts/LocalizedTextField.h"
#include "ui/navigation/modals/BaseModalWindow.h"
#include "ui/navigation/panels/BasePanel.h"
#include "ui/navigation/panels/ShownBelow.h"

namespace zorna {
namespace {

/// The share of a text by another player that has to be in sight at least.
constexpr double kLeastShown = 0.5;
constexpr double kLargestButton = 100;
/// Ends a text that leaves room in its last line for something else, such as the time.
constexpr QChar kRoomLeft(0x2060);
/// How many points may be missing without anybody seeing it.
constexpr double kSlack = 2;

std::string ClassOf(const QObject& object) {
    return QString(object.metaObject()->className()).section("_QML", 0, 0).section("::", -1).toStdString();
}

/// The part of the window in which the item can be seen.
QRectF SightOf(const QQuickItem& item) {
    QRectF sight(QPointF(), QSizeF(item.window()->size()));
    for (const QQuickItem* above = item.parentItem(); above != nullptr; above = above->parentItem()) {
        if (above->clip()) {
            sight &= above->mapRectToScene(above->boundingRect());
        }
    }
    return sight;
}

bool IsInList(const QQuickItem& item) {
    for (const QQuickItem* above = item.parentItem(); above != nullptr; above = above->parentItem()) {
        if (above->clip() || above->inherits("QQuickFlickable")) {
            return true;
        }
    }
    return false;
}

/// Whether a text is so transparent that only a screen reader would find it.
bool IsFaint(const QQuickItem& item) {
    double opacity = 1;
    for (const QQuickItem* above = &item; above != nullptr; above = above->parentItem()) {
        opacity *= above->opacity();
    }
    return opacity <= 0.1;
}

/// Whether an item reaches above or below the card on which it stands.
bool LeavesCard(const QQuickItem& item, const QRectF& place) {
    const QQuickItem* card = item.parentItem();
    while (card != nullptr && ClassOf(*card) != "PressableCard") {
        card = card->parentItem();
    }
    const QRectF room = card != nullptr ? card->mapRectToScene(card->boundingRect()) : place;
    return place.top() < room.top() - kSlack || place.bottom() > room.bottom() + kSlack;
}

bool CoversAll(const QQuickItem& item) {
    return item.mapRectToScene(item.boundingRect()).contains(QRectF(QPointF(), QSizeF(item.window()->size())));
}

bool CanBeSeen(const QQuickItem& item) { return !IsFaint(item) && item.width() > 0 && item.height() > 0; }

/// The item that a finger meets at a place: the front-most one that takes it.
const QQuickItem* Meets(const QQuickItem& below, const QPointF& place) {
    if (below.clip() && !below.contains(below.mapFromScene(place))) {
        return nullptr;
    }
    const QList<QQuickItem*> children = QQuickItemPrivate::get(&below)->paintOrderChildItems();
    for (auto child = children.crbegin(); child != children.crend(); ++child) {
        if ((*child)->isVisible() && (*child)->isEnabled()) {
            if (const QQuickItem* met = Meets(**child, place)) {
                return met;
            }
        }
    }
    return below.acceptedMouseButtons().testFlag(Qt::LeftButton) && below.contains(below.mapFromScene(place))
               ? &below
               : nullptr;
}

QString PlainText(const LocalizedTextField& label) {
    const QString text = label.text();
    return text.contains('<') ? QTextDocumentFragment::fromHtml(text).toPlainText() : text;
}

/// Whether the client itself says this, and not another player: a caption, a heading or the name of something.
bool IsOwnWord(const LocalizedTextField& label) {
    const QVariantList parameters = label.property("parameters").toList();
    const auto isName = [](const QVariant& value) { return value.typeId() == QMetaType::QString; };
    if (!label.TextKey().isEmpty()) {
        return std::ranges::none_of(parameters, isName);
    }
    static std::map<std::string, QSet<QString>> languages;
    const std::string& language = WordTables::SelectedLanguage().Value();
    const auto [words, isNew] = languages.try_emplace(language);
    if (isNew) {
        const QByteArray lines = QResource(QString::fromStdString(":/words/" + language + ".txt")).uncompressedData();
        for (const QString& line : QString::fromUtf8(lines).split('\n')) {
            words->second.insert(line.section(" = ", 1));
        }
    }
    return words->second.contains(PlainText(label));
}

QRectF PlaceOf(const LocalizedTextField& label) {
    const double free = label.width() - label.contentWidth();
    const auto align = label.effectiveHAlign();
    const double left = align == QQuickText::AlignRight ? free : align == QQuickText::AlignHCenter ? free / 2 : 0;
    const double high = label.height() - label.contentHeight();
    const auto vertical = label.vAlign();
    const double top = vertical == QQuickText::AlignBottom ? high : vertical == QQuickText::AlignVCenter ? high / 2 : 0;
    return label.mapRectToScene({left, top, label.contentWidth(), label.contentHeight()});
}

/// The screen or dialog to which an item belongs, if any.
const QQuickItem* ScreenOf(const QQuickItem& item) {
    const QQuickItem* dialog = TransformExtensions::GetComponentInRealParent<ModalWindow>(item);
    return dialog != nullptr ? dialog : TransformExtensions::GetComponentInRealParent<BasePanel>(item);
}

class Inspection {
public:
    explicit Inspection(const QQuickItem& part)
        : m_part(part) {}

    std::vector<std::string> Faults() {
        const auto buttons = ShownBelow<Pressable>(m_part);
        const auto leadsOut = [](const Pressable* button) { return !IsInList(*button) && !CoversAll(*button); };
        if (dynamic_cast<const ModalWindow*>(&m_part) != nullptr && std::ranges::none_of(buttons, leadsOut)) {
            m_faults.push_back("has no way out before it is scrolled");
        }
        for (Pressable* button : buttons) {
            if (CanBeSeen(*button) && !IsIgnored(*button)) {
                LookAt(*button);
            }
        }
        std::vector<Shown> labels;
        std::vector<LocalizedTextField*> inSight;
        for (auto* label : ShownBelow<LocalizedTextField>(m_part)) {
            // A label that is itself transparent only measures text, and what is behind a sheet is switched off.
            if (label->opacity() > 0 && label->isEnabled() && IsFaint(*label) && !IsInList(*label) &&
                !PlainText(*label).isEmpty()) {
                m_faults.push_back("\"" + PlainText(*label).left(40).toStdString() + "\" cannot be seen");
            }
            if (CanBeSeen(*label) && !label->text().isEmpty()) {
                if (const QRectF place = PlaceOf(*label) & SightOf(*label); !place.isEmpty()) {
                    LookAt(*label);
                    LookAtEnds(*label, place);
                    inSight.push_back(label);
                    if (!PlainText(*label).endsWith(kRoomLeft)) {
                        labels.push_back({label, place, ScreenOf(*label)});
                    }
                }
            }
        }
        LookForOverlaps(labels);
        std::ranges::copy(FindWhatIsNotTold(m_part, inSight), std::back_inserter(m_faults));
        return std::move(m_faults);
    }

private:
    struct Shown {
        const LocalizedTextField* Label;
        QRectF Place;
        const QQuickItem* Screen;
    };

    static bool IsIgnored(Pressable& button) {
        return qmlAttachedPropertiesObject<QQuickAccessibleAttached>(&button)->property("ignored").toBool();
    }
    static std::string NameOf(Pressable& button) {
        const QString name =
            qmlAttachedPropertiesObject<QQuickAccessibleAttached>(&button)->property("name").toString();
        return ClassOf(button) + " \"" + name.left(40).toStdString() + "\"";
    }

    void LookAt(Pressable& button) {
        const QRectF place = button.mapRectToScene(button.boundingRect());
        const QRectF sight = SightOf(button);
        // The background of a dialog is a button, too, and may have other things in front of it.
        if (CoversAll(button)) {
            return;
        }
        if (const QQuickItem* screen = ScreenOf(button); screen != nullptr && !IsInList(button)) {
            const QRectF room =
                screen->mapRectToScene(screen->boundingRect()).adjusted(-kSlack, -kSlack, kSlack, kSlack);
            // A planet is a picture as well as a button, and may be larger than its place.
            const bool isPicture = place.height() > kLargestButton;
            if (!isPicture && (place.top() < room.top() || place.bottom() > room.bottom())) {
                m_faults.push_back(NameOf(button) + " reaches out of its screen");
            }
        }
        if (!IsInList(button) && !sight.adjusted(-kSlack, -kSlack, kSlack, kSlack).contains(place)) {
            m_faults.push_back(NameOf(button) + " is outside");
            return;
        }
        const QPointF middle = (place & sight).center();
        const QQuickItem* met = (place & sight).isEmpty() ? &button : Meets(*m_part.window()->contentItem(), middle);
        const QQuickItem* screen = ScreenOf(button);
        const bool isOwn = met == nullptr || met == &button || button.isAncestorOf(met) || met->isAncestorOf(&button);
        // A button that another screen or a sheet covers is not to be pressed now.
        if (!isOwn && screen != nullptr && screen->isAncestorOf(met) &&
            dynamic_cast<const Pressable*>(met) != nullptr) {
            m_faults.push_back(NameOf(button) + " lies below " + ClassOf(*met));
        }
    }

    void LookAt(const LocalizedTextField& label) {
        const QString text = PlainText(label);
        const std::string quoted = "\"" + text.left(40).toStdString() + "\"";
        static const QRegularExpression kKey("^([A-Z][A-Za-z]+(\\.[A-Z]\\w*)+|[A-Z]{2,}(_[A-Z0-9]+)+)$");
        if (kKey.match(text).hasMatch()) {
            m_faults.push_back(quoted + " has no text");
        }
        const QFontMetricsF metrics(static_cast<const QQuickTextPrivate*>(QQuickItemPrivate::get(&label))->font);
        // Texts that may be written smaller are measured in the size that they have then.
        const double scale =
            label.fontSizeMode() == QQuickText::FixedSize
                ? 1.0
                : static_cast<double>(label.minimumPixelSize()) / std::max(1, label.font().pixelSize());
        if (label.wrapMode() != QQuickText::NoWrap && label.wrapMode() != QQuickText::WordWrap) {
            // Chinese and Japanese break after any letter.
            static const QRegularExpression kBlank("[\\s\\-\\x{200b}/\\x{3000}-\\x{9fff}\\x{ff00}-\\x{ffef}]+");
            for (const QString& word : text.split(kBlank, Qt::SkipEmptyParts)) {
                if (metrics.horizontalAdvance(word) * scale > label.width() + kSlack) {
                    m_faults.push_back("the word \"" + word.left(40).toStdString() + "\" breaks");
                    return;
                }
            }
        }
        if (label.truncated() && IsOwnWord(label)) {
            m_faults.push_back(quoted + " is shortened");
        } else if (label.truncated() && (label.maximumLineCount() == 1 || label.wrapMode() == QQuickText::NoWrap)) {
            const double whole = metrics.horizontalAdvance(text) * scale;
            if (whole > 0 && label.width() / whole < kLeastShown && text.size() < 30) {
                m_faults.push_back(quoted + " loses most of its letters");
            }
        } else if (label.elideMode() == QQuickText::ElideNone && label.contentWidth() > label.width() + kSlack) {
            m_faults.push_back(quoted + " is wider than its place");
        }
        if (LeavesCard(label, PlaceOf(label))) {
            m_faults.push_back(quoted + " leaves its card");
        }
        if (label.contentHeight() > label.height() + 2 * kSlack) {
            m_faults.push_back(quoted + " is higher than its place");
        }
    }

    /// Checks that a caption can be pressed as a whole: no other button lies on its first or last letter.
    void LookAtEnds(const LocalizedTextField& label, const QRectF& place) {
        const QQuickItem* screen = ScreenOf(label);
        const auto* button = TransformExtensions::GetComponentInRealParent<Pressable>(label);
        if (screen == nullptr || button == nullptr) {
            return;
        }
        for (const double x : {place.left() + 1, place.right() - 1}) {
            const QQuickItem* met = Meets(*m_part.window()->contentItem(), {x, place.center().y()});
            if (dynamic_cast<const Pressable*>(met) != nullptr && met != button && screen->isAncestorOf(met) &&
                !met->isAncestorOf(button) && !button->isAncestorOf(met)) {
                m_faults.push_back("\"" + PlainText(label).left(40).toStdString() + "\" lies below " + ClassOf(*met));
            }
        }
    }

    void LookForOverlaps(const std::vector<Shown>& labels) {
        for (auto one = labels.begin(); one != labels.end(); ++one) {
            for (auto other = one + 1; other != labels.end(); ++other) {
                const QRectF both = one->Place & other->Place;
                if (one->Screen != nullptr && one->Screen == other->Screen && both.width() > 3 && both.height() > 5) {
                    m_faults.push_back("\"" + PlainText(*one->Label).left(30).toStdString() + "\" lies on \"" +
                                       PlainText(*other->Label).left(30).toStdString() + "\"");
                }
            }
        }
    }

    const QQuickItem& m_part;
    std::vector<std::string> m_faults;
};

}  // namespace

std::vector<std::string> FindWhatDoesNotFit(const QQuickItem& part) {
    QQuickWindowPrivate::get(part.window())->polishItems();
    return Inspection(part).Faults();
}

}  // namespace zorna
