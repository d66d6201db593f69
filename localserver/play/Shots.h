#pragma once
#include "game/GameServer.h"
#include "play/Round.h"
#include "play/Swing.h"

Flight FlyFor(GameCall& call, const Round& round, const Swing& swing);  // what would come of it
void GoOnAlone(GameCall& call, Round& round, pugi::xml_node response);  // tells the scores, and goes to the next hole
void LetClockRunOut(GameCall& call, Round& round);                      // of a tournament
void PlayStroke(GameCall& call, Round& round, const Swing& swing, pugi::xml_node response);
