#pragma once

#include "ui/cells/people/AllianceFace.h"
#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// Opens what is known of an alliance whose name it covers: `AllianceLink { anchors.fill: parent; alliance: face }`.
/// Without an alliance it is not there.
class AllianceLink : public Pressable {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::AllianceFace alliance READ Face WRITE SetFace NOTIFY FaceChanged)

signals:
    void FaceChanged();

protected:
    void OnButtonClicked() override;

private:
    AllianceFace Face() const { return m_face; }
    void SetFace(const AllianceFace& face);

    AllianceFace m_face;
};

}  // namespace zorna
