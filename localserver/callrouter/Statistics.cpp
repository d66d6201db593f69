#include "callrouter/Answers.h"

namespace {

// The file has them as attributes, the answer as elements.
void Write(pugi::xml_node list, const char* name, const pugi::xml_node& from, int most) {
  for (const auto one : from.children()) {
    if (most-- <= 0) return;
    auto entry = list.append_child(name);
    for (const auto attribute : one.attributes()) entry.append_child(attribute.name()).text().set(attribute.value());
  }
}

pugi::xml_document LoadStatistics(const RouterCall& call) {
  pugi::xml_document all;
  const Player* player = call.PlayerAsked();
  if (player && player->profile.first_child().attribute("Level").as_int() > 1) {
    all.load_file((call.world.data / "server/statistics.xml").c_str());
  }
  return all;
}

}  // namespace

void GetPlayerStats(RouterCall& call) {
  const auto all = LoadStatistics(call);
  Write(call.result.append_child("StatsDataArray"), "StatsData",
        all.first_child().child(call.Field("category").c_str()), 1000);
}

void GetScoreHistory(RouterCall& call) {
  const auto all = LoadStatistics(call);
  Write(call.result.append_child("ScoreHistoryDataArray"), "ScoreHistoryData", all.first_child().child("Rounds"),
        std::atoi(call.Field("numberOfItems").c_str()));
}
