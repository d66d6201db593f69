#pragma once
#include <string>
#include <vector>

#include "store/Catalogue.h"
#include "world/World.h"

// What players own of the shop's items. Their profile keeps it.

bool CanBeOwned(const Ware& ware);
pugi::xml_node FindOwned(const Player& player, const Ware& ware);  // for an iron set its first iron
bool IsEquipped(const Player& player, const Ware& ware);
std::string SlotOf(const Ware& ware);  // the place in the bag

void WriteItemOf(const Player& player, const Ware& ware, pugi::xml_node item);

void Give(const World& world, Player& player, const Ware& ware, int quantity);
void Lend(const World& world, Player& player, const Ware& ware, std::int64_t until);
void Take(Player& player, const Ware& ware);
void EquipAll(Player& player, const Catalogue& catalogue, const std::vector<const Ware*>& chosen);
