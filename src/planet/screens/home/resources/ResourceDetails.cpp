#include "planet/screens/home/resources/ResourceDetails.h"

#include <algorithm>
#include <cmath>

#include "core/enums/Resources.h"
#include "core/formatting/Dates.h"
#include "core/formatting/Numbers.h"
#include "planet/models/ResourcesModel.h"
#include "planet/screens/home/resources/ResourceTexts.h"

namespace zorna {
namespace {

const ToneText kNothing{"-", Tone::Quiet};

/// The number of people in a tier. Tiers without a share of their own may use any number, and show none.
ToneText Tier(double amount) { return amount < 1e18 ? ResourceTexts::Detail(std::floor(amount)) : kNothing; }

ToneText Toned(ToneText text, Tone tone) {
    text.Tone = tone;
    return text;
}

}  // namespace

ResourceDetails::ResourceDetails(
    const ResourcesModel& resources, ResourceType type, bool isInhabited, const std::string& pause) {
    const auto& resource = resources.GetResource(type)->Value();
    if (!resource) {
        return;
    }
    if (type == ResourceType::Population) {
        DescribePopulation(resources, isInhabited);
        return;
    }
    if (type == ResourceType::Food) {
        DescribeFood(resources, isInhabited, pause);
        return;
    }
    const bool isEnergy = type == ResourceType::Energy;
    ShowAmount(
        ResourceTexts::Detail(resource->Amount, isEnergy ? ResourceTexts::kNoCapacity : resource->StorageCapacity));
    Add("ResourcePanel.Production", ResourceTexts::Production(*resource));
    if (isEnergy) {
        Add("ResourcePanel.Consumption", ResourceTexts::Consumption(resource->Consumption));
    } else {
        ShowStorage(resource->Amount, resource->StorageCapacity, resource->SafeCapacity);
    }
}

void ResourceDetails::DescribePopulation(const ResourcesModel& resources, bool isInhabited) {
    const Resource& population = *resources.Population().Value();
    const LifeformProduction& life = resources.Production();
    const auto ifInhabited = [isInhabited](const ToneText& text) { return isInhabited ? text : kNothing; };
    const double people = population.Amount;
    ShowAmount(ifInhabited(ResourceTexts::Detail(people, population.StorageCapacity)));
    if (isInhabited) {
        ShowStorage(people, population.StorageCapacity, population.SafeCapacity);
    }
    const auto any = [](double value, Tone tone) {
        return Toned(ResourceTexts::Detail(value), value > 0 ? tone : Tone::Quiet);
    };
    ToneText growth = ResourceTexts::Detail(population.Growth ? population.Growth->Rate : 0, -1, 3);
    growth.Text = "±" + growth.Text;
    Add("ResourcePanel.TierTwo", ifInhabited(Tier(resources.T2LifeFormAmount())));
    Add("ResourcePanel.TierThree", ifInhabited(Tier(resources.T3LifeFormAmount())));
    Add("ResourcePanel.Satisfied", ifInhabited(any(life.SustainableAmount(), Tone::Good)));
    Add("ResourcePanel.Hungry", ifInhabited(any(life.Starving(), Tone::Bad)));
    Add("ResourcePanel.Growth", ifInhabited(growth));
}

void ResourceDetails::DescribeFood(const ResourcesModel& resources, bool isInhabited, const std::string& pause) {
    const Resource& stock = *resources.Food().Value();
    const LifeformProduction& life = resources.Production();
    const double food = stock.Amount;
    ShowAmount(ResourceTexts::Detail(food, stock.StorageCapacity));
    ShowStorage(food, stock.StorageCapacity, stock.SafeCapacity);
    if (stock.SafeCapacity <= 0) {
        // Of food the player reads this only where there is some.
        m_safe.clear();
    }
    if (!isInhabited) {
        for (const char* key :
            {"ResourcePanel.OverProduction", "ResourcePanel.FoodConsumption", "ResourcePanel.ConsumedIn"}) {
            Add(key, kNothing);
        }
        return;
    }
    const std::string lasting = FormatTimeSpan(life.TimeWithSupplies());
    Add("ResourcePanel.OverProduction",
        life.OverProduction() > 0 ? ToneText{FormatNumberAbbreviated(life.OverProduction(), true, 2), Tone::Good}
                                  : kNothing);
    Add("ResourcePanel.FoodConsumption", ResourceTexts::Detail(life.FoodConsumption(), 1, 2));
    Add("ResourcePanel.ConsumedIn", !pause.empty() ? ToneText{pause} : lasting.empty() ? kNothing : ToneText{lasting});
}

void ResourceDetails::ShowAmount(const ToneText& amount) {
    m_amount = QString::fromStdString(amount.Text);
    m_tone = amount.Tone;
}

void ResourceDetails::ShowStorage(double value, double capacity, double safe) {
    // Without a storage all of it is taken.
    m_share = capacity > 0 ? std::clamp(value / capacity, 0.0, 1.0) : 1;
    m_safeShare = capacity > 0 ? std::clamp(safe / capacity, 0.0, 1.0) : 0;
    m_safe = QString::fromStdString(ResourceTexts::SafeCapacity(safe).Text);
    m_storage = QString::fromStdString(ResourceTexts::Capacity(value, capacity).Text);
}

}  // namespace zorna

#include "moc_ResourceDetails.cpp"
