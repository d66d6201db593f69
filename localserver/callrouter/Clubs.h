#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"
#include "http/Http.h"

// Answers the methods about clubs; false: it is none of them.
bool FillClubs(World& world, const std::string& method, const Fields& form, pugi::xml_node result);
