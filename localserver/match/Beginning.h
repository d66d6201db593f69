#pragma once
#include "match/Match.h"
#include "rooms/Room.h"

// Everybody who is active in the room gets a seat and a round like this one, and pays what was agreed on.
std::shared_ptr<Match> SeatEverybody(GameCall& call, const Room& room, const Fields& name, const Round& round);

pugi::xml_node FindCoinPool(const pugi::xml_document& pools, const std::string& entryFee);
pugi::xml_document LoadCoinPools(const World& world);
void DescribeTeams(const Match& match, pugi::xml_node response);
