#include "shell/secrets/Cipher.h"

#include <openssl/evp.h>
#include <openssl/rand.h>

#include <memory>
#include <stdexcept>
#include <utility>

namespace zorna {
namespace {

constexpr int kNonceSize = 12;
constexpr int kTagSize = 16;

using Context = std::unique_ptr<EVP_CIPHER_CTX, decltype(&EVP_CIPHER_CTX_free)>;

unsigned char* Bytes(std::string& text) { return reinterpret_cast<unsigned char*>(text.data()); }
const unsigned char* Bytes(const std::string& text) { return reinterpret_cast<const unsigned char*>(text.data()); }

}  // namespace

std::string Encrypt(const std::string& key, const std::string& secret) {
    const Context context(EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free);
    std::string nonce(kNonceSize, '\0');
    std::string tag(kTagSize, '\0');
    std::string hidden(secret.size(), '\0');
    int size = 0;
    const bool isDone =
        RAND_bytes(Bytes(nonce), kNonceSize) == 1 &&
        EVP_EncryptInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, Bytes(key), Bytes(std::as_const(nonce))) == 1 &&
        EVP_EncryptUpdate(context.get(), Bytes(hidden), &size, Bytes(secret), static_cast<int>(secret.size())) == 1 &&
        EVP_EncryptFinal_ex(context.get(), Bytes(hidden) + size, &size) == 1 &&
        EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_GET_TAG, kTagSize, tag.data()) == 1;
    if (!isDone) {
        throw std::runtime_error("a secret could not be encrypted");
    }
    return nonce + tag + hidden;
}

std::optional<std::string> Decrypt(const std::string& key, const std::string& bytes) {
    if (bytes.size() < kNonceSize + kTagSize) {
        return {};
    }
    const Context context(EVP_CIPHER_CTX_new(), &EVP_CIPHER_CTX_free);
    std::string tag = bytes.substr(kNonceSize, kTagSize);
    const std::string hidden = bytes.substr(kNonceSize + kTagSize);
    std::string secret(hidden.size(), '\0');
    int size = 0;
    const bool isDone =
        EVP_DecryptInit_ex(context.get(), EVP_aes_256_gcm(), nullptr, Bytes(key), Bytes(bytes)) == 1 &&
        EVP_DecryptUpdate(context.get(), Bytes(secret), &size, Bytes(hidden), static_cast<int>(hidden.size())) == 1 &&
        EVP_CIPHER_CTX_ctrl(context.get(), EVP_CTRL_GCM_SET_TAG, kTagSize, tag.data()) == 1 &&
        EVP_DecryptFinal_ex(context.get(), Bytes(secret) + size, &size) == 1;
    return isDone ? std::optional(secret) : std::nullopt;
}

}  // namespace zorna
