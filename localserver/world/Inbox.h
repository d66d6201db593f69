#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"

namespace localserver {

struct Ware;

// A player's whole inbox, as elements "GameEntity". An entry with global="true" is a message to many players, which
// clients know by its message id alone.
pugi::xml_node InboxOf(const World& world, Player& player);
bool IsGlobal(const pugi::xml_node& entry);
int CountOwnMessages(const World& world, Player& player);
int CountGlobalMessages(const World& world, Player& player);

// These tell the player's client.
void PostGift(const World& world, const Player& giver, Player& recipient, const Ware& ware, int count,
              const std::string& message);
// `rewards` are written as for `Grant`.
void PostRewards(const World& world, Player& recipient, const std::string& subject, const std::string& content,
                 const pugi::xml_node& rewards);
// A message with a button. Its link is a key of the client's own links, or a path like "tournament/ID".
struct LinkedNotice {
  std::string subject, content, linkText, linkPath;
  std::int64_t ends = 0;  // expiration time; 0: never
};
void PostNotice(const World& world, Player& recipient, const LinkedNotice& notice);
void RemoveNotices(const World& world, Player& recipient, const std::string& linkPath);  // with this link
void PostClubWelcome(const World& world, Player& member, const pugi::xml_node& club);
struct ShootoutWinnings {
  std::string shootout;  // its name
  int place = 0, credits = 0, coins = 0, balls = 0;
  std::string ball;
  pugi::xml_document items;  // as rewards
};
void PostShootoutPrize(const World& world, Player& recipient, const ShootoutWinnings& prize);
void RemoveFromInbox(const World& world, Player& player, pugi::xml_node entry);

bool HasGiftWaiting(const World& world, Player& player, const Ware& ware);

}  // namespace localserver
