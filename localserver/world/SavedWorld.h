#pragma once
#include <pugixml.hpp>

#include "World.h"

namespace localserver {

void WriteAccount(const Player& player, pugi::xml_node account);  // without separately stored parts

// Reads both versions of the file that `WorldFile` writes. Returns false if the document is neither.
bool ReadSavedWorld(World& world, const pugi::xml_document& document);

}  // namespace localserver
