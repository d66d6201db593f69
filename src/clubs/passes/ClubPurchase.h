#pragma once
#include "core/commands/BaseCommand.h"

struct CountryClubData;

// Spends the player's credits on what `creator` offers the club. Answers whether they were spent; if not, the player
// has been told.
RoutineOf<bool> BuyForClub(Ref<BaseCommand> creator);
// Those beside the buyer who have played in so many hours: each gets a pass. Absent: it isn't known.
constexpr int hoursOfPassReceivers = 24;
RoutineOf<std::optional<int>> CountPassReceivers(Ref<BaseCommand> owner, std::shared_ptr<const CountryClubData> club);
