#pragma once
#include <pugixml.hpp>

#include "play/Round.h"

namespace localserver {

// The format of rounds in the server's sample data and saved state.
void WriteRound(const Round& round, pugi::xml_node node);
std::optional<Round> ReadRound(pugi::xml_node node);  // nullopt without holes or with an invalid current hole

}  // namespace localserver
