/*
 * Holds one outfit as a code and an asset id per slot; equality compares both, so the same piece
 * in another look differs.
 */
#pragma once
#include "engine/data/XmlFields.h"

struct PlayerEquippedGear {
  std::string headwearCode, headwearAssetId, shirtCode, shirtAssetId, pantsCode, pantsAssetId, gloveCode;
  std::string gloveAssetId, footwearCode, footwearAssetId;
  void Fields(XmlFields& f);

  /* Empty slots are included, as empty strings. */
  std::vector<std::string> GearCodes() const { return {headwearCode, shirtCode, pantsCode, gloveCode, footwearCode}; }
  bool operator==(const PlayerEquippedGear&) const = default;
};
