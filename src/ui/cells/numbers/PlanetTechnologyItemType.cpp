#include "ui/cells/numbers/PlanetTechnologyItemType.h"

#include <algorithm>

#include "core/formatting/Dates.h"
#include "ui/inputs/amounts/AmountInput.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

void PlanetTechnologyItemType::OnCreated() {
    m_itemButton->OnClickAsObservable().Subscribe([this](Unit) { OnTechnologyClicked(); }).AddTo(m_lifetime);
    m_input->OnValueChanged()
        .Subscribe([this](std::int64_t amount) {
            if (!m_isUpdating) {
                Choose(amount);
                m_taken = 0;
            }
        })
        .AddTo(m_lifetime);
    SetAmountOnMission(AmountOnMission());
}

void PlanetTechnologyItemType::SetUnit(const UnitFace& unit) {
    m_unit = unit;
    // There may be less of the unit now, so the amount is cut.
    SetAmountOnMission(AmountOnMission());
}

void PlanetTechnologyItemType::SetAmountPossessed(std::int64_t amount) {
    m_time.reset();
    m_unit.Amount = amount;
    SetAmountOnMission(AmountOnMission());
}

void PlanetTechnologyItemType::ShowAmountPossessed(bool isShown) {
    m_showsAmountPossessed = isShown;
    emit Changed();
}

void PlanetTechnologyItemType::SetTime(Milliseconds time) {
    m_time = time;
    emit Changed();
}

void PlanetTechnologyItemType::SetAmountOnMission(std::int64_t amount) {
    // The look may set the amount before it says how much there is, so it is limited only once the look is complete.
    m_amount = isComponentComplete() ? std::clamp<std::int64_t>(amount, 0, std::max<std::int64_t>(0, AmountPossessed()))
                                     : amount;
    m_taken = std::min(m_taken, AmountOnMission());
    Update();
}

void PlanetTechnologyItemType::CorrectAmountOnMission(std::int64_t amount) {
    SetAmountOnMission(amount);
    m_input->DropTyped();
}

void PlanetTechnologyItemType::SetInteractable(bool isInteractable) {
    m_isInteractable = isInteractable;
    Update();
}

void PlanetTechnologyItemType::ChooseAll() {
    m_taken = AmountPossessed();
    Choose(m_taken);
}

void PlanetTechnologyItemType::OnTechnologyClicked() {
    const std::int64_t before = AmountOnMission();
    // More units may have come since the last tap took all.
    if (before == 0 || before != m_taken) {
        ChooseAll();
    }
    if (before > 0 && AmountOnMission() == before) {
        Choose(0);
    }
}

void PlanetTechnologyItemType::Choose(std::int64_t amount) {
    const std::int64_t shown = m_input->Value();
    const std::int64_t before = AmountOnMission();
    SetAmountOnMission(amount);
    if (AmountOnMission() != before) {
        m_choices.OnNext(AmountOnMission());
        emit chosen(GetAmount());
    }
    m_input->SayUnless(shown);
}

void PlanetTechnologyItemType::Update() {
    if (m_input != nullptr && !m_isUpdating) {
        m_isUpdating = true;
        m_input->SetMax(std::max<std::int64_t>(0, AmountPossessed()));
        if (m_input->Value() != AmountOnMission()) {
            m_input->SetValue(AmountOnMission());
        }
        m_input->setEnabled(m_isInteractable);
        // A tap cannot take all of something that has no end.
        const bool isUnlimited = AmountPossessed() == UnitFace::kUnlimited;
        m_itemButton->SetReason(m_isInteractable ? Localizable("Reason.TypeNumber") : Localizable());
        m_itemButton->SetInteractable(m_isInteractable && !isUnlimited);
        m_isUpdating = false;
    }
    emit Changed();
}

QString PlanetTechnologyItemType::Detail() const {
    if (!m_showsAmountPossessed) {
        return {};
    }
    return m_time ? QString::fromStdString(FormatTimeSpan(*m_time)) : m_unit.AmountText();
}

double PlanetTechnologyItemType::Share() const {
    return AmountPossessed() > 0 ? GetAmount() / static_cast<double>(AmountPossessed()) : 0;
}

}  // namespace zorna

#include "moc_PlanetTechnologyItemType.cpp"
