#pragma once
#include <string>

#include "core/terms/GameType.h"

struct GameSession;

namespace HUDFigures {
struct ScoreToPar {
  std::string sign, value;  // empty if not shown
};
ScoreToPar ScoreOf(GameType type, int strokesOverPar, int totalScore);
int HoleNumber();
int HoleNumberOnCard(int place);  // from 1
float DistanceInFeet();           // of the active player's next shot

// From miles per hour, in the player's unit: "8-12", or the speed alone when the gusts are stronger than the wind.
std::string WindSpeedText(float speed, float jitter);
std::string VenueWindSpeedText(float speed, float jitter);  // rounds both ends before the conversion
}  // namespace HUDFigures
