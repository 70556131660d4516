#pragma once

#include "practice/endpoints/Endpoint.h"

namespace zorna::practice {

class Steering;

/// The endpoints by which other processes steer the server.
std::vector<EndpointOf<Steering>> SteeringEndpoints();

}  // namespace zorna::practice
