#include "ui/choices/dropdowns/DropdownPanel.h"

namespace zorna {
namespace {

void CollectSubPanels(QQuickItem& item, std::vector<IDropdownSubPanel*>& found) {
    if (auto* panel = dynamic_cast<IDropdownSubPanel*>(&item)) {
        found.push_back(panel);
    }
    for (QQuickItem* child : item.childItems()) {
        CollectSubPanels(*child, found);
    }
}

}  // namespace

void DropdownPanel::OnCreated() {
    CollectSubPanels(m_content != nullptr ? *m_content : *this, m_subPanels);
    for (IDropdownSubPanel* panel : m_subPanels) {
        panel->SceneObject().setVisible(false);
    }
    OnSelectionChanged()
        .Subscribe([this](const Dropdown::Selection& selection) { SubPanelChanged(selection.Index); })
        .AddTo(m_lifetime);
}

void DropdownPanel::UpdateUi(int index) {
    m_dropdown->Clear();
    for (IDropdownSubPanel* panel : m_subPanels) {
        if (panel->IsActivatable()) {
            m_dropdown->AddKey(panel->Localization(), {}, panel);
        }
    }
    m_dropdown->Select(index);
    SubPanelChanged(index);
}

void DropdownPanel::SubPanelChanged(std::int64_t index) {
    IDropdownSubPanel* const* active = m_dropdown->GetAdditionalData<IDropdownSubPanel*>(index);
    for (IDropdownSubPanel* panel : m_subPanels) {
        panel->SceneObject().setVisible(active != nullptr && panel == *active);
    }
    if (active != nullptr && m_activeSubPanelText != nullptr) {
        m_activeSubPanelText->Localize((*active)->Localization());
    }
}

}  // namespace zorna

#include "moc_DropdownPanel.cpp"
