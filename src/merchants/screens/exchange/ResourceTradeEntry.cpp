#include "merchants/screens/exchange/ResourceTradeEntry.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/enums/Resources.h"
#include "core/formatting/Numbers.h"
#include "merchants/models/ExchangeMerchantViewModel.h"
#include "ui/inputs/amounts/AmountInput.h"
#include "ui/kit/texts/ToText.h"

namespace zorna {

void ResourceTradeEntry::SetResource(const QString& resource) {
    m_resource = ToEnum(resource.toStdString(), ResourceType::Unknown);
}

void ResourceTradeEntry::OnCreated() {
    m_input->OnValueChanged()
        .Subscribe([this](std::int64_t amount) { m_trade->SetAmount(m_resource, amount); })
        .AddTo(m_lifetime);
}

void ResourceTradeEntry::OnEnabled() {
    m_trade->Trades().Subscribe([this](const auto&) { Show(); }).WhileEnabled(this);
}

void ResourceTradeEntry::Show() {
    const auto& trade = *m_trade->Find(m_resource);
    m_isTraded = m_resource == m_trade->TradingResource();
    m_isFull = trade.Capacity <= 0;
    m_name = QString::fromStdString(zorna::Localize(m_resource));
    m_rate = QString::fromStdString(ToStringWithCulture(trade.ExchangeRate.ToDouble(), 2));
    m_room = ToShortText(std::max<std::int64_t>(0, trade.Capacity));
    m_given = m_isTraded && m_trade->Price() > 0 ? ToShortText(-m_trade->Price()) : "";
    // The field lowers a number above this limit by itself.
    m_input->SetMax(trade.MaxAmount);
    if (m_input->Value() != trade.Amount) {
        m_input->SetValue(trade.Amount);
    }
    emit Changed();
}

}  // namespace zorna

#include "moc_ResourceTradeEntry.cpp"
