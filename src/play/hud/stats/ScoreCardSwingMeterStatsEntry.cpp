/*
 * Shows the player's swings by meter zone, as a count and as a share of all swings, under the
 * course's name.
 */
#include "play/hud/stats/ScoreCardSwingMeterStatsEntry.h"

#include <array>

#include "engine/data/Conversion.h"
#include "net/records/SwingMeterStats.h"
#include "play/hud/stats/StatsLogic.h"
#include "play/world/CourseDef.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"

void ScoreCardSwingMeterStatsEntry::Init() {
  const auto& course = GameLogic::Game().courseDef;
  courseName->SetText(course ? course->userFriendlyName : "");

  const SwingMeterStats& swings = StatsLogic::GetSwingMeterStats();
  score->SetText(ToText(swings.totalShots));
  // This order must match the labels and bars, which are filled by index.
  const std::array zones{swings.missLeft,   swings.accurateLeft,  swings.sweetLeft, swings.center,
                         swings.sweetRight, swings.accurateRight, swings.missRight};
  for (std::size_t i = 0; i < zones.size(); ++i) {
    counts.at(i)->SetText(ToText(zones[i]));
    // 3 of 12 swings give 0.25; without swings the bar is 0, avoiding a division by zero.
    shares.at(i)->SetValue(swings.totalShots > 0 ? float(zones[i]) / float(swings.totalShots) : 0);
  }
}
