#pragma once

#include <utility>

#include "core/time/EverySecond.h"
#include "ui/kit/components/Component.h"

namespace zorna {

/// Turns over each second while it is in sight, together with all countdowns, so that they share one frame.
class Heartbeat : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool beat MEMBER m_isBeat NOTIFY Beaten)

signals:
    void Beaten();

protected:
    void OnEnabled() override {
        EverySecond()
            .Subscribe([this](Unit) {
                m_isBeat = !m_isBeat;
                emit Beaten();
            })
            .WhileEnabled(this);
    }

private:
    bool m_isBeat = false;
};

}  // namespace zorna
