#pragma once

#include "core/enums/Resources.h"
#include "core/enums/Unknown.h"
#include "ui/kit/components/Component.h"

namespace zorna {

class AmountInput;
class ImportExportBid;

/// How much of one resource the player offers for the merchant's item.
class ImportExportTradeEntry : public Component {
    Q_OBJECT
    QML_NAMED_ELEMENT(ImportExportTradeEntryBase)
    /// The resource's name on the wire.
    Q_PROPERTY(QString resource READ Resource WRITE SetResource)
    Q_PROPERTY(zorna::AmountInput* input MEMBER m_input)
    Q_PROPERTY(QString name MEMBER m_name NOTIFY Changed)
    /// How much of the price one unit pays: "1.5".
    Q_PROPERTY(QString factor MEMBER m_factor NOTIFY Changed)
    Q_PROPERTY(bool empty MEMBER m_isEmpty NOTIFY Changed)

public:
    Q_INVOKABLE void OnPartialBidPressed();
    /// Bids as much as the price still needs, or takes the bid back.
    Q_INVOKABLE void OnMaxButtonPressed();

protected:
    void OnCreated() override;
    void OnEnabled() override;

private:
    QString Resource() const { return QString::fromStdString(ToEnumMemberString(m_type)); }
    void SetResource(const QString& resource) { m_type = ToEnum(resource.toStdString(), ResourceType::Unknown); }
    void Show();
    void Bid(std::int64_t amount);

    Service<ImportExportBid> m_bid{this};
    AmountInput* m_input = nullptr;
    ResourceType m_type = kUnknown<ResourceType>;
    QString m_name;
    QString m_factor;
    Lifetime m_lifetime;
    bool m_isEmpty = true;
};

}  // namespace zorna
