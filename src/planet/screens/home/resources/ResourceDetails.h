#pragma once

#include <QVariant>

#include "planet/screens/home/texts/InfoLine.h"

namespace zorna {

class ResourcesModel;
enum class ResourceType;

/// What the player reads of a resource after a tap on it.
class ResourceDetails {
    Q_GADGET
    Q_PROPERTY(QString amount MEMBER m_amount CONSTANT)
    Q_PROPERTY(zorna::Tones::Tone tone MEMBER m_tone CONSTANT)
    /// How much of the storage is taken, and how much of it nobody can rob; from 0 to 1.
    Q_PROPERTY(double share MEMBER m_share CONSTANT)
    Q_PROPERTY(double safeShare MEMBER m_safeShare CONSTANT)
    /// The text below the line of the storage; empty without one.
    Q_PROPERTY(QString safe MEMBER m_safe CONSTANT)
    Q_PROPERTY(QString storage MEMBER m_storage CONSTANT)
    /// `InfoLine` each.
    Q_PROPERTY(QVariantList facts MEMBER m_facts CONSTANT)

public:
    ResourceDetails() = default;
    /// A player on vacation reads `pause` in place of how long the food lasts; otherwise it is empty.
    ResourceDetails(const ResourcesModel& resources, ResourceType type, bool isInhabited, const std::string& pause);

private:
    void DescribePopulation(const ResourcesModel& resources, bool isInhabited);
    void DescribeFood(const ResourcesModel& resources, bool isInhabited, const std::string& pause);
    void ShowAmount(const ToneText& amount);
    void ShowStorage(double value, double capacity, double safe);
    void Add(const char* textKey, const ToneText& text) {
        m_facts.append(QVariant::fromValue(InfoLine(textKey, text)));
    }

    QString m_amount;
    Tone m_tone = Tone::Plain;
    double m_share = -1;
    double m_safeShare = 0;
    QString m_safe;
    QString m_storage;
    QVariantList m_facts;
};

}  // namespace zorna
