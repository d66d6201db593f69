#include <benchmark/benchmark.h>
#include <cstdio>
#include <thread>

#include "bench/Figures.h"
#include "bench/ServersMemory.h"
#include "bench/TimedPlayer.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/flight/PlayTrajectoryCommand.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/camera/LoadCoverageCommand.h"
#include "state/game/GameSession.h"

namespace {
// Plays quickly and draws every frame, in real time except for the swing.
struct BriskPlayer final : TimedPlayer {
  static constexpr double frameTime = 1 / 30.0, timeToAim = 2, timeToReadCard = 1, longestStep = 60;

  BriskPlayer() : TimedPlayer({.width = 1518, .areKept = true}) {}

  int planned = 0, happened = 0, fellBack = 0;  // camera cuts, without those to the current view
  std::vector<double> shotWaits, teeWaits;      // seconds for which a view was being loaded before a stroke
  std::vector<double> frames;                   // seconds; the game slows down beyond 1/3 s, which helps the server

  void Start() {
    GoHome();
    unsetenv("LP_NUM_THREADS");  // all four cores draw, as they do for a player
    OpenScreen();
    BeginRound({});
  }

  // Plays a birdie: long shots end as struck, the approach and the putt as ordered from the server.
  void PlayHole() {
    WatchUntil([&] { return IsMeterReady(); });
    if (HasFailure()) return;
    const int par = Game().ActiveHoleSession()->holeDef->holeData.par;
    for (int strokesLeft = par - 1; strokesLeft > 0 && !HasFailure(); --strokesLeft) {
      WatchUntil([&] { return IsMeterReady(); });
      (strokesLeft == par - 1 ? teeWaits : shotWaits).push_back(std::exchange(waited, 0));
      WatchFor(timeToAim);
      if (strokesLeft <= 2) server.OrderShot(strokesLeft == 2 ? "feet=18" : "end=cup");
      Swing();
      WatchFlight();
    }
    if (Game().isComplete) return;
    WatchUntil([&] { return Find<ScoreCardCommand>() != nullptr; });
    WatchFor(timeToReadCard);
    CloseCard();
  }

 private:
  double lastFrame = frameTime, waited = 0;

  void WatchFrame() {
    const double begin = WallTime();
    DrawFrame(lastFrame);
    std::this_thread::sleep_for(std::chrono::duration<double>(begin + frameTime - WallTime()));
    lastFrame = WallTime() - begin;
    frames.push_back(lastFrame);
    if (Find<LoadCoverageCommand>()) waited += lastFrame;
  }

  void WatchUntil(const std::function<bool()>& condition) {
    for (const double latest = WallTime() + longestStep; !HasFailure() && !condition(); WatchFrame()) {
      if (WallTime() > latest) ADD_FAILURE() << "nothing happened for a minute";
    }
  }

  void WatchFor(double seconds) {
    WatchUntil([until = WallTime() + seconds] { return WallTime() >= until; });
  }

  void WatchFlight() {
    const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
    const auto shown = [] { return GameCamera::Instance()->activeCoverageDef->id; };
    CameraChanges cuts;
    std::size_t judged = 0;
    std::string before = shown();
    WatchUntil([&] {
      if (!shot) return true;
      if (const auto* flight = Find<PlayTrajectoryCommand>()) {
        if (cuts.empty()) cuts = flight->PlannedCuts();
        for (; judged < flight->CutsDue(); ++judged) Judge(cuts[judged], before, shown());
      }
      before = shown();
      return false;
    });
    // The flight may be gone in the frame of its last cut.
    for (; judged < cuts.size(); ++judged) Judge(cuts[judged], {}, before);
  }

  void Judge(const CameraChange& cut, const std::string& before, const std::string& after) {
    if (cut.coverageDef.id == before) return;
    ++planned;
    if (after == cut.coverageDef.id) {
      ++happened;
    } else if (cut.fallbackCoverageDef && after == cut.fallbackCoverageDef->id) {
      ++fellBack;
    }
  }
};

double LongestOf(const std::vector<double>& times) { return times.empty() ? 0 : std::ranges::max(times); }
}  // namespace

// The server still has to paint every view, and shares four cores with the client:
//   taskset -c 0-3 bench --benchmark_filter=NineColdHoles
static void NineColdHoles(benchmark::State& state) {
  BriskPlayer player;
  for (auto _ : state) {
    player.Start();
    for (int hole = 1; hole <= 9; ++hole) {
      player.PlayHole();
      if (testing::Test::HasFailure()) return state.SkipWithError("the round was not played to its end");
      std::fprintf(stderr,
                   "hole %d: %d of %d cuts, %d fallbacks; waits: median %.2f s, longest %.2f s, this tee %.2f s\n",
                   hole, player.happened, player.planned, player.fellBack, MedianOf(player.shotWaits),
                   LongestOf(player.shotWaits), player.teeWaits.back());
    }
  }
  if (player.planned == 0) return state.SkipWithError("no cut was planned");
  state.counters["planned"] = player.planned;
  state.counters[AtLeast("happened/planned", 0.9)] = double(player.happened) / player.planned;
  state.counters["usual frame, s"] = MedianOf(player.frames);
  state.counters["longest frame, s"] = LongestOf(player.frames);
  state.counters["fallbacks"] = player.fellBack;
  state.counters["median wait, s"] = MedianOf(player.shotWaits);
  state.counters["longest wait, s"] = LongestOf(player.shotWaits);
  state.counters["longest wait for a tee, s"] = LongestOf(player.teeWaits);
  state.counters[AtMost("server's memory while it paints, MB", 400)] = ServersMemory("VmHWM") / 1e6;
}
BENCHMARK(NineColdHoles)->Iterations(1)->Unit(benchmark::kSecond);
