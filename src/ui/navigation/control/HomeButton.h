#pragma once

#include "ui/kit/buttons/Pressable.h"

namespace zorna {

/// Leads to the home world, from wherever it stands.
class HomeButton : public Pressable {
    Q_OBJECT
    QML_ELEMENT

public:
    using Pressable::Pressable;

protected:
    void OnButtonClicked() override;
};

}  // namespace zorna
