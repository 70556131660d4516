#pragma once

#include <memory>
#include <vector>

#include "core/streams/ReactiveProperty.h"
#include "shell/dialogs/INavigation.h"

namespace zorna {

class BaseHeader;

/// The panels that are on screen, in the form of one scene.
class IPanelItem {
public:
    virtual ~IPanelItem() = default;
    virtual bool IsEmpty() const = 0;
    /// Whether the panel is among those shown.
    virtual bool Contains(PanelEnum panel) const = 0;
    virtual bool Equals(const IPanelItem& other) const = 0;
};

/// An `IPanelItem` that compares by value.
class PanelItem {
public:
    explicit PanelItem(std::shared_ptr<const IPanelItem> item)
        : m_item(std::move(item)) {}
    bool IsEmpty() const { return m_item->IsEmpty(); }
    bool Contains(PanelEnum panel) const { return m_item->Contains(panel); }
    const IPanelItem& operator*() const { return *m_item; }
    bool operator==(const PanelItem& other) const { return m_item->Equals(*other.m_item); }

private:
    std::shared_ptr<const IPanelItem> m_item;
};

/// Opens the screens of a scene by their ids and knows the way back.
class IPanelControl : public INavigation {
public:
    /// The header of the panels that are shown, if they have one.
    virtual BaseHeader* Header() const = 0;
    virtual const ReactiveProperty<PanelItem>& CurrentSubPanelType() const = 0;
    virtual void ClearGoBackTargets() = 0;
    /// Closes the top modal or what stands open in the screen; with neither, returns to the screen before.
    virtual void GoBack() = 0;
    /// Closes a screen whose work is done: at once, or when what the player has opened over it is closed. Does nothing
    /// when another one is in front.
    virtual void Leave(PanelEnum screen) = 0;
    /// Opens `next` if the player is on one of the finished screens, which cannot stay or whose work is done. No step
    /// leads back into them. A player who has left them by then stays where he is.
    virtual void GoOn(std::vector<PanelEnum> finished, PanelEnum next) = 0;
};

}  // namespace zorna
