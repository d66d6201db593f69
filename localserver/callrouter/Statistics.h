#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"
#include "http/Http.h"

// Answers what players have done, their figures and last rounds; false: it is another question. Whoever has played has
// what `FOLDER/server/statistics.xml` says.
bool FillStatistics(World& world, const std::string& method, const Fields& form, pugi::xml_node result);
