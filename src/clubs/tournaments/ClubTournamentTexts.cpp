/*
 * Turns tournament settings into localized display texts. The functions keep no state and take
 * values in the form the settings store them, such as durations as text in minutes.
 */
#include "clubs/tournaments/ClubTournamentTexts.h"

#include "clubs/ClubTournamentRound.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/data/Text.h"

using StringTable::GetExpandedString;
using StringTable::GetFormattedString;

namespace ClubTournamentTexts {
std::string CutLine(const ClubTournamentRound& round) {
  switch (round.cutLinesType) {
    case CutlineType::None: return GetFormattedString("CC_CreateTournament.CutLinesNone", round.cutLinesValue);
    case CutlineType::WithinShotsOfLeader:
      return GetFormattedString("CC_CreateTournament.CutLinesShots", round.cutLinesValue);
    case CutlineType::TopPlayersAndTies:
      return GetFormattedString("CC_CreateTournament.CutLinesPlayers", round.cutLinesValue);
    case CutlineType::TopPercentAndTies:
      return GetFormattedString("CC_CreateTournament.CutLinesPercent", round.cutLinesValue);
    // A type without a text of its own gives an empty line.
    default: return "";
  }
}

std::string Duration(const std::string& minutes) {
  constexpr double shownInHours = 72;
  // Text that isn't a number counts as 0 minutes.
  const double hours = FromText<double>(minutes).value_or(0) / 60;
  // The limit itself is still shown in hours: "4320" gives 72 hours, whereas "7200" gives 120
  // hours and is shown as 5 days.
  if (hours <= shownInHours) return ToText(hours) + GetExpandedString("Generic.Abbreviated.Hours");
  const std::string days = GetExpandedString("Generic.Abbreviated.Days");
  // Trimming the unit leaves exactly the one space added here.
  return ToText(hours / 24) + " " + std::string(Trim(days));
}

std::string ShotClock(int seconds) {
  if (!seconds) return GetExpandedString("Purchase.Off");
  return GetExpandedString("TimeSpan.Seconds", {{"Amount", ToText(seconds)}});
}

std::string Tiers(const std::string& codes) {
  constexpr std::size_t all = 10;
  // Only the number of codes is compared, not which tiers they name.
  return GetExpandedString(Split(codes, ",").size() == all ? "Tier.Default" : "Generic.Custom");
}

std::string Credits(int amount) { return GetFormattedString("GoalsAchievements.Prize.Credits", ToText(amount, "N0")); }
}  // namespace ClubTournamentTexts
