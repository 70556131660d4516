#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

template <class T>
class ReactiveProperty;

/// Marks the item in which it stands. If that is scrolled out of sight, an arrow leads there; tabs and tiles beside the
/// sight come into it by themselves, once, unless another marked one is in sight. After the name of the control, screen
/// readers say that the introduction leads here, and to what: "Upgrade, First steps: Mine, level 3".
class Highlighter : public Component {
    Q_OBJECT
    QML_ANONYMOUS

public:
    /// How many marks are on the current screen.
    static const ReactiveProperty<int>& InSight();

protected:
    void Mark(bool isMarked);
    /// Something else on the current screen is marked.
    bool AreOthersInSight() const;
    void OnDisabled() override;

private:
    void ShowWay();
    void ComeIntoSight();
    void Tell();

    bool m_isMarked = false;
    /// What screen readers say after the name of the marked control.
    QString m_told;
    QMetaObject::Connection m_names;
    Subscription m_way;
    Subscription m_sight;
    Subscription m_inSight;
};

}  // namespace zorna
