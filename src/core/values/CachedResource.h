#pragma once

#include <memory>
#include <string>
#include <utility>

namespace zorna {

/// Reads an asset that the app brings along; nothing when there is none. Each kind of asset says how:
/// `template <> std::shared_ptr<const QImage> LoadResource(const std::string& path) { ... }`
template <class T>
std::shared_ptr<const T> LoadResource(const std::string& path) = delete;

/// An asset that is loaded when it is first needed, and kept. One that is missing is looked for again each time.
template <class T>
class CachedResource {
public:
    explicit CachedResource(std::string resourcePath)
        : m_resourcePath(std::move(resourcePath)) {}

    const std::shared_ptr<const T>& Object() {
        if (!m_object) {
            m_object = LoadResource<T>(m_resourcePath);
        }
        return m_object;
    }

private:
    std::string m_resourcePath;
    std::shared_ptr<const T> m_object;
};

}  // namespace zorna
