#include <benchmark/benchmark.h>
#include <epoxy/gl.h>
#include <thread>

#include "bench/OwnUserFolder.h"
#include "bench/Timing.h"
#include "core/config/MobileConfigRepository.h"
#include "core/util/MathHelper.h"
#include "engine/input/Input.h"
#include "play/RoundTest.h"
#include "play/aim/aimer/AimGrid.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/flight/PlayTrajectoryCommand.h"
#include "play/world/camera/GameCamera.h"
#include "play/world/objects/RenderObjectController.h"

namespace {
// Sees every frame at a player's pace, so that the server and the workers have the time that they have in play.
struct Spectator final : RoundTest {
  void TestBody() override {}

  std::optional<Graphics> screen;
  std::vector<double> flightFrames, cutFrames;  // seconds
  double ownWork = 0, mostOwnWork = 0;          // of the main thread in a frame, which a busy machine doesn't stretch

  bool countsProcessorTime = false;  // of all threads, the renderer's too, in place of the time that passes

  void Start() {
    StartRound();
    screen.emplace(Graphics::Options{.title = "", .width = 1334, .height = 750, .headless = true});
  }

  double DrawFrame() {
    constexpr double frameTime = 1 / 30.0;
    double taken = 0;
    ownWork = 0;
    const std::clock_t before = std::clock();
    Time(taken, [&] {
      TimeThread(ownWork, [&] {
        screen->BeginFrame();
        world.Step(frameTime);
        screen->EndFrame();
        glFinish();
      });
    });
    const double processorTime = double(std::clock() - before) / CLOCKS_PER_SEC;
    std::this_thread::sleep_for(std::chrono::duration<double>(frameTime - taken));
    return countsProcessorTime ? processorTime : taken;
  }

  void WatchShot(const std::string& order, float power = 1) {
    if (!order.empty()) server.OrderShot(order);
    Swing(power);
    const auto& view = GameCamera::Instance()->activeCoverageDef;
    for (const Ref<PlayShotCommand> shot(Find<PlayShotCommand>()); shot && !HasFailure();) {
      const bool isFlying = Find<PlayTrajectoryCommand>();
      const std::string viewBefore = view->id;
      const double taken = DrawFrame();
      if (!isFlying) continue;
      flightFrames.push_back(taken);
      mostOwnWork = std::max(mostOwnWork, ownWork);
      if (view->id != viewBefore) cutFrames.push_back(taken);
    }
    AwaitShotSetup();
  }

  // The usual frame while the aimer is led to and fro; only frames count in which it moves and its grid shows.
  std::optional<double> DragAimer() {
    Vector3 aim = Shot().aimPos;
    const Vector2 grip(GameCamera::Instance()->worldCamera->WorldToScreen(MathHelper::JexToEnginePosition(aim)));
    Input::InjectTouch(0, Touch::Phase::Began, grip);
    std::vector<double> frames;
    for (int frame = 0; frame < 100; ++frame) {
      Input::InjectTouch(0, Touch::Phase::Moved, grip + Vector2(80 * std::sin(float(frame) / 5), 0));
      const double taken = DrawFrame();
      const bool hasMoved = std::exchange(aim, Shot().aimPos) != Shot().aimPos;
      if (hasMoved && RenderObjectController::Instance()->aimGrid->Alpha() > 0) frames.push_back(taken);
    }
    Input::InjectTouch(0, Touch::Phase::Ended, grip);
    DrawFrame();
    return frames.empty() ? std::nullopt : std::optional(MedianOf(frames));
  }

  // The usual frames while the meter is pulled and while its bar runs. Nobody taps, so no stroke is played.
  struct MeterFrames {
    double pull, downSwing;
  };
  std::optional<MeterFrames> RunMeter() {
    const SwingMeterPanel& meter = *Find<SwingMeterPanel>();
    Vector2 finger(meter.CenterRegionWorldSpace());
    Input::InjectTouch(0, Touch::Phase::Began, finger);
    DrawFrame();
    std::vector<double> pull, downSwing;
    for (int frame = 0; frame < 30; ++frame) {
      Input::InjectTouch(0, Touch::Phase::Moved, finger -= Vector2(10, 0));
      pull.push_back(DrawFrame());
    }
    Input::InjectTouch(0, Touch::Phase::Ended, finger);
    DrawFrame();
    while (meter.State() == SwingMeterPanel::SwingMeterState::SetAccuracy) downSwing.push_back(DrawFrame());
    AwaitShotSetup();
    if (downSwing.empty()) return std::nullopt;
    return MeterFrames{MedianOf(pull), MedianOf(downSwing)};
  }
};
}  // namespace

// From the tee to the hole, no frame of a flight takes more than 3 times the usual one, cuts included. While the aimer
// is dragged over a grid, a frame takes at most 1.3 times that.
static void CutsAndAiming(benchmark::State& state) {
  const OwnUserFolder folder;
  setenv("PICTURE_WIDTH", "1334", 1);
  Spectator spectator;
  unsetenv("PICTURE_WIDTH");
  spectator.Start();
  for (auto _ : state) {
    spectator.WatchShot("");
    spectator.WatchShot("feet=110");
    const auto overApproachGrid = spectator.DragAimer();
    spectator.WatchShot("feet=34");
    const auto overPuttGrid = spectator.DragAimer();
    spectator.WatchShot("feet=6", 0.7F);
    if (spectator.cutFrames.empty()) return state.SkipWithError("the view never cut");
    if (!overApproachGrid || !overPuttGrid) return state.SkipWithError("the aimer was not dragged over a grid");

    const double usual = MedianOf(spectator.flightFrames);
    state.counters["usualMs"] = usual * 1000;
    state.counters["mostOwnWorkMs"] = spectator.mostOwnWork * 1000;
    state.counters["frames"] = double(spectator.flightFrames.size());
    state.counters["framesOverLimit"] =
        double(std::ranges::count_if(spectator.flightFrames, [&](double frame) { return frame > 3 * usual; }));
    state.counters["slowestTimesUsual"] = std::ranges::max(spectator.flightFrames) / usual;
    state.counters["cuts"] = double(spectator.cutFrames.size());
    state.counters["slowestCutTimesUsual"] = std::ranges::max(spectator.cutFrames) / usual;
    state.counters["approachGridTimesUsual"] = *overApproachGrid / usual;
    state.counters["puttGridTimesUsual"] = *overPuttGrid / usual;
  }
}
BENCHMARK(CutsAndAiming)->Iterations(1)->Unit(benchmark::kSecond);

// While the swing meter runs, a frame takes at most 1.3 times the usual one of a flight. The argument says whether
// the configuration lets a still picture stand in for the world during the down-swing.
static void Swinging(benchmark::State& state) {
  const OwnUserFolder folder;
  setenv("PICTURE_WIDTH", "1334", 1);
  Spectator spectator;
  unsetenv("PICTURE_WIDTH");
  spectator.countsProcessorTime = true;
  spectator.GoHome();
  MobileConfigVars config = MobileConfigRepository::Vars();
  for (auto* quality : {&config.graphics.lowQuality, &config.graphics.highQuality}) {
    quality->worldRenderTextureEnabled = state.range(0) != 0;
  }
  MobileConfigRepository::Add(config);
  spectator.Start();
  for (auto _ : state) {
    const auto onTee = spectator.RunMeter();
    spectator.WatchShot("");
    spectator.WatchShot("feet=34");
    const auto onGreen = spectator.RunMeter();
    spectator.WatchShot("feet=6", 0.7F);
    if (!onTee || !onGreen) return state.SkipWithError("the meter did not run");

    const double usual = MedianOf(spectator.flightFrames);
    state.counters["usualMs"] = usual * 1000;
    state.counters["teePull"] = onTee->pull / usual;
    state.counters["teeDownSwing"] = onTee->downSwing / usual;
    state.counters["greenPull"] = onGreen->pull / usual;
    state.counters["greenDownSwing"] = onGreen->downSwing / usual;
  }
}
BENCHMARK(Swinging)->Arg(0)->Arg(1)->Iterations(1)->Unit(benchmark::kSecond);
