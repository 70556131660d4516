#pragma once

#include "ui/choices/dropdowns/Dropdown.h"
#include "ui/choices/dropdowns/IDropdownSubPanel.h"

namespace zorna {

/// Shows one section of a screen at a time, and lets the player choose which.
class DropdownPanel : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(DropdownPanelBase)
    Q_PROPERTY(zorna::LocalizedTextField* activeSubPanelText MEMBER m_activeSubPanelText)
    Q_PROPERTY(zorna::Dropdown* dropdown MEMBER m_dropdown)
    /// The item that holds the sections; without one it is the panel itself.
    Q_PROPERTY(QQuickItem* content MEMBER m_content)

public:
    /// Lists the sections anew and shows one.
    void UpdateUi(int index);
    /// Lists the sections anew. The player stays at his section as long as it is there; then he comes to the first.
    void KeepSection();
    void Activate(int index) { m_dropdown->Select(index); }
    /// Leads from one section to another, if that is there.
    Q_INVOKABLE void Show(QQuickItem* section);
    /// Lists the sections with the names that they have now.
    void UpdateLoca() { UpdateUi(static_cast<int>(m_dropdown->ActiveIndex())); }
    void SubPanelChanged(std::int64_t index);
    Observable<Dropdown::Selection> OnSelectionChanged() const { return m_dropdown->OnSelectionChanged(); }

protected:
    void OnCreated() override;
    void OnEnabled() override { UpdateUi(0); }

private:
    void List();
    bool IsCurrent() const;
    IDropdownSubPanel* SectionAt(std::int64_t index) const;

    LocalizedTextField* m_activeSubPanelText = nullptr;
    Dropdown* m_dropdown = nullptr;
    QQuickItem* m_content = nullptr;
    std::vector<IDropdownSubPanel*> m_subPanels;
    IDropdownSubPanel* m_shown = nullptr;
    Lifetime m_lifetime;
};

}  // namespace zorna
