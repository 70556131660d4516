#include "api/requests/PublishOrder.h"

#include "core/results/IErrorToast.h"

namespace zorna {

void TellUnheard(Localizable problem, std::function<bool()> isHeard) {
    FrameLoop::Current().AtEndOfNextFrame([problem = std::move(problem), isHeard = std::move(isHeard)] {
        if (!isHeard()) {
            IErrorToast::TellError(problem);
        }
    });
}

}  // namespace zorna
