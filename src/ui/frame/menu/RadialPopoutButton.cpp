#include "ui/frame/menu/RadialPopoutButton.h"

#include <QParallelAnimationGroup>
#include <QPropertyAnimation>
#include <QSequentialAnimationGroup>

#include "api/staticdata/StaticSettingsModel.h"
#include "ui/kit/components/Injects.h"
#include "ui/kit/components/TransformExtensions.h"

namespace zorna {
namespace {

const Injects<RadialPopoutButton> kInjects;

/// Milliseconds from one button to the next.
constexpr int kShowDelay = 35;
constexpr int kHideDelay = 20;

struct PopoutOpening {
    const RadialPopoutButton* Button = nullptr;
};

}  // namespace

void RadialPopoutButton::InjectDependencies(SignalBus& signalBus, const StaticSettingsModel& staticSettingsModel) {
    m_signalBus = &signalBus;
    m_staticSettingsModel = &staticSettingsModel;
}

void RadialPopoutButton::OnCreated() {
    for (Pressable* button : TransformExtensions::GetComponentsInDirectChildren<Pressable>(*this, true)) {
        m_popoutButtons.push_back({button, button->position()});
        button->setVisible(false);
        button->setScale(0);
    }
}

void RadialPopoutButton::OnEnabled() {
    m_signalBus
        ->Subscribe<PopoutOpening>([this](const PopoutOpening& opening) {
            if (opening.Button != this) {
                Hide();
            }
        })
        .WhileEnabled(this);
    m_mainButton->OnClickAsObservable().Subscribe([this](Unit) { m_isShown ? Hide() : Show(); }).WhileEnabled(this);
    if (m_cancelAll != nullptr) {
        m_cancelAll->OnClickAsObservable().Subscribe([this](Unit) { Hide(); }).WhileEnabled(this);
    }
    for (const Popout& popout : m_popoutButtons) {
        popout.Button->OnClickAsObservable().Subscribe([this](Unit) { Hide(); }).WhileEnabled(this);
    }
}

void RadialPopoutButton::Show() {
    m_signalBus->Fire(PopoutOpening{this});
    SetShown(true);
}

void RadialPopoutButton::Hide() { SetShown(false); }

void RadialPopoutButton::SetShown(bool isShown) {
    if (std::exchange(m_isShown, isShown) == isShown) {
        return;
    }
    m_moves.clear();
    int delay = 0;
    for (const Popout& popout : m_popoutButtons) {
        if (IsAvailable(*popout.Button)) {
            Move(popout, delay);
            delay += m_duration == 0 ? 0 : isShown ? kShowDelay : kHideDelay;
        }
    }
    emit ShownChanged();
    isShown ? m_focus.Open() : m_focus.Close();
}

void RadialPopoutButton::Move(const Popout& popout, int delay) {
    Pressable* button = popout.Button;
    const QPointF origin = PlaceBehindMainButton(*button);
    if (!button->isVisible()) {
        button->setPosition(origin);
    }
    const QPointF target = m_isShown ? popout.Position : origin;
    auto way = std::make_unique<QSequentialAnimationGroup>();
    way->addPause(delay);
    auto* moving = new QParallelAnimationGroup;
    for (const auto& [property, value] :
        {std::pair("x", target.x()), {"y", target.y()}, {"scale", m_isShown ? 1.0 : 0.0}}) {
        auto* change = new QPropertyAnimation(button, property);
        change->setDuration(static_cast<int>(m_duration * 1000));
        change->setEndValue(value);
        change->setEasingCurve(QEasingCurve::InOutQuad);
        moving->addAnimation(change);
    }
    way->addAnimation(moving);
    button->SetInteractable(m_isShown);
    if (m_isShown) {
        button->setVisible(true);
    } else {
        connect(way.get(), &QAbstractAnimation::finished, button, [button] { button->setVisible(false); });
    }
    way->start();
    m_moves.push_back(std::move(way));
}

bool RadialPopoutButton::IsAvailable(const Pressable& button) const {
    const auto* simple = qobject_cast<const ButtonSimple*>(&button);
    const ButtonType type = simple != nullptr ? simple->ButtonTypeId() : ButtonType::ANY_NONOTIFY;
    const bool isForLifeforms = type == ButtonType::MENU_LIFEFORMS || type == ButtonType::MENU_LF_RESEARCH;
    return !isForLifeforms || m_staticSettingsModel->IsLifeformEnabled().Value();
}

QPointF RadialPopoutButton::PlaceBehindMainButton(const QQuickItem& button) const {
    const QPointF middle = mapFromItem(m_mainButton, m_mainButton->boundingRect().center());
    return middle - button.boundingRect().center();
}

}  // namespace zorna

#include "moc_RadialPopoutButton.cpp"
