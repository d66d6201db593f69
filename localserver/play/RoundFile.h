#pragma once
#include <pugixml.hpp>

#include "play/Round.h"

// A round as the server's own files hold it: those of the sample data, and what is kept from one start to the next.
void WriteRound(const Round& round, pugi::xml_node node);
std::optional<Round> ReadRound(pugi::xml_node node);  // none: no holes, or no place among them
