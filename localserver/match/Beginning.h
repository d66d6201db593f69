#pragma once
#include "match/Match.h"
#include "rooms/Room.h"

namespace localserver {

// Gives every active player in the room a seat and a copy of the round, and charges the agreed stakes.
std::shared_ptr<Match> SeatEverybody(GameCall& call, const Room& room, const Fields& name, const Round& round);

pugi::xml_node FindCoinPool(const pugi::xml_document& pools, const std::string& entryFee);
pugi::xml_document LoadCoinPools(const World& world);
void DescribeTeams(const Match& match, pugi::xml_node response);

}  // namespace localserver
