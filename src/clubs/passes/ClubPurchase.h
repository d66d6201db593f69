#pragma once
#include "core/commands/BaseCommand.h"

struct CountryClubData;
struct FeaturePurchase;

// Spends the player's credits for their club. Answers whether they were spent; if not, the player has been told.
RoutineOf<bool> BuyForClub(Ref<BaseCommand> parent, FeaturePurchase purchase);
FeaturePurchase PassesForClub(const std::string& groupKey, std::int32_t price);
// Those beside the buyer who have played in so many hours: each gets a pass. Absent: it isn't known.
constexpr int hoursOfPassReceivers = 24;
RoutineOf<std::optional<int>> CountPassReceivers(Ref<BaseCommand> owner, std::shared_ptr<const CountryClubData> club);
