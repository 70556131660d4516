#include "player/screens/profile/DashboardDropdown.h"

#include "core/enums/EnumTexts.h"
#include "ui/choices/dropdowns/DataDropdown.h"

namespace zorna {

void DashboardDropdown::OnCreated() {
    m_dropdown->Field()
        ->OnPicked()
        .Subscribe([this](std::int64_t index) {
            const auto* picked = m_dropdown->GetAdditionalData<DashboardTypes>(index);
            if (picked != nullptr && *picked != m_shown) {
                m_changes.OnNext({m_shown, *picked});
            }
        })
        .AddTo(m_lifetime);
}

void DashboardDropdown::Show(DashboardTypes shown, const std::vector<DashboardTypes>& others) {
    m_shown = shown;
    m_dropdown->Clear();
    if (IsFilled()) {
        m_dropdown->AddKey(GetLocaKey(shown), {}, {}, shown);
    }
    for (const DashboardTypes other : others) {
        m_dropdown->AddKey(GetLocaKey(other), {}, {}, other);
    }
    m_dropdown->Field()->SetValueWithoutNotify(IsFilled() ? 0 : -1);
    emit ShownChanged();
}

}  // namespace zorna

#include "moc_DashboardDropdown.cpp"
