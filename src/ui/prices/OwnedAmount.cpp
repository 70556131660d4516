#include "ui/prices/OwnedAmount.h"

#include "core/enums/Resources.h"
#include "planet/records/Cost.h"
#include "shop/models/IPurse.h"

namespace zorna {

void OwnedAmount::OnEnabled() {
    if (const IPurse* purse = IPurse::FindCurrent()) {
        purse->Has(ResourceType::DarkMatter)
            .Subscribe([this](std::optional<std::int64_t> amount) {
                m_owned = PriceFace(Cost{ResourceType::DarkMatter, amount.value_or(0)});
                emit Changed();
            })
            .WhileEnabled(this);
    }
}

}  // namespace zorna

#include "moc_OwnedAmount.cpp"
