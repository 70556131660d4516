#pragma once

#include "ui/kit/components/Component.h"

namespace zorna {

class IGameNews;

/// A strip of the sheet that is there only while fleets are under way, and says how many.
class BasePanelResizer : public Component {
    Q_OBJECT
    QML_ELEMENT
    Q_PROPERTY(int fleets MEMBER m_fleets NOTIFY FleetsChanged)

public:
    using Component::Component;
    void InjectDependencies(const IGameNews& news) { m_news = &news; }

signals:
    void FleetsChanged();

protected:
    void OnCreated() override;

private:
    const IGameNews* m_news = nullptr;
    int m_fleets = 0;
    Lifetime m_lifetime;
};

}  // namespace zorna
