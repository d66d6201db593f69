#pragma once
#include <optional>
#include <pugixml.hpp>
#include <string>

#include "World.h"

// A reply written beforehand: FOLDER/server/PATH.xml, or for one player alone FOLDER/server/players/NAME/PATH.xml.
// For players without a past, FOLDER/server/newcomer/PATH.xml takes the place of the first.
// Its times count from now: "now+3d" becomes a number, "date+3d" a written date. "{Username}", "{UserId}" and
// "{CsUserId}" are those of who asks.
std::optional<pugi::xml_document> LoadPrepared(const World& world, const Player* player, const std::string& path);

void FillTimes(pugi::xml_node node, std::int64_t now);  // those alone, from another time

std::string WriteDate(std::int64_t utcMilliseconds);  // "2026-12-24T18:00:00Z": later ones are greater as texts
std::int64_t ReadDate(const char* text);

// What a game operation tells this player from now on: changes to it stay.
pugi::xml_node Kept(const World& world, Player& player, const std::string& operation);
