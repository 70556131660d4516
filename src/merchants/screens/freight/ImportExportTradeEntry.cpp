#include "merchants/screens/freight/ImportExportTradeEntry.h"

#include <algorithm>

#include "core/enums/EnumTexts.h"
#include "core/formatting/Numbers.h"
#include "merchants/models/ImportExportBid.h"
#include "ui/inputs/amounts/AmountInput.h"

namespace zorna {

void ImportExportTradeEntry::OnCreated() {
    m_input->OnValueChanged()
        .Subscribe([this](std::int64_t amount) { m_bid->SetAmount(m_type, amount); })
        .AddTo(m_lifetime);
}

void ImportExportTradeEntry::OnEnabled() {
    m_bid->Entries().Subscribe([this](const auto&) { Show(); }).WhileEnabled(this);
}

void ImportExportTradeEntry::Show() {
    const ImportExportBid::Entry& entry = m_bid->Find(m_type);
    m_name = QString::fromStdString(zorna::Localize(m_type));
    const Decimal tenths = entry.BidFactor * 10;
    const bool isFine = tenths != tenths.Truncated();
    m_factor = QString::fromStdString(ToStringWithCulture(entry.BidFactor.ToDouble(), isFine ? 2 : 1));
    m_isEmpty = entry.Amount == 0;
    m_input->SetMax(m_bid->Room(m_type));
    if (m_input->Value() != entry.Amount) {
        m_input->SetValue(entry.Amount);
    }
    emit Changed();
}

void ImportExportTradeEntry::OnPartialBidPressed() {
    const std::int64_t more = m_bid->Find(m_type).Amount + ImportExportBid::TradeBidIncrement;
    Bid(std::min(more, m_bid->MaxPossible(m_type)));
}

void ImportExportTradeEntry::OnMaxButtonPressed() { Bid(m_isEmpty ? m_bid->MaxPossible(m_type) : 0); }

void ImportExportTradeEntry::Bid(std::int64_t amount) {
    const std::int64_t before = m_input->Value();
    m_bid->SetAmount(m_type, amount);
    m_input->SayUnless(before);
}

}  // namespace zorna

#include "moc_ImportExportTradeEntry.cpp"
