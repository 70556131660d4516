#pragma once

#include <QVariant>

#include "core/enums/Technologies.h"
#include "ui/navigation/panels/BaseSubPanel.h"

namespace zorna {

enum class BuildTypes : std::uint8_t;

class StaticSettingsModel;
class TechnologyModel;

/// The first page of the technology book: a topic for each kind of technology.
class TechnologyBookOverview : public BaseSubPanel {
    Q_OBJECT
    QML_ELEMENT
    /// `BookTopic` each.
    Q_PROPERTY(QVariantList topics MEMBER m_topics NOTIFY TopicsChanged)

public:
    void UpdateHeader(BaseHeader& header) override;

    Q_INVOKABLE void OnTopicClicked(int topic);

signals:
    void TopicsChanged();

protected:
    void OnEnabled() override;

private:
    void ShowTopics(bool hasLifeforms);

    Service<const StaticSettingsModel> m_staticSettingsModel{this};
    Service<TechnologyModel> m_technologyModel{this};
    QVariantList m_topics;
};

/// A kind of technology, and the signs of the first ones of that kind.
class BookTopic {
    Q_GADGET
    Q_PROPERTY(QString nameKey MEMBER NameKey CONSTANT)
    /// The kind of technologies in this topic, as the server calls it.
    Q_PROPERTY(QString kind READ Kind CONSTANT)
    Q_PROPERTY(QStringList sprites MEMBER Sprites CONSTANT)

public:
    BuildTypes Types{};
    QString NameKey;
    QStringList Sprites;

private:
    QString Kind() const { return QString::fromStdString(ToEnumMemberString(Types)); }
};

}  // namespace zorna
