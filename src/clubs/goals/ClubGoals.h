#pragma once
#include "core/commands/BaseCommand.h"

struct CountryClubData;
struct PlayerGoal;

// Shared by the goals tab and the leaderboards tab.
namespace ClubGoals {
RoutineOf<bool> LoadDefinitions(Ref<BaseCommand> tab);  // loaded once; false after an error that the player has seen
bool NeedsGame(const PlayerGoal& goal);                 // also covers the goals that only clubs have
void ReportPage(const CountryClubData& club, const std::string& page);
}  // namespace ClubGoals
