#include "contests/Contest.h"

#include <algorithm>
#include <utility>

namespace localserver {

std::int64_t Contest::StartOf(std::size_t index) const {
  if (index < starts.size()) return starts[index];
  std::int64_t time = starts.empty() ? begins : starts.back();
  for (std::size_t i = starts.empty() ? 0 : starts.size() - 1; i < index; ++i) time += phases[i].lasts;
  return time;
}

const Entrant* Contest::Find(const std::string& entrant) const {
  const auto found = std::ranges::find(entrants, entrant, &Entrant::id);
  return found == entrants.end() ? nullptr : &*found;
}

Entrant* Contest::Find(const std::string& entrant) { return const_cast<Entrant*>(std::as_const(*this).Find(entrant)); }

std::vector<std::string> Contest::Groups() const {
  std::vector<std::string> groups;
  for (const Entrant& entrant : entrants) {
    if (!std::ranges::count(groups, entrant.group)) groups.push_back(entrant.group);
  }
  return groups;
}

}  // namespace localserver
