#pragma once
#include "game/GameServer.h"

// What a stroke uses up, and what the reply says is left: the ball, its effect, and the helpers that count strokes.
enum class BallFate { Rolled, Struck, Lost, LostButFound, OfRange };  // a range has balls of its own
void WearEquipment(GameCall& call, BallFate fate, pugi::xml_node response);
