#include "shell/analytics/ReportOutlet.h"

#include <filesystem>
#include <fstream>

#include "api/transport/ITransport.h"
#include "core/tasks/TaskExtensions.h"
#include "shell/platform/Background.h"

namespace zorna {
namespace {

/// When the file with the reports is larger than this, a new one begins; the one before is kept.
constexpr std::uintmax_t kLargestFile = 1 << 20;

void Append(const std::filesystem::path& path, const std::string& report) {
    std::error_code error;
    std::filesystem::create_directories(path.parent_path(), error);
    if (const auto size = std::filesystem::file_size(path, error); !error && size > kLargestFile) {
        std::filesystem::rename(path, path.string() + ".old", error);
    }
    std::ofstream(path, std::ios::app) << report + '\n';
}

}  // namespace

void ReportOutlet::Send(std::string report) const {
    if (m_address.empty()) {
        FireAndForget(InBackground([path = m_file, report = std::move(report)] { Append(path, report); }));
        return;
    }
    const auto request = std::make_shared<const RequestMessage>(
        RequestMessage{.Method = "POST", .Address = m_address, .Content = std::move(report)});
    FireAndForget(m_transport.Send(request, m_address, {}));
}

}  // namespace zorna
