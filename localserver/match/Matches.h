#pragma once
#include "game/GameServer.h"
#include "match/Match.h"

namespace localserver {

// The functions that rooms and the resuming of games need.
//
// Beginning: "GameSetup" begins the match of the caller's room, under the room's game id, for all active players, who
// pay `Room::stakes`. A bot that hosts makes the same call through CallAs (Bots.h).
//
// Time: nothing happens between two requests. "GetEvents" and the replies of a room call AdvanceMatches, which checks
// the clocks and lets bots play.
//
// Interruption: after HaltMatch no clock runs, bots wait, and shots are refused. Once all players are back in their
// room, ResumeMatch continues the interrupted turn. DescribeMatch fills the reply to "ResumeMpGame" and event 112.

std::shared_ptr<Match> FindMatch(const World& world, const std::string& gameId);
std::shared_ptr<Match> FindMatchOf(const World& world, const Player& player);  // still being played, or halted
bool CountsForClub(const World& world, const Round& round);  // practice counts only if coins are at stake

void AdvanceMatches(World& world, Courses& courses);

// The other players are told and play on. Does nothing if the player is in no match.
void LeaveMatch(GameCall& call, Player& player, EndReason reason = EndReason::Forfeit);
void LeaveTogether(GameCall& call, Match& match, const std::vector<Player*>& players, EndReason reason);

void HaltMatch(Match& match);
void ResumeMatch(Match& match);
void DescribeMatch(GameCall& call, const Match& match, pugi::xml_node response);

}  // namespace localserver
