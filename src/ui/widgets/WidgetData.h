#pragma once

#include <memory>
#include <vector>

#include "core/container/Container.h"
#include "core/enums/Officers.h"
#include "ui/widgets/WidgetBase.h"

namespace zorna {

enum class WidgetSize : std::int32_t;

/// One kind of widget, as its feature brings it.
struct WidgetData {
    zorna::WidgetId WidgetId = zorna::WidgetId::Unknown;
    std::string_view Sprite;
    std::string_view DisplayName;
    std::string_view Description;
    std::unique_ptr<WidgetBase> (*Make)(Container& services) = nullptr;
    /// The look in which the player sets it up, if there is anything to set up.
    std::string_view ConfigTemplate{};
    /// The officer who has to be on duty for the widget to work, if any.
    StaticOfficerType Officer = StaticOfficerType::None;

    zorna::WidgetSize WidgetSize() const;
};

/// Makes a widget of a class, for the table of a feature: `MakeWidget<Diameter>`.
template <class T>
std::unique_ptr<WidgetBase> MakeWidget(Container& services) {
    return services.Instantiate<T>();
}

/// The widgets of all features, bound by the scene's container.
struct WidgetList {
    const WidgetData* Find(WidgetId id) const;

    std::vector<WidgetData> Widgets;
};

}  // namespace zorna
