#pragma once

namespace zorna {

/// A screen as what stands inside it finds it, without knowing the way there:
///
///     class GalaxyPanel : public BaseSubPanel, public IPanelContainer<GalaxyPanel> { ... };
///     auto* galaxy = TransformExtensions::GetComponentInRealParent<IPanelContainer<GalaxyPanel>>(slot)->Inner();
template <class T>
class IPanelContainer {
public:
    virtual ~IPanelContainer() = default;
    /// Nothing when the screen is of another type.
    T* Inner() { return dynamic_cast<T*>(this); }
};

}  // namespace zorna
