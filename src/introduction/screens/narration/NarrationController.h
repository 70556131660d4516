#pragma once

#include <QPointer>
#include <QQuickItem>
#include <functional>
#include <string>

#include "core/results/Localizable.h"

namespace zorna {

class Greetings;
class ModalFactory;

/// What the narrator has to say, and what she speaks of.
struct Narration {
    /// As long as a narration of this name waits or is in sight, it is not added again.
    std::string Name;
    /// What she says; asked for only when her turn has come.
    std::function<Localizable()> Text;
    /// The text of the button that leads on. There is always another way out. A press on what is lit does the same as
    /// the button.
    std::string Response;
    std::function<void()> OnResponse;
    /// What is lit while all else is dark; none when only she is to be seen.
    QPointer<QQuickItem> Spotlight;
};

/// Lets the narrator speak, when nothing else asks for the player's attention.
class NarrationController {
public:
    NarrationController(Greetings& greetings, ModalFactory& modals)
        : m_greetings(greetings)
        , m_modals(modals) {}

    void Narrate(Narration narration);

private:
    Greetings& m_greetings;
    ModalFactory& m_modals;
};

}  // namespace zorna
