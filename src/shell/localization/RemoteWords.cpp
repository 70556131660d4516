#include "shell/localization/RemoteWords.h"

#include <map>

#include "core/localization/WordTables.h"
#include "core/storage/ReadFile.h"
#include "shell/content-update/ContentStore.h"
#include "shell/platform/Background.h"

namespace zorna {

Task<> UseRemoteWords(const ContentStore& content, std::stop_token token) {
    const auto texts = std::make_shared<std::map<std::string, std::string>>();
    std::map<std::string, std::filesystem::path> files;
    for (const std::string& language : WordTables::Languages()) {
        if (auto path = content.Find("words/" + language + ".txt")) {
            files.emplace(language, *std::move(path));
        }
    }
    co_await InBackground(
        [texts, files = std::move(files)] {
            for (const auto& [language, path] : files) {
                texts->emplace(language, ReadFile(path.string()).value_or(""));
            }
        },
        std::move(token));
    for (const auto& [language, lines] : *texts) {
        WordTables::Renew(language, lines);
    }
}

}  // namespace zorna
