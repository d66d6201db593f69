#pragma once
#include "game/GameServer.h"
#include "match/Match.h"

// What rooms and resuming need of the matches that are played.
//
// Beginning: "GameSetup" begins the match of the caller's room, under the room's game id, for all who are active there.
// They pay `Room::stakes`. Company that hosts calls it as everybody does, by CallAs (Company.h).
//
// Time: nothing happens between two calls. "GetEvents" and the replies of a room call AdvanceMatches, by which clocks
// run out and company plays.
//
// Interruption: after HaltMatch no clock runs, company waits, and shots are refused. Once all are back in their room,
// TakeUpMatch goes on with the turn that was interrupted. DescribeMatch is what "ResumeMpGame" answers and event 112
// carries.

std::shared_ptr<Match> FindMatch(const World& world, const std::string& gameId);
std::shared_ptr<Match> FindMatchOf(const World& world, const Player& player);  // that they still play; halted ones too
bool CountsForClub(const World& world, const Round& round);  // practice does only when coins are at stake

void AdvanceMatches(World& world, Courses& courses);

// The others hear of it and play on. Nothing happens when the player is in no match.
void LeaveMatch(GameCall& call, Player& player, EndReason reason = EndReason::Forfeit);
void LeaveTogether(GameCall& call, Match& match, const std::vector<Player*>& players, EndReason reason);

void HaltMatch(Match& match);
void TakeUpMatch(Match& match);
void DescribeMatch(GameCall& call, const Match& match, pugi::xml_node response);
