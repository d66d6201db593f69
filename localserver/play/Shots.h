#pragma once
#include "game/GameServer.h"
#include "play/Round.h"
#include "play/Swing.h"

namespace localserver {

Flight FlyFor(GameCall& call, const Round& round, const Swing& swing);  // only computes the flight
void FinishSoloTurn(GameCall& call, Round& round,
                    pugi::xml_node response);        // tells the scores, and goes to the next hole
void PenalizeTimeout(GameCall& call, Round& round);  // of a tournament
void PlayStroke(GameCall& call, Round& round, const Swing& swing, pugi::xml_node response);
void DescribeSwing(const Swing& swing, pugi::xml_node shot);  // so that the other clients can show the swing

// Hits a ball from a bay of the range and returns where it comes to rest: at `end`, if given. The player's lie stays
// the same.
Vec2 HitFromBay(GameCall& call, Round& round, const Swing& swing, std::optional<Vec2> end, pugi::xml_node response);

}  // namespace localserver
