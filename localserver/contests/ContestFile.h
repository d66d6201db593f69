#pragma once
#include <memory>

#include "contests/Contest.h"

namespace localserver {

class World;

void WriteContest(const Contest& contest, pugi::xml_node node);
void ReadContest(World& world, const pugi::xml_node& node);

}  // namespace localserver
