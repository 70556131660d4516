#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class IUiSettings;

/// The sign and the name of a button of the main menu. The name can be left out.
class MenuFace : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(MenuFaceBase)
    Q_PROPERTY(bool hasLabel MEMBER m_hasLabel NOTIFY HasLabelChanged)

signals:
    void HasLabelChanged();

protected:
    void OnEnabled() override;

private:
    Service<IUiSettings> m_uiSettings{this};
    bool m_hasLabel = true;
};

}  // namespace zorna
