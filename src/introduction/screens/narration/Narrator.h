#pragma once

#include <QRectF>

#include "introduction/screens/narration/NarrationController.h"
#include "ui/kit/buttons/Pressable.h"
#include "ui/motion/TypeWriter.h"
#include "ui/navigation/modals/BaseModalWindow.h"

namespace zorna {

/// The woman who guides newcomers: she speaks, and lights what she speaks of. A press in the dark sends her away.
class Narrator : public BaseModalWindow<Narrator> {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::TypeWriter* typeWriter MEMBER m_typeWriter)
    Q_PROPERTY(zorna::Pressable* responseButton MEMBER m_responseButton)
    Q_PROPERTY(QString text MEMBER m_text NOTIFY Changed)
    Q_PROPERTY(QString responseKey MEMBER m_responseKey NOTIFY Changed)
    /// Empty when nothing is lit.
    Q_PROPERTY(QRectF lit MEMBER m_lit NOTIFY Changed)

public:
    void Speak(const Narration& narration);
    /// A screen that opens behind her does not send her away unheard.
    bool NeedsAnswer() const override { return true; }
    Q_INVOKABLE void OnSpotlightClicked() { m_responseButton->Click(); }
    Q_INVOKABLE void OnSpotlightOverlayClicked() { Close(); }

protected:
    void OnCreated() override;
    void OnEnabled() override { SetSpotlight(); }
    void geometryChange(const QRectF& newGeometry, const QRectF& oldGeometry) override;

private:
    /// Frames the target with a little room around it.
    void SetSpotlight();
    void SetSpotlightSoon();

    TypeWriter* m_typeWriter = nullptr;
    Pressable* m_responseButton = nullptr;
    QString m_text;
    QString m_responseKey;
    QRectF m_lit;
    QPointer<QQuickItem> m_target;
    std::function<void()> m_onResponse;
    Subscription m_layout;
};

}  // namespace zorna
