#pragma once
#include "game/GameServer.h"

// What a stroke uses up, and what the reply says is left: the ball, its effect, and the helpers that count strokes.
enum class BallFate { Rolled, Struck, Lost, LostButFound, OfRange };  // a range has balls of its own
enum class Helper { None, ForPutts, ForShots };                       // which of them has helped
void WearEquipment(GameCall& call, BallFate fate, Helper helper, pugi::xml_node response);
