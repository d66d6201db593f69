/*
 * Binds each slot's code and asset id to XML attributes; the quoted names belong to the data
 * format, so renaming a member must leave them unchanged.
 */
#include "shop/gear/PlayerEquippedGear.h"

void PlayerEquippedGear::Fields(XmlFields& f) {
  f.Attribute("HeadwearCode", headwearCode);
  f.Attribute("HeadwearAssetId", headwearAssetId);
  f.Attribute("ShirtCode", shirtCode);
  f.Attribute("ShirtAssetId", shirtAssetId);
  f.Attribute("PantsCode", pantsCode);
  f.Attribute("PantsAssetId", pantsAssetId);
  f.Attribute("GloveCode", gloveCode);
  f.Attribute("GloveAssetId", gloveAssetId);
  f.Attribute("FootwearCode", footwearCode);
  f.Attribute("FootwearAssetId", footwearAssetId);
}
