#pragma once
#include "core/commands/BaseCommand.h"

struct CountryClubData;
struct FeaturePurchase;

// Spends the player's credits for their club. Returns false if the purchase failed; the player has seen the reason.
RoutineOf<bool> BuyForClub(Ref<BaseCommand> parent, FeaturePurchase purchase);
FeaturePurchase PassesForClub(const std::string& groupKey, std::int32_t price);
// Counts the other members who have played in these hours, as each of them gets a pass. Nullopt on failure.
constexpr int hoursOfPassReceivers = 24;
RoutineOf<std::optional<int>> CountPassReceivers(Ref<BaseCommand> owner, std::shared_ptr<const CountryClubData> club);
