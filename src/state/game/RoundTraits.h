#pragma once
struct GameSession;

// Features of a round. Screens and flows check these traits instead of the game mode; a mode that lacks some of them
// has a row in RoundTraits.cpp. The mode itself is checked only for features that no other mode has, as with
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
const RoundTraits& Round();  // of the current game; defaults without a game
bool IsPlayedWithOthers();   // in turn or at once
}  // namespace GameLogic
