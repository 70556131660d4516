#pragma once

#include "ui/images/DrawnImage.h"

namespace zorna {

/// The narrator, who is the voice of the bridge and the game's one face: `NarratorImage { round: true; size: 48 }`.
/// Free of the circle, she is as wide as 200 for a height of 272.
class NarratorImage : public DrawnImage {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(bool round MEMBER m_isRound NOTIFY Changed)
    /// The star at her ear shines.
    Q_PROPERTY(bool speaking MEMBER m_isSpeaking NOTIFY Changed)

public:
    explicit NarratorImage(QQuickItem* parent = nullptr);

signals:
    void Changed();

protected:
    QUrl Source() const override;

private:
    bool m_isRound = false;
    bool m_isSpeaking = false;
};

}  // namespace zorna
