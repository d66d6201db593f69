#include <benchmark/benchmark.h>
#include <cstdio>

#include "bench/Evening.h"
#include "bench/Figures.h"
#include "bench/ServersMemory.h"
#include "engine/device/FreedMemory.h"

// Memory must not grow over hours of play. The clock is stepped by hand, so the hours take minutes.
static void ThreeHours(benchmark::State& state) {
  ReturnFreedMemory();         // as the client does
  std::vector<double> memory;  // after each hour
  double serversMemory = 0;
  for (auto _ : state) {
    Evening evening;
    evening.Begin();
    while (memory.size() < 3 && !testing::Test::HasFailure()) {
      evening.PlayUntil(double(memory.size() + 1) * 3600);
      memory.push_back(double(MemoryInUse()));
      serversMemory = ServersMemory("VmRSS");
      std::fprintf(stderr, "hour %zu: %.0f MB, the server %.0f MB, %d rounds\n", memory.size(), memory.back() / 1e6,
                   serversMemory / 1e6, evening.rounds);
    }
    state.counters["rounds"] = evening.rounds;
    state.counters["screens"] = double(evening.screens.size());
  }
  if (testing::Test::HasFailure()) return state.SkipWithError("the evening ended early");
  state.counters["memory after an hour, MB"] = memory.front() / 1e6;
  state.counters[AtMost("memory after three hours/after one", 1.15)] = memory.back() / memory.front();
  state.counters[AtMost("server's memory after three hours, MB", 400)] = serversMemory / 1e6;
}
BENCHMARK(ThreeHours)->Iterations(1)->Unit(benchmark::kSecond);
