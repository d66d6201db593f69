/*
 * Reads the part of the XML that equipment definitions have in common. Derived definitions such as
 * `ClubDef` call `EquipmentDef::Fields` first and then add their own names, and derived displays
 * do the same with `IconDisplay::Fields`.
 */
#include "shop/equipment/EquipmentDef.h"

void EquipmentDef::Fields(XmlFields& f) {
  // The repository files the definition under this id, so an override that doesn't call this
  // method would leave its definitions without a key.
  f.Attribute("id", id);
  f.Element("zazUrazData", zazUrazData);
}

void EquipmentDef::ZazUrazData::Fields(XmlFields& f) {
  f.Attribute("brand", brand);
  f.Attribute("model", model);
  f.Attribute("color", color);
  f.Attribute("price", price);
  f.Attribute("priceRetail", priceRetail);
  f.Attribute("objectType", objectType);
  f.Attribute("imageSmall", imageSmall);
  f.Attribute("imageMedium", imageMedium);
  f.Attribute("imageLarge", imageLarge);
  f.Attribute("imageExtra", imageExtra);
  f.Attribute("imagePrize", imagePrize);
  f.Attribute("featuredItems", featuredItems);
  f.Attribute("minimumLevel", minimumLevel);
  f.Attribute("minimumTier", minimumTier);
  f.Attribute("categories", categories);
  f.Attribute("isIndividualResale", isIndividualResale);
  f.Attribute("sortOrder", sortOrder);
  f.Attribute("isUnlockIgnored", isUnlockIgnored);
  f.Attribute("isRentable", isRentable);
  f.Attribute("isEnabled", isEnabled);
  f.Attribute("isHidden", isHidden);
  f.Attribute("replacementId", replacementId);
  // The descriptions are child elements, unlike the values above, which are attributes of the
  // element itself.
  f.Element("descriptionShort", descriptionShort);
  f.Element("descriptionLong", descriptionLong);
  f.Element("descriptionLongSteam", descriptionLongSteam);
}

// Not virtual: a struct that derives from `IconDisplay` must call it from its own `Fields`.
void EquipmentDef::IconDisplay::Fields(XmlFields& f) {
  f.Attribute("iconUrl", iconUrl);
  f.Attribute("iconClassId", iconClassId);
  f.Attribute("brandMakeIconUrl", brandMakeIconUrl);
  f.Attribute("brandMakeClassId", brandMakeClassId);
  f.Attribute("brandModelIconUrl", brandModelIconUrl);
  f.Attribute("brandModelClassId", brandModelClassId);
}
