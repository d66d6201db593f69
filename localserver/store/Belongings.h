#pragma once
#include <string>

#include "store/Catalogue.h"
#include "world/World.h"

namespace localserver {

// What players own of the shop's items. Their profile keeps it.

bool IsBallEffect(const Ware& ware);
bool CanBeOwned(const Ware& ware);
pugi::xml_node FindOwned(const Player& player, const Ware& ware);  // for an iron set its first iron
bool IsEquipped(const Player& player, const Ware& ware);
bool IsUsable(const Player& player, const Ware& ware);  // owned, or rented and not run out
std::string SlotOf(const Ware& ware);                   // the place in the bag

void WriteItemOf(const Player& player, const Ware& ware, pugi::xml_node item);

void Give(const World& world, Player& player, const Ware& ware, int quantity);
void Lend(const World& world, Player& player, const Ware& ware, std::int64_t until);
void Take(Player& player, const Ware& ware);
void SetEquipped(Player& player, const Ware& ware, bool isEquipped);
void EquipEffect(Player& player, const Ware& ware);

// Players can buy a rented club at a discount until some time after the rental has expired.
inline constexpr int kRentalDiscountPercent = 20, kRentalDiscountSeconds = 2 * 24 * 3600;
std::int64_t RentalDiscountSecondsLeft(const Player& player, const Ware& ware);  // 0: there is none
void NoteExpiredRentals(Player& player);
bool HasEndedRentalInBag(const Player& player);

// Pushed events
void ReportInventoryChanged(Player& player);
void ReportBallInPlay(Player& player);  // only during a game

}  // namespace localserver
