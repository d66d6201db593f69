#include <benchmark/benchmark.h>
#include <malloc.h>

#include "bench/Figures.h"
#include "bench/Timing.h"
#include "engine/object/Waits.h"
#include "engine/object/World.h"

namespace {
struct Bare {
  struct promise_type {
    Bare get_return_object() { return {std::coroutine_handle<promise_type>::from_promise(*this)}; }
    std::suspend_always initial_suspend() noexcept { return {}; }
    std::suspend_always final_suspend() noexcept { return {}; }
    void return_void() {}
    void unhandled_exception() {}
  };
  std::coroutine_handle<promise_type> handle;
};
Bare CountBare(int& count) {
  for (;;) {
    ++count;
    co_await std::suspend_always();
  }
}

struct Counter final : Component {
  int count = 0;
  void Update() override { ++count; }
  Routine Count() {
    for (;;) {
      ++count;
      co_await NextFrame();
    }
  }
};
}  // namespace

static void RoutineAgainstBareResume(benchmark::State& state) {
  constexpr int many = 2000;
  World world;
  const auto counter = GameObject::Create("counter")->Add<Counter>();
  int count = 0;
  std::vector<Bare> bares;
  for (int i = 0; i < many; ++i) {
    counter->StartRoutine(counter->Count());
    bares.push_back(CountBare(count));
  }
  double bare = 0, routine = 0;
  for (auto _ : state) {
    TimeThread(bare, [&] {
      for (const Bare& one : bares) one.handle.resume();
    });
    TimeThread(routine, [&] { world.Step(); });
  }
  for (const Bare& one : bares) one.handle.destroy();
  benchmark::DoNotOptimize(count);
  state.counters["bare resume, ns"] = bare / many * 1e9;
  state.counters[AtMost("routine/bare resume", 10)] = routine / bare;
}
BENCHMARK(RoutineAgainstBareResume);

// Limit: 3 times the plain loop, plus 5 % of a frame at 60 frames a second.
static void FrameAgainstPlainLoop(benchmark::State& state) {
  World world;
  std::vector<Component*> updating;
  for (int i = 0; i < 10'000; ++i) {
    const auto object = GameObject::Create("object");
    if (i % 20 == 0) updating.push_back(object->Add<Counter>());
  }
  double loop = 0, frame = 0;
  for (auto _ : state) {
    TimeThread(loop, [&] {
      for (Component* component : updating) component->Update();
    });
    TimeThread(frame, [&] { world.Step(); });
  }
  state.counters["frame/plain loop"] = frame / loop;
  state.counters[AtMost("frame/what it may take", 1)] = frame / (3 * loop + 0.05 / 60);
}
BENCHMARK(FrameAgainstPlainLoop);

// The time must grow linearly. Both counts exceed the processor's caches, in which each object takes less time.
static void ObjectsAgainstHalfOfThem(benchmark::State& state) {
  mallopt(M_TRIM_THRESHOLD, 1 << 30);  // keep freed memory: getting it from the system isn't measured
  mallopt(M_TOP_PAD, 1 << 28);
  double half = 0, all = 0;
  const auto make = [](int count) {
    World world;
    const auto parent = GameObject::Create("parent");
    for (int i = 0; i < count; ++i) GameObject::Create("object", parent)->Add<Counter>();
    for (const auto& child : parent->Children()) child->Destroy();
    world.Step();
  };
  for (auto _ : state) {
    TimeThread(half, [&] { make(100'000); });
    TimeThread(all, [&] { make(200'000); });
  }
  state.counters["all, ms"] = all * 1000;
  state.counters[AtMost("all/half of them", 2.5)] = all / half;
}
BENCHMARK(ObjectsAgainstHalfOfThem)->Iterations(10);
