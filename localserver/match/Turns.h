#pragma once
#include "game/GameServer.h"
#include "match/Match.h"

namespace localserver {

// How a turn begins and ends, whatever has ended it.

// Throws GameError if the request is about another hole than the current one, because the client has missed a reply.
void RequireCurrentHole(const std::string& meant, const Round& round);

// The caller's seat; throws GameError if it isn't their turn any more. Null in a single-player round.
Seat* SeatOnTurn(GameCall& call);

// Adds the scores, what is complete and who is next to `update`. Then goes on to the next turn.
void EndTurn(GameCall& call, Match& match, const Seat& active, pugi::xml_node update);

// Sends the update as an event of the actor, and ends the game if it is over.
void Announce(GameCall& call, Match& match, int code, int actor, const pugi::xml_node& update,
              const Player* except = nullptr, EndReason reason = EndReason::Regular);

// Sends the event to all players. Then ends the game if it is over, or announces the next turn.
void BroadcastAndAdvance(GameCall& call, Match& match, const pugi::xml_document& event, EndReason reason,
                         const Player* except = nullptr);

void SendAway(Match& match, Seat& seat);  // with their partner
void EndMatch(GameCall& call, Match& match, EndReason reason);
void BeginMatch(GameCall& call, std::shared_ptr<Match> match, const pugi::xml_node& setup);

// The next shot begins once all awaited clients have loaded it.
void ReportLoaded(GameCall& call, Match& match, Seat& seat);
void StartShotOnceLoaded(Match& match);
bool IsAwaited(const Match& match, const Seat& seat);
bool HasLoadedForTooLong(const Match& match);
void TimeOut(GameCall& call, Match& match, Seat& seat);  // of the player whose turn it is

}  // namespace localserver
