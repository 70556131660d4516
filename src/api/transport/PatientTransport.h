#pragma once

#include "api/transport/ITransport.h"

namespace zorna {

class INetworkReachability;
class ServerContact;

/// Sends a read whose connection breaks again, before it counts as lost; in the game it waits until the network and the
/// server are back. A write goes out once: the server may have carried it out.
class PatientTransport final : public ITransport {
public:
    PatientTransport(ITransport& network, const INetworkReachability& reachability, ServerContact& contact)
        : m_network(network)
        , m_reachability(reachability)
        , m_contact(contact) {}

    Task<std::shared_ptr<TransportAnswer>> Send(
        std::shared_ptr<const RequestMessage> request, std::string address, std::stop_token token) override;

private:
    bool IsOffline() const;
    Task<> Connection(std::stop_token token) const;
    Task<> Server(std::stop_token token) const;

    ITransport& m_network;
    const INetworkReachability& m_reachability;
    ServerContact& m_contact;
};

}  // namespace zorna
