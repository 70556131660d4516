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

void DropdownPanel::List() {
    m_dropdown->Clear();
    for (IDropdownSubPanel* panel : m_subPanels) {
        if (panel->IsActivatable()) {
            m_dropdown->AddKey(panel->Localization(), {}, panel);
        }
    }
}

IDropdownSubPanel* DropdownPanel::SectionAt(std::int64_t index) const {
    IDropdownSubPanel* const* section = m_dropdown->GetAdditionalData<IDropdownSubPanel*>(index);
    return section != nullptr ? *section : nullptr;
}

void DropdownPanel::UpdateUi(int index) {
    List();
    m_dropdown->Select(index);
    SubPanelChanged(index);
}

/// Whether the list shows the sections that are there now.
bool DropdownPanel::IsCurrent() const {
    std::int64_t place = 0;
    for (const IDropdownSubPanel* panel : m_subPanels) {
        if (panel->IsActivatable() && SectionAt(place++) != panel) {
            return false;
        }
    }
    return place == m_dropdown->OptionsCount();
}

void DropdownPanel::KeepSection() {
    // The list is made anew only when the sections have changed, as it would fold up while the player chooses from it.
    if (m_shown != nullptr && IsCurrent()) {
        return;
    }
    IDropdownSubPanel* const before = m_shown;
    List();
    int index = m_dropdown->OptionsCount() - 1;
    while (index > 0 && SectionAt(index) != before) {
        --index;
    }
    m_dropdown->Field()->SetValueWithoutNotify(index);
    SubPanelChanged(index);
}

void DropdownPanel::Show(QQuickItem* section) {
    for (int index = 0; index < m_dropdown->OptionsCount(); ++index) {
        if (&SectionAt(index)->SceneObject() == section) {
            Activate(index);
            return;
        }
    }
}

void DropdownPanel::SubPanelChanged(std::int64_t index) {
    m_shown = SectionAt(index);
    for (IDropdownSubPanel* panel : m_subPanels) {
        panel->SceneObject().setVisible(panel == m_shown);
    }
    if (m_shown != nullptr && m_activeSubPanelText != nullptr) {
        m_activeSubPanelText->Localize(m_shown->Localization());
    }
}

}  // namespace zorna

#include "moc_DropdownPanel.cpp"
