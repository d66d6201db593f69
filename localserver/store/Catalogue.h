#pragma once
#include <cstdint>
#include <pugixml.hpp>
#include <string>
#include <vector>

namespace localserver {

class World;

// An item of the shop: its definition in the sample data and its settings in server/shop.xml. A set of irons is one
// ware.
struct Ware {
  std::string id;      // of the item in the shop
  std::string gameId;  // of what it grants
  std::string type;    // "Club", "Bundle", "Ball", "Bag", "Snack" or "Gear"
  std::string name, category, clubType, description;
  int price = 0, priceRetail = 0;  // credits; a sale only reduces `price`
  int coins = 0;                   // for a week's use, in place of a price
  int salePercent = 0;
  std::int64_t saleEnds = 0;               // in UTC milliseconds
  int minimumLevel = 1, maximumLevel = 0;  // 0: there is no upper limit
  std::vector<std::string> parts;          // ids of what the buyer owns afterwards

  std::vector<Ware> options;   // of an option set; lists show the set, but players only own its options
  std::vector<Ware> contents;  // of a bundle
  std::string setId;           // the game id of the option set that it belongs to
  std::string groupKey;        // of an option
  int quantity = 1;            // number of items in an option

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

  const Ware* Find(const std::string& idOrGameId) const;    // case-insensitive
  const Ware* FindByPart(const std::string& gameId) const;  // also finds a set by one of its irons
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
  pugi::xml_node sale;  // the current one
  std::int64_t saleEnds = 0;
};

std::string ShopIdOf(const std::string& name);  // depends only on the name

// ItemXml.cpp: items as XML, the same for every player
void WriteItem(const Ware& ware, pugi::xml_node item);
void WriteOption(const Ware& option, pugi::xml_node groupItem);  // without its item
void WriteBrand(const pugi::xml_node& brand, pugi::xml_node target);
void WriteDiscount(pugi::xml_node item, int percent, const char* activationEvent, std::int64_t secondsLeft);
std::int64_t CreatedOn(const Ware& ware);  // in UTC milliseconds

}  // namespace localserver
