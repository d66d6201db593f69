#pragma once
#include <filesystem>
#include <pugixml.hpp>
#include <string>
#include <vector>

// What the shop sells: every definition of the sample data that has shop data. The irons of a set are sold as the set.
struct Ware {
  std::string id;      // of the item in the shop
  std::string gameId;  // of what it grants
  std::string type;    // "Club", "Ball", "Bag", "Snack" or "Gear"
  std::string name, category, brand, brandId, clubType;
  int price = 0;
  std::vector<std::string> parts;  // what the player then owns, by id
  pugi::xml_node definition;
};

class Catalogue {
 public:
  explicit Catalogue(const std::filesystem::path& media);

  const Ware* Find(const std::string& idOrGameId) const;  // letter case doesn't count

  std::vector<Ware> wares;

 private:
  void Add(const char* type, const pugi::xml_node& definition, std::string name, std::string category);
  void AddClubs();
  void AddBoosts();

  pugi::xml_document clubs, sets, balls, bags, boosts, gear;
};

void WriteItem(const Ware& ware, pugi::xml_node item);
void WriteBrand(const Ware& ware, pugi::xml_node brand);
