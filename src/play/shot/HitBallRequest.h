#pragma once
#include "engine/object/Object.h"

class EncryptedHitBallRequest;
struct GameSession;
struct ShotParameters;

// What the server is told of a swing, whether the meter or a device has measured it.
Ref<EncryptedHitBallRequest> CreateHitBallRequest(const GameSession& game, const ShotParameters& shot, bool isMulligan);
