#include "core/results/ResultStreams.h"

namespace zorna {
namespace {
IErrorToasts* s_current = nullptr;
}

IErrorToasts::IErrorToasts() { s_current = this; }

IErrorToasts::~IErrorToasts() {
    if (s_current == this) {
        s_current = nullptr;
    }
}

IErrorToasts* IErrorToasts::Current() { return s_current; }

}  // namespace zorna
