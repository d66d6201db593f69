#pragma once
#include "engine/object/Object.h"

class EncryptedHitBallRequest;
struct GameSession;
struct HoleSession;
struct ShotParameters;

// Fills in the ball's position, the aim and the club. Also used for putt previews.
void DescribeShot(EncryptedHitBallRequest& request, const GameSession& game, const HoleSession& hole,
                  const ShotParameters& shot);

// Creates the request for a swing that was measured by the meter or by a swing device.
Ref<EncryptedHitBallRequest> CreateHitBallRequest(const GameSession& game, const ShotParameters& shot, bool isMulligan);
