#include "store/Catalogue.h"

#include <algorithm>
#include <cstdio>
#include <map>

#include "common/Text.h"
#include "common/Xml.h"

namespace {

std::string CategoryOf(const std::string& clubClass) {
  static const std::map<std::string, std::string> categories = {{"Driver", "Drivers"},
                                                                {"Wood", "Woods_Hybrids"},
                                                                {"Hybrid", "Woods_Hybrids"},
                                                                {"Iron", "Irons"},
                                                                {"P", "Putters"}};
  const auto found = categories.find(clubClass);
  return found == categories.end() ? "Wedges" : found->second;
}

std::string CategoryOfBoost(const std::string& benefit) {
  static const std::map<std::string, std::string> categories = {{"CountryClubTicket", "Passes"},
                                                                {"CountryClubSuperTicket", "Passes"},
                                                                {"CountryClubCourse", "Passes"},
                                                                {"PremierMembership", "Subscriptions"},
                                                                {"ZuzuBallEffects", "BallEffects"}};
  const auto found = categories.find(benefit);
  return found == categories.end() ? "Enhancements" : found->second;
}

std::string SnackTypeOf(const std::string& benefit) {
  static const std::map<std::string, std::string> types = {
      {"CountryClubTicket", "CountryClubTicket"}, {"SlowMeter", "SlowMeter"},
      {"CountryClubCourse", "CountryClubCourse"}, {"PremierMembership", "PremierMembership"},
      {"ZuzuBallEffects", "ZuzuBallEffects"},     {"CourseNotebook", "CourseNotebook"}};
  const auto found = types.find(benefit);
  return found == types.end() ? "Drink" : found->second;
}

std::string NumberedId(const char* kind, std::size_t number) {
  char id[37];
  std::snprintf(id, sizeof id, "00000000-0000-4000-%s-%012zu", kind, number);
  return id;
}

}  // namespace

Catalogue::Catalogue(const std::filesystem::path& media) {
  const std::pair<pugi::xml_document*, const char*> files[] = {{&clubs, "clubs.xml"},     {&sets, "zazuraz.xml"},
                                                               {&balls, "balls.xml"},     {&bags, "bags.xml"},
                                                               {&boosts, "PowerUps.xml"}, {&gear, "GearItems.xml"}};
  for (const auto& [document, name] : files) document->load_file((media / name).c_str());

  AddClubs();
  for (const auto ball : balls.child("response").child("balls").children("ballSet")) {
    Add("Ball", ball, ball.child("inventoryDisplay").attribute("name").value(), "Balls");
  }
  for (const auto bag : bags.child("bags").children("bagDef")) {
    Add("Bag", bag, bag.child("inventoryDisplay").attribute("name").value(), "ZuzuGear");
  }
  AddBoosts();
  for (const auto piece : gear.child("response").child("gearItems").children("gearItemDef")) {
    Add("Gear", piece, piece.attribute("gearCode").value(), "ZuzuGear");
  }
}

void Catalogue::AddClubs() {
  for (const auto club : clubs.child("response").child("clubs").children("clubDef")) {
    const auto display = club.child("inventoryDisplay");
    if (display.attribute("subSetDefId")) continue;
    const std::string clubClass = club.attribute("clubClass").value();
    Add("Club", club, display.attribute("name").value(), CategoryOf(clubClass));
    wares.back().clubType = clubClass;
  }
  for (const auto set : sets.child("zazUraz").child("itemSets").children("clubSet")) {
    Add("Club", set, set.child("inventoryDisplay").attribute("name").value(), "Irons");
    wares.back().clubType = set.attribute("clubClass").value();
    wares.back().parts = Split(set.child("itemList").attribute("Items").value(), ',');
  }
}

void Catalogue::AddBoosts() {
  for (const auto boost : boosts.child("response").child("powerUps").children("powerUpDef")) {
    Add("Snack", boost, boost.attribute("name").value(),
        CategoryOfBoost(boost.child("powerUpParams").attribute("benefitType").value()));
  }
}

void Catalogue::Add(const char* type, const pugi::xml_node& definition, std::string name, std::string category) {
  const auto data = definition.child("zazUrazData");
  const std::string gameId = definition.attribute("id").value(), brand = data.attribute("brand").value();
  const auto sameBrand =
      std::find_if(wares.begin(), wares.end(), [&](const Ware& ware) { return ware.brand == brand; });
  wares.push_back({.id = NumberedId("8000", wares.size() + 1),
                   .gameId = gameId,
                   .type = type,
                   .name = std::move(name),
                   .category = std::move(category),
                   .brand = brand,
                   .brandId = sameBrand == wares.end() ? NumberedId("9000", wares.size() + 1) : sameBrand->brandId,
                   .price = data.attribute("price").as_int(),
                   .parts = {gameId},
                   .definition = definition});
}

const Ware* Catalogue::Find(const std::string& idOrGameId) const {
  const std::string id = LowerCase(idOrGameId);
  const auto found = std::find_if(wares.begin(), wares.end(), [&](const Ware& ware) {
    return LowerCase(ware.id) == id || LowerCase(ware.gameId) == id;
  });
  return found == wares.end() ? nullptr : &*found;
}

void WriteBrand(const Ware& ware, pugi::xml_node brand) {
  AddText(brand, "ID", ware.brandId);
  AddText(brand, "BrandCode", ware.brand);
  AddText(brand, "Name", ware.brand);
  AddText(brand, "IsEnabled", "true");
}

void WriteItem(const Ware& ware, pugi::xml_node item) {
  const auto data = ware.definition.child("zazUrazData"), display = ware.definition.child("inventoryDisplay");
  if (ware.type != "Gear") {
    item.append_attribute("xmlns:xsi") = "http://www.w3.org/2001/XMLSchema-instance";
    item.append_attribute("xsi:type") = ware.type.c_str();
  }
  AddText(item, "ID", ware.id);
  AddText(item, "ItemType", ware.type);
  AddText(item, "Category", ware.category);
  AddText(item, "Name", ware.name);
  AddText(item, "MarketingName", ware.name);
  AddText(item, "PathName", ware.gameId);
  AddText(item, "GameObjectID", ware.gameId);
  AddText(item, "Price", std::to_string(ware.price));
  AddText(item, "PriceRetail", std::to_string(ware.price));
  if (ware.type == "Gear") AddText(item, "Coins", std::to_string(ware.price));
  if (!ware.brand.empty()) {
    AddText(item, "BrandID", ware.brandId);
    WriteBrand(ware, item.append_child("Brand"));
  }
  for (const char* size : {"Small", "Medium", "Large"}) {
    AddText(item, ("Image" + std::string(size)).c_str(), data.attribute("imageLarge").value());
  }
  AddText(item, "ImageGame", display.attribute("iconUrl").value());
  AddText(item, "IsEnabled", "true");
  AddText(item, "IsIndividualResale", ware.price ? "true" : "false");
  AddText(item, "MinimumTier", data.attribute("minimumTier").as_string("Hack"));
  AddText(item, "MinimumLevel", data.attribute("minimumLevel").as_string("1"));
  AddText(item, "MaximumLevel", "200");
  if (ware.parts.size() > 1) AddText(item, "ItemSetGUID", ware.id);
  if (ware.type == "Gear") AddText(item, "GearCode", ware.name);
  if (ware.type == "Snack") {
    AddText(item, "SnackType", SnackTypeOf(ware.definition.child("powerUpParams").attribute("benefitType").value()));
  }
  if (ware.type == "Ball") {
    for (const char* value : {"Spin", "Distance", "Feel", "Durability"}) {
      std::string attribute = value;
      attribute[0] = static_cast<char>(std::tolower(attribute[0]));
      AddText(item, value, display.attribute(attribute.c_str()).as_string("0"));
    }
  }
  if (ware.type == "Club") {
    static constexpr std::pair<const char*, const char*> values[] = {
        {"Precision", "precision"}, {"Forgiveness", "forgiveness"}, {"ShotShaping", "shaping"},
        {"Spin", "spin"},           {"MeterSpeed", "meterSpeed"},   {"Balance", "balance"}};
    AddText(item, "ClubType", ware.clubType);
    AddText(item, "Distance",
            ware.definition.attribute("clubSetDistance")
                .as_string(ware.definition.child("clubDistances").attribute("maxFull").value()));
    for (const auto& [name, attribute] : values) AddText(item, name, display.attribute(attribute).as_string("0"));
  }
}
