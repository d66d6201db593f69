/*
 * Turns a ware of the catalogue into the XML of a store item, with nothing in it about a
 * particular player. WriteItem is the main way in: it writes the fields that wares have in common,
 * calls the helpers for brand, model, prices, pictures and relatives, and then adds what depends
 * on the type of ware. The helpers append to the node they are given, so the order of calls is the
 * order of the elements. Offers.cpp overwrites the price and the discount afterwards to suit one
 * player, and Lists.cpp uses WriteBrand and CreatedOn on their own.
 */
#include "common/Text.h"
#include "common/Xml.h"
#include "store/Catalogue.h"
#include "world/Prepared.h"

namespace localserver {

namespace {

constexpr std::int64_t kMillisecondsOfADay = 86'400'000;

void AddNumber(pugi::xml_node parent, const char* name, long long number) {
  AddText(parent, name, std::to_string(number));
}
void AddFlag(pugi::xml_node parent, const char* name, bool flag) { AddText(parent, name, flag ? "true" : "false"); }

// Counts the node and the siblings before it, so the first in a list has place 1. A null node, as
// for a ware without a model, gives 0.
int PlaceInList(pugi::xml_node node) {
  int place = 0;
  for (; node; node = node.previous_sibling()) ++place;
  return place;
}

// A benefit in the list is its own snack type. Any other, including an empty one, counts as a
// drink.
std::string SnackTypeOf(const std::string& benefit) {
  for (const char* type : {"CountryClubTicket", "SlowMeter", "CountryClubCourse", "PremierMembership",
                           "ZuzuBallEffects", "CourseNotebook", "LevelUp"}) {
    if (benefit == type) return type;
  }
  return "Drink";
}

std::string LogoOf(const pugi::xml_node& brand) {
  return "brands/" + LowerCase(brand.attribute("code").value()) + ".png";
}

// The code is the first word of the model's name, or the whole name if it has no space: "Comet Max
// 2" gives "Comet" and the logo "models/comet.png". Models that share a first word therefore share
// an ID as well. Packs have one fixed code between them. A ware without a model has an empty name
// and takes the logo of its brand.
void WriteModel(const Ware& ware, pugi::xml_node model) {
  const std::string name = ware.model.attribute("name").value();
  const std::string code = ware.IsPack() ? "APPAREL_PACK" : name.substr(0, name.find(' '));
  const std::string logo = ware.model ? "models/" + LowerCase(code) + ".png" : LogoOf(ware.brand);
  AddText(model, "ID", ShopIdOf("model " + code));
  AddText(model, "BrandModelCode", code);
  AddText(model, "Name", name);
  AddText(model, "Logo", logo);
  AddText(model, "LogoSmall", logo);
  AddText(model, "LogoBrand", LogoOf(ware.brand));
  AddFlag(model, "IsEnabled", true);
  AddNumber(model, "SortOrder", PlaceInList(ware.model));
}

void WritePrices(const Ware& ware, pugi::xml_node item) {
  AddNumber(item, "Price", ware.price);
  AddNumber(item, "PriceRetail", ware.priceRetail);
  AddNumber(item, "Coins", ware.coins);
  // saleEnds is in milliseconds and the discount is in seconds, so 90,000 ms to go are written as
  // 90. The percentage is only announced here: Price above is ware.price as it stands.
  if (ware.salePercent) WriteDiscount(item, ware.salePercent, "None", (ware.saleEnds - UtcMilliseconds()) / 1000);
  AddFlag(item, "IsIndividualResale", ware.IsForSale());
  // Both a set of options and a ware that belongs to a set count as sold in a group.
  AddFlag(item, "IsGroupResale", ware.IsForSale() && (ware.IsOptionSet() || !ware.setId.empty()));
  AddFlag(item, "IsRentable", ware.IsForSale() && !ware.clubType.empty());
}

void WritePictures(const Ware& ware, pugi::xml_node item) {
  // One picture serves for all three sizes.
  for (const char* name : {"ImageSmall", "ImageMedium", "ImageLarge"}) {
    AddText(item, name, ware.Data().attribute("imageLarge").value());
  }
  AddText(item, "ImageExtra", ware.Data().attribute("imageExtra").value());
  const auto display = ware.definition.child(ware.type == "Snack" ? "gameDisplay" : "inventoryDisplay");
  AddText(item, "ImageGame", display.attribute("iconUrl").value());
}

void WriteRelatives(const Ware& ware, pugi::xml_node item) {
  if (ware.parts.size() > 1 || !ware.contents.empty()) AddText(item, "ItemSetGUID", ware.id);
  if (ware.IsOptionSet()) AddText(item, "ItemGroupGUID", ware.id);
  // setId is the gameId of the set, so it has to go through ShopIdOf before it can stand as the ID
  // of the group.
  if (!ware.setId.empty()) AddText(item, "ItemGroupGUID", ShopIdOf(ware.setId));
  // Both lists are written even if they stay empty.
  auto options = item.append_child("GroupItemIDs"), contents = item.append_child("SetItemIDs");
  for (const Ware& option : ware.options) AddText(options, "ID", option.id);
  for (const Ware& content : ware.contents) AddText(contents, "ID", content.id);
}

void WriteBallStats(const Ware& ware, pugi::xml_node target) {
  const auto display = ware.definition.child("inventoryDisplay");
  // The attributes have the same names in lower case, so "Spin" is read from "spin". A missing one
  // is written as "0".
  for (const char* name : {"Spin", "Distance", "Feel", "Durability"}) {
    AddText(target, name, display.attribute(LowerCase(name).c_str()).as_string("0"));
  }
}

// For a set a range, unless all its clubs have the same distance.
std::string DistanceOf(const Ware& ware) {
  const std::string range = ware.definition.attribute("clubSetDistance").value();
  if (range.empty()) return ware.definition.child("clubDistances").attribute("maxFull").value();
  // A range of "150-150" is cut to "150", while "120-180" stays whole.
  const auto ends = Split(range, '-');
  return ends.front() == ends.back() ? ends.front() : range;
}

void WriteClubStats(const Ware& ware, pugi::xml_node target) {
  // Pairs of element and attribute, because lower case alone doesn't lead from one to the other as
  // it does for balls: "ShotShaping" is read from "shaping".
  static constexpr std::pair<const char*, const char*> values[] = {
      {"Precision", "precision"}, {"Forgiveness", "forgiveness"}, {"ShotShaping", "shaping"},
      {"Spin", "spin"},           {"MeterSpeed", "meterSpeed"},   {"Balance", "balance"}};
  const auto display = ware.definition.child("inventoryDisplay");
  AddText(target, "ClubType", ware.clubType);
  AddText(target, "GameClubType", display.attribute("label").value());
  AddText(target, "Distance", DistanceOf(ware));
  AddText(target, "Trajectory", display.attribute("trajectory").value());
  for (const auto& [name, attribute] : values) AddText(target, name, display.attribute(attribute).as_string("0"));
}

// "Putt_5,Putt_10" is shown as "5, 10".
std::string StrengthsOf(const Ware& ware) {
  std::string text;
  for (const auto& step : Split(ware.definition.child("clubParams").attribute("strengthGroup").value(), ',')) {
    // Without an underscore find gives npos, and npos + 1 wraps round to 0, so the whole step is
    // kept.
    text += (text.empty() ? "" : ", ") + step.substr(step.find('_') + 1);
  }
  return text;
}

// The colour of a ball effect tells the client how many shots it lasts.
std::string ColorOf(const Ware& ware) {
  if (!ware.definition.child("ballEffectData")) return ware.Data().attribute("color").value();
  return ware.definition.child("powerUpParams").attribute("duration").value();
}

}  // namespace

// Counts in whole UTC days, so the date falls on a midnight and stays the same for the rest of the
// day. With a daysOld of 3 it is the start of the day three days ago. A ware without a model, or
// whose model has no age, counts as 1000 days old.
std::int64_t CreatedOn(const Ware& ware) {
  constexpr int kDaysOfWhatWasAlwaysThere = 1000;
  const int days = ware.model.attribute("daysOld").as_int(kDaysOfWhatWasAlwaysThere);
  return (UtcMilliseconds() / kMillisecondsOfADay - days) * kMillisecondsOfADay;
}

void WriteBrand(const pugi::xml_node& brand, pugi::xml_node target) {
  const std::string code = brand.attribute("code").value();
  AddText(target, "ID", ShopIdOf("brand " + code));
  AddText(target, "BrandCode", code);
  AddText(target, "Name", brand.attribute("name").value());
  AddText(target, "PathName", LowerCase(code));
  for (const char* name : {"Logo", "LogoSmall", "LogoHeader", "LogoIcon"}) AddText(target, name, LogoOf(brand));
  AddFlag(target, "IsEnabled", true);
  AddFlag(target, "IsHidden", brand.attribute("isHidden").as_bool());
  AddNumber(target, "SortOrder", PlaceInList(brand));
}

// Removes the earlier discount first, so that a discount for one player replaces the sale that
// WritePrices may have written. The percentage is a whole number, such as 20. Nothing here changes
// the price: callers write that themselves.
void WriteDiscount(pugi::xml_node item, int percent, const char* activationEvent, std::int64_t secondsLeft) {
  item.remove_child("Discount");
  auto discount = item.append_child("Discount");
  AddNumber(discount, "Amount", percent);
  AddText(discount, "Type", "PercentageRate");
  AddText(discount, "ActivationEvent", activationEvent);
  AddNumber(discount, "SecondsRemaining", secondsLeft);
}

void WriteOption(const Ware& option, pugi::xml_node groupItem) {
  AddText(groupItem, "ItemGroupKey", option.groupKey);
  AddNumber(groupItem, "Quantity", option.quantity);
  AddNumber(groupItem, "Price", option.price);
  AddNumber(groupItem, "PriceRetail", option.priceRetail);
  AddText(groupItem, "ItemGUID", option.id);
}

void WriteItem(const Ware& ware, pugi::xml_node item) {
  const bool isClub = !ware.clubType.empty(), isPiece = ware.type == "Gear" && !ware.IsPack();
  // In XML Schema, xsi:type names the derived type that a reader should build for the element.
  // Gear goes without it and is read as the type declared for the element.
  if (ware.type != "Gear") {
    item.append_attribute("xmlns:xsi") = "http://www.w3.org/2001/XMLSchema-instance";
    item.append_attribute("xsi:type") = isClub ? "Club" : ware.type.c_str();
  }
  const std::string gearCode = ware.definition.attribute("gearCode").value();
  // A piece of gear goes by its model attribute, or by its gear code if it has none. Packs and
  // other wares use their own name.
  const std::string name = isPiece ? ware.Data().attribute("model").as_string(gearCode.c_str()) : ware.name;
  AddText(item, "ID", ware.id);
  AddText(item, "ItemType", ware.type);
  AddText(item, "Category", ware.category);
  AddText(item, "Name", name);
  AddText(item, "MarketingName", name);
  AddText(item, "PathName", isPiece ? gearCode : ware.gameId);
  AddText(item, "GameObjectID", ware.gameId);
  AddText(item, "DescriptionShort", ware.model.attribute("short").as_string(ware.description.c_str()));
  AddText(item, "DescriptionLong", ware.description);
  AddText(item, "Color", ColorOf(ware));
  AddText(item, "CreatedOn", WriteDate(CreatedOn(ware)));
  // Without the attribute a ware counts as enabled.
  AddFlag(item, "IsEnabled", ware.Data().attribute("isEnabled").as_bool(true));
  AddText(item, "MinimumTier", ware.Data().attribute("minimumTier").as_string("Hack"));
  AddNumber(item, "MinimumLevel", ware.minimumLevel);
  AddNumber(item, "MaximumLevel", ware.maximumLevel);
  AddText(item, "BrandID", ShopIdOf(std::string("brand ") + ware.brand.attribute("code").value()));
  WriteBrand(ware.brand, item.append_child("Brand"));
  WriteModel(ware, item.append_child("BrandModel"));
  WritePrices(ware, item);
  WritePictures(ware, item);
  WriteRelatives(ware, item);

  if (isPiece) AddText(item, "GearCode", gearCode);
  if (ware.type == "Snack") AddText(item, "SnackType", SnackTypeOf(ware.Benefit()));
  if (ware.type == "Ball") {
    AddFlag(item, "IsHidden", !ware.IsForSale());  // hidden balls can't be given as gifts
    // The same figures go into the item itself and into a nested element. The list in braces is
    // evaluated before the loop starts, so BallStats comes before the item's own figures.
    for (const auto target : {item, item.append_child("BallStats")}) WriteBallStats(ware, target);
  }
  if (isClub) {
    for (const auto target : {item, item.append_child("ClubStats")}) WriteClubStats(ware, target);
    if (ware.clubType == "P") AddText(item, "StrengthGroup", StrengthsOf(ware));
  }
}

}  // namespace localserver
