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
// Plays briskly and draws every frame. All but the swing itself goes by the clock on the wall.
struct BriskPlayer final : TimedPlayer {
  static constexpr double frameTime = 1 / 30.0, timeToAim = 2, timeToReadCard = 1, longestStep = 60;

  BriskPlayer() : TimedPlayer({.width = 1518, .areKept = true}) {}

  int planned = 0, happened = 0, fellBack = 0;  // cuts; one to the view that shows already is none
  std::vector<double> shotWaits, teeWaits;      // seconds for which a view was being loaded before a stroke
  std::vector<double> frames;  // seconds; beyond a third of one the game slows down, which flatters the server

  void Start() {
    GoHome();
    unsetenv("LP_NUM_THREADS");  // all four cores draw, as they do for a player
    OpenScreen();
    BeginRound({});
  }

  // A birdie: the long shots fly as they were struck, the approach and the putt as ordered.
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

// Nothing is painted yet, and client and server share four cores: taskset -c 0-3 bench --benchmark_filter=NineColdHoles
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
