#pragma once
#include <pugixml.hpp>

#include "World.h"

namespace localserver {

// Balances and other counts. The client hears of a new balance with its next events.
long long AddToProfile(Player& player, const char* attribute, long long amount);  // the new count; nobody is told
void AddCredits(Player& player, int amount);
void AddCoins(Player& player, long long amount);
void ReportBalances(Player& player);                              // sends the current balances
bool Pay(Player& player, const std::string& balance, int price);  // "Credits" or "Coins"; false: there is too little

}  // namespace localserver
