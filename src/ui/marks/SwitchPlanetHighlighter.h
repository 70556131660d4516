#pragma once

#include "ui/marks/Highlighter.h"

namespace zorna {

/// Marks the way to another planet while the introduction asks for something that has to be done there:
/// `SwitchPlanetHighlighter {}` on what opens the list, `SwitchPlanetHighlighter { planet: modelData.id }` on a planet.
class SwitchPlanetHighlighter : public Highlighter {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(double planet MEMBER m_planet NOTIFY Changed)

protected:
    void OnCreated() override {
        connect(this, &SwitchPlanetHighlighter::Changed, this, &SwitchPlanetHighlighter::Check);
    }
    void OnEnabled() override;

private:
    void Check();

    double m_planet = 0;
};

}  // namespace zorna
