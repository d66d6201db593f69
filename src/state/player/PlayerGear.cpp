/*
 * Turns the stats of the local player's equipped gear into bonuses for the swing meter. Each
 * getter hands SumFor a table from club class to stat; SumFor adds that stat over all pieces, and
 * the getter scales the sum to the meter's unit. Classes missing from a table get 0.
 */
#include <algorithm>

#include "net/transport/ClientSession.h"
#include "shop/gear/GearDef.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/player/PlayerLogic.h"

namespace PlayerLogic {
using Stat = GearStats::Value GearStats::*;
struct ClassStat {
  std::string_view clubClass;
  Stat stat;
};

bool ArePlayerEquippedGearActive() {
  const auto& game = ClientSession::Instance().activeGameSession;
  // A non-empty tournament id marks a tournament game, where gear has no effect.
  return game && !game->isComplete && game->tournamentId.empty() && GameLogic::IsLocalPlayerActive();
}

// Returns the sum of a stat over all equipped gear, for clubs of this class.
static float SumFor(std::string_view clubClass, std::initializer_list<ClassStat> stats) {
  const auto wanted = std::ranges::find(stats, clubClass, &ClassStat::clubClass);
  // ArePlayerEquippedGearActive also ensures that there is a game session, which the loop
  // dereferences.
  if (wanted == stats.end() || !ArePlayerEquippedGearActive()) return 0;
  double sum = 0;
  for (const GearStats& piece : ClientSession::Instance().activeGameSession->LocalPlayerGearStats()) {
    // The table's member pointer picks the stat; a piece without it adds 0.
    sum += (piece.*wanted->stat).value_or(0);
  }
  return float(sum);
}

using Stats = GearStats;
// A sum of 30 gives 30 / 150 = 0.2 seconds.
float GetGearMeterSpeed(std::string_view clubClass) {
  return SumFor(clubClass, {{"Driver", &Stats::meterSpeedDrivers},
                            {"Wood", &Stats::meterSpeedHybrids},
                            {"Hybrid", &Stats::meterSpeedHybrids},
                            {"Iron", &Stats::meterSpeedIrons},
                            {"AW", &Stats::meterSpeedWedges},
                            {"PW", &Stats::meterSpeedWedges},
                            {"SW", &Stats::meterSpeedWedges},
                            {"LW", &Stats::meterSpeedWedges}}) /
         150;
}
// A sum of 10 gives 10 / 20 = 0.5 per cent. Wedges and putters aren't listed and get 0.
float GetGearSweetValue(std::string_view clubClass) {
  return SumFor(clubClass, {{"Driver", &Stats::sweetSpotDrivers},
                            {"Wood", &Stats::sweetSpotWoods},
                            {"Hybrid", &Stats::sweetSpotHybrids},
                            {"Iron", &Stats::sweetSpotIrons}}) /
         20;
}
// Both spellings of the putter class use the same stat. A sum of 8 gives 8 * 0.0625 = 0.5 per
// cent.
float GetGearAccuracyValue(std::string_view clubClass) {
  return SumFor(clubClass, {{"P", &Stats::sweetSpotPutters}, {"Putter", &Stats::sweetSpotPutters}}) * 0.0625F;
}
}  // namespace PlayerLogic
