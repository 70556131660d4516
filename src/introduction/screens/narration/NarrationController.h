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
    /// By which she knows that she has said it.
    std::string Name;
    /// Asked when her turn has come.
    std::function<Localizable()> Text;
    /// The button that leads on, beside the way out that there always is. A press on what is lit does the same.
    std::string Response;
    std::function<void()> OnResponse;
    /// Lit, while all else is dark; none: only she is there.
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
