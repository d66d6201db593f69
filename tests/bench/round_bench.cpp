#include <benchmark/benchmark.h>

#include "bench/OwnUserFolder.h"
#include "data/images/ImageLoader.h"
#include "engine/device/MemoryInUse.h"
#include "engine/object/HandlerCount.h"
#include "play/RoundTest.h"

namespace {
// What the client holds before the last putt of a hole.
struct Holdings {
  double memory = 0, pictures = 0, objects = 0, handlers = 0;
  double picturesInUse = 0;  // without those that the cache keeps for later, such as the clubs played so far
};

double CountObjects(const GameObject& object) {
  double count = 1;
  for (const auto& child : object.Children()) count += CountObjects(*child);
  return count;
}

struct Golfer final : OwnUserFolder, RoundTest {
  void TestBody() override {}

  // The frame is drawn, so that the graphics card has its share.
  Holdings PlayHole() {
    AwaitShotSetup();
    Photograph("bench-round", 667, 375);
    PlayShot("feet=40");
    PlayShot("feet=12");
    Photograph("bench-round", 667, 375);
    Holdings onTheGreen{double(MemoryInUse()), double(MemoryInUse(MemoryFor::Pictures)), CountObjects(*world.Root()),
                        double(HandlerCount())};
    // Only the two holes that are compared empty the cache, so that it fills in between as it does for a player.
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

// A long round needs no more than its beginning did.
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
  state.counters["memory (limit 1.15)"] = last.memory / second.memory;
  state.counters["pictures"] = last.pictures / second.pictures;
  state.counters["pictures in use"] = last.picturesInUse / second.picturesInUse;
  state.counters["more objects"] = last.objects - second.objects;
  state.counters["more handlers"] = last.handlers - second.handlers;
}
BENCHMARK(EighteenHoles)->Iterations(1)->Unit(benchmark::kSecond);
