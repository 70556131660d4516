#pragma once

#include <QObject>

namespace zorna {

struct RemoteImageData;

/// A component that fetches pictures from servers and shows them.
class IRemoteImage {
public:
    virtual ~IRemoteImage() = default;
    virtual void SetImage(const RemoteImageData& image) = 0;
};

}  // namespace zorna

Q_DECLARE_INTERFACE(zorna::IRemoteImage, "zorna.IRemoteImage")
