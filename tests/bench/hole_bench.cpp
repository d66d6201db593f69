#include <benchmark/benchmark.h>
#include <epoxy/gl.h>

#include "avatar/model/AvatarGameController.h"
#include "bench/OwnUserFolder.h"
#include "bench/Timing.h"
#include "engine/data/Zlib.h"
#include "engine/draw/Light.h"
#include "engine/draw/UiCanvas.h"
#include "engine/object/Scenes.h"
#include "engine/web/WebTransfer.h"
#include "play/RoundTest.h"
#include "play/shot/PlayShotCommand.h"
#include "play/world/course/LoadCourseCommand.h"
#include "play/world/course/LoadHoleCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "play/world/terrain/TerrainMesh.h"

namespace {
double SecondsNow() {
  return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

struct Golfer final : OwnUserFolder, RoundTest {
  void TestBody() override {}

  // The scene stands and the course is known, but nobody plays.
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

  struct Frames {
    std::vector<double> whole, withoutDrawing;  // seconds
  };
  // Those of one drive in which the ball moves, at 30 frames a second.
  Frames Drive(Graphics& screen) {
    double drawingBegan = 0, drawingEnded = 0;
    world.onLayout.Add(RenderObjectController::Instance(), [&] { drawingBegan = SecondsNow(); });
    world.onDraw.Add(RenderObjectController::Instance(), [&] { drawingEnded = SecondsNow(); });
    Swing();
    Frames frames;
    const Transform& ball = RenderObjectController::Instance()->ball->transform;
    for (const Ref<PlayShotCommand> shot(Find<PlayShotCommand>()); shot;) {
      const Vector3 before = ball.Position();
      const double began = SecondsNow();
      screen.BeginFrame();
      world.Step(1 / 30.0);
      const double own = SecondsNow() - began - (drawingEnded - drawingBegan);
      screen.EndFrame();
      glFinish();
      if (ball.Position() == before || !shot) continue;
      frames.whole.push_back(SecondsNow() - began);
      frames.withoutDrawing.push_back(own);
    }
    world.onLayout.RemoveAll(RenderObjectController::Instance());
    world.onDraw.RemoveAll(RenderObjectController::Instance());
    return frames;
  }
};

std::vector<double> BareFrames(Graphics& screen, std::size_t turns) {
  const Vector2 size(screen.Width(), screen.Height());
  UiCanvas canvas;
  canvas.Begin(1);
  canvas.AddPicture(Rect::Around({0, 0}, size), New<Texture>(Picture(screen.Width(), screen.Height(), colors::White)));
  std::vector<double> frames(turns);
  for (double& frame : frames) {
    Time(frame, [&] {
      screen.BeginFrame();
      canvas.Draw(Matrix4(1));
      screen.EndFrame();
      glFinish();
    });
  }
  return frames;
}
double BareFrame(Graphics& screen) { return MedianOf(BareFrames(screen, 30)); }
}  // namespace

// From a server that has the files ready: at most 2 times their bare transfer and decoding.
static void LoadHole(benchmark::State& state) {
  Golfer golfer;
  golfer.PrepareEmptyCourse();
  if (testing::Test::HasFailure()) return state.SkipWithError("the course was not loaded");
  golfer.LoadHole();
  const auto files = golfer.FilesOfHole();
  double bare = 0, whole = 0;
  for (auto _ : state) {
    Time(bare, [&] {
      for (const std::string& file : files) golfer.FetchAndDecode(file);
    });
    Time(whole, [&] { golfer.LoadHole(); });
  }
  state.counters["files"] = double(files.size());
  state.counters["bareMs"] = bare * 1000;
  state.counters["wholeTimesBare"] = whole / bare;
}
BENCHMARK(LoadHole)->Iterations(50);

// A frame costs at most 3 times one that shows a single picture, the client's own work at most a quarter of that one,
// and no frame more than 3 times the usual one.
static void FramesOfAFlight(benchmark::State& state) {
  setenv("PICTURE_WIDTH", "1334", 1);
  Golfer golfer;
  golfer.StartRound();
  if (testing::Test::HasFailure()) return state.SkipWithError("the round did not start");
  Graphics screen({"", 1334, 750, true});
  for (auto _ : state) {
    const auto frames = golfer.Drive(screen);
    const double bare = BareFrame(screen), usual = MedianOf(frames.whole);
    if (frames.whole.empty()) return state.SkipWithError("the ball never flew");
    state.counters["bareMs"] = bare * 1000;
    state.counters["frameTimesBare"] = usual / bare;
    state.counters["ownWorkTimesBare"] = MedianOf(frames.withoutDrawing) / bare;
    state.counters["slowestTimesUsual"] = std::ranges::max(frames.whole) / usual;
  }
  unsetenv("PICTURE_WIDTH");
}
BENCHMARK(FramesOfAFlight)->Iterations(1);

// Posing and drawing one dressed figure with its shadow adds at most one bare frame. Frames with the figure, frames
// without it and bare ones take turns, so that a busy machine slows them alike, and like is compared with like.
static void FigureOnTheTee(benchmark::State& state) {
  Golfer golfer;
  golfer.StartRound();
  if (testing::Test::HasFailure()) return state.SkipWithError("the round did not start");
  Graphics screen({"", 1334, 750, true});
  const RenderObjectController& scene = *RenderObjectController::Instance();
  if (!scene.sunLight->castsShadows || !scene.avatarShadow->gameObject->IsActive()) {
    return state.SkipWithError("the figure has no shadow");
  }
  const auto frame = [&] {
    screen.BeginFrame();
    World::Now().Step();
    screen.EndFrame();
    glFinish();
  };
  const auto timeFrame = [&](bool showsFigure) {
    scene.avatarController->SetVisible(showsFigure);
    scene.avatarShadow->gameObject->SetActive(showsFigure);  // the piece of ground that takes its shadow
    frame();                                                 // the switching isn't timed
    double seconds = 0;
    Time(seconds, frame);
    return seconds;
  };
  std::vector<double> with, without, bare;
  for (auto _ : state) {
    with.push_back(timeFrame(true));
    without.push_back(timeFrame(false));
    bare.push_back(BareFrames(screen, 2).back());  // the first one sends its picture to the renderer
  }
  using std::ranges::min;
  state.counters["usualBareMs"] = MedianOf(bare) * 1000;
  state.counters["usualFigureTimesBare"] = (MedianOf(with) - MedianOf(without)) / MedianOf(bare);
  state.counters["fastestBareMs"] = min(bare) * 1000;
  state.counters["fastestFigureTimesBare"] = (min(with) - min(without)) / min(bare);
}
BENCHMARK(FigureOnTheTee)->Iterations(100);
