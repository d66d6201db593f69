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
// Draws every frame in real time, so that the server and the workers have as much time as in play.
struct Spectator final : TimedPlayer {
  Spectator() : TimedPlayer({.width = 1334}) {}

  ComparedFrames flightFrames;
  std::vector<double> cutFrames;  // seconds
  std::vector<double> ownWork;    // seconds of the flight's frames without drawing

  void Start() {
    StartRound();
    if (HasFailure()) return;
    Open();
    world.onLayout.Add(RenderObjectController::Instance(), [&] { drawing = -ThreadTime(); });
    world.onDraw.Add(RenderObjectController::Instance(), [&] { drawing += ThreadTime(); });
  }

  void Open() {
    OpenScreen();
    plainPicture.emplace(*screen);
  }

  // Returns the frame's CPU time in seconds, and adds it to `into`.
  double WatchFrame(ComparedFrames* into = nullptr) {
    constexpr double frameTime = 1 / 30.0;
    const double begin = WallTime();
    const double work = TimeFrame(*screen, [&] {
      const double stepBegin = ThreadTime();
      world.Step(frameTime);
      own = ThreadTime() - stepBegin - drawing;
    });
    if (into) {
      into->times.push_back(work);
      into->plain.push_back(plainPicture->DrawFrame());
    }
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
      const double frame = WatchFrame(isFlying ? &flightFrames : nullptr);
      if (!isFlying) continue;
      ownWork.push_back(own);
      if (view->id != viewBefore) cutFrames.push_back(frame);
    }
    AwaitShotSetup();
  }

  // Frames while the aimer is dragged back and forth, if it moves and its grid shows.
  ComparedFrames DragAimer() {
    Vector3 aim = Shot().aimPos;
    const Vector2 grip(GameCamera::Instance()->worldCamera->WorldToScreen(MathHelper::JexToEnginePosition(aim)));
    Input::InjectTouch(0, Touch::Phase::Began, grip);
    ComparedFrames frames;
    for (int step = 0; step < 100; ++step) {
      Input::InjectTouch(0, Touch::Phase::Moved, grip + Vector2(80 * std::sin(float(step) / 5), 0));
      ComparedFrames withThisOne = frames;
      WatchFrame(&withThisOne);
      const bool hasMoved = std::exchange(aim, Shot().aimPos) != Shot().aimPos;
      if (hasMoved && RenderObjectController::Instance()->aimGrid->Alpha() > 0) frames = std::move(withThisOne);
    }
    Input::InjectTouch(0, Touch::Phase::Ended, grip);
    WatchFrame();
    return frames;
  }

  // Frames while the meter is pulled, and while its bar runs. Without a tap no stroke is played.
  struct MeterFrames {
    ComparedFrames pull, downSwing;
  };
  MeterFrames RunMeter() {
    const SwingMeterPanel& meter = *Find<SwingMeterPanel>();
    Vector2 finger(meter.display->CenterRegionWorldSpace());
    Input::InjectTouch(0, Touch::Phase::Began, finger);
    WatchFrame();
    MeterFrames frames;
    for (int step = 0; step < 30; ++step) {
      Input::InjectTouch(0, Touch::Phase::Moved, finger -= Vector2(10, 0));
      WatchFrame(&frames.pull);
    }
    Input::InjectTouch(0, Touch::Phase::Ended, finger);
    WatchFrame();
    while (meter.State() == SwingMeterPanel::SwingMeterState::SetAccuracy) WatchFrame(&frames.downSwing);
    AwaitShotSetup();
    return frames;
  }

 private:
  std::optional<PlainPicture> plainPicture;
  double own = 0, drawing = 0;  // seconds of the last frame
};
}  // namespace

// From tee to cup: flights with camera cuts, aiming over the grids, and the meter.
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
    if (overApproachGrid.IsEmpty() || overPuttGrid.IsEmpty()) {
      return state.SkipWithError("the aimer was not dragged over a grid");
    }
    if (meterOnTee.downSwing.IsEmpty() || meterOnGreen.downSwing.IsEmpty()) {
      return state.SkipWithError("the meter did not run");
    }

    const ComparedFrames& flight = spectator.flightFrames;
    const double plain = MedianOf(flight.plain);
    const double usual = MedianOf(flight.times), slowest = std::ranges::max(flight.times);
    state.counters["plain picture, ms"] = plain * 1000;
    state.counters[AtMost("flight/plain picture", 4)] = usual / plain;
    state.counters[AtMost("own work/plain picture", 0.5)] = MedianOf(spectator.ownWork) / plain;
    state.counters["most own work, ms"] = std::ranges::max(spectator.ownWork) * 1000;
    state.counters["frames"] = double(flight.times.size());
    state.counters["cuts"] = double(spectator.cutFrames.size());
    // Three times a usual frame's limit. A ratio to the measured usual frame would punish making that faster.
    state.counters[AtMost("slowest frame/plain picture", 12)] = slowest / plain;
    state.counters["slowest/usual frame"] = slowest / usual;
    state.counters["slowest cut/plain picture"] = std::ranges::max(spectator.cutFrames) / plain;
    state.counters[AtMost("aiming over the approach's grid", 5)] = overApproachGrid.Ratio();
    state.counters[AtMost("aiming over the putt's grid", 5)] = overPuttGrid.Ratio();
    state.counters[AtMost("pulling the meter on the tee", 5)] = meterOnTee.pull.Ratio();
    state.counters[AtMost("pulling the meter on the green", 5)] = meterOnGreen.pull.Ratio();
    state.counters[AtMost("down-swing on the tee", 5)] = meterOnTee.downSwing.Ratio();
    state.counters[AtMost("down-swing on the green", 5)] = meterOnGreen.downSwing.Ratio();
  }
}
BENCHMARK(FramesOfPlay)->Iterations(1)->Unit(benchmark::kSecond);

// Frames without input: at home with the player's figure, and on the tee.
static void FramesAtRest(benchmark::State& state) {
  Spectator spectator;
  spectator.Open();  // first, since the figure is only drawn once, when it appears
  spectator.GoHome();
  if (testing::Test::HasFailure()) return state.SkipWithError("nobody came home");
  const auto watch = [&] {
    for (int i = 0; i < 60; ++i) spectator.WatchFrame();  // until everything has settled
    ComparedFrames frames;
    for (int i = 0; i < 60; ++i) spectator.WatchFrame(&frames);
    return frames;
  };
  for (auto _ : state) {
    const ComparedFrames home = watch();
    spectator.StartRound();
    const ComparedFrames tee = watch();
    state.counters["plain picture, ms"] = MedianOf(tee.plain) * 1000;
    state.counters[AtMost("home/plain picture", 5)] = home.Ratio();
    state.counters[AtMost("on the tee/plain picture", 4)] = tee.Ratio();
  }
  if (testing::Test::HasFailure()) state.SkipWithError("the round did not start");
}
BENCHMARK(FramesAtRest)->Iterations(1)->Unit(benchmark::kSecond);
