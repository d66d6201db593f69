/*
 * Describes awards as read from XML and builds the paths of their pictures. Medium and large
 * pictures are named after the single award, while mini ones are named after its type, so awards
 * of one type share a mini picture at each level.
 */
#pragma once
#include "data/DefRepository.h"
#include "engine/data/Format.h"
#include "engine/data/XmlFields.h"
#include "progression/awards/Award.h"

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

  // The old id wins where there is one, so a renamed award still finds its pictures.
  const std::string& AssetId() const { return oldAwardId.empty() ? id : oldAwardId; }  // names its pictures
  std::string GetMiniIconUrl(AwardLevel level) const { return IconUrl(NameOf(type), level, "Mini"); }
  std::string GetMediumIconUrl(AwardLevel level) const { return IconUrl(AssetId(), level, "Medium"); }
  std::string GetLargeIconUrl(AwardLevel level) const { return IconUrl(AssetId(), level, "Large"); }

 private:
  static std::string IconUrl(std::string_view name, AwardLevel level, const char* size) {
    // For the name `x` at Gold in size Large this gives
    // `assets/awards/x/Stage1/Gold/xStage1GoldLarge.png`.
    return Format("assets/awards/{0}/{1}/{2}/{0}{1}{2}{3}.png", {std::string(name), "Stage1", NameOf(level), size});
  }
};

using AwardDefRepository = DefRepository<AwardDef>;

struct AwardConfig {
  static constexpr const char* XmlName = "awards";
  std::vector<AwardDef> awardDefs;
  void Fields(XmlFields& f) { f.List(nullptr, "awardDef", awardDefs); }
};
