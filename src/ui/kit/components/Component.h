#pragma once

#include <QQuickItem>
#include <utility>

#include "core/container/TypeKey.h"
#include "core/streams/EnableTrigger.h"

namespace zorna {

namespace detail {
class AnyService;
}

/// The base of whatever behaves on a screen. Its look is QML; what it does runs in three hooks: once when it has been
/// made, with its references filled in and its services at hand, and each time it comes into sight and leaves it. What
/// stands inside it has had its own hooks by then. Nothing is destroyed while it is shown: whoever does it hides it
/// first.
class Component : public QQuickItem, public EnableTrigger {
    Q_OBJECT
    // QML has a Component of its own.
    QML_ANONYMOUS

public:
    explicit Component(QQuickItem* parent = nullptr)
        : QQuickItem(parent) {}
#ifndef NDEBUG
    /// Logs a warning if this is destroyed while it is shown.
    ~Component() override;
#endif

    bool IsEnabledInHierarchy() const { return m_isShown; }

signals:
    /// Something that the look shows has changed: `Q_PROPERTY(bool failed MEMBER m_hasFailed NOTIFY Changed)`.
    void Changed();

protected:
    virtual void OnCreated() {}
    virtual void OnEnabled() {}
    virtual void OnDisabled() {}
    /// For the bases of screens and dialogs: their own part comes before these hooks, and nobody has to call it.
    virtual void OnBaseCreated() {}
    virtual void OnBaseEnabled() {}

    void componentComplete() override;
    void itemChange(ItemChange change, const ItemChangeData& data) override;

private:
    friend class detail::AnyService;
    void TakeServices();
    /// Called for a look that lacks a part and has been told which. No hook runs here, nor in what is being made around
    /// it, for that would end the app.
    void StandStill();
    void SetShown(bool isShown);

    /// The service that was named last; each knows the one before it.
    detail::AnyService* m_services = nullptr;
    bool m_isCreated = false;
    bool m_standsStill = false;
    bool m_isShown = false;
};

namespace detail {

/// The part of a `Service` that does not depend on its type.
class AnyService {
public:
    AnyService(const AnyService&) = delete;
    AnyService& operator=(const AnyService&) = delete;

protected:
    AnyService(Component& component, TypeKey type, TypeKey consumer)
        : m_type(type)
        , m_consumer(consumer)
        , m_next(std::exchange(component.m_services, this)) {}
    ~AnyService() = default;

    void* Get() const { return m_service; }

private:
    friend class zorna::Component;

    TypeKey m_type;
    TypeKey m_consumer;
    AnyService* m_next;
    void* m_service = nullptr;
};

}  // namespace detail

/// A service of the scene, as a member of the component that takes it: `Service<ShopController> m_shop{this};`. It is
/// there before any hook runs.
template <class T>
class Service : public detail::AnyService {
public:
    template <class C>
    explicit Service(C* component)
        : AnyService(*component, KeyOf<T>(), KeyOf<C>()) {}

    /// A plain pointer, for whoever may outlive the component.
    T* Get() const { return static_cast<T*>(AnyService::Get()); }
    operator T*() const { return Get(); }
    T* operator->() const { return Get(); }
};

}  // namespace zorna
