#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

/// Takes the colours from what stands in it, for what is not to be had yet.
class GrayscaleEffect : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(GrayscaleEffectBase)
    Q_PROPERTY(bool applied READ IsApplied WRITE SetApplied NOTIFY AppliedChanged)

public:
    using Component::Component;

    void ApplyEffect() { SetApplied(true); }
    void ResetEffect() { SetApplied(false); }

signals:
    void AppliedChanged();

private:
    bool IsApplied() const { return m_isApplied; }
    void SetApplied(bool isApplied) {
        if (std::exchange(m_isApplied, isApplied) != isApplied) {
            emit AppliedChanged();
        }
    }

    bool m_isApplied = false;
};

}  // namespace zorna
