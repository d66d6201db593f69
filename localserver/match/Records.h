#pragma once
#include "game/GameServer.h"
#include "match/Match.h"

namespace localserver {

// How players have done against each other, in games of two.
void NoteResult(const World& world, const Match& match, const std::vector<int>& winners);
std::string LastOpponentOf(const Player& player);  // user id; empty: none yet
bool HavePlayedEachOther(const Player& player, const Player& other);
void DescribeRecords(GameCall& call, const Player& player, pugi::xml_node profile);  // for "GetProfile"

}  // namespace localserver
