#pragma once

#include <optional>

#include "fleet/records/Unions.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class DataDropdown;
class SendFleetViewModel;
class UnionModel;

/// The unions that the fleet may join. A union brings its target and mission; a fleet that changes these leaves it.
class UnionChoice : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(UnionChoiceBase)
    Q_PROPERTY(zorna::DataDropdown* dropdown MEMBER m_dropdown)

protected:
    void OnEnabled() override;

private:
    const UnionInvitation* Find(std::optional<std::int64_t> unionId) const;
    void OnUnionsChanged();
    void Join(const UnionInvitation& invitation);
    void ShowChoice();

    DataDropdown* m_dropdown = nullptr;
    Service<const UnionModel> m_unionModel{this};
    Service<SendFleetViewModel> m_fleet{this};
};

}  // namespace zorna
