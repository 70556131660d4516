#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// A row that is as wide as its list.
class BaseListViewEntry : public Component {
    Q_OBJECT
    QML_ELEMENT

protected:
    /// Makes the row as wide as its list. The row calls this when it is set up.
    void AdjustEntryWidth();
    void OnCreated() override { AdjustEntryWidth(); }
};

}  // namespace zorna
