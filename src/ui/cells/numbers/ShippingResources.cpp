#include "ui/cells/numbers/ShippingResources.h"

#include "core/enums/ResourceKinds.h"
#include "planet/models/ResourcesModel.h"
#include "ui/cells/numbers/ResourceFace.h"

namespace zorna {

void ShippingResources::OnEnabled() {
    m_resourcesModel->LastResourcesUpdate()
        .Subscribe([this](TimePoint) {
            m_resources.clear();
            for (const ResourceType type : ResourceKinds::kShipped) {
                const auto& held = m_resourcesModel->GetResource(type)->Value();
                m_resources.append(
                    QVariant::fromValue(held ? ResourceFace(*held) : ResourceFace(ResourceAmount{type})));
            }
            emit Changed();
        })
        .WhileEnabled(this);
}

}  // namespace zorna

#include "moc_ShippingResources.cpp"
