#include "play/Tally.h"

#include <algorithm>
#include <functional>

#include "common/Members.h"

namespace localserver {

static void Members(auto& visit, Average& average) {
  visit("sum", average.sum), visit("most", average.most), visit("count", average.count);
}
static void Members(auto& visit, Tally& tally) {
  const auto visitAll = [&](const std::string& name, auto& counts) {
    for (std::size_t i = 0; i < counts.size(); ++i) visit((name + std::to_string(i)).c_str(), counts[i]);
  };
  visit("par", tally.par);
  visitAll("score", tally.holesByScore);
  visitAll("putts", tally.holesByPutts);
}

static auto AveragesOf(auto& tally) {
  return std::to_array({std::pair{"strokes", &tally.strokes},
                        {"putts", &tally.putts},
                        {"madePutts", &tally.madePutts},
                        {"par3", &tally.strokesByPar[0]},
                        {"par4", &tally.strokesByPar[1]},
                        {"par5", &tally.strokesByPar[2]},
                        {"drives", &tally.drives},
                        {"fairways", &tally.fairways},
                        {"greens", &tally.greens},
                        {"approaches", &tally.approaches},
                        {"sandSaves", &tally.sandSaves},
                        {"scrambles", &tally.scrambles}});
}

void Average::Add(double value) {
  sum += value;
  most = std::max(most, value);
  ++count;
}

void Average::Add(const Average& others) {
  sum += others.sum;
  most = std::max(most, others.most);
  count += others.count;
}

void Tally::Add(const Round& round) {
  for (const HoleCard& card : round.cards) {
    if (card.isComplete) Add(card);
  }
}

void Tally::Add(const HoleCard& card) {
  const auto place = [](int value, int most) { return static_cast<std::size_t>(std::clamp(value, 0, most)); };
  const bool isSaved = card.strokes <= card.par;
  par += card.par;
  strokes.Add(card.strokes);
  strokesByPar[place(card.par - 3, 2)].Add(card.strokes);
  ++holesByScore[place(card.strokes - card.par + 2, 4)];
  putts.Add(card.Putts());
  ++holesByPutts[place(card.Putts(), 3)];
  greens.Add(card.HitGreenInRegulation());
  if (!card.HitGreenInRegulation()) scrambles.Add(isSaved);
  if (std::ranges::count(card.shots, Surface::Sand, &Shot::from)) sandSaves.Add(isSaved);
  if (const Shot* approach = card.FindShotOntoGreen()) approaches.Add(approach->toPin);
  if (card.shots.empty()) return;
  if (card.shots.back().IsPutt() && card.shots.back().isHoled) madePutts.Add(card.shots.back().length);
  if (card.par == 3) return;
  fairways.Add(card.HitFairway());
  if (!card.shots[0].penalty) drives.Add(card.shots[0].length);
}

void Tally::Add(const Tally& others) {
  par += others.par;
  std::ranges::transform(holesByScore, others.holesByScore, holesByScore.begin(), std::plus());
  std::ranges::transform(holesByPutts, others.holesByPutts, holesByPutts.begin(), std::plus());
  const auto added = AveragesOf(others);
  for (std::size_t i = 0; i < added.size(); ++i) AveragesOf(*this)[i].second->Add(*added[i].second);
}

void WriteTally(const Tally& tally, pugi::xml_node node) {
  WriteMembers(tally, node);
  for (const auto& [name, average] : AveragesOf(tally)) {
    if (average->count) WriteMembers(*average, node.append_child(name));
  }
}

Tally ReadTally(pugi::xml_node node) {
  auto tally = ReadMembers<Tally>(node);
  for (const auto& [name, average] : AveragesOf(tally)) ReadMembers(*average, node.child(name));
  return tally;
}

}  // namespace localserver
