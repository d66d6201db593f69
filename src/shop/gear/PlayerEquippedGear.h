#pragma once
#include "engine/data/XmlFields.h"

// The apparel gear that a player wears.
struct PlayerEquippedGear {
  std::string headwearCode, headwearAssetId, shirtCode, shirtAssetId, pantsCode, pantsAssetId, gloveCode;
  std::string gloveAssetId, footwearCode, footwearAssetId;
  void Fields(XmlFields& f);
};
