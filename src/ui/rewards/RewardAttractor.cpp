#include "ui/rewards/RewardAttractor.h"

#include "core/enums/Resources.h"
#include "core/time/FrameLoop.h"
#include "ui/rewards/BlingBlingFactory.h"

namespace zorna {

void ResourceAttractor::OnEnabled() { Factory().Register(Type(), *this); }
ResourceType ResourceAttractor::Type() const { return ToEnum(m_type.toStdString(), ResourceType::Unknown); }
void ResourceAttractor::OnDisabled() { Factory().DeRegister(Type(), *this); }

/// Sets the resource, also while the attractor is in sight: a counter can show another resource on the next planet.
void ResourceAttractor::SetType(const QString& type) {
    const bool isInSight = IsEnabledInHierarchy();
    if (isInSight) {
        OnDisabled();
    }
    m_type = type;
    if (isInSight) {
        OnEnabled();
    }
}

void TechnologyAttractor::OnEnabled() {
    // Many attractors come and go within the frame that opens a screen, so only those that stay are registered.
    EndOfFrame().Subscribe([this](std::int64_t) { Factory().Register(Type(), *this); }).WhileEnabled(this);
}
void TechnologyAttractor::OnDisabled() { Factory().DeRegister(Type(), *this); }

}  // namespace zorna

#include "moc_RewardAttractor.cpp"
