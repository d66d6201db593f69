/*
 * Data of one promotion: a picture, where it goes and what a click on it leads to. The type
 * decides how the target is read: PromoLinks takes it as a tournament's ID for the tournament
 * types and as a key of its link table for DeepLink.
 */
#pragma once
#include "core/terms/Tier.h"
#include "engine/data/XmlFields.h"
#include "net/records/CourseOffer.h"

ENUM(PromoType, None, ZazUraz_Brand, ZazUraz_Category, ZazUraz_Item, QuickPlay, Tournament, DeepLink, Tourneys_Bracket,
     Tourneys_ReadyGo, ZazUraz_ItemById)

// A place for a promotion's picture.
struct PromoPlacement {
  NESTED_ENUM(Format, JPG, SWF, PNG)

  std::string name;
  Format format = Format::JPG;
  std::int32_t width = 0, height = 0;
  bool includeDescription = false, isEnabled = false;
  void Fields(XmlFields& f);
};

// A promotion's picture with a link.
struct PromoAsset {
  static constexpr const char* XmlName = "PromoAsset";

  std::string id;
  std::optional<PromoPlacement> placement;
  PromoType type = PromoType::None;
  std::string target, assetUrl;
  std::int32_t unlockLevel = 0;
  Tier unlockTier = Tier::None;
  std::string value;
  CourseOffer::CourseType mode = CourseOffer::CourseType::None;
  void Fields(XmlFields& f);
};
