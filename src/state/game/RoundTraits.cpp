#include "state/game/RoundTraits.h"

#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "venue/VelmoraGameSession.h"

static constexpr RoundTraits onCourse;
static constexpr RoundTraits inWinnersCircle{.hasExtras = false, .canRestart = false};
static constexpr RoundTraits inVenue{.hasPin = false,
                                     .hasPutter = false,
                                     .hasLie = false,
                                     .hasTurns = false,
                                     .hasFigures = false,
                                     .hasBoosts = false,
                                     .canRestart = false};

const RoundTraits& RoundTraits::Of(const GameSession& game) {
  if (dynamic_cast<const VelmoraGameSession*>(&game)) return inVenue;
  return game.IsWinnersCircle() ? inWinnersCircle : onCourse;
}

namespace GameLogic {
const RoundTraits& Round() { return HasGameSession() ? RoundTraits::Of(Game()) : onCourse; }
bool IsPlayedWithOthers() { return IsMultiplayer() || !Round().hasTurns; }
}  // namespace GameLogic
