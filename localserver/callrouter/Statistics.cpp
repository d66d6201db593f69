#include "callrouter/Statistics.h"

#include "Xml.h"

namespace {

// The file has them as attributes, the answer as elements.
void Write(pugi::xml_node list, const char* name, const pugi::xml_node& from, int most) {
  for (const auto one : from.children()) {
    if (most-- <= 0) return;
    auto entry = list.append_child(name);
    for (const auto attribute : one.attributes()) entry.append_child(attribute.name()).text().set(attribute.value());
  }
}

}  // namespace

bool FillStatistics(World& world, const std::string& method, const Fields& form, pugi::xml_node result) {
  if (method != "GetPlayerStats" && method != "GetScoreHistory") return false;
  pugi::xml_document all;
  const Player* player = world.FindByNumber(Find(form, "csUserId"));
  if (player && player->profile.first_child().attribute("Level").as_int() > 1) {
    all.load_file((world.data / "server/statistics.xml").c_str());
  }
  const auto known = all.first_child();
  if (method == "GetPlayerStats") {
    Write(result.append_child("StatsDataArray"), "StatsData", known.child(Find(form, "category").c_str()), 1000);
  } else {
    Write(result.append_child("ScoreHistoryDataArray"), "ScoreHistoryData", known.child("Rounds"),
          std::stoi(Find(form, "numberOfItems")));
  }
  return true;
}
