#include "shell/secrets/SecretProtection.h"

#include <openssl/rand.h>

#include <QByteArray>
#include <QFile>

#include "core/logging/Log.h"
#include "core/storage/ReplaceFile.h"
#include "shell/secrets/Cipher.h"
#include "shell/secrets/IKeyStore.h"

namespace zorna {
namespace {

constexpr const char* kKeyName = "preferences-key";
constexpr std::string_view kMark = "protected:1:";

std::string ReadKeyFile(const std::string& path) {
    QFile file(QString::fromStdString(path));
    return file.open(QIODevice::ReadOnly) ? file.read(2 * kKeySize).toStdString() : "";
}

std::string FromText(const std::string& text) {
    return QByteArray::fromBase64(QByteArray::fromStdString(text)).toStdString();
}
std::string ToText(const std::string& bytes) { return QByteArray::fromStdString(bytes).toBase64().toStdString(); }

}  // namespace

SecretProtection::SecretProtection(IKeyStore& keyStore, std::string keyFile)
    : m_keyStore(keyStore)
    , m_keyFile(std::move(keyFile)) {}

Task<> SecretProtection::Load() {
    if (!m_loading) {
        m_loading = FetchKeys();
    }
    return *m_loading;
}

Task<> SecretProtection::FetchKeys() {
    // A key store may answer only after the app has ended, when this object is gone.
    const std::stop_token end = m_end.get_token();
    const std::optional<std::string> kept = co_await m_keyStore.Read(kKeyName);
    ThrowIfCancelled(end);
    for (const std::string& key : {FromText(kept.value_or("")), FromText(ReadKeyFile(m_keyFile))}) {
        if (key.size() == kKeySize) {
            m_keys.push_back(key);
        }
    }
    if (!m_keys.empty()) {
        co_return;
    }
    std::string key(kKeySize, '\0');
    if (RAND_bytes(reinterpret_cast<unsigned char*>(key.data()), kKeySize) != 1) {
        LogError("no random numbers for a key: secrets are not kept");
        co_return;
    }
    bool isKept = false;
    if (kept) {
        isKept = co_await m_keyStore.Write(kKeyName, ToText(key));
        ThrowIfCancelled(end);
    }
    if (!isKept) {
        if (const std::error_code error = ReplaceFile(m_keyFile, ToText(key))) {
            LogError("the key of the secrets could not be kept: " + error.message());
            co_return;
        }
    }
    m_keys.push_back(key);
}

std::string SecretProtection::Protect(const std::string& secret) {
    return m_keys.empty() ? "" : std::string(kMark) + ToText(Encrypt(m_keys.front(), secret));
}

std::optional<std::string> SecretProtection::Reveal(const std::string& stored) {
    if (!IsProtected(stored)) {
        return stored;
    }
    const std::string bytes = FromText(stored.substr(kMark.size()));
    for (const std::string& key : m_keys) {
        if (auto secret = Decrypt(key, bytes)) {
            return secret;
        }
    }
    LogWarning("a stored secret cannot be read: its key is gone");
    return {};
}

bool SecretProtection::IsProtected(const std::string& stored) const { return stored.starts_with(kMark); }

}  // namespace zorna
