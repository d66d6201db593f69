/*
 * Describes the awards and where their pictures lie. AwardConfig reads the list of definitions
 * from XML through their Fields methods, and each definition builds its icon addresses from its
 * asset id, a level and a size.
 */
#pragma once
#include "data/DefRepository.h"
#include "engine/data/Format.h"
#include "engine/data/XmlFields.h"
#include "progression/Award.h"

// A distinction that players earn.
struct AwardDef {
  NESTED_ENUM(AwardType, Course, Skill, Tournament)

  std::string id, oldAwardId, name, description;
  std::int32_t rank = 0;
  AwardType type = AwardType::Course;
  void Fields(XmlFields& f) {
    f.Attribute("id", id);
    f.Attribute("oldAwardId", oldAwardId);
    f.Attribute("name", name);
    f.Attribute("rank", rank);
    f.Attribute("type", type);
    f.Attribute("description", description);
  }

  const std::string& AssetId() const { return oldAwardId.empty() ? id : oldAwardId; }  // names its pictures
  std::string GetMediumIconUrl(AwardLevel level) const { return IconUrl(level, "Medium"); }
  std::string GetLargeIconUrl(AwardLevel level) const { return IconUrl(level, "Large"); }

 private:
  std::string IconUrl(AwardLevel level, const char* size) const {
    // The asset id, stage and level each appear twice, as folders and in the file name. Asset id
    // a1, level X and size Large give assets/awards/a1/Stage1/X/a1Stage1XLarge.png.
    return Format("assets/awards/{0}/{1}/{2}/{0}{1}{2}{3}.png", {AssetId(), "Stage1", NameOf(level), size});
  }
};

using AwardDefRepository = DefRepository<AwardDef>;

struct AwardConfig {
  static constexpr const char* XmlName = "awards";
  std::vector<AwardDef> awardDefs;
  void Fields(XmlFields& f) { f.List(nullptr, "awardDef", awardDefs); }
};
