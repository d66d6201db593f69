#pragma once
#include "game/GameServer.h"
#include "play/Round.h"
#include "play/Swing.h"

Flight FlyFor(GameCall& call, const Round& round, const Swing& swing);  // what would come of it
void PlayStroke(GameCall& call, Round& round, const Swing& swing, pugi::xml_node response);
