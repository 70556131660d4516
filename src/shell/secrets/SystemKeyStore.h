#pragma once

#include "shell/secrets/IKeyStore.h"

namespace zorna {

class SystemKeyStore final : public IKeyStore {
public:
    Task<std::optional<std::string>> Read(std::string name) override;
    Task<bool> Write(std::string name, std::string value) override;
};

}  // namespace zorna
