#include "practice/http/Certificates.h"

#include <openssl/pem.h>
#include <openssl/x509v3.h>

#include <initializer_list>
#include <memory>
#include <random>
#include <stdexcept>
#include <utility>

namespace zorna::practice {

namespace {

namespace fs = std::filesystem;

constexpr long kYears = 10;

template <auto Free>
struct Freeing {
    void operator()(auto* object) const { Free(object); }
};
using Key = std::unique_ptr<EVP_PKEY, Freeing<EVP_PKEY_free>>;
using Certificate = std::unique_ptr<X509, Freeing<X509_free>>;
using Extension = std::unique_ptr<X509_EXTENSION, Freeing<X509_EXTENSION_free>>;
using File = std::unique_ptr<BIO, Freeing<BIO_free>>;

void Check(bool succeeded, const char* what) {
    if (!succeeded) {
        throw std::runtime_error(std::string("cannot ") + what);
    }
}

Certificate MakeCertificate(
    const char* name, EVP_PKEY* key, std::initializer_list<std::pair<int, const char*>> extensions) {
    Certificate certificate(X509_new());
    X509_set_version(certificate.get(), X509_VERSION_3);
    ASN1_INTEGER_set_uint64(X509_get_serialNumber(certificate.get()), std::random_device()());
    X509_gmtime_adj(X509_getm_notBefore(certificate.get()), -24 * 60 * 60);
    X509_gmtime_adj(X509_getm_notAfter(certificate.get()), kYears * 365 * 24 * 60 * 60);
    X509_NAME_add_entry_by_txt(X509_get_subject_name(certificate.get()), "CN", MBSTRING_UTF8,
        reinterpret_cast<const unsigned char*>(name), -1, -1, 0);
    X509_set_pubkey(certificate.get(), key);
    for (const auto& [kind, value] : extensions) {
        const Extension extension(X509V3_EXT_conf_nid(nullptr, nullptr, kind, value));
        Check(extension && X509_add_ext(certificate.get(), extension.get(), -1), "extend a certificate");
    }
    return certificate;
}

void Sign(X509* certificate, X509* authority, EVP_PKEY* authorityKey) {
    X509_set_issuer_name(certificate, X509_get_subject_name(authority));
    Check(X509_sign(certificate, authorityKey, EVP_sha256()) > 0, "sign a certificate");
}

void Write(const fs::path& path, const auto& write) {
    const File file(BIO_new_file(path.c_str(), "w"));
    Check(file && write(file.get()) == 1 && BIO_flush(file.get()) == 1, "write a certificate");
}

void WriteCertificates(const Certificates& files) {
    const Key authorityKey(EVP_EC_gen("P-256"));
    const Key serverKey(EVP_EC_gen("P-256"));
    Check(authorityKey && serverKey, "make a key");
    const auto authority = MakeCertificate("Practice authority", authorityKey.get(),
        {{NID_basic_constraints, "critical,CA:TRUE"}, {NID_key_usage, "critical,keyCertSign"}});
    const auto server = MakeCertificate("localhost", serverKey.get(),
        {{NID_subject_alt_name, "DNS:localhost,IP:127.0.0.1"}, {NID_ext_key_usage, "serverAuth"}});
    Sign(authority.get(), authority.get(), authorityKey.get());
    Sign(server.get(), authority.get(), authorityKey.get());

    Write(files.Authority, [&](BIO* file) { return PEM_write_bio_X509(file, authority.get()); });
    Write(files.Server, [&](BIO* file) { return PEM_write_bio_X509(file, server.get()); });
    Write(files.Key, [&](BIO* file) {
        return PEM_write_bio_PrivateKey(file, serverKey.get(), nullptr, nullptr, 0, nullptr, nullptr);
    });
    fs::permissions(files.Key, fs::perms::owner_read | fs::perms::owner_write);
}

Certificates FilesIn(const fs::path& folder) {
    return {folder / "authority.pem", folder / "server.pem", folder / "server.key"};
}

}  // namespace

Certificates CertificatesIn(const fs::path& folder) {
    const fs::path kept = folder / "certificates";
    if (!fs::exists(kept)) {
        // The files are made aside and moved as a whole, so that neither a second server nor a broken start leaves half
        // a set. Only their owner can read the new folder, and the key from its first moment.
        fs::create_directories(folder);
        std::string made = folder / "certificates.XXXXXX";
        Check(mkdtemp(made.data()), "make a folder for the certificates");
        WriteCertificates(FilesIn(made));
        std::error_code otherWasFaster;
        fs::rename(made, kept, otherWasFaster);
        if (otherWasFaster) {
            fs::remove_all(made);
        }
    }
    return FilesIn(kept);
}

}  // namespace zorna::practice
