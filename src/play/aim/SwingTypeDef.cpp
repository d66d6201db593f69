/*
 * Reads the strokes from XML attributes and answers which clubs can play them and how far they
 * reach. The repository looks strokes up by group, which several of them may share.
 */
#include "play/aim/SwingTypeDef.h"

#include "engine/data/Text.h"

// Rough,Sand=30:Default=60
static bool ReadRanges(const std::string& text, std::map<std::string, std::int32_t>& ranges) {
  // The example above gives Rough 30, Sand 30 and Default 60.
  for (const std::string& group : Split(text, ":")) {
    // Empty groups are skipped, so an empty text or a colon at the end is accepted.
    if (group.empty()) continue;
    const auto sides = Split(group, "=");
    std::int32_t feet = 0;
    // A group needs exactly one "=" with a number after it.
    if (sides.size() != 2 || !ReadText(sides[1], feet)) return false;
    for (const std::string& surface : Split(sides[0], ",")) {
      // A surface named twice makes the whole text invalid, even if both ranges are equal.
      if (!ranges.emplace(surface, feet).second) return false;
    }
  }
  return true;
}

void SwingTypeDef::Fields(XmlFields& f) {
  f.Attribute("id", id);
  f.Attribute("group", group);
  f.Attribute("maxPower", maxPower);
  f.Attribute("feet", feet);
  f.Attribute("clubClasses", [this](const std::string& text) { clubClasses = Split(text, ","); });
  f.Attribute("surfaceRangeList", [this](const std::string& text) { return ReadRanges(text, surfaceRangeList); });
}

bool SwingTypeDef::ContainsClubClass(const std::string& clubClass) const {
  return std::find(clubClasses.begin(), clubClasses.end(), clubClass) != clubClasses.end();
}
std::int32_t SwingTypeDef::GetSurfaceRangeForSurface(const std::string& surfaceId) const {
  // The surface's own entry wins, then "Default", then `feet`, which may be negative. With the
  // example above, Sand gives 30 and a surface that is not named gives 60.
  for (const std::string& id : {surfaceId, std::string("Default")}) {
    if (const auto found = surfaceRangeList.find(id); found != surfaceRangeList.end()) return found->second;
  }
  return feet;
}

std::vector<SwingTypeRepository::Ptr> SwingTypeRepository::AllSwingTypesInGroup(SwingType group) {
  std::vector<Ptr> found;
  std::ranges::copy_if(All(), std::back_inserter(found), [&](const Ptr& def) { return def->group == group; });
  return found;
}
SwingTypeRepository::Ptr SwingTypeRepository::GetSwingTypeByGroup(std::string_view groupName) {
  // Expects the name of an enumerator, not a stroke's `id`.
  const auto group = FindEnum<SwingType>(groupName);
  if (!group) throw std::invalid_argument("there is no swing type " + std::string(groupName));
  const auto found = AllSwingTypesInGroup(*group);
  // A known group without strokes gives null, so callers must check the result.
  return found.empty() ? nullptr : found.front();
}
