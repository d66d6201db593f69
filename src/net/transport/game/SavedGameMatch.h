#pragma once
#include "net/records/SavedGame.h"
#include "play/game/GameSession.h"

// Whether a game that the server has saved is the one being played.
bool IsSameGame(const GameSession& session, const SavedGame& saved);
bool IsSameMultiplayerGame(const GameSession& session, const SavedMultiplayerGame& saved);
