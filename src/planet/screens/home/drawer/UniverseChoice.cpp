#include "planet/screens/home/drawer/UniverseChoice.h"

#include "account/models/UserModel.h"
#include "core/signals/SignalBus.h"
#include "ui/choices/dropdowns/LocalizedDropdown.h"
#include "ui/kit/buttons/ButtonType.h"

namespace zorna {

void UniverseChoice::OnCreated() {
    Fill();
    m_universes->OnPicked()
        .Subscribe([this](std::int64_t option) { Change(static_cast<int>(option)); })
        .AddTo(m_lifetime);
}

void UniverseChoice::Fill() {
    m_universes->ClearOptions();
    if (!m_users->HasAtLeastOneAccountGroup()) {
        return;
    }
    const auto& selected = m_users->SelectedAccount().Value();
    const AccountGroup* current = selected ? m_users->GetAccountGroup(*selected) : nullptr;
    std::int64_t chosen = 0;
    for (std::size_t position = 0; position < m_users->NumberOfGameAccounts(); ++position) {
        const GameAccount& account = *m_users->GetGameAccount(position);
        const AccountGroup* server = m_users->GetAccountGroup(account);
        if (account.IsBanned() || server == nullptr) {
            continue;
        }
        if (current != nullptr && server->Group == current->Group) {
            chosen = m_universes->OptionsCount();
        }
        m_universes->AddOption(OptionData(server->Name, account.Id, server->GetLanguageWithFallback("EU")));
    }
    m_universes->SetValueWithoutNotify(chosen);
}

void UniverseChoice::Change(int option) {
    const auto* id = m_universes->Options().at(static_cast<std::size_t>(option)).GetData<std::string>();
    const auto& selected = m_users->SelectedAccount().Value();
    if (id == nullptr || (selected && selected->Id == *id)) {
        return;
    }
    for (std::size_t position = 0; position < m_users->NumberOfGameAccounts(); ++position) {
        if (const GameAccount& account = *m_users->GetGameAccount(position); account.Id == *id) {
            m_users->AutoLoginTargetAccount = account;
            m_signalBus->Fire(SimpleButtonPressed{ButtonType::SIDE_LOBBY});
            return;
        }
    }
}

}  // namespace zorna

#include "moc_UniverseChoice.cpp"
