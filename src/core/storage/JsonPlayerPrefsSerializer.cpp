#include "core/storage/JsonPlayerPrefsSerializer.h"

#include <stdexcept>

#include "core/logging/CrashHandler.h"
#include "core/storage/IPreferences.h"

namespace zorna {

std::string JsonPlayerPrefsSerializer::Text() const { return m_preferences.Get<std::string>(m_fileName); }

void JsonPlayerPrefsSerializer::Store(std::optional<std::string> text) const {
    if (text) {
        m_preferences.Set(m_fileName, *std::move(text));
    } else {
        ReportUnreadable("the new value is no JSON");
    }
}

void JsonPlayerPrefsSerializer::SetAside(const std::string& text) const {
    std::string name = m_fileName + ".damaged";
    while (m_preferences.Has(name)) {
        name += '+';
    }
    m_preferences.Set(name, text);
}

void JsonPlayerPrefsSerializer::ReportUnreadable(const std::string& problem) const {
    CrashHandler::CaptureException(
        std::make_exception_ptr(std::runtime_error("the preference " + m_fileName + ": " + problem)));
}

}  // namespace zorna
