#include "benchmarks/hours/LiveObjects.h"

#include <private/qhooks_p.h>
#include <QObject>
#include <mutex>
#include <unordered_set>

namespace zorna {
namespace {

struct Register {
    std::mutex Guard;
    std::unordered_set<const QObject*> Objects;
};

/// It outlives everything.
Register& All() {
    static auto& all = *new Register;
    return all;
}

void Add(QObject* object) {
    const std::scoped_lock lock(All().Guard);
    All().Objects.insert(object);
}

void Remove(QObject* object) {
    const std::scoped_lock lock(All().Guard);
    All().Objects.erase(object);
}

}  // namespace

void LiveObjects::Follow() {
    qtHookData[QHooks::AddQObject] = reinterpret_cast<quintptr>(&Add);
    qtHookData[QHooks::RemoveQObject] = reinterpret_cast<quintptr>(&Remove);
}

std::map<std::string, int> LiveObjects::ByType() {
    const std::scoped_lock lock(All().Guard);
    std::map<std::string, int> counts;
    for (const QObject* object : All().Objects) {
        const std::string name = object->metaObject()->className();
        ++counts[name.substr(0, name.find("_QML"))];
    }
    return counts;
}

}  // namespace zorna
