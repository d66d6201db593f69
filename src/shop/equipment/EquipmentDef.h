#pragma once
#include "core/terms/Tier.h"
#include "engine/data/XmlFields.h"

// What every definition of equipment begins with.
struct EquipmentDef {
  // How the store offers it.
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
    bool isUnlockIgnored = false, isRentable = false, isEnabled = false, isHidden = false;
    std::string replacementId;  // what it was replaced by
    std::string descriptionShort, descriptionLong, descriptionLongSteam;
    void Fields(XmlFields& f);
  };
  struct IconDisplay {
    std::string iconUrl, iconClassId, brandMakeIconUrl, brandMakeClassId, brandModelIconUrl, brandModelClassId;
    void Fields(XmlFields& f);
  };

  virtual ~EquipmentDef() = default;

  std::string id;  // the catalogue names the definition that an item grants by it
  ZazUrazData zazUrazData;
  virtual void Fields(XmlFields& f);
  virtual std::string Name() const { return {}; }  // as players read it
};
