/*
 * Changes the counts in a player's profile and queues events with the new balances. AddToProfile
 * does the arithmetic for the others and stays silent, so a change of credits or coins should go
 * through AddCredits, AddCoins or Pay if the client is to hear of it.
 */
#include "Purse.h"

#include <string>

#include "SpenderEvent.h"
#include "common/Codes.h"
#include "common/Xml.h"

namespace localserver {

long long AddToProfile(Player& player, const char* attribute, long long amount) {
  auto profile = player.profile.first_child();
  // A missing attribute counts as 0, so the first amount creates it.
  const long long sum = profile.attribute(attribute).as_llong() + amount;
  Set(profile, attribute, sum);
  return sum;
}

static void ReportCredits(Player& player, long long credits) {
  player.events.push_back(Begin(kCreditBalance) + " Credits=\"" + std::to_string(credits) + "\"/>");
}
static void ReportCoins(Player& player, long long coins) {
  player.events.push_back(Begin(kCoinBalance) + " Coins=\"" + std::to_string(coins) + "\"/>");
}

void AddCredits(Player& player, int amount) { ReportCredits(player, AddToProfile(player, "Credits", amount)); }
void AddCoins(Player& player, long long amount) { ReportCoins(player, AddToProfile(player, "Coins", amount)); }

void ReportBalances(Player& player) {
  const auto profile = player.profile.first_child();
  ReportCredits(player, profile.attribute("Credits").as_llong());
  ReportCoins(player, profile.attribute("Coins").as_llong());
}

bool Pay(Player& player, const std::string& balance, int price) {
  // A price equal to the balance can be paid: 50 of 50 leaves 0. On false nothing has changed.
  if (player.profile.first_child().attribute(balance.c_str()).as_llong() < price) return false;
  // Something free causes no event.
  if (!price) return true;
  if (balance == "Coins") {
    AddCoins(player, -price);
  } else {
    AddCredits(player, -price);
    CountSpentCredits(player, price);
  }
  return true;
}

}  // namespace localserver
