#include "ui/rewards/BlingBlingConfiguration.h"

#include "api/staticdata/records/Technology.h"
#include "core/enums/EnumAttributeReaders.h"
#include "core/enums/Resources.h"
#include "core/enums/SpaceObjects.h"

namespace zorna {

int BlingBlingConfiguration::ParticlesFor(Size size) const {
    return size == Size::Small ? Particles.Small : size == Size::Large ? Particles.Large : Particles.Medium;
}

BlingBlingConfiguration BlingBlingConfiguration::Of(ResourceType type, std::string_view variant) {
    if (variant == "Shop") {
        return {GetSpriteName(type), {12, 20, 32}};
    }
    return {GetSpriteName(type), {6, 10, 16}};
}

BlingBlingConfiguration BlingBlingConfiguration::Of(const Static::Technology& technology) {
    return {technology.GetSpriteName(), {3, 5, 8}};
}

}  // namespace zorna
