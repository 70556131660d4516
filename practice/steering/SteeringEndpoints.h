#pragma once

#include "practice/endpoints/Endpoint.h"

namespace zorna::practice {

class Steering;

/// The steering for other processes.
std::vector<EndpointOf<Steering>> SteeringEndpoints();

}  // namespace zorna::practice
