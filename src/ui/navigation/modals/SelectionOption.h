#pragma once

#include "ui/navigation/modals/SelectionModal.h"

namespace zorna {

/// One option in the list of a selection modal.
class SelectionOption : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::SelectionModal* picker MEMBER m_picker)
    /// The option's place in that list.
    Q_PROPERTY(int option MEMBER m_option)

protected:
    void OnButtonClicked() override { m_picker->OnOptionClick(m_option); }

private:
    SelectionModal* m_picker = nullptr;
    int m_option = 0;
};

}  // namespace zorna
