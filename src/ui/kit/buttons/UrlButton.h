#pragma once

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// Opens an address that the look gives, outside the app.
class UrlButton : public Pressable {
    Q_OBJECT
    QML_NAMED_ELEMENT(UrlButtonBase)
    Q_PROPERTY(QString url MEMBER m_url)

public:
    using Pressable::Pressable;

protected:
    void OnButtonClicked() override;

private:
    QString m_url;
};

}  // namespace zorna
