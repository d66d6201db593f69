/*
 * Reads club definitions from XML into `ClubDef` and its nested structs, and answers distance
 * queries on the result. The `Fields` methods pair an XML name with a member. `ClubDef::Fields`
 * starts with its base and then hands the child elements to the nested structs, which read their
 * own attributes. The two distance tables filled here are what `GetMaxDistance` and
 * `GetDefaultDistance` search later.
 */
#include "shop/equipment/ClubDef.h"

#include "engine/data/Text.h"
#include "shop/equipment/EngineClubAssetDef.h"

void ClubDef::Fields(XmlFields& f) {
  EquipmentDef::Fields(f);
  f.Attribute("type", type);
  f.Attribute("clubClass", clubClass);
  f.Attribute("clubStance", clubStance);
  f.Attribute("displayClass", displayClass);
  f.Attribute("headClassId", headClassId);
  f.Attribute("maleShaftClassId", maleShaftClassId);
  f.Attribute("femaleShaftClassId", femaleShaftClassId);
  f.Element("clubSelectorDisplay", clubSelectorDisplay);
  f.Element("inventoryDisplay", inventoryDisplay);
  f.Element("clubParams", clubParams);
  f.Element("clubDistances", clubDistances);
  // The member is a shared pointer to a const object, so the element is read into a local optional
  // first. Without the element the pointer keeps its value, which is null for a new definition;
  // copies of the club share the one asset object.
  std::optional<EngineClubAssetDef> ownModels;
  f.Element("engineClubAssetDef", ownModels);
  if (ownModels) engineClubAssetDef = std::make_shared<const EngineClubAssetDef>(*ownModels);
}
void ClubDefWrapper::Fields(XmlFields& f) { f.List("clubs", "clubDef", clubDefs); }
void EngineClubAssetDef::Fields(XmlFields& f) {
  f.Element("shaft", shaft);
  f.Element("head", head);
}

void ClubDef::ClubSelectorDisplay::Fields(XmlFields& f) {
  // The base method isn't virtual and is hidden by this one, so without this call the icon
  // attributes would not be read.
  IconDisplay::Fields(f);
  f.Attribute("name", name);
  f.Attribute("buttonLabel", buttonLabel);
}

void ClubDef::InventoryDisplay::Fields(XmlFields& f) {
  IconDisplay::Fields(f);
  f.Attribute("subSetDefId", subSetDefId);
  f.Attribute("subSetIconUrl", subSetIconUrl);
  f.Attribute("subSetIconClassId", subSetIconClassId);
  f.Attribute("trajectory", trajectory);
  f.Attribute("precision", precision);
  f.Attribute("forgiveness", forgiveness);
  f.Attribute("shaping", shaping);
  f.Attribute("spin", spin);
  f.Attribute("meterSpeed", meterSpeed);
  f.Attribute("balance", balance);
  f.Attribute("modelName", modelName);
  f.Attribute("name", name);
  f.Attribute("label", label);
}

void ClubDef::ClubParams::Fields(XmlFields& f) {
  f.Attribute("accuracyMax", accuracyMax);
  f.Attribute("accuracyMin", accuracyMin);
  f.Attribute("sweetMax", sweetMax);
  f.Attribute("sweetMin", sweetMin);
  f.Attribute("tweakAim", tweakAim);
  f.Attribute("barMultiplier", barMultplier);
  f.Attribute("tweenTime", tweenTime);
  f.Attribute("stanceSet", stanceSet);
  f.Attribute("hitAudio", hitAudio);
  // The order of the ids in the text is kept, because the list runs from the weakest strength to
  // the strongest.
  f.Attribute("strengthGroup", [this](const std::string& text) { strengthGroups = Split(text, ","); });
}

// Reads attributes such as defaultPutt="20" and maxFull="250".
void ClubDef::ClubDistances::Fields(XmlFields& f) {
  std::vector<std::pair<std::string, std::string>> attributes;
  f.Attributes(attributes);
  for (const auto& [name, text] : attributes) {
    const bool isDefault = name.starts_with("default");
    if (!isDefault && !name.starts_with("max")) continue;
    auto& table = isDefault ? defaultDistance : maxDistance;
    f.Attribute(name.c_str(), table[name.substr(isDefault ? 7 : 3)]);
  }
}

// Returns an empty optional for an unknown swing type, so that a missing entry differs from a
// stored distance of 0.
static std::optional<float> Find(const std::map<std::string, float>& table, const std::string& swingType) {
  const auto found = table.find(swingType);
  return found == table.end() ? std::nullopt : std::optional(found->second);
}
std::optional<float> ClubDef::ClubDistances::GetMaxDistance(const std::string& swingType) const {
  return Find(maxDistance, swingType);
}
// With a default of 20 and a maximum of 30 the result is 20; with the maximum alone it is 30; with
// neither it is empty.
std::optional<float> ClubDef::ClubDistances::GetDefaultDistance(const std::string& swingType) const {
  const auto own = Find(defaultDistance, swingType);
  return own ? own : GetMaxDistance(swingType);
}
