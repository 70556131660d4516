#pragma once

#include <string>

#include "core/json/Json.h"

namespace zorna {

class IPreferences;

/// A whole record under one key of the preferences, as JSON.
class JsonPlayerPrefsSerializer {
public:
    JsonPlayerPrefsSerializer(IPreferences& preferences, std::string fileName)
        : m_preferences(preferences)
        , m_fileName(std::move(fileName)) {}

    /// Stores the record. If the text that was there is no T, that is kept under a name of its own.
    template <class T>
    void Serialize(const T& value) const {
        if (const std::string text = Text(); !text.empty() && !FromJson<T>(text)) {
            SetAside(text);
        }
        Store(ToJson(value));
    }
    /// Reads the record. Without one, or when the text cannot be read, which is reported, this is an empty T.
    template <class T>
    T Deserializer() const {
        const std::string text = Text();
        std::string problem;
        auto value = text.empty() ? T() : FromJson<T>(text, &problem);
        if (!value) {
            ReportUnreadable(problem);
        }
        return std::move(value).value_or(T());
    }

private:
    std::string Text() const;
    void Store(std::optional<std::string> text) const;
    void SetAside(const std::string& text) const;
    void ReportUnreadable(const std::string& problem) const;

    IPreferences& m_preferences;
    const std::string m_fileName;
};

}  // namespace zorna
