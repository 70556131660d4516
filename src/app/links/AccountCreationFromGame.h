#pragma once

#include "app/links/DeepLink.h"
#include "app/links/DeepLinkWatcher.h"
#include "app/links/IAction.h"

namespace zorna {

/// Whoever is in the game joins another server by way of the lobby, which knows them all.
class AccountCreationFromGame final : public IAction {
public:
    explicit AccountCreationFromGame(DeepLinkWatcher& links)
        : m_links(links) {}

    std::string_view CommandName() const override { return "createAccount"; }
    void Execute(const DeepLink& link) override { m_links.Set("zrk://lobby?createAccount=" + link.Parameter); }

private:
    DeepLinkWatcher& m_links;
};

}  // namespace zorna
