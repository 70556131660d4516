#include "practice/game/planets/Yields.h"

#include <cmath>
#include <string_view>

namespace zorna::practice {
namespace {

struct Storage {
    std::string_view Resource;
    int Building;
    double First;
    double Growth;
    double Step;  ///< capacities are multiples of it
};
constexpr Storage kStorages[] = {
    {"metal", 22, 10840, 1.607, 5000},
    {"crystal", 23, 10840, 1.607, 5000},
    {"deuterium", 24, 10840, 1.607, 5000},
    {"population", 0, 2080, 1.2, 10},
    {"food", 0, 68, 1.2, 10},
};

const Storage* Find(std::string_view resource) {
    for (const Storage& storage : kStorages) {
        if (storage.Resource == resource) {
            return &storage;
        }
    }
    return nullptr;
}

}  // namespace

double Yield::At(std::int64_t level) const {
    const auto levels = static_cast<double>(level);
    return Growth == 1 ? First * levels : First * (std::pow(Growth, levels) - 1) / (Growth - 1);
}

const std::vector<Yield>& Productions() {
    static const std::vector<Yield> all{
        {1, "metal", 275, 1.12},
        {2, "crystal", 220, 1.12},
        {3, "deuterium", 165, 1.12},
        {4, "energy", 64, 1.1},
        {12, "energy", 43, 1.2},
        {212, "energy", 33, 1},
        {11102, "food", 20, 1.2},
        {12102, "food", 20, 1.2},
        {13102, "food", 20, 1.2},
        {14102, "food", 20, 1.2},
    };
    return all;
}

const std::vector<Yield>& Consumptions() {
    static const std::vector<Yield> all{
        {1, "energy", 35, 1.1},
        {2, "energy", 35, 1.1},
        {3, "energy", 70, 1.1},
        {12, "deuterium", 16, 1.2},
        {217, "energy", 1, 1},
    };
    return all;
}

double CapacityAt(const char* resource, std::int64_t level) {
    const Storage* storage = Find(resource);
    if (!storage) {
        return 0;
    }
    const double room = storage->First * std::pow(storage->Growth, static_cast<double>(level));
    return std::round(room / storage->Step) * storage->Step;
}

int StorageOf(const char* resource, int lifeform) {
    const Storage* storage = Find(resource);
    if (!storage || storage->Building != 0) {
        return storage ? storage->Building : 0;
    }
    return storage->Resource == "food" ? FarmOf(lifeform) : HomesOf(lifeform);
}

}  // namespace zorna::practice
