#pragma once
#include <map>

#include "core/terms/SwingType.h"
#include "data/DefRepository.h"
#include "engine/data/XmlFields.h"

// A stroke that players can choose: which clubs play it, and how far it reaches.
struct SwingTypeDef {
  std::string id;
  SwingType group = SwingType::Chip;
  float maxPower = 0;                    // of a putt: the shot's power when the meter is full, up to 100
  std::int32_t feet = -1;                // its reach; below 0: the club's own
  std::vector<std::string> clubClasses;  // as in `ClubDef`
  std::map<std::string, std::int32_t> surfaceRangeList;  // its reach by surface; "Default" for those not named
  void Fields(XmlFields& f);

  bool ContainsClubClass(const std::string& clubClass) const;
  std::int32_t GetSurfaceRangeForSurface(const std::string& surfaceId) const;
};

struct SwingTypeRepository : DefRepository<SwingTypeDef> {
  static std::vector<Ptr> AllSwingTypesInGroup(SwingType group);  // in the order of the file
  static Ptr GetSwingTypeByGroup(std::string_view groupName);     // the first, or null; throws for an unknown name
};
