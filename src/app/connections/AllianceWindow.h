#pragma once

#include "ui/cells/people/IPeopleWindow.h"

namespace zorna {

class ModalFactory;

/// Leads from any alliance on the screens to what everybody may know of it.
class AllianceWindow final : public IAllianceWindow {
public:
    explicit AllianceWindow(ModalFactory& modals)
        : m_modals(modals) {}

    void ShowAlliance(const Alliance& alliance) override;

private:
    ModalFactory& m_modals;
};

}  // namespace zorna
