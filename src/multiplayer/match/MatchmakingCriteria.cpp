/*
 * Turns a player's average score into the range of scores accepted for opponents, and that range
 * into a regular expression. Of picks one of two sets of limits and returns a window whose low end
 * is at least 1. ToPattern then splits the window by tens, because a character class varies one
 * digit only.
 */
#include "multiplayer/match/MatchmakingCriteria.h"

#include "core/config/MobileConfigPlay.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Format.h"

static constexpr int maxTierScore = 150;

ScoreWindow ScoreWindow::Of(const MobileConfig::MatchingCriteria& criterion, float pivot, int average) {
  const bool isAbove = pivot < float(average);
  const int minRange = isAbove ? criterion.minRangeA : criterion.minRangeB;  // below 1: not set; same for the others
  const int maxRange = isAbove ? criterion.maxRangeA : criterion.maxRangeB;
  const int minLevel = isAbove ? criterion.minLevelA : criterion.minLevelB;

  int low = minRange < 1 ? std::min(average, minLevel) : average - minRange;
  if (minRange >= 1 && minLevel >= 1) low = std::max(low, minLevel);
  // The range counts from the raised low end: average 60 with minRange 5, minLevel 80 and maxRange
  // 10 gives 80 to 90, not an empty window.
  const int high = maxRange < 1 ? maxTierScore : std::max(low, average) + maxRange;
  return {.low = std::max(low, 1), .high = high};
}

// A pattern for numbers that differ only in their last digit.
static std::string Decade(int number, int firstDigit, int lastDigit) {
  return Format("{0}[{1}-{2}]", {number < 10 ? std::string() : ToText(number / 10), firstDigit, lastDigit});
}
std::string ScoreWindow::ToPattern() const {
  if (low > 999 || high > 999) {
    DebugUtils::LogWarning("Too many characters to parse regex");
    return "()";
  }
  if (low <= high && low / 10 == high / 10) return "(" + Decade(low, low % 10, high % 10) + ")";

  std::string parts;
  if (low % 10 != 0) parts += Decade(low, low % 10, 9) + "|";
  // Rounding up skips a first ten that is already covered in part: low 95 starts at 10, low 90 at
  // 9.
  for (int decade = (low + 9) / 10; decade < high / 10; ++decade) parts += Decade(decade * 10, 0, 9) + "|";
  return "(" + parts + (high % 10 != 0 ? Decade(high, 0, high % 10) : ToText(high)) + ")";
}
