#include <benchmark/benchmark.h>

#include "bench/Figures.h"
#include "bench/NewDevice.h"
#include "bench/PlainPicture.h"
#include "multiplayer/game/PlayOpponentTrajectoryCommand.h"
#include "play/shot/ShotResult.h"
#include "play/shot/ShotScene.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/RenderObjectPlayers.h"
#include "venue/VenueTest.h"

namespace {
// Robin at the range, with any number of other players' balls in the air.
struct Range final : NewDevice, Venue {
  Range() : NewDevice({.width = 1334}) {}
  void TestBody() override {}

  std::optional<Graphics> screen;
  Trajectory flight;

  void BeginToPlay() {
    server.Post(server.Http() + "/control/bots?mood=stalls", "");
    EnterOpenRoom();
    StartGame();
    AwaitShotSetup();
    Swing();
    RunUntil([&] { return VelMoraLogic::Session()->ShotSession()->CurrentShot() == 1; });
    if (HasFailure()) return;
    flight = VelMoraLogic::Session()->ShotSession()->GetLastShotResult()->shotResult->trajectory;
    AwaitShotSetup();
    screen.emplace(Graphics::Options{.title = "", .width = 1334, .height = 750, .headless = true});
  }

  // The median frame time while the balls are in the air, in seconds.
  double FrameWith(int balls) {
    for (int i = 0; i < balls; ++i) {
      const std::string player = "player " + std::to_string(i);
      ShotScene::Objects().players->AddBall(player);
      PlayOpponentTrajectoryCommand::Create(Find<VelMoraRoomCommand>(), flight, player, nullptr, false)
          ->RunAndDestroy();
    }
    Pass(1);  // all balls are in the air by then
    EXPECT_EQ(world.Root()->FindAllInChildren<PlayOpponentTrajectoryCommand>().size(), std::size_t(balls));
    std::vector<double> frames(60);
    for (double& frame : frames) frame = TimeFrame(*screen, [&] { world.Step(1 / 30.0); });
    RunUntil([&] { return !Find<PlayOpponentTrajectoryCommand>(); });
    return MedianOf(frames);
  }
};
}  // namespace

static void BallsOverTheRange(benchmark::State& state) {
  Range range;
  range.BeginToPlay();
  if (testing::Test::HasFailure()) return state.SkipWithError("the game on the range did not start");
  for (auto _ : state) {
    std::vector<double> one, six;
    for (int turn = 0; turn < 4; ++turn) {
      one.push_back(range.FrameWith(1));
      six.push_back(range.FrameWith(6));
    }
    state.counters["frame with one ball, ms"] = MedianOf(one) * 1000;
    state.counters[AtMost("six balls/one", 1.5)] = MedianOf(six) / MedianOf(one);
  }
  if (testing::Test::HasFailure()) state.SkipWithError("the balls did not land");
}
BENCHMARK(BallsOverTheRange)->Iterations(1)->Unit(benchmark::kSecond);
