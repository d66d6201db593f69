#pragma once
#include "game/GameServer.h"
#include "play/Round.h"
#include "play/Swing.h"

Flight FlyFor(GameCall& call, const Round& round, const Swing& swing);  // what would come of it
void GoOnAlone(GameCall& call, Round& round, pugi::xml_node response);  // tells the scores, and goes to the next hole
void LetClockRunOut(GameCall& call, Round& round);                      // of a tournament
void PlayStroke(GameCall& call, Round& round, const Swing& swing, pugi::xml_node response);
void DescribeSwing(const Swing& swing, pugi::xml_node shot);  // for the others, who see the stroke as it was meant

// A ball from a bay, and where it comes to rest: at `end`, if that is settled. The next one is hit from the same place.
Vec2 HitFromBay(GameCall& call, Round& round, const Swing& swing, std::optional<Vec2> end, pugi::xml_node response);
