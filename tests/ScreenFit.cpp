#include "tests/ScreenFit.h"

#include <QtQuick/private/qquickaccessibleattached_p.h>
#include <QtQuick/private/qquicktext_p_p.h>
#include <fmt/format.h>

#include <QAccessible>
#include <QQuickWindow>
#include <QRegularExpression>
#include <QResource>
#include <QSet>
#include <QTextDocumentFragment>
#include <algorithm>
#include <array>
#include <iterator>
#include <map>

#include "core/localization/WordTables.h"
#include "tests/ScreenNames.h"
#include "ui/cells/lists/SlideRow.h"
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
    // A mouse area can be switched off by itself, without what is in it.
    return below.acceptedMouseButtons().testFlag(Qt::LeftButton) && below.contains(below.mapFromScene(place)) &&
                   below.property("enabled").toBool()
               ? &below
               : nullptr;
}

/// The middle of a place first, then what is around it.
std::array<QPointF, 9> PointsOf(const QRectF& place) {
    std::array<QPointF, 9> points;
    std::ranges::generate(points, [&, i = 0]() mutable {
        const int column = (i + 4) / 3 % 3;
        const int row = (i++ + 4) % 3;
        return QPointF(place.x() + place.width() * (column + 1) / 4, place.y() + place.height() * (row + 1) / 4);
    });
    return points;
}

/// What a screen reader can tell in a window, from the front to the back.
using Told = std::vector<QAccessibleInterface*>;

void AddToldIn(const QQuickItem& item, Told& told) {
    const QList<QQuickItem*> children = QQuickItemPrivate::get(&item)->paintOrderChildItems();
    for (auto child = children.crbegin(); child != children.crend(); ++child) {
        if ((*child)->isVisible() && QQuickItemPrivate::get(*child)->isAccessible) {
            told.push_back(QAccessible::queryAccessibleInterface(*child));
        } else if ((*child)->isVisible()) {
            AddToldIn(**child, told);
        }
    }
}

/// Whether the screen reader of a phone finds a button where a finger explores the screen, or a text that lies over it:
/// Qt gives it what is in front, also where a tap would go through that.
bool IsFoundByTouch(const QQuickItem& button, const QPointF& place, const Told& told) {
    const QPoint at = button.window()->mapToGlobal(place).toPoint();
    QAccessibleInterface* found = nullptr;
    for (auto one = told.begin(); one != told.end() && found == nullptr; ++one) {
        found = (*one)->childAt(at.x(), at.y());
        if (found == nullptr && !(*one)->state().invisible && (*one)->rect().contains(at)) {
            found = *one;
        }
    }
    if (found == nullptr) {
        return false;
    }
    const auto* item = qobject_cast<const QQuickItem*>(found->object());
    const bool isText = dynamic_cast<const Pressable*>(item) == nullptr && !found->text(QAccessible::Name).isEmpty();
    return item == &button || button.isAncestorOf(item) || isText;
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
        : m_part(part) {
        AddToldIn(*part.window()->contentItem(), m_told);
    }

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
        for (const SlideRow* row : ShownBelow<SlideRow>(m_part)) {
            if (row->IsHorizontal() && row->GetBounds().width() <= row->width()) {
                m_faults.push_back("a row can be drawn to the left, but has nothing there");
                break;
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
        const QRectF seen = place & sight;
        if (seen.isEmpty()) {
            return;
        }
        const QQuickItem* above = nullptr;
        bool isReached = false;
        for (const QPointF& point : PointsOf(seen)) {
            const QQuickItem* met = Meets(*m_part.window()->contentItem(), point);
            if (met != nullptr && met != &button && !button.isAncestorOf(met) && !met->isAncestorOf(&button)) {
                above = met;
            } else if (IsFoundByTouch(button, point, m_told)) {
                return;
            } else {
                isReached = true;
            }
        }
        if (isReached) {
            m_faults.push_back(NameOf(button) + " is hidden from a finger that explores");
            return;
        }
        // A button that another screen or a sheet covers is not to be pressed now.
        const QQuickItem* screen = ScreenOf(button);
        if (screen != nullptr && screen->isAncestorOf(above) && dynamic_cast<const Pressable*>(above) != nullptr) {
            m_faults.push_back(NameOf(button) + " lies below " + ClassOf(*above));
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
        // Of a text in a list, only a trace may be in sight.
        const double edge = std::min(1.0, place.width() / 2);
        for (const double x : {place.left() + edge, place.right() - edge}) {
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
    Told m_told;
    std::vector<std::string> m_faults;
};

}  // namespace

std::vector<std::string> FindWhatDoesNotFit(const QQuickItem& part) {
    QQuickWindowPrivate::get(part.window())->polishItems();
    return Inspection(part).Faults();
}

}  // namespace zorna
