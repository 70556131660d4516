#pragma once

#include <string>

namespace zorna {

class ITransport;

/// Where reports of one kind leave the app, a line of JSON each: to the address that the settings name, else into a
/// file on the device. Nobody waits for them, and nobody hears when one is lost.
class ReportOutlet {
public:
    ReportOutlet(ITransport& transport, std::string address, std::string file)
        : m_transport(transport)
        , m_address(std::move(address))
        , m_file(std::move(file)) {}

    void Send(std::string report) const;

private:
    ITransport& m_transport;
    std::string m_address;
    std::string m_file;
};

}  // namespace zorna
