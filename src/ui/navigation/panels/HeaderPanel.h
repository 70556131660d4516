#pragma once

#include "ui/navigation/panels/BaseHeader.h"
#include "ui/navigation/panels/BasePanel.h"

namespace zorna {

/// A panel with a header of its own.
class HeaderPanel : public BasePanel {
    Q_OBJECT
    QML_ELEMENT
    Q_CLASSINFO("Optional", "header")
    Q_PROPERTY(zorna::BaseHeader* header MEMBER m_header)

public:
    BaseHeader* Header() const { return m_header; }

private:
    BaseHeader* m_header = nullptr;
};

}  // namespace zorna
