#include <benchmark/benchmark.h>

#include "bench/Figures.h"
#include "bench/TimedPlayer.h"
#include "data/images/ImageLoader.h"
#include "engine/device/MemoryInUse.h"
#include "engine/object/HandlerCount.h"
#include "state/game/GameSession.h"

namespace {
// Resources in use before the last putt of a hole.
struct Holdings {
  double memory = 0, pictures = 0, objects = 0, handlers = 0;
  double picturesInUse = 0;  // without pictures that are only cached, such as those of earlier clubs
};

double CountObjects(const GameObject& object) {
  double count = 1;
  for (const auto& child : object.Children()) count += CountObjects(*child);
  return count;
}

struct Golfer final : TimedPlayer {
  // Frames are drawn, so that the graphics card's memory counts, too.
  Holdings PlayHole() {
    AwaitShotSetup();
    Photograph("bench-round", 667, 375);
    PlayShot("feet=40");
    PlayShot("feet=12");
    Photograph("bench-round", 667, 375);
    Holdings onTheGreen{double(MemoryInUse()), double(MemoryInUse(MemoryFor::Pictures)), CountObjects(*world.Root()),
                        double(HandlerCount())};
    // Only the two compared holes empty the cache, which fills in between as in a real round.
    if (Game().currentHoleIndex == 1 || Game().currentHoleIndex == 17) {
      ImageLoader::PurgeAll();
      onTheGreen.picturesInUse = double(MemoryInUse(MemoryFor::Pictures));
    }
    PlayShot("end=cup", 0.5F);
    if (!Game().isComplete) CloseCard();
    return onTheGreen;
  }
};
}  // namespace

// Memory, objects and handlers must not grow over a long round.
static void EighteenHoles(benchmark::State& state) {
  std::vector<Holdings> holes;
  for (auto _ : state) {
    Golfer golfer;
    golfer.StartRound({.holes = "full_18"});
    while (holes.size() < 18 && !testing::Test::HasFailure()) holes.push_back(golfer.PlayHole());
  }
  if (testing::Test::HasFailure()) return state.SkipWithError("the round was not played to its end");
  const Holdings &second = holes[1], &last = holes.back();
  state.counters["memory, MB"] = last.memory / 1e6;
  state.counters[AtMost("memory after 18 holes/after 2", 1.15)] = last.memory / second.memory;
  state.counters["pictures"] = last.pictures / second.pictures;
  state.counters[AtMost("pictures in use", 1.05)] = last.picturesInUse / second.picturesInUse;
  // Compares minimums, since some objects only exist during part of a hole, such as the balls that show the slope.
  const auto growth = [&](double Holdings::* kind) {
    const auto fewest = [&](int from) { return std::ranges::min(std::span(holes).subspan(from, 9), {}, kind).*kind; };
    return fewest(9) - fewest(0);
  };
  state.counters[AtMost("more objects on the back nine", 0)] = growth(&Holdings::objects);
  state.counters[AtMost("more handlers on the back nine", 0)] = growth(&Holdings::handlers);
}
BENCHMARK(EighteenHoles)->Iterations(1)->Unit(benchmark::kSecond);
