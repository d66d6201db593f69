#pragma once
#include "core/commands/BaseCommand.h"

struct CountryClubData;
struct PlayerGoal;

// What the tabs with the club's goals and with its leaderboards have in common.
namespace ClubGoals {
RoutineOf<bool> LoadDefinitions(Ref<BaseCommand> tab);  // once for all; false: the player has been told why not
bool NeedsGame(const PlayerGoal& goal);                 // more of them than of the player's own
void ReportPage(const CountryClubData& club, const std::string& page);
}  // namespace ClubGoals
