#pragma once

#include <filesystem>

namespace zorna::practice {

/// PEM files. Whoever trusts the authority trusts the server's certificate, which holds for localhost and 127.0.0.1.
struct Certificates {
    std::filesystem::path Authority;
    std::filesystem::path Server;
    std::filesystem::path Key;
};

/// Makes the files in the folder unless it has them already. The authority's own key is not kept: it signs once.
Certificates CertificatesIn(const std::filesystem::path& folder);

}  // namespace zorna::practice
