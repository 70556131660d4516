#pragma once

#include "ui/kit/components/Component.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

class DataDropdown;
class SendFleetViewModel;

/// How many hours the fleet stays at its target.
class HoldTime : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(HoldTimeBase)
    Q_PROPERTY(zorna::DataDropdown* dropdown MEMBER m_dropdown)
    Q_PROPERTY(zorna::LocalizedTextField* title MEMBER m_title)

protected:
    void OnEnabled() override;

private:
    void UpdateDropdown();

    DataDropdown* m_dropdown = nullptr;
    LocalizedTextField* m_title = nullptr;
    Service<SendFleetViewModel> m_fleet{this};
    std::vector<std::int64_t> m_shown;
};

}  // namespace zorna
