#pragma once

#include "ui/navigation/modals/SelectionModal.h"

namespace zorna {

/// One value of a list to choose from.
class SelectionOption : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::SelectionModal* picker MEMBER m_picker)
    /// Its place among the options of the modal.
    Q_PROPERTY(int option MEMBER m_option)

public:
    using Pressable::Pressable;

protected:
    void OnButtonClicked() override { m_picker->OnOptionClick(m_option); }

private:
    SelectionModal* m_picker = nullptr;
    int m_option = 0;
};

}  // namespace zorna
