// Players wear one outfit whose statistics count and, as a purchase, a second one that is shown instead.
#include <string>

#include "common/Definitions.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "world/Goals.h"
#include "world/Purse.h"

namespace localserver {

namespace {

constexpr const char* kApparelSlots[] = {"Headwear", "Shirt", "Pants", "Glove", "Footwear"};

const pugi::xml_document& LoadApparel(const GameCall& call) { return Definitions(call.world.data / "media/Gear.xml"); }

bool HasLooks(const pugi::xml_node& profile) { return profile.attribute("ApparelAppearanceEnabled").as_bool(); }

// Accepts the looks for all player models, since clothes and model are saved by different calls.
bool IsUnlocked(const pugi::xml_node& piece, int level, const std::string& assetId) {
  for (const auto entry : piece.child("levels").children()) {
    for (const auto unlocked : entry.child("assetUnlocks").children()) {
      if (entry.attribute("level").as_int() <= level && assetId == unlocked.text().get()) return true;
    }
  }
  return false;
}

void CheckOutfit(const GameCall& call, const pugi::xml_node& pieces, const std::string& prefix) {
  const auto owned = call.Kept("GetGearProgress").child("GearProgress");
  for (const std::string slot : kApparelSlots) {
    const std::string code = call.Parameter(prefix + slot + "Code");
    const std::string assetId = call.Parameter(prefix + slot + "AssetId");
    if (code.empty() && assetId.empty()) continue;
    const auto piece = pieces.find_child_by_attribute("code", code.c_str());
    const int level = owned.find_child_by_attribute("GearCode", code.c_str()).attribute("Level").as_int();
    if (!level || slot != piece.attribute("slot").value()) throw GameError{kNotFound, "no such gear is owned: " + code};
    if (!IsUnlocked(piece, level, assetId)) throw GameError{kNotFound, "this look is locked: " + assetId};
  }
}

// Slots without a parameter keep their item.
pugi::xml_node PutOnOutfit(const GameCall& call, const char* element, const std::string& prefix) {
  auto profile = call.player->profile.first_child();
  const auto outfit = profile.child(element) ? profile.child(element) : profile.append_child(element);
  for (const std::string slot : kApparelSlots) {
    if (call.Parameter(prefix + slot + "Code").empty()) continue;
    for (const std::string& key : {slot + "Code", slot + "AssetId"}) Set(outfit, key, call.Parameter(prefix + key));
  }
  return outfit;
}

}  // namespace

void SetEquippedGear(GameCall& call, pugi::xml_node response) {
  const auto& document = LoadApparel(call);
  for (const char* prefix : {"", "Appearance"}) CheckOutfit(call, document.first_child().child("gearDefs"), prefix);
  response.append_copy(PutOnOutfit(call, "EquippedGear", ""));
  response.append_copy(PutOnOutfit(call, "EquippedGearAppearance", "Appearance"));
  AdvanceGoals(call.world, *call.player, "FTE_CUSTOMIZE_AVATAR");
}

void PurchaseApparelAppearance(GameCall& call, pugi::xml_node response) {
  auto profile = call.player->profile.first_child();
  if (!HasLooks(profile)) {
    const auto& document = LoadApparel(call);
    const int price =
        document.first_child().child("sponsorshipSettings").attribute("apparelAppearanceCredits").as_int();
    if (!Pay(*call.player, "Credits", price)) throw GameError{kNotFound, "too little money"};
    Set(profile, "ApparelAppearanceEnabled", true);
    profile.remove_child("EquippedGearAppearance");
    profile.append_copy(profile.child("EquippedGear")).set_name("EquippedGearAppearance");
  }
  response.append_copy(profile.child("EquippedGearAppearance"));
}

}  // namespace localserver
