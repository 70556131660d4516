#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// Marks the item in which it stands. Where that is scrolled out of sight, an arrow leads there.
class Highlighter : public Component {
    Q_OBJECT
    QML_ANONYMOUS

public:
    using Component::Component;

protected:
    void Mark(bool isMarked);
    void OnDisabled() override { m_way.Dispose(); }

private:
    void ShowWay();

    bool m_isMarked = false;
    Subscription m_way;
};

}  // namespace zorna
