#pragma once

#include "practice/endpoints/Example.h"

namespace zorna::practice {

/// Every request that the client can send to the game server. One endpoint may have several examples.
const std::vector<Example>& Catalogue();

/// Refuses a request that the catalogue knows in another form only.
void RequireCatalogueForm(const HttpRequest& request);

}  // namespace zorna::practice
