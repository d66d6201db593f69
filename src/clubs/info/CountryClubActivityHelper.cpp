/*
 * Cuts an activity text into links and the plain text around them, kept in two separate lists.
 * ParseElements appends to both, so each text needs its own helper.
 */
#include "clubs/info/CountryClubActivityHelper.h"

#include <algorithm>

#include "core/logging/DebugUtils.h"
#include "engine/data/FindFirst.h"
#include "engine/data/Regex.h"

void CountryClubActivityHelper::ParseElements(const std::string& activity) {
  // "Welcome to [Pines](club:12) today" gives the link Pines, club, 12 and the texts "Welcome to "
  // and " today".
  static const Regex linkForm(R"(\[([^]]*)\]\(([^:]+):([^)]+)\)?)");
  std::size_t end = 0;
  const auto addTextUntil = [&](std::size_t next) {
    // Empty stretches are skipped, so text and link indexes needn't correspond.
    if (next > end) text.push_back(activity.substr(end, next - end));
  };
  for (const Regex::Match& match : linkForm.FindAll(activity)) {
    addTextUntil(match.start);
    links.push_back({match[1], match[2], match[3]});
    end = match.end;
  }
  addTextUntil(activity.size());
}

const CountryClubActivityHelper::Link* CountryClubActivityHelper::GetLinkForType(const std::string& type) const {
  // Gives the first link of the type; the pointer is into `links` and ends with it.
  return FindFirst(links, &Link::type, type);
}
std::string CountryClubActivityHelper::GetLabelForType(const std::string& type) const {
  const Link* link = GetLinkForType(type);
  return link ? link->label : "";
}
std::string CountryClubActivityHelper::GetTextAtIndex(std::size_t index) const {
  if (index < text.size()) return text[index];
  DebugUtils::LogWarning("Text at index " + std::to_string(index) + " does not exist");
  return {};
}
