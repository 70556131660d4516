#pragma once

#include "core/enums/Enumeration.h"
#include "core/enums/Resources.h"
#include "core/enums/Unknown.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class AmountInput;
class ExchangeMerchantViewModel;

/// One resource of a trade: the amount that the player wants, or how much he gives of the one that the merchant takes.
class ResourceTradeEntry : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ResourceTradeEntryBase)
    /// The resource's name on the wire.
    Q_PROPERTY(QString resource READ Resource WRITE SetResource)
    Q_PROPERTY(zorna::AmountInput* input MEMBER m_input)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY Changed)
    Q_PROPERTY(QString rate MEMBER m_rate NOTIFY Changed)
    /// The room left in the resource's storage.
    Q_PROPERTY(QString room MEMBER m_room NOTIFY Changed)
    Q_PROPERTY(bool full MEMBER m_isFull NOTIFY Changed)
    /// How much the player gives: "-180K".
    Q_PROPERTY(QString given MEMBER m_given NOTIFY Changed)
    Q_PROPERTY(bool traded MEMBER m_isTraded NOTIFY Changed)

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QString Resource() const { return QString::fromStdString(ToEnumMemberString(m_resource)); }
    void SetResource(const QString& resource);
    void Show();

    Service<ExchangeMerchantViewModel> m_trade{this};
    AmountInput* m_input = nullptr;
    ResourceType m_resource = kUnknown<ResourceType>;
    QString m_name;
    QString m_rate;
    QString m_room;
    QString m_given;
    Lifetime m_lifetime;
    bool m_isTraded = false;
    bool m_isFull = false;
};

}  // namespace zorna
