#include "core/results/Report.h"

namespace zorna {

Localizable AnyReport::LocalizedError() const {
    if (IsSuccess()) {
        throw std::logic_error("Response succeeded, but you're trying to get an error.");
    }
    return m_held->LocalizedError();
}

void AnyReport::RequireSuccess() const {
    if (!IsSuccess()) {
        throw std::logic_error("the result is an error: " + LocalizedError().Key);
    }
}

}  // namespace zorna
