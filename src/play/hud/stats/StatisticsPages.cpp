/*
 * Turns a player's round statistics into the named, formatted lines of one page. The page decides
 * which lines there are and in what order, and the layout only changes how some amounts are
 * written. Two players' lists for the same page therefore match line by line, which the two-player
 * rows rely on.
 */
#include "play/hud/stats/StatisticsPages.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "play/texts/UnitHelper.h"
#include "state/game/session/RoundStats.h"

std::vector<StatsLine> LinesOf(StatsPage page, StatsLayout layout, const StrokePlayStats& stats, int score) {
  const bool isAlone = layout == StatsLayout::OnePlayer;
  const auto line = [](const char* key, std::string amount) {
    return StatsLine{StringTable::GetExpandedString(key), std::move(amount)};
  };
  // Both helpers take feet; only the unit of the resulting text differs.
  const auto inFeet = [](float feet) { return UnitHelper::GetDistanceAndUnitsFromFeet(feet, true); };
  const auto inYards = [](float feet) { return UnitHelper::GetDistanceAndUnitsFromFeet(feet, false); };
  // A ratio of 0.5 is multiplied to 50 and gets the sign appended.
  const auto plainPercent = [](float ratio) { return ToText(ratio * 100) + "%"; };
  // The "P" format takes the ratio itself, since it multiplies by 100 on its own.
  const auto percent = [&](float ratio) { return isAlone ? ToText(ratio, "P") : plainPercent(ratio); };

  switch (page) {
    case StatsPage::Scoring:
      // The score is the caller's, because its source depends on the layout; the other lines come
      // from the statistics.
      return {line("Stats.CurrentScore", ToText(score)),
              line("Stats.EaglesOrBetter", ToText(stats.eaglesOrBetter)),
              line("Stats.Birdies", ToText(stats.birdies)),
              line("Stats.Pars", ToText(stats.pars)),
              line("Stats.Bogeys", ToText(stats.bogeys)),
              line("Stats.DoubleBogeys", ToText(stats.doubleBogeysOrWorse)),
              line("Stats.Par3AVG", ToText(stats.averageScorePar3)),
              line("Stats.Par4AVG", ToText(stats.averageScorePar4)),
              line("Stats.Par5AVG", ToText(stats.averageScorePar5))};
    case StatsPage::Driving:
      // Driving figures look the same in both layouts, so accuracy uses plainPercent directly.
      return {line("Stats.DrivingAccuracy", plainPercent(stats.drivingAccuracyRatio)),
              line("Stats.DrivingAverage", inYards(stats.averageDrivingDistance)),
              line("Stats.LongestDrive", inYards(stats.maxDrivingDistance))};
    case StatsPage::Approach:
      // The same average is given in yards for a single player and in feet when two are compared.
      return {line("Stats.AverageDistanceToPin",
                   isAlone ? inYards(stats.averageApproachDistance) : inFeet(stats.averageApproachDistance)),
              line("Stats.GreenInRegulation", percent(stats.greenInRegulation)),
              line("Stats.SandSaves", percent(stats.sandSavePercentage)),
              line("Stats.Scrambling", percent(stats.scramblePercentage))};
    case StatsPage::Putting:
      return {line("Stats.TotalPutts", ToText(stats.totalPutts)),
              line("Stats.PuttsPerHoleAverage", ToText(stats.averagePuttsPerHole)),
              line("Stats.OnePutts", ToText(stats.onePutts)),
              line("Stats.TwoPutts", ToText(stats.twoPutts)),
              line("Stats.ThreePuttsOrMore", ToText(stats.threePuttsOrMore)),
              line("Stats.LongestPuttMade", inFeet(stats.maxMadePuttDistance)),
              line("Stats.TotalDistanceMadePutts", inFeet(stats.totalMadePuttDistance))};
  }
  // Reached only by a value outside the enum; the page then gets no rows.
  return {};
}
