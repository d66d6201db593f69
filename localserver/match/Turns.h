#pragma once
#include "game/GameServer.h"
#include "match/Match.h"

// How a turn begins and ends, whatever has ended it.

// Throws GameError when the call is about another hole than the one that is played: the client lacks an answer.
void RequireCurrentHole(const std::string& meant, const Round& round);

// The caller's seat on their own turn; throws GameError when it is too late. None for who plays alone.
Seat* SeatOnTurn(GameCall& call);

// Fills in what has changed: everybody's scores, what is complete, who is next. Then goes on to the next turn.
void EndTurn(GameCall& call, Match& match, const Seat& active, pugi::xml_node update);

// Tells the update as an event of the actor, and ends the game when it says so.
void Announce(GameCall& call, Match& match, int code, int actor, const pugi::xml_node& update,
              const Player* except = nullptr, EndReason reason = EndReason::Regular);

// Tells everybody the event that an update belongs to, which may have ended the game.
void TellAndGoOn(GameCall& call, Match& match, const pugi::xml_document& event, EndReason reason,
                 const Player* except = nullptr);

void SendAway(Match& match, Seat& seat);  // with their partner
void EndMatch(GameCall& call, Match& match, EndReason reason);
void BeginMatch(GameCall& call, std::shared_ptr<Match> match, const pugi::xml_node& setup);

// The next shot begins once nobody has to be waited for.
void ReportLoaded(GameCall& call, Match& match, Seat& seat);
void StartShotOnceLoaded(Match& match);
bool IsAwaited(const Match& match, const Seat& seat);
bool HasLoadedForTooLong(const Match& match);
void TimeOut(GameCall& call, Match& match, Seat& seat);  // of the player whose turn it is
