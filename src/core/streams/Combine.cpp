#include "core/streams/Combine.h"

#include <algorithm>

namespace zorna {

Observable<bool> CombineLatestValuesIsAnyTrue(std::vector<Observable<bool>> flags) {
    return Observable<bool>::Create([flags = std::move(flags)](const Observer<bool>& observer) {
        const auto latest = std::make_shared<std::vector<std::optional<bool>>>(flags.size());
        const auto end = detail::AtCall(flags.size(), observer.OnCompleted);
        std::vector<Link> links;
        for (std::size_t i = 0; i < flags.size(); ++i) {
            const auto set = [latest, i, onNext = observer.OnNext](bool value) {
                (*latest)[i] = value;
                if (std::ranges::find(*latest, std::optional<bool>()) == latest->end()) {
                    onNext(std::ranges::find(*latest, true) != latest->end());
                }
            };
            links.push_back(flags[i].Connect(Observer<bool>{set, observer.OnError, end}));
        }
        return JoinLinks(std::move(links));
    });
}

}  // namespace zorna
