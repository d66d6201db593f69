#include <benchmark/benchmark.h>

#include "app/start/LoadClientCommand.h"
#include "bench/Figures.h"
#include "bench/TimedPlayer.h"
#include "bench/Timing.h"
#include "data/DefinitionDownload.h"
#include "engine/ui/touch/UiInput.h"
#include "engine/web/WebTransfer.h"
#include "menu/TopHomeMenuPanel.h"

namespace {
// A player on a good mobile connection, which delays each reply by a tenth of a second.
struct Traveller final : TimedPlayer {
  static constexpr double roundTrip = 0.1;

  void SetOnTheMove(bool isOnTheMove) {
    server.Post(server.Http() + "/control/clear", "");
    if (isOnTheMove) server.Fault("kind=delay&times=0&value=" + std::to_string(int(roundTrip * 1000)));
  }
  // Runs 60 frames a second until the condition holds, and returns the seconds taken.
  double TimeUntil(const std::function<bool()>& condition) {
    const double begin = WallTime();
    while (!condition() && !HasFailure()) {
      const double end = WallTime() + 1 / 60.0;
      world.Step(1 / 60.0);
      while (WallTime() < end) WebTransfer::Work(end - WallTime());
      if (WallTime() > begin + 120) ADD_FAILURE() << "this step should end within two minutes";
    }
    return WallTime() - begin;
  }
  double TimeOf(const Ref<BaseCommand>& command) {
    command->Run();
    return TimeUntil([&] { return !command->Wait().KeepWaiting(); });
  }
  double TimeStart() {
    KillClientAndStartAgain();
    return TimeUntil([&] { return Seen("ButtonPlay"); });
  }
  double TimeFromTeeOff() {
    BeginRound({.holes = "hole_1"});
    return TimeUntil([&] { return IsMeterReady(); });
  }
  void FinishRound() {
    PlayShot("end=cup");
    RunUntil([&] {
      for (const char* way :
           {"continueButton", "Button_Continue", "mainMenuButton", "Button_Main_Menu", "closeButton"}) {
        if (GameObject* button = Seen(way)) UiInput::Click(button);
      }
      return Find<TopHomeMenuPanel>() && Seen("ButtonPlay");
    });
  }
  // Counts downloads, without the manifests and versions that every start requests.
  int FetchedFiles() {
    int count = 0;
    const XmlDocument log(server.Log());
    for (XmlFields call : XmlFields(log).Children("call")) {
      std::string kind, operation, result;
      call.Attribute("kind", kind);
      call.Attribute("operation", operation);
      call.Attribute("result", result);
      const bool tellsNews = operation.ends_with("manifest.xml") || operation.ends_with("VersionConfig.xml");
      count += kind == "media" && result == "200" && !tellsNews;
    }
    return count;
  }
};
}  // namespace

static void OnAMobileLine(benchmark::State& state) {
  Traveller player;
  double data[2] = {}, start[2] = {}, teeOff[2] = {};
  int filesOfSecondStart = 0;
  for (auto _ : state) {
    for (const bool isOnTheMove : {false, true}) {
      player.SetOnTheMove(isOnTheMove);
      DefinitionDownload::loadedVersions->clear();
      data[isOnTheMove] = player.TimeOf(LoadClientCommand::Create(nullptr, nullptr));
    }
    player.SetOnTheMove(false);
    player.GoHome();
    player.TimeStart();  // caches the files that the home screen needs
    for (const bool isOnTheMove : {false, true}) {
      player.SetOnTheMove(isOnTheMove);
      start[isOnTheMove] = player.TimeStart();
      filesOfSecondStart = player.FetchedFiles();
    }
    player.SetOnTheMove(false);
    player.TimeFromTeeOff();  // makes the server paint the hole's pictures
    player.FinishRound();
    for (const bool isOnTheMove : {false, true}) {
      player.ForgetFiles();
      player.SetOnTheMove(isOnTheMove);
      teeOff[isOnTheMove] = player.TimeFromTeeOff();
      player.SetOnTheMove(false);
      player.FinishRound();
    }
  }
  if (testing::Test::HasFailure()) return state.SkipWithError("the player didn't get to the tee");
  state.counters["start, ms"] = start[0] * 1000;
  state.counters["start on the move, ms"] = start[1] * 1000;
  state.counters[AtMost("start on the move/start", 2.3)] = start[1] / start[0];
  state.counters[AtMost("files of a second start", 0)] = filesOfSecondStart;
  state.counters[AtMost("round trips of the client's data", 4)] = (data[1] - data[0]) / Traveller::roundTrip;
  state.counters[AtMost("round trips from tee-off to the hole", 8)] = (teeOff[1] - teeOff[0]) / Traveller::roundTrip;
}
BENCHMARK(OnAMobileLine)->Iterations(1)->Unit(benchmark::kMillisecond);
