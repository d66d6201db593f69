#include "match/rules/Rules.h"

namespace localserver {

// Match play of two teams, each with one ball. Clients can't show a tie of teams, so level games go on until a team
// wins a hole.
const GameRules kAlternateShotRules = {.settleHole = SettleByStrokes,
                                       .total = HolesWonBy,
                                       .leaders = [](const Match& match) { return SidesWithMost(match, HolesWonBy); },
                                       .isDecided = IsFarAhead,
                                       .decider = Decider::FullHole};

}  // namespace localserver
