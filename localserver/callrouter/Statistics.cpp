#include "callrouter/Answers.h"
#include "play/Career.h"

namespace localserver {

namespace {

// Writes the children's attributes as elements.
void Write(pugi::xml_node list, const char* name, const pugi::xml_node& from, int most) {
  for (const auto one : from.children()) {
    if (most-- <= 0) return;
    auto entry = list.append_child(name);
    for (const auto attribute : one.attributes()) entry.append_child(attribute.name()).text().set(attribute.value());
  }
}

pugi::xml_document LoadStatistics(const RouterCall& call) {
  const Player* player = call.RequestedPlayer();
  return player ? StatisticsOf(call.world, *player) : pugi::xml_document();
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

}  // namespace localserver
