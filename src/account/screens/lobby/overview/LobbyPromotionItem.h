#pragma once

#include "core/images/IImageController.h"
#include "ui/images/remote/RemoteImage.h"
#include "ui/kit/texts/LocalizedTextField.h"

namespace zorna {

struct VadPromotion;

/// One page of the lobby's news. Its texts and its link come from outside: they are shown as they are, and only web
/// pages are opened.
class LobbyPromotionItem : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(zorna::LocalizedTextField* typeLabel MEMBER m_typeLabel)
    Q_PROPERTY(zorna::LocalizedTextField* titleLabel MEMBER m_titleLabel)
    Q_PROPERTY(zorna::LocalizedTextField* startDateLabel MEMBER m_startDateLabel)
    Q_PROPERTY(zorna::LocalizedTextField* textLabel MEMBER m_textLabel)
    Q_PROPERTY(zorna::LocalizedTextField* linkLabel MEMBER m_linkLabel)
    Q_PROPERTY(zorna::RemoteImage* image MEMBER m_image)

public:
    void SetData(const VadPromotion& promotion);
    Q_INVOKABLE void OpenDetails() const;

protected:
    void OnCreated() override;

private:
    void FetchImage(const std::string& imageUrl);

    std::shared_ptr<const VadPromotion> m_promotion;
    LocalizedTextField* m_typeLabel = nullptr;
    LocalizedTextField* m_titleLabel = nullptr;
    LocalizedTextField* m_startDateLabel = nullptr;
    LocalizedTextField* m_textLabel = nullptr;
    LocalizedTextField* m_linkLabel = nullptr;
    RemoteImage* m_image = nullptr;
    Service<IImageController> m_images{this};
    Lifetime m_lifetime;
};

}  // namespace zorna
