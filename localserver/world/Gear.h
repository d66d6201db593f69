#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"

inline constexpr const char* kSponsorReputation = "SponsorReputation";  // in the profile; clients aren't told

// Apparel, the packs that it comes in, and the reputation that wins sponsors over. "Gear.xml" has the rules.
class GearRules {
 public:
  explicit GearRules(const World& world);

  pugi::xml_node Terms() const { return Config().child("sponsorshipSettings"); }
  pugi::xml_node Pieces() const { return Config().child("gearDefs"); }
  pugi::xml_node Sets() const { return Config().child("setBonuses"); }
  pugi::xml_node UpgradeCost(const std::string& gearCode, int level) const;  // none from the last level on

  // The whole part is the last sponsor whom the player has unlocked, the rest is their way to the next.
  double UnlockProgress(const Player& player) const;
  bool IsUnlocked(const Player& player, const std::string& sponsorCode) const;

 private:
  pugi::xml_node Config() const { return document.child("gearConfig"); }

  const pugi::xml_document& document;
};

std::string ActiveSponsorOf(const Player& player);  // empty when there is none, or its time is over

pugi::xml_node FindGear(const World& world, Player& player, const std::string& code);
void AddGear(const World& world, Player& player, const std::string& code, int cards);

// What the player wears does for a stroke with that club.
struct GearHelp {
  double reach = 1, spin = 1;                     // as factors
  double roughPower = 0;                          // the part of what the rough takes that is still there
  double puttPrecision = 0, puttForgiveness = 0;  // the part by which a good putt, or a missed one, errs less
};
GearHelp HelpOfGear(const World& world, Player& player, const std::string& clubId);
// Per cent that it adds to the experience of whatever is played, and to the coins that are won.
double ExperienceOfGear(const World& world, Player& player);
double CoinsOfGear(const World& world, Player& player);

// What the set gives that the player wears whole, at the highest level that all its pieces have reached. None: an empty
// node.
pugi::xml_node BonusesOfWornSet(const World& world, Player& player, std::string& setId);

// Gives the player what a pack of that code holds, and writes it down as replies do.
void OpenPack(const World& world, Player& player, const std::string& code, pugi::xml_node pack);
void CountPack(const World& world, Player& player, int reputation);  // once it is open
void TakePackBack(const World& world, Player& player, const pugi::xml_node& pack, const pugi::xml_node& heldBefore);
