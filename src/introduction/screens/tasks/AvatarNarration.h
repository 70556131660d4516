#pragma once

#include "ui/motion/TypeWriter.h"

namespace zorna {

/// The narrator says something, each time it comes into sight. `speaking` as long as she does.
class AvatarNarration : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(AvatarNarrationBase)
    Q_PROPERTY(zorna::TypeWriter* typeWriter MEMBER m_typeWriter)
    Q_PROPERTY(bool speaking MEMBER m_isSpeaking NOTIFY SpeakingChanged)

signals:
    void SpeakingChanged();

protected:
    void OnCreated() override;

private:
    void SetSpeaking(bool isSpeaking);

    TypeWriter* m_typeWriter = nullptr;
    Lifetime m_lifetime;
    bool m_isSpeaking = false;
};

}  // namespace zorna
