#pragma once
#include "play/shot/messages/ShotMessage.h"

struct ShotResult;

// Banners that say where a ball has come to rest. Unknown surfaces have none.
namespace LieMessage {
// The state of the hole, including the last shot.
struct HoleProgress {
  int par = 0;
  int shotNumber = 0;  // shots played, without penalties
  int score = 0;
  bool isWinnersCircle = false;
};

ShotMessage ForFullGame(const ShotResult& shot, const HoleProgress& hole);
ShotMessage ForSkillChallenge(const ShotResult& shot, const HoleProgress& hole);
ShotMessage ForVenueGame(const ShotResult& shot);
}  // namespace LieMessage
