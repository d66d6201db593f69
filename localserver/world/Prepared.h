#pragma once
#include <optional>
#include <pugixml.hpp>
#include <string>

#include "World.h"

namespace localserver {

// A prepared reply: FOLDER/server/PATH.xml, for players without a past FOLDER/server/newcomer/PATH.xml, or for a single
// player FOLDER/server/players/NAME/PATH.xml.
// Times are relative to now: "now+3d" becomes a number, "date+3d" a written date. "{Username}", "{UserId}" and
// "{CsUserId}" are replaced by those of the player.
std::optional<pugi::xml_document> LoadPrepared(const World& world, const Player* player, const std::string& path);

void FillTimes(pugi::xml_node node, std::int64_t now);  // replaces only the times, relative to `now`

std::string WriteDate(std::int64_t utcMilliseconds);  // "2026-12-24T18:00:00Z"; dates can be compared as texts
std::int64_t ReadDate(const char* text);

// The player's own copy of an operation's reply; changes to the copy are kept.
pugi::xml_node Kept(const World& world, Player& player, const std::string& operation);

}  // namespace localserver
