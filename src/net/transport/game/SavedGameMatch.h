#pragma once
#include "net/records/SavedGame.h"
#include "state/game/GameSession.h"

// Whether a game that the server has saved is the one being played.
bool IsSameGame(const GameSession& session, const SavedGame& saved);
bool IsSameMultiplayerGame(const GameSession& session, const SavedMultiplayerGame& saved);
