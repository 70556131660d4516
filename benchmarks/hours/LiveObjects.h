#pragma once

#include <map>
#include <string>

/// Which of Qt's objects are alive, with all items and looks among them.
namespace zorna::LiveObjects {

/// From now on they are counted.
void Follow();
std::map<std::string, int> ByType();

}  // namespace zorna::LiveObjects
