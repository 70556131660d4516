#pragma once

#include <functional>
#include <memory>
#include <optional>
#include <vector>

#include "core/container/TypeKey.h"

namespace zorna::detail {

class Bindings;

/// What one parameter asks for: the shared object of a type, or a new one of its own.
struct Need {
    TypeKey type = nullptr;
    bool isOwn = false;
};
using Needs = std::vector<Need>;
/// Writes a need into its slot. Not inline: hundreds of plain stores in a row cost the optimizer half a minute.
bool Note(Need& slot, Need need);

using Factory = std::function<std::shared_ptr<void>(Bindings&)>;

/// How an object is made, and the object once it is.
struct Binding {
    TypeKey type = nullptr;
    Needs needs;
    Factory make;
    std::function<void(Bindings&, void*)> onMade;
    std::shared_ptr<void> object;
    std::optional<int> startOrder;
    /// Whoever needs the object gets a new one.
    bool isTransient = false;
    bool isBeingMade = false;
    bool isChecked = false;
};

/// What the container knows without knowing any type: the part of it that is compiled once.
class Bindings {
public:
    using Cast = void* (*)(void*);

    explicit Bindings(Bindings* parent)
        : m_parent(parent) {}
    Bindings(const Bindings&) = delete;
    Bindings& operator=(const Bindings&) = delete;
    ~Bindings();

    Binding& Add(TypeKey type, Needs needs, Factory make);
    /// Adds a binding with plain functions, which compile several times faster than a factory of each type.
    Binding& Add(TypeKey type, Needs needs, void* (*construct)(Bindings&), void (*destroy)(void*));
    /// Lets a binding answer to one more type; `cast` turns the object's address into that type's.
    void AddType(TypeKey type, Binding& binding, Cast cast);
    void Start();

    /// Fails unless everything that the consumer needs is bound.
    void Check(TypeKey consumer, const Needs& needs);
    void* Shared(TypeKey type, TypeKey consumer = nullptr);
    std::shared_ptr<void> Own(TypeKey type);

private:
    struct Entry {
        TypeKey type;
        Binding* binding;
        Cast cast;
        Bindings* home;
    };
    using Path = std::vector<const Binding*>;

    const Entry* Find(TypeKey type) const;
    const Entry& Find(const Need& need, TypeKey consumer) const;
    void Check(Binding& binding, Path& path);
    std::shared_ptr<void> Make(const Binding& binding);

    Bindings* m_parent;
    std::vector<std::unique_ptr<Binding>> m_bindings;
    std::vector<Entry> m_entries;
    std::vector<Binding*> m_made;
    bool m_isStarted = false;
};

}  // namespace zorna::detail
