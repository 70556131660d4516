#pragma once

#include <QVariant>

#include "ui/kit/components/Component.h"

namespace zorna {

class ResourcesModel;

/// What ships can take along from the planet: its metal, crystal, deuterium and food, as they are now.
class ShippingResources : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ShippingResourcesBase)
    /// `ResourceFace` each.
    Q_PROPERTY(QVariantList resources MEMBER m_resources NOTIFY Changed)

protected:
    void OnEnabled() override;

private:
    Service<const ResourcesModel> m_resourcesModel{this};
    QVariantList m_resources;
};

}  // namespace zorna
