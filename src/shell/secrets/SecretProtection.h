#pragma once

#include <stop_token>
#include <vector>

#include "core/storage/ISecretProtection.h"

namespace zorna {

class IKeyStore;

/// Encrypts with a key that rests in the system's key store or, where none answers, in a file that only its owner can
/// read, in a folder of its own.
class SecretProtection final : public ISecretProtection {
public:
    SecretProtection(IKeyStore& keyStore, std::string keyFile);
    SecretProtection(const SecretProtection&) = delete;
    SecretProtection& operator=(const SecretProtection&) = delete;
    ~SecretProtection() override { m_end.request_stop(); }

    Task<> Load() override;
    std::string Protect(const std::string& secret) override;
    std::optional<std::string> Reveal(const std::string& stored) override;
    bool IsProtected(const std::string& stored) const override;

private:
    Task<> FetchKeys();

    IKeyStore& m_keyStore;
    const std::string m_keyFile;
    std::optional<Task<>> m_loading;
    /// The first key encrypts, all of them decrypt. A second one is the file's, from a time when the key store did not
    /// answer.
    std::vector<std::string> m_keys;
    std::stop_source m_end;
};

}  // namespace zorna
