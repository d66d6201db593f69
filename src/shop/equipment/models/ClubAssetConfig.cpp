/*
 * Reads the configuration of club models from XML and looks up its entries. Each `Fields` method
 * binds the elements and attributes of one type to its members, and the lists call for the types
 * nested in them. The lookups return null for an unknown id or category, and the callers then use
 * their defaults.
 */
#include "shop/equipment/models/ClubAssetConfig.h"

#include <sstream>

#include "data/Downloaded.h"
#include "data/VectorDef.h"
#include "engine/data/FindFirst.h"

ClubAssetConfig& ClubAssetConfig::Instance() { return Downloaded<ClubAssetConfig>(); }

void ClubAssetConfig::Fields(XmlFields& f) {
  f.List("heads", "head", heads);
  f.List("shafts", "shaft", shafts);
}
// The file lists the most general name first, `assetNames` the most specific.
void ClubAssetConfig::AssetMapping::Fields(XmlFields& f) {
  f.Attribute("id", assetId);
  f.Element("assets", [this](const std::string& text) {
    std::istringstream names(text);
    // Inserting at the front reverses the order: the text "a b c" becomes c, b, a.
    for (std::string name; names >> name;) assetNames.insert(assetNames.begin(), name);
  });
}
void ClubAssetConfig::HeadAssetMapping::Fields(XmlFields& f) {
  // Must be called explicitly, since this method hides the one of the base, which reads the id and
  // the names.
  AssetMapping::Fields(f);
  f.List("clubOverrides", "clubOverride", clubOverrides);
}
void ClubAssetConfig::ClubOverride::Fields(XmlFields& f) {
  f.Attribute("category", category);
  f.Element("shaft", shaft);
}
void ClubAssetConfig::Shaft::Fields(XmlFields& f) {
  const auto read = [&f](const char* name, auto& vector) {
    // The vector is created only if its element exists. A missing one stays empty, which is
    // different from a vector of zeros.
    if (f.FirstChild(name)) f.Element(name, VectorDef{vector.emplace(0)});
  };
  f.Attribute("mesh", mesh);
  read("position", position);
  read("rotation", rotation);
  read("scale", scale);
}

const ClubAssetConfig::ClubOverride* ClubAssetConfig::HeadAssetMapping::FindClubOverride(
    std::string_view category) const {
  return FindFirst(clubOverrides, &ClubOverride::category, category);
}
const ClubAssetConfig::HeadAssetMapping* ClubAssetConfig::FindHeadById(std::string_view assetId) const {
  return FindFirst(heads, &HeadAssetMapping::assetId, assetId);
}
const ClubAssetConfig::AssetMapping* ClubAssetConfig::FindShaftById(std::string_view assetId) const {
  return FindFirst(shafts, &AssetMapping::assetId, assetId);
}
