#include "ui/rewards/BlingBlingEffect.h"

namespace zorna {

void BlingBlingEffect::FlyTo(RewardAttractor& attractor, const std::string& sprite, int particles) {
    const auto middleOf = [](const QQuickItem& item) { return item.boundingRect().center(); };
    m_attractor = &attractor;
    m_sprite = QString::fromStdString(sprite);
    m_particles = particles;
    m_target = parentItem()->mapFromItem(&attractor, middleOf(attractor)) - middleOf(*parentItem());
    emit Changed();
}

void BlingBlingEffect::Land() {
    if (m_attractor) {
        emit m_attractor->arrived();
    }
    if (++m_landed == m_particles) {
        setVisible(false);
        deleteLater();
    }
}

}  // namespace zorna

#include "moc_BlingBlingEffect.cpp"
