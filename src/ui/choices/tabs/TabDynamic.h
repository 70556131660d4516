#pragma once

#include "ui/choices/tabs/TabBase.h"
#include "ui/choices/tabs/TabData.h"

namespace zorna {

/// A tab made of data. It can be pressed also while the row's other tabs are locked.
class TabDynamic : public TabBase {
    Q_OBJECT
    QML_NAMED_ELEMENT(TabDynamicBase)

public:
    void SetData(const TabData& tabData);
    void SetInteractable(bool /*isInteractable*/) override {}

protected:
    void OnEnabled() override;

private:
    TabData m_tabData;
};

}  // namespace zorna
