#pragma once
struct GameSession;

// What a round has. Screens and flows ask for the thing that they need, not for the mode of play; a mode that does
// without some of it has a row in RoundTraits.cpp. Only for what one mode alone has do they ask for that mode, as with
// `GameLogic::IsVelMoraGame`.
struct RoundTraits {
  bool hasPin = true;      // a hole with a flagstick, played until the ball is in; otherwise targets on a range
  bool hasPutter = true;   // and with it the aids for reading a green
  bool hasLie = true;      // the ball is played as it lies; otherwise each one from the same mat
  bool hasTurns = true;    // one after the other; otherwise all at once against the clock, with no pause after a shot
  bool hasFigures = true;  // carry, roll and height are shown during the flight
  bool hasBoosts = true;   // the meter can be slowed down
  bool hasExtras = true;   // balls, effects, a sponsor or a club's pass can be added; otherwise the equipment is lent
  bool canRestart = true;  // by a player who is alone

  static const RoundTraits& Of(const GameSession& game);
};

namespace GameLogic {
const RoundTraits& Round();  // of the game being played; without one, an ordinary round's
bool IsPlayedWithOthers();   // in turn or at once
}  // namespace GameLogic
