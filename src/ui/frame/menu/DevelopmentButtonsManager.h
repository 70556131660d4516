#pragma once

#include <vector>

#include "ui/kit/components/Component.h"

namespace zorna {

class IGameNews;
class IPanelButton;

/// Shows those menu buttons for lifeforms inside it that fit the current planet.
class DevelopmentButtonsManager : public Component {
    Q_OBJECT
    QML_ELEMENT

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    Service<const IGameNews> m_news{this};
    std::vector<IPanelButton*> m_noLifeformPresentButtons;
    std::vector<IPanelButton*> m_lifeformPresentButtons;
};

}  // namespace zorna
