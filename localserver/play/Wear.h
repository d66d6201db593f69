#pragma once
#include "game/GameServer.h"

namespace localserver {

// Counts a stroke against the equipped ball, its effect and the stroke-limited helpers, and reports what is left.
enum class BallFate { Rolled, Struck, Lost, LostButFound, OfRange };  // OfRange: a ball of the range, not the player's
enum class Helper { None, ForPutts, ForShots };                       // the helper that the stroke has used
void WearEquipment(GameCall& call, BallFate fate, Helper helper, pugi::xml_node response);

}  // namespace localserver
