#include "ui/cells/numbers/ShippingResources.h"

#include "core/enums/Resources.h"
#include "core/streams/Combine.h"
#include "planet/models/ResourcesModel.h"
#include "ui/cells/numbers/ResourceFace.h"
#include "ui/kit/components/Injects.h"

namespace zorna {
namespace {
const Injects<ShippingResources> kInjects;
}

void ShippingResources::OnEnabled() {
    WhenAny(
        m_resourcesModel->Metal(), m_resourcesModel->Crystal(), m_resourcesModel->Deuterium(), m_resourcesModel->Food())
        .Subscribe([this](Unit) {
            m_resources.clear();
            for (const ResourceType type :
                {ResourceType::Metal, ResourceType::Crystal, ResourceType::Deuterium, ResourceType::Food}) {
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
