#pragma once
#include <cstdint>
#include <pugixml.hpp>
#include <string>
#include <vector>

class World;

// Something that the shop knows: a definition of the sample data, with what server/shop.xml says of it. The irons of a
// set are one ware.
struct Ware {
  std::string id;      // of the item in the shop
  std::string gameId;  // of what it grants
  std::string type;    // "Club", "Bundle", "Ball", "Bag", "Snack" or "Gear"
  std::string name, category, clubType, description;
  int price = 0, priceRetail = 0;  // in credits, the first with a sale taken off
  int coins = 0;                   // for a week's use, in place of a price
  int salePercent = 0;
  std::int64_t saleEnds = 0;               // in UTC milliseconds
  int minimumLevel = 1, maximumLevel = 0;  // 0: there is no upper limit
  std::vector<std::string> parts;          // what the player then owns, by id

  std::vector<Ware> options;   // of an option set, which stands for them in lists and is never owned itself
  std::vector<Ware> contents;  // of a bundle
  std::string setId;           // the game id of the option set that it belongs to
  std::string groupKey;        // of an option
  int quantity = 1;            // how many of it an option brings

  pugi::xml_node definition, brand, model;

  bool IsOptionSet() const { return !options.empty(); }
  bool IsForSale() const { return price > 0 || coins > 0; }
  bool IsListed() const;
  bool IsPack() const { return definition.name() == std::string_view("gearPackDef"); }
  std::string Benefit() const { return definition.child("powerUpParams").attribute("benefitType").value(); }
  pugi::xml_node Data() const { return definition.child("zazUrazData"); }
};

class Catalogue {
 public:
  explicit Catalogue(const World& world);

  const Ware* Find(const std::string& idOrGameId) const;    // letter case doesn't count
  const Ware* FindByPart(const std::string& gameId) const;  // also the set of one of its irons
  pugi::xml_node Shop() const { return shop.child("shop"); }

  std::vector<Ware> wares;

 private:
  Ware& Add(const char* type, const pugi::xml_node& definition, std::string name, std::string category);
  void FindSale(const World& world);
  void AddClubs();
  void AddBalls();
  void AddBoosts();
  void AddGear();
  void GatherOptions(const pugi::xml_node& set);
  void GatherContents(Ware& bundle) const;
  Ware* FindToChange(const std::string& gameId);

  const pugi::xml_document &clubs, &sets, &balls, &bags, &boosts, &gear, &shop;
  pugi::xml_node sale;  // that is on
  std::int64_t saleEnds = 0;
};

std::string ShopIdOf(const std::string& name);  // the same for the same name, whatever else the shop has

// ItemXml.cpp: as replies write them, the same for every player.
void WriteItem(const Ware& ware, pugi::xml_node item);
void WriteOption(const Ware& option, pugi::xml_node groupItem);  // without its item
void WriteBrand(const pugi::xml_node& brand, pugi::xml_node target);
void WriteDiscount(pugi::xml_node item, int percent, const char* activationEvent, std::int64_t secondsLeft);
std::int64_t CreatedOn(const Ware& ware);  // in UTC milliseconds
