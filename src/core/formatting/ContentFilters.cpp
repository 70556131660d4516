#include "core/formatting/ContentFilters.h"

#include <QUrl>
#include <algorithm>

#include "core/formatting/Links.h"

namespace zorna {

std::string ContentFilters::FilterBlacklistedDomainsFromUrl(std::string_view url) {
    const std::string host =
        QUrl(QString::fromUtf8(url.data(), static_cast<qsizetype>(url.size()))).host().toStdString();
    const bool isBlocked = std::ranges::any_of(
        kBlockedDomains, [&](std::string_view domain) { return host.find(domain) != std::string::npos; });
    return std::string(isBlocked ? kReplacementUrl : url);
}

std::string ContentFilters::FilterBlacklistedDomainsFromUrls(std::string_view text) {
    std::string filtered;
    for (const TextPiece& piece : SplitAtUrls(text)) {
        filtered += piece.IsUrl ? FilterBlacklistedDomainsFromUrl(piece.Text) : piece.Text;
    }
    return filtered;
}

}  // namespace zorna
