/*
 * Declares what clubs, sets and other equipment share: an id, store data and a virtual `Fields`
 * that reads them from XML. Code that holds a plain `EquipmentDef` finds out the actual kind with
 * a dynamic cast.
 */
#pragma once
#include "core/terms/Tier.h"
#include "engine/data/XmlFields.h"

// The base class of all equipment definitions.
struct EquipmentDef {
  struct ZazUrazData {
    std::string brand, model, color;
    std::int32_t price = 0;  // in credits
    std::int32_t priceRetail = 0;
    std::string objectType, imageSmall, imageMedium, imageLarge, imageExtra, imagePrize, featuredItems;
    std::int32_t minimumLevel = 0;
    Tier minimumTier = Tier::Hack;
    std::string categories;
    bool isIndividualResale = false;
    std::int32_t sortOrder = 0;
    // All of these start as false, so an item isn't enabled until its data says so.
    bool isUnlockIgnored = false, isRentable = false, isEnabled = false, isHidden = false;
    std::string replacementId;  // id of the item's successor
    std::string descriptionShort, descriptionLong, descriptionLongSteam;
    void Fields(XmlFields& f);
  };
  struct IconDisplay {
    std::string iconUrl, iconClassId, brandMakeIconUrl, brandMakeClassId, brandModelIconUrl, brandModelClassId;
    void Fields(XmlFields& f);
  };

  // Definitions are owned and cast through this base class, which needs a virtual member.
  virtual ~EquipmentDef() = default;

  std::string id;  // equals `Item::gameObjectId` in the catalogue
  ZazUrazData zazUrazData;
  virtual void Fields(XmlFields& f);
  // For club sets this is also the key of the search by name, so an override there affects more
  // than the display.
  virtual std::string Name() const { return {}; }  // display name
};
