#include <QResource>

extern "C" const unsigned char ZORNA_RESOURCES[];

namespace {

const struct Resources {
    Resources() { QResource::registerResource(ZORNA_RESOURCES); }
    ~Resources() { QResource::unregisterResource(ZORNA_RESOURCES); }
} kResources;

}  // namespace
