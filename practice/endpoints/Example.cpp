#include "practice/endpoints/Example.h"

#include <algorithm>
#include <regex>
#include <sstream>

#include "practice/endpoints/Answer.h"

namespace zorna::practice {

namespace {

bool IsNumber(std::string_view text) {
    return !text.empty() && text.find_first_not_of("-0123456789") == std::string_view::npos;
}

bool FitsText(std::string_view example, std::string_view text) {
    while (!example.empty()) {
        std::string_view expected = example.substr(0, 1);
        std::string_view found = text.substr(0, 1);
        if (expected == "{") {
            expected = example.substr(0, example.find('}') + 1);
            found = text.substr(0, text.find_first_of("/?&"));
            if (found.empty() || (IsNumber(expected.substr(1, expected.size() - 2)) && !IsNumber(found))) {
                return false;
            }
        } else if (expected != found) {
            return false;
        }
        example.remove_prefix(expected.size());
        text.remove_prefix(found.size());
    }
    return text.empty();
}

/// Null in an example stands for any value that is absent.
bool FitsJson(const Json& example, const Json& value) {
    if (value.is_null() || (example.is_number() && value.is_number())) {
        return true;
    }
    if (example.type() != value.type()) {
        return false;
    }
    if (example.is_array()) {
        return std::ranges::all_of(value, [&](const Json& element) { return FitsJson(example.at(0), element); });
    }
    if (!example.is_object() || example.empty()) {
        return true;
    }
    std::size_t known = 0;
    for (const auto& [key, member] : example.items()) {
        const bool isOptional = key.ends_with('?');
        const auto found = value.find(isOptional ? key.substr(0, key.size() - 1) : key);
        if (found == value.end() ? !isOptional : !FitsJson(member, *found)) {
            return false;
        }
        known += found != value.end() ? 1 : 0;
    }
    return known == value.size();
}

std::string MethodAndTarget(const HttpRequest& request) {
    return request.Method + " " + request.Path + (request.Query.empty() ? "" : "?" + request.Query);
}

}  // namespace

std::string Example::Line() const {
    const std::string request = std::regex_replace(Request, std::regex("[{}]"), "");
    return Body.empty()
               ? request
               : request + " " +
                     std::regex_replace(nlohmann::ordered_json::parse(Body).dump(), std::regex("\\?\":"), "\":");
}

bool Example::IsFor(const HttpRequest& request) const {
    return FitsText(std::string_view(Request).substr(0, Request.find('?')), request.Method + " " + request.Path);
}

bool Example::Fits(const HttpRequest& request) const {
    return FitsText(Request, MethodAndTarget(request)) && Body.empty() == request.Body.empty() &&
           (Body.empty() || FitsJson(Json::parse(Body), Json::parse(request.Body)));
}

std::vector<Example> ReadExamples(const std::string& text) {
    std::vector<Example> examples;
    std::istringstream lines(text);
    for (std::string line; std::getline(lines, line);) {
        std::istringstream words(line);
        std::string method, target, body;
        if (!line.starts_with('#') && words >> method >> target) {
            std::getline(words >> std::ws, body);
            examples.push_back({method.append(" ").append(target), body});
        }
    }
    return examples;
}

std::string LineOf(const HttpRequest& request) {
    return MethodAndTarget(request) + (request.Body.empty() ? "" : " " + request.Body);
}

}  // namespace zorna::practice
