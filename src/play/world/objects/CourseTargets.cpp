#include "play/world/objects/CourseTargets.h"

#include "core/NotBuilt.h"
#include "state/game/GameLogic.h"

Ref<CourseTargets> CourseTargets::CreateForRound() {
  if (GameLogic::IsVelMoraGame()) NotBuilt("venue: the targets of the range");
  if (GameLogic::IsWinnerCircleGame()) NotBuilt("contests: the rings of the winners' circle around the pin");
  return nullptr;
}
