/*
 * Carries a test through a real exchange with the local server. The constructor copies the Live
 * configuration with the server's ports filled in and sets up the world before that configuration
 * is read. RunUntil is the heart of it: each pass brings the server's clock up to the client's,
 * waits for replies and then steps one frame, and Send and Finish rest on it. The members skipped
 * and worldBegan tie the two clocks together.
 */
#include "net/OnlineTest.h"

#include <fstream>

#include "Paths.h"
#include "WallTime.h"
#include "core/config/EnvironmentConfig.h"
#include "engine/data/DateTime.h"
#include "engine/data/Text.h"
#include "engine/data/UnknownXml.h"
#include "engine/files/Resources.h"
#include "engine/files/UserFiles.h"
#include "engine/object/Clock.h"
#include "engine/object/Log.h"
#include "engine/web/WebExchange.h"
#include "engine/web/WebTransfer.h"
#include "net/api/session/EnqueueClientRequest.h"
#include "net/api/session/LoginRequest.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/WWWFactory.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/store/ZazUrazRequestHandler.h"
#include "tutorial/state/FTEProgression.h"
#include "ui/PanelFactory.h"

// The search goes on at the start of the inserted text, so value must not contain name.
static std::string Replaced(std::string text, const std::string& name, const std::string& value) {
  for (auto at = text.find(name); at != text.npos; at = text.find(name, at)) text.replace(at, name.size(), value);
  return text;
}
// Takes everything after the last colon. Without a colon, npos + 1 is 0 and the whole address
// comes back.
static std::string PortOf(const std::string& address) { return address.substr(address.rfind(':') + 1); }

OnlineTest::OnlineTest() {
  std::string name = (std::filesystem::temp_directory_path() / "zuzu-online-XXXXXX").string();
  // mkdtemp writes the chosen letters over the six X in place and returns null when it fails.
  if (!mkdtemp(name.data())) throw std::runtime_error("no folder");
  folder = name;
  const std::string path = "StaticEnvironmentConfig/Android";
  std::filesystem::create_directories(folder / path);
  std::string text = Resources::FindText(path + "/Live").value();
  text = Replaced(Replaced(text, "{http}", PortOf(server.Http())), "{https}", PortOf(server.Https()));
  std::ofstream(folder / path / "Live.xml") << text;
  PrepareWorld();

  EnvironmentConfig::Init("Live");
  WWWFactory::Init(EnvironmentConfig::Instance().wwwFactory);
  BaseCommand::Init();
  RequestHandler::Init();
  GameObject::Create("Roots")->Add<PanelFactory>();
}

OnlineTest::~OnlineTest() {
  EXPECT_EQ(world.Errors(), expectedErrors);
  std::filesystem::remove_all(folder);
}

void OnlineTest::BeginNewWorld() {
  LetServerKeepPace();  // the new client's clock begins with the server's time
  // Reads the expected count and sets it to 0 at once, so the next world starts without errors to
  // account for.
  EXPECT_EQ(world.Errors(), std::exchange(expectedErrors, 0));
  // The new world takes the place of the old in the same member, so the old one must be gone
  // first. Only the steps of PrepareWorld are repeated; the other calls of the constructor are
  // not.
  std::destroy_at(&world);
  std::construct_at(&world);
  PrepareWorld();
}
void OnlineTest::PrepareWorld() {
  // The clock advances only with the frames.
  if (!usesRealClock) Clock::SetByHand(Clock::UtcTicks() + skipped * TimeSpan::PerSecond);
  worldBegan = WallTime() + skipped;
  Resources::AddFolder(folder);
  WebTransfer::Trust(server.Authority());
}

void OnlineTest::UseRealClock() {
  usesRealClock = true;
  Clock::Reset();
}

std::function<bool()> OnlineTest::BeginTimeout(double part) const {
  constexpr double longestGameTime = 300;
  const bool usesClientsClock = serverKeepsPace && !hasDevice && !usesRealClock;
  // Both limits are fixed at the time of this call. With a part of 0.5 the game gets 150 seconds,
  // which count only when the client's clock runs by frames; the limit of real time applies in
  // every case.
  const double latest = WallTime() + part * patience, latestFrame = Clock::UnscaledTime() + part * longestGameTime;
  return [=] { return WallTime() > latest || (usesClientsClock && Clock::UnscaledTime() > latestFrame); };
}

void OnlineTest::RunUntil(const std::function<bool()>& condition, Place place) {
  const auto isOver = BeginTimeout();
  while (!condition()) {
    if (isOver()) {
      // The failure is reported at the caller's place and does not end the test, which goes on
      // after the wait.
      ADD_FAILURE_AT(place.file_name(), int(place.line())) << TellOfStandstill();
      return;
    }
    LetServerAnswer();
    world.Step();
  }
}

std::string OnlineTest::TellOfStandstill() const {
  const bool hasServer = server.Get(server.Http() + "/control/contests").status != 0;
  return hasServer ? "the awaited state should be reached in time" : "the local server has stopped";
}

void OnlineTest::LoadTutorialSteps() {
  std::ifstream steps(sourceFolder / "sample/media/FTEProgression.xml");
  FTEProgression::Initialize(ParseXml<FTEProgression::FTEProgressionDef>({std::istreambuf_iterator(steps), {}}));
}

// The client's clock usually runs faster than real time. Without this, bots would keep the client waiting, and the
// client would ask for news of the server's future.
void OnlineTest::LetServerKeepPace() {
  const double passedOnServer = WallTime() + skipped - worldBegan;
  // Only whole seconds are made up: with 10.7 seconds on the client and 4.2 on the server, 6 are
  // passed on and 0.5 waits for a later call.
  const int behind = int(Clock::UnscaledTime() - passedOnServer);
  if (!serverKeepsPace || usesRealClock || behind < 1) return;
  server.LetTimePass(behind);
  skipped += behind;
}

void OnlineTest::SkipTime(int seconds) {
  server.LetTimePass(seconds);
  skipped += seconds;
  worldBegan = WallTime() + skipped - Clock::UnscaledTime();
  world.Step(seconds);
}

void OnlineTest::LetMachineSleep(int seconds) {
  server.LetTimePass(seconds);
  skipped += seconds;
  worldBegan += seconds;  // `LetServerKeepPace` compares with frames, and there were none
  Clock::Sleep(seconds);
}

void OnlineTest::LetServerAnswer() {
  LetServerKeepPace();
  constexpr double pause = 0.002;
  const double lastFrame = Clock::UnscaledDeltaTime();
  // A held reply cannot come before it is released, so a tenth of the last frame is enough; a
  // delayed one gets the whole frame. Otherwise the wait lasts up to a minute, but no longer than
  // half the patience.
  const double longest = server.Holds() ? lastFrame / 10 : server.Delays() ? lastFrame : std::min(60.0, patience / 2);
  const double latest = WallTime() + longest;
  while (WebTransfer::Work(usesRealClock ? pause : 0) > 0) {
    WebTransfer::Work(pause);
    if (WallTime() < latest) continue;
    if (server.Holds() || server.Delays()) return;
    for (const auto& address : WebExchange::UnderWay()) std::cerr << "no answer yet: " << address << '\n';
    return;
  }
}

void OnlineTest::Finish(const Ref<BaseCommand>& command) {
  // A command that is already running is only waited for.
  if (command->GetState() == BaseCommand::State::Initial) command->Run();
  RunUntil([&] { return !command->Wait().KeepWaiting(); });
}

namespace {
struct Sender final : Component {};
}  // namespace

void OnlineTest::Send(const Ref<Request>& request) {
  const auto sender = GameObject::Create("Sender")->Add<Sender>();
  const auto run = sender->StartRoutine(RequestHandler::Execute(request));
  RunUntil([&] { return run->HasEnded(); });
  sender->gameObject->Destroy();
}

void OnlineTest::ExpectUnderstood(const std::vector<Ref<Request>>& calls) {
  const UnknownXmlLog log;
  OnLogLine().Add(world.Root(), [](const LogLine& line) {
    if (line.text.starts_with("Unknown Element")) ADD_FAILURE() << line.text;
  });
  for (const auto& call : calls) {
    Send(call);
    const Request& request = *call;
    EXPECT_EQ(request.state, Request::State::Ok) << typeid(request).name() << ' ' << request.debugMessage;
  }
  EXPECT_EQ(server.Log().find("violation"), std::string::npos);
}

int OnlineTest::CallsOf(const std::string& operation) const {
  // The closing quote keeps Quit from matching a longer name that begins with it.
  const std::string log = server.Log(), call = "operation=\"" + operation + '"';
  int count = 0;
  for (auto at = log.find(call); at != log.npos; at = log.find(call, at + 1)) ++count;
  return count;
}

void OnlineTest::Admit() {
  const auto enqueue = New<EnqueueClientRequest>();
  enqueue->executionMode = RavorerRequest::ExecutionMode::Immediate;
  Send(enqueue);
  ASSERT_EQ(enqueue->state, Request::State::Ok) << enqueue->debugMessage;
  RavorerRequestHandler::Instance().clientId = enqueue->response->clientId;
}

// Admit comes first, as it stores the client id. The session id and the cookie are taken only from
// an accepted login, and both request handlers get the same cookie.
void OnlineTest::SignIn(const std::string& username, const std::string& password) {
  Admit();
  const auto login = New<LoginRequest>();
  login->username = username;
  login->password = password;
  login->executionMode = RavorerRequest::ExecutionMode::Immediate;
  Send(login);
  ASSERT_EQ(login->state, Request::State::Ok) << login->debugMessage;
  auto& transport = RavorerRequestHandler::Instance();
  transport.sessionId = login->response->sessionId;
  transport.cookies.Add("Jex", login->response->jexCookie.value());
  ZazUrazRequestHandler::Instance().cookies.Add("Jex", login->response->jexCookie.value());
  ZazUrazRequestHandler::Instance().SetAuthToken({});  // of the previous player
}

void OnlineTest::UsePackedFiles() {
  const std::string path = "StaticEnvironmentConfig/Android/Live";
  const auto folder = UserFiles::Folder() / "packed", file = folder / (path + ".xml");
  std::filesystem::create_directories(file.parent_path());
  // The temporary stream closes at the end of this line, so the file is complete before Init reads
  // it.
  std::ofstream(file) << ReplaceAll(*Resources::FindText(path), "useBinaryXml=\"false\"", "useBinaryXml=\"true\"");
  Resources::AddFolder(folder);
  EnvironmentConfig::Init("Live");
}
