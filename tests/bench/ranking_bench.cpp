#include <benchmark/benchmark.h>

#include "bench/Figures.h"
#include "bench/Timing.h"
#include "engine/data/Conversion.h"
#include "engine/draw/Graphics.h"
#include "engine/object/World.h"
#include "engine/ui/UiRoot.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/PanelCatalogue.h"
#include "ui/widgets/RankingList.h"

namespace {
std::vector<Standing> Standings(int count) {
  std::vector<Standing> standings;
  for (int i = 0; i < count; ++i) {
    standings.push_back({.id = ToText(i), .place = ToText(i + 1), .name = "Juno_Vale", .score = ToText(90'000 - i)});
  }
  return standings;
}

struct RankingTimes {
  double open = 0, scroll = 0;
};
// Opens the coin league's board at the player's own row, and scrolls it.
RankingTimes TimeRanking(int rows) {
  Graphics graphics({"", 64, 36, true});
  World world;
  UiRoot::Create("Root", UiRoot::Scaling::FixedWidth, 1334, 1);
  const Ref<GameObject> panel = OpenPanel("LeagueLeaderboardPanel", PanelRoot::BaseWidth);
  auto* board = PartOf<RankingList>(panel->FindByName("ranking"));
  const auto frame = [&] {
    graphics.BeginFrame();
    world.Step();
    graphics.EndFrame();
  };
  frame();
  auto standings = Standings(rows);
  standings[std::size_t(rows / 2)].isOwn = true;
  RankingTimes times;
  for (int i = 0; i < 30; ++i) {
    auto shown = standings;
    TimeThread(times.open, [&] {
      board->Show(std::move(shown));
      board->ScrollToOwn();
      frame();
    });
  }
  auto* scroll = board->gameObject->FindInChildren<ScrollView>();
  for (int i = 0; i < 1000; ++i) {
    TimeThread(times.scroll, [&] {
      scroll->MoveRelative({0, i / 100 % 2 ? -14 : 14, 0});
      frame();
    });
  }
  return times;
}
}  // namespace

static void Ranking(benchmark::State& state) {
  for (auto _ : state) {
    const RankingTimes few = TimeRanking(100), many = TimeRanking(10'000);
    state.counters[AtMost("open 10000/100", 1.3)] = many.open / few.open;
    state.counters[AtMost("scroll 10000/100", 1.3)] = many.scroll / few.scroll;
  }
}
BENCHMARK(Ranking)->Iterations(1)->Unit(benchmark::kMillisecond);
