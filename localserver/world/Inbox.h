#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"

struct Ware;

// A player's whole inbox, as elements "GameEntity". One with global="true" stands for a message to many: clients know
// it by a message id alone.
pugi::xml_node InboxOf(const World& world, Player& player);
bool IsGlobal(const pugi::xml_node& entry);
int CountOwnMessages(const World& world, Player& player);
int CountGlobalMessages(const World& world, Player& player);

// These four tell the player's client.
void PostGift(const World& world, const Player& giver, Player& recipient, const Ware& ware, int count,
              const std::string& message);
// Rewards, as `Grant` reads them, with a few words.
void PostRewards(const World& world, Player& recipient, const std::string& subject, const std::string& content,
                 const pugi::xml_node& rewards);
void PostClubWelcome(const World& world, Player& member, const pugi::xml_node& club);
void RemoveFromInbox(const World& world, Player& player, pugi::xml_node entry);

bool HasGiftWaiting(const World& world, Player& player, const Ware& ware);
