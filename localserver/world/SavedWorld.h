#pragma once
#include <pugixml.hpp>

#include "World.h"

void WriteAccount(const Player& player, pugi::xml_node account);  // what isn't a document of its own

// Reads what `WorldFile` has written, now or in its first version. False: it is something else.
bool ReadSavedWorld(World& world, const pugi::xml_document& document);
