#pragma once
#include "play/shot/messages/ShotMessage.h"

struct ShotResult;

// The banner that tells where a ball has come to rest. A surface that isn't known has none.
namespace LieMessage {
// How the hole stands, with the shot counted.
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
