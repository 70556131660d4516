#include "practice/endpoints/Endpoint.h"

namespace zorna::practice {

Json Request::Content() const { return Json::parse(Body); }

const std::string& Request::Parameter(const std::string& name) const {
    const auto found = Parameters.find(name);
    return found != Parameters.end() ? found->second : throw Missing({name}, "query");
}

}  // namespace zorna::practice
