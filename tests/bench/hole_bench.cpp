#include <benchmark/benchmark.h>

#include "avatar/model/AvatarGameController.h"
#include "bench/Figures.h"
#include "bench/TimedPlayer.h"
#include "engine/data/Zlib.h"
#include "engine/draw/Light.h"
#include "engine/object/Scenes.h"
#include "engine/web/WebTransfer.h"
#include "net/api/game/GameSetupRequest.h"
#include "play/world/course/LoadCourseCommand.h"
#include "play/world/course/LoadHoleCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/objects/SunShadows.h"
#include "play/world/terrain/TerrainMesh.h"
#include "state/game/rules/GameSetup.h"

namespace {
struct Golfer final : TimedPlayer {
  // Loads the scene and the course without starting a round.
  void PrepareEmptyCourse() {
    GoHome();
    const auto request = New<GameSetupRequest>();
    request->courseId = "LARK";
    request->holes = "front_9";
    request->gameType = GameType::StrokePlay;
    request->gameMode = GameMode::Practice;
    Send(request);
    GameLogic::HandleGameSetupRequest(*request);
    Scenes::LoadNow("InGame");
    RenderObjectController::Init();
    Finish(LoadCourseCommand::Create(nullptr));
  }
  void LoadHole() {
    const auto command = LoadHoleCommand::Create(nullptr);
    command->Run();
    while (command->Wait().KeepWaiting()) {  // frame after frame without a rest
      WebTransfer::Work();
      world.Step();
    }
    command->Destroy();
  }
  std::vector<std::string> FilesOfHole() {
    server.Post(server.Http() + "/control/clear", "");
    ForgetFiles();
    LoadHole();
    std::vector<std::string> files;
    const XmlDocument calls(server.Log());
    for (XmlFields call : XmlFields(calls).Children("call")) {
      call.Attribute("operation", [&](const std::string& path) {
        if (path.find("/courses/") != std::string::npos) files.push_back(path);
      });
    }
    return files;
  }
  void FetchAndDecode(const std::string& file) {
    const auto transfer = WebTransfer::Get(server.Http() + file);
    while (transfer->KeepWaiting()) WebTransfer::Work();
    const std::string& bytes = transfer->Text();
    if (file.ends_with(".terrain")) {
      benchmark::DoNotOptimize(Inflate(std::string_view(bytes).substr(4), TerrainData::maxTerrainBytes));
    } else if (file.find(".xml") != std::string::npos) {
      benchmark::DoNotOptimize(XmlDocument(bytes));
    } else {
      benchmark::DoNotOptimize(Picture::Decode(bytes));
    }
  }
};
}  // namespace

// The server has generated the files before.
static void LoadHole(benchmark::State& state) {
  Golfer golfer;
  golfer.PrepareEmptyCourse();
  if (testing::Test::HasFailure()) return state.SkipWithError("the course was not loaded");
  golfer.LoadHole();
  const auto files = golfer.FilesOfHole();
  if (files.empty()) return state.SkipWithError("the hole has no files");
  double bare = 0, whole = 0;
  for (auto _ : state) {
    golfer.ForgetFiles();
    Time(bare, [&] {
      for (const std::string& file : files) golfer.FetchAndDecode(file);
    });
    golfer.ForgetFiles();
    Time(whole, [&] { golfer.LoadHole(); });
  }
  state.counters["files"] = double(files.size());
  state.counters["bare transfer and decoding, ms"] = bare * 1000;
  state.counters[AtMost("whole/bare transfer and decoding", 2)] = whole / bare;
}
BENCHMARK(LoadHole)->Iterations(50);

// Measures posing and drawing a dressed figure with its shadow. The kinds of frames alternate, so that other load on
// the machine affects them alike.
static void FigureOnTheTee(benchmark::State& state) {
  Golfer golfer;
  golfer.StartRound();
  if (testing::Test::HasFailure()) return state.SkipWithError("the round did not start");
  golfer.OpenScreen();
  const RenderObjectController& scene = *RenderObjectController::Instance();
  if (!scene.sunLight->castsShadows || !scene.shadows->avatarGround->gameObject->IsActive()) {
    return state.SkipWithError("the figure has no shadow");
  }
  const auto timeFrame = [&](bool showsFigure) {
    scene.avatarController->SetVisible(showsFigure);
    scene.shadows->avatarGround->gameObject->SetActive(showsFigure);  // the piece of ground that takes its shadow
    golfer.DrawFrame(1 / 60.0);                                       // the switching isn't timed
    return golfer.DrawFrame(1 / 60.0);
  };
  PlainPicture plainPicture(*golfer.screen);
  std::vector<double> with, without, plain;
  for (auto _ : state) {
    with.push_back(timeFrame(true));
    without.push_back(timeFrame(false));
    plain.push_back(plainPicture.DrawFrame());
  }
  state.counters["plain picture, ms"] = MedianOf(plain) * 1000;
  state.counters[AtMost("figure/plain picture", 2)] = (MedianOf(with) - MedianOf(without)) / MedianOf(plain);
}
BENCHMARK(FigureOnTheTee)->Iterations(50);
