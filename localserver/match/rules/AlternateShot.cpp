#include "match/rules/Rules.h"

// Match play of two teams, each with one ball. Nobody could show a tie of teams, so level games go on until a hole is
// won.
const GameRules kAlternateShotRules = {.settleHole = SettleByStrokes,
                                       .total = HolesWonBy,
                                       .leaders = [](const Match& match) { return SidesWithMost(match, HolesWonBy); },
                                       .isDecided = IsFarAhead,
                                       .decider = Decider::FullHole};
