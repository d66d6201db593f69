#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"
#include "http/Http.h"

// Answers the methods about tournaments; false: it is none of them.
bool FillTournaments(World& world, const std::string& method, const Fields& form, pugi::xml_node result);
