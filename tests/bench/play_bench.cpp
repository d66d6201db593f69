#include <benchmark/benchmark.h>
#include <thread>

#include "bench/Figures.h"
#include "bench/TimedPlayer.h"
#include "core/util/MathHelper.h"
#include "engine/input/Input.h"
#include "play/aim/aimer/AimGrid.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/flight/PlayTrajectoryCommand.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"

namespace {
// Sees every frame at a player's pace, so that the server and the workers have the time that they have in play.
struct Spectator final : TimedPlayer {
  Spectator() : TimedPlayer({.width = 1334}) {}

  std::vector<double> flightFrames, cutFrames;  // seconds
  std::vector<double> ownWork;                  // all but the drawing of the flight's frames

  void Start() {
    StartRound();
    if (HasFailure()) return;
    OpenScreen();
    world.onLayout.Add(RenderObjectController::Instance(), [&] { drawing = -ThreadTime(); });
    world.onDraw.Add(RenderObjectController::Instance(), [&] { drawing += ThreadTime(); });
  }

  double WatchFrame() {
    constexpr double frameTime = 1 / 30.0;
    const double begin = WallTime();
    const double work = TimeFrame(*screen, [&] {
      const double stepBegin = ThreadTime();
      world.Step(frameTime);
      own = ThreadTime() - stepBegin - drawing;
    });
    std::this_thread::sleep_for(std::chrono::duration<double>(begin + frameTime - WallTime()));
    return work;
  }

  void WatchShot(const std::string& order, float power = 1) {
    if (!order.empty()) server.OrderShot(order);
    Swing(power);
    const auto& view = GameCamera::Instance()->activeCoverageDef;
    for (const Ref<PlayShotCommand> shot(Find<PlayShotCommand>()); shot && !HasFailure();) {
      const bool isFlying = Find<PlayTrajectoryCommand>();
      const std::string viewBefore = view->id;
      const double frame = WatchFrame();
      if (!isFlying) continue;
      flightFrames.push_back(frame);
      ownWork.push_back(own);
      if (view->id != viewBefore) cutFrames.push_back(frame);
    }
    AwaitShotSetup();
  }

  // The usual frame while the aimer is led to and fro; only frames count in which it moves and its grid shows.
  std::optional<double> DragAimer() {
    Vector3 aim = Shot().aimPos;
    const Vector2 grip(GameCamera::Instance()->worldCamera->WorldToScreen(MathHelper::JexToEnginePosition(aim)));
    Input::InjectTouch(0, Touch::Phase::Began, grip);
    std::vector<double> frames;
    for (int step = 0; step < 100; ++step) {
      Input::InjectTouch(0, Touch::Phase::Moved, grip + Vector2(80 * std::sin(float(step) / 5), 0));
      const double frame = WatchFrame();
      const bool hasMoved = std::exchange(aim, Shot().aimPos) != Shot().aimPos;
      if (hasMoved && RenderObjectController::Instance()->aimGrid->Alpha() > 0) frames.push_back(frame);
    }
    Input::InjectTouch(0, Touch::Phase::Ended, grip);
    WatchFrame();
    return frames.empty() ? std::nullopt : std::optional(MedianOf(frames));
  }

  // The usual frames while the meter is pulled and while its bar runs. Nobody taps, so no stroke is played.
  struct MeterFrames {
    double pull, downSwing;
  };
  std::optional<MeterFrames> RunMeter() {
    const SwingMeterPanel& meter = *Find<SwingMeterPanel>();
    Vector2 finger(meter.display->CenterRegionWorldSpace());
    Input::InjectTouch(0, Touch::Phase::Began, finger);
    WatchFrame();
    std::vector<double> pull, downSwing;
    for (int step = 0; step < 30; ++step) {
      Input::InjectTouch(0, Touch::Phase::Moved, finger -= Vector2(10, 0));
      pull.push_back(WatchFrame());
    }
    Input::InjectTouch(0, Touch::Phase::Ended, finger);
    WatchFrame();
    while (meter.State() == SwingMeterPanel::SwingMeterState::SetAccuracy) downSwing.push_back(WatchFrame());
    AwaitShotSetup();
    if (downSwing.empty()) return std::nullopt;
    return MeterFrames{MedianOf(pull), MedianOf(downSwing)};
  }

 private:
  double own = 0, drawing = 0;  // seconds of the last frame
};
}  // namespace

// From the tee to the hole: flights with their cuts, the aimer over its grids, and the meter.
static void FramesOfPlay(benchmark::State& state) {
  Spectator spectator;
  spectator.Start();
  if (testing::Test::HasFailure()) return state.SkipWithError("the round did not start");
  for (auto _ : state) {
    const auto meterOnTee = spectator.RunMeter();
    spectator.WatchShot("");
    spectator.WatchShot("feet=110");
    const auto overApproachGrid = spectator.DragAimer();
    spectator.WatchShot("feet=34");
    const auto overPuttGrid = spectator.DragAimer();
    const auto meterOnGreen = spectator.RunMeter();
    spectator.WatchShot("feet=6", 0.7F);
    if (spectator.cutFrames.empty()) return state.SkipWithError("the view never cut");
    if (!overApproachGrid || !overPuttGrid) return state.SkipWithError("the aimer was not dragged over a grid");
    if (!meterOnTee || !meterOnGreen) return state.SkipWithError("the meter did not run");

    const double plain = PlainPicture(*spectator.screen).Measure();
    const double usual = MedianOf(spectator.flightFrames), slowest = std::ranges::max(spectator.flightFrames);
    state.counters["plain picture, ms"] = plain * 1000;
    state.counters[AtMost("flight/plain picture", 4)] = usual / plain;
    state.counters[AtMost("own work/plain picture", 0.5)] = MedianOf(spectator.ownWork) / plain;
    state.counters["most own work, ms"] = std::ranges::max(spectator.ownWork) * 1000;
    state.counters["frames"] = double(spectator.flightFrames.size());
    state.counters["cuts"] = double(spectator.cutFrames.size());
    // Three usual frames at their limit: a usual one that gets quicker doesn't make the slowest any worse.
    state.counters[AtMost("slowest frame/plain picture", 12)] = slowest / plain;
    state.counters["slowest/usual frame"] = slowest / usual;
    state.counters["slowest cut/plain picture"] = std::ranges::max(spectator.cutFrames) / plain;
    state.counters[AtMost("aiming over the approach's grid", 5)] = *overApproachGrid / plain;
    state.counters[AtMost("aiming over the putt's grid", 5)] = *overPuttGrid / plain;
    state.counters[AtMost("pulling the meter on the tee", 5)] = meterOnTee->pull / plain;
    state.counters[AtMost("pulling the meter on the green", 5)] = meterOnGreen->pull / plain;
    state.counters[AtMost("down-swing on the tee", 5)] = meterOnTee->downSwing / plain;
    state.counters[AtMost("down-swing on the green", 5)] = meterOnGreen->downSwing / plain;
  }
}
BENCHMARK(FramesOfPlay)->Iterations(1)->Unit(benchmark::kSecond);

// Home with the player's figure, and the tee, where nobody does anything.
static void FramesAtRest(benchmark::State& state) {
  Spectator spectator;
  spectator.OpenScreen();  // first, for the figure is drawn once, when it comes in
  spectator.GoHome();
  if (testing::Test::HasFailure()) return state.SkipWithError("nobody came home");
  const auto watch = [&] {
    std::vector<double> frames;
    for (int i = 0; i < 120; ++i) frames.push_back(spectator.WatchFrame());
    return MedianOf({frames.begin() + 60, frames.end()});  // everything has come in by then
  };
  for (auto _ : state) {
    const double home = watch();
    spectator.StartRound();
    const double tee = watch(), plain = PlainPicture(*spectator.screen).Measure();
    state.counters["plain picture, ms"] = plain * 1000;
    state.counters[AtMost("home/plain picture", 5)] = home / plain;
    state.counters[AtMost("on the tee/plain picture", 4)] = tee / plain;
  }
  if (testing::Test::HasFailure()) state.SkipWithError("the round did not start");
}
BENCHMARK(FramesAtRest)->Iterations(1)->Unit(benchmark::kSecond);
