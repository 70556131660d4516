#pragma once

#include <strings.h>

#include <map>
#include <string>

namespace zorna::practice {

struct IgnoreCase {
    bool operator()(const std::string& left, const std::string& right) const {
        return strcasecmp(left.c_str(), right.c_str()) < 0;
    }
};
using HeaderMap = std::multimap<std::string, std::string, IgnoreCase>;

/// A request as it arrived. Path and query are kept as they travelled, percent-encoded.
struct HttpRequest {
    std::string Method;
    std::string Path;
    std::string Query;
    std::map<std::string, std::string> Parameters;  ///< the query, decoded
    HeaderMap Headers;
    std::string Body;

    /// The first value of a header, empty when the request has none.
    std::string Header(const std::string& name) const {
        const auto found = Headers.find(name);
        return found == Headers.end() ? std::string() : found->second;
    }
};

struct HttpAnswer {
    int Status = 200;
    HeaderMap Headers = {};
    std::string Body = {};
    bool Cut = false;      ///< the connection breaks in the middle of the body, or before the answer when it has none
    bool Endless = false;  ///< the body comes again and again
};

}  // namespace zorna::practice
