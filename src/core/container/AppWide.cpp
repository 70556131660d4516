#include "core/container/AppWide.h"

#include <stdexcept>

namespace zorna {

void detail::ThrowNoCurrent(TypeKey type) { throw std::logic_error("there is no " + NameOf(type) + " yet"); }

}  // namespace zorna
