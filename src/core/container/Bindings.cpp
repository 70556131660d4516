#include "core/container/Bindings.h"

#include <algorithm>
#include <stdexcept>
#include <utility>

namespace zorna::detail {
namespace {

[[noreturn]] void Fail(const std::string& message) { throw std::logic_error(message); }

/// Finds services that need each other in a ring: they can still do so when they ask the container by themselves while
/// they are made.
struct Making {
    explicit Making(Binding& made)
        : binding(made) {
        if (std::exchange(binding.isBeingMade, true)) {
            Fail(NameOf(binding.type) + " is needed while it is being made");
        }
    }
    Making(const Making&) = delete;
    Making& operator=(const Making&) = delete;
    ~Making() { binding.isBeingMade = false; }
    Binding& binding;
};

}  // namespace

bool Note(Need& slot, Need need) {
    slot = need;
    return true;
}

Bindings::~Bindings() {
    while (!m_made.empty()) {
        Binding& last = *m_made.back();
        m_made.pop_back();
        last.object.reset();
    }
}

Binding& Bindings::Add(TypeKey type, Needs needs, Factory make) {
    if (m_isStarted) {
        Fail(NameOf(type) + " is bound after the start");
    }
    const auto& binding = m_bindings.emplace_back(std::make_unique<Binding>());
    binding->type = type;
    binding->needs = std::move(needs);
    binding->make = std::move(make);
    AddType(type, *binding, [](void* object) { return object; });
    return *binding;
}

Binding& Bindings::Add(TypeKey type, Needs needs, void* (*construct)(Bindings&), void (*destroy)(void*)) {
    return Add(type, std::move(needs),
        [construct, destroy](Bindings& bindings) { return std::shared_ptr<void>(construct(bindings), destroy); });
}

void Bindings::AddType(TypeKey type, Binding& binding, Cast cast) {
    if (std::ranges::find(m_entries, type, &Entry::type) != m_entries.end()) {
        Fail(NameOf(type) + " is bound twice");
    }
    m_entries.push_back({type, &binding, cast, this});
}

void Bindings::Start() {
    Path path;
    std::vector<Binding*> starting;
    for (const auto& binding : m_bindings) {
        Check(*binding, path);
        if (binding->startOrder) {
            starting.push_back(binding.get());
        }
    }
    m_isStarted = true;
    std::ranges::stable_sort(starting, {}, [](const Binding* binding) { return *binding->startOrder; });
    for (const Binding* binding : starting) {
        Shared(binding->type);
    }
}

void Bindings::Check(TypeKey consumer, const Needs& needs) {
    for (const Need& need : needs) {
        Find(need, consumer);
    }
}

void* Bindings::Shared(TypeKey type, TypeKey consumer) {
    const Entry entry = Find({type, false}, consumer);
    Binding& binding = *entry.binding;
    if (!binding.object) {
        const Making making(binding);
        binding.object = entry.home->Make(binding);
        entry.home->m_made.push_back(&binding);
    }
    return entry.cast(binding.object.get());
}

std::shared_ptr<void> Bindings::Own(TypeKey type) {
    const Entry entry = Find({type, true}, nullptr);
    const auto object = entry.home->Make(*entry.binding);
    return {object, entry.cast(object.get())};
}

std::shared_ptr<void> Bindings::Make(const Binding& binding) {
    auto object = binding.make(*this);
    if (!object) {
        Fail("the factory of " + NameOf(binding.type) + " made nothing");
    }
    if (binding.onMade) {
        binding.onMade(*this, object.get());
    }
    return object;
}

const Bindings::Entry* Bindings::Find(TypeKey type) const {
    const auto found = std::ranges::find(m_entries, type, &Entry::type);
    if (found != m_entries.end()) {
        return &*found;
    }
    return m_parent != nullptr ? m_parent->Find(type) : nullptr;
}

const Bindings::Entry& Bindings::Find(const Need& need, TypeKey consumer) const {
    const Entry* entry = Find(need.type);
    if (entry != nullptr && entry->binding->isTransient == need.isOwn) {
        return *entry;
    }
    const std::string name = NameOf(need.type);
    const std::string who = consumer != nullptr ? NameOf(consumer) + " needs " : "somebody asked for ";
    if (entry == nullptr) {
        Fail(who + name + ", but nothing is bound to it");
    }
    Fail(who + (need.isOwn ? "a " + name + " of its own, but there is one for all: take " + name + "&"
                           : "the one " + name + ", but everybody gets a new one: take std::shared_ptr<" + name + ">"));
}

void Bindings::Check(Binding& binding, Path& path) {
    if (binding.isChecked) {
        return;
    }
    if (auto ring = std::ranges::find(path, &binding); ring != path.end()) {
        std::string names;
        for (; ring != path.end(); ++ring) {
            names += NameOf((*ring)->type) + " needs ";
        }
        Fail("none of these can be made first: " + names + NameOf(binding.type));
    }
    path.push_back(&binding);
    for (const Need& need : binding.needs) {
        const Entry& entry = Find(need, binding.type);
        entry.home->Check(*entry.binding, path);
    }
    path.pop_back();
    binding.isChecked = true;
}

}  // namespace zorna::detail
