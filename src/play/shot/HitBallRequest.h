#pragma once
#include "engine/object/Object.h"

class EncryptedHitBallRequest;
struct GameSession;
struct HoleSession;
struct ShotParameters;

// Where the ball lies, and what the player does there. Previews say the same of it.
void DescribeShot(EncryptedHitBallRequest& request, const GameSession& game, const HoleSession& hole,
                  const ShotParameters& shot);

// What the server is told of a swing, whether the meter or a device has measured it.
Ref<EncryptedHitBallRequest> CreateHitBallRequest(const GameSession& game, const ShotParameters& shot, bool isMulligan);
