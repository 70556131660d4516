#include <QResource>

extern "C" const unsigned char ZORNA_RESOURCES[];

namespace {
const bool kAreThere = QResource::registerResource(ZORNA_RESOURCES);
}
