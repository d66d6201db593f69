#include "play/game/GameLogic.h"

#include "core/session/SessionLogic.h"

bool GameLogic::HasGameSession() { return SessionLogic::InGame(); }
