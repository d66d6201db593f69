/*
 * Maps both structs to XML: each Fields method pairs an element name with a member, and a
 * PromoAsset carries its placement as a nested element with fields of its own.
 */
#include "shop/promotions/PromoAsset.h"

void PromoPlacement::Fields(XmlFields& f) {
  f.Element("Name", name);
  f.Element("Format", format);
  f.Element("Width", width);
  f.Element("Height", height);
  f.Element("IncludeDescription", includeDescription);
  f.Element("IsEnabled", isEnabled);
}

void PromoAsset::Fields(XmlFields& f) {
  f.Element("ID", id);
  f.Element("Placement", placement);
  f.Element("Type", type);
  f.Element("Target", target);
  f.Element("AssetURL", assetUrl);
  f.Element("UnlockLevel", unlockLevel);
  f.Element("UnlockTier", unlockTier);
  f.Element("Value", value);
  f.Element("Mode", mode);
}
