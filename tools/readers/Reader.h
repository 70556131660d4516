#pragma once

#include <QAccessible>
#include <QStringList>
#include <algorithm>
#include <memory>
#include <utility>

namespace zorna {

using Element = QAccessibleInterface;
using Actions = QAccessibleActionInterface;
using Id = QAccessible::Id;
constexpr Id kNowhere = 0;

/// The screen reader of a phone: what it knows of the client through Qt's bridge to it, and what it does there.
class Reader {
public:
    virtual ~Reader() = default;
    /// Where swipes stop, in their order, as far as the reader knows.
    virtual QList<Id> Stops() = 0;
    /// Where they would stop if it looked at everything again.
    virtual QList<Id> StopsAnew() { return Stops(); }
    /// The name, then what else it says of the element, but for its kind and state.
    virtual QStringList Say(Element* element) = 0;
    /// Of what it tells when a finger explores this point of the screen.
    virtual Id Touch(const QPoint& finger) = 0;
    /// Swipes there. Where the reader then stands tells Place, a moment later.
    virtual void GoTo(Element* stop) = 0;
    /// A double tap does the first of these actions that the element has. Without any, phones tap its middle.
    virtual QStringList Presses(Element* stop) = 0;
    /// Whether the phone believes that something has scrolled.
    virtual bool Scroll(Element* stop, bool isOn) = 0;
    /// What Qt tells the phone.
    virtual void Notice(QAccessible::Event change, Element* element) = 0;

    Id Place() const { return m_place; }
    /// The reader speaks by itself.
    void Tell(const QString& news) { m_news << news; }
    QStringList TakeNews() { return std::exchange(m_news, {}); }

protected:
    /// Something other than a swipe sends the reader there.
    void JumpTo(Element* element) {
        const Id before = std::exchange(m_place, QAccessible::uniqueId(element));
        Tell((m_place == before ? "says: " : "jumps to: ") + Say(element).join(" "));
    }
    void LosePlace() {
        Tell("loses its place, as that is gone");
        m_place = kNowhere;
    }

    Id m_place = kNowhere;

private:
    QStringList m_news;
};

std::unique_ptr<Reader> MakeTalkBack();
std::unique_ptr<Reader> MakeVoiceOver();

/// The first of these actions that the element has.
inline QString FirstOf(const QStringList& actions, Element* element) {
    const QStringList has = element->actionInterface() ? element->actionInterface()->actionNames() : QStringList();
    const auto first = std::ranges::find_if(actions, [&](const QString& action) { return has.contains(action); });
    return first != actions.end() ? *first : QString();
}

/// The value of a slider, or what stands in a field.
inline QString ValueOf(Element* element) {
    QAccessibleTextInterface* text = element->role() == QAccessible::EditableText ? element->textInterface() : nullptr;
    return element->valueInterface() ? element->valueInterface()->currentValue().toString()
           : text != nullptr         ? text->text(0, text->characterCount())
                                     : QString();
}

}  // namespace zorna
