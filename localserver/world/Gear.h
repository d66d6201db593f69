#pragma once
#include <pugixml.hpp>
#include <string>

#include "World.h"

namespace localserver {

inline constexpr const char* kSponsorReputation = "SponsorReputation";  // in the profile; clients aren't told

// The rules of "Gear.xml" for apparel, its packs, and the reputation that unlocks sponsors.
class GearRules {
 public:
  explicit GearRules(const World& world);

  pugi::xml_node Terms() const { return Config().child("sponsorshipSettings"); }
  pugi::xml_node Pieces() const { return Config().child("gearDefs"); }
  pugi::xml_node Sets() const { return Config().child("setBonuses"); }
  pugi::xml_node UpgradeCost(const std::string& gearCode, int level) const;  // none from the last level on

  // The integer part is the index of the last unlocked sponsor, the fraction is the progress to the next one.
  double UnlockProgress(const Player& player) const;
  bool IsUnlocked(const Player& player, const std::string& sponsorCode) const;

 private:
  pugi::xml_node Config() const { return document.child("gearConfig"); }

  const pugi::xml_document& document;
};

std::string ActiveSponsorOf(const Player& player);  // empty when there is none, or its time is over

pugi::xml_node FindGear(const World& world, Player& player, const std::string& code);
void AddGear(const World& world, Player& player, const std::string& code, int cards);

// The effect of worn apparel on a stroke with a certain club.
struct GearHelp {
  double reach = 1, spin = 1;                     // as factors
  double roughPower = 0;                          // fraction of the length lost in the rough that is regained
  double puttPrecision = 0, puttForgiveness = 0;  // fractions by which good and missed putts err less
};
GearHelp HelpOfGear(const World& world, Player& player, const std::string& clubId);
// Percentages that apparel adds to earned experience and to coins won.
double ExperienceOfGear(const World& world, Player& player);
double CoinsOfGear(const World& world, Player& player);

// The bonuses of the complete set that the player wears, at the highest level that all its pieces have reached;
// otherwise null.
pugi::xml_node BonusesOfWornSet(const World& world, Player& player, std::string& setId);

// Gives the player the contents of a pack, and writes them to `pack` as in replies.
void OpenPack(const World& world, Player& player, const std::string& code, pugi::xml_node pack);
void CountPack(const World& world, Player& player, int reputation);  // once it is open
void TakePackBack(const World& world, Player& player, const pugi::xml_node& pack, const pugi::xml_node& heldBefore);

}  // namespace localserver
