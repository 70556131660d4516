#pragma once

#include "ui/kit/buttons/Pressable.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class IGameNews;
class IPanelControl;

/// Shows how much Dide Zizara the player has. A press leads to where there is more.
class DarkMatterButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(DarkMatterButtonBase)
    Q_PROPERTY(zorna::LocalizedTextField* amount MEMBER m_amount)

protected:
    void OnEnabled() override;
    void OnButtonClicked() override;

private:
    Service<IGameNews> m_news{this};
    Service<IPanelControl> m_panelControl{this};
    LocalizedTextField* m_amount = nullptr;
};

}  // namespace zorna
