#include "play/RoundTest.h"

#include "app/start/Bootstrap.h"
#include "core/events/ApplicationEventManager.h"
#include "core/settings/PlayerPrefsKey.h"
#include "engine/data/DateTime.h"
#include "engine/files/Settings.h"
#include "engine/input/Input.h"
#include "engine/ui/Screen.h"
#include "engine/ui/UiCamera.h"
#include "engine/ui/touch/UiInput.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "net/Photograph.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/tournaments/JoinTournamentRequest.h"
#include "net/transport/WWWWrapper.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/game/GameDeepLinks.h"
#include "play/game/holeinfo/HoleInfoPanel.h"
#include "play/hud/HUDCommand.h"
#include "play/hud/scorecard/ScoreCardCommand.h"
#include "play/shot/PlayShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameSetup.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"

namespace {
constexpr double fastFrame = 0.1;

Vector2 PixelOf(const Widget& widget) {
  const auto corners = widget.WorldCorners();
  return Vector2(UiCamera::FindForLayer(widget.gameObject->layer)->WorldToScreen((corners[0] + corners[2]) * 0.5F));
}
}  // namespace

RoundTest::RoundTest() {
  Screen::SetSize(1334, 750);
  Settings::SetText(PlayerPrefsKey::ClubRequestDate, ToText(DateTime::Now()));  // keeps home from offering clubs
}
RoundTest::~RoundTest() = default;

GameSession& RoundTest::Game() { return GameLogic::Game(); }
ShotParameters& RoundTest::Shot() { return GameLogic::ActiveShot(); }

void RoundTest::RunUntil(const std::function<bool()>& condition, Place place) {
  const auto fail = [&](const std::string& why) { ADD_FAILURE_AT(place.file_name(), int(place.line())) << why; };
  const auto isOver = BeginTimeout();
  while (!HasFailure() && !condition()) {
    if (world.Errors() > expectedErrors) fail("the client has logged an error");
    if (isOver()) fail(TellOfStandstill());
    LetServerAnswer();
    world.Step(fastFrame);
  }
}

void RoundTest::Pass(double seconds, Place place) {
  const double until = Clock::Time() + seconds;
  RunUntil([&] { return Clock::Time() >= until; }, place);
}

void RoundTest::PressBack() {
  ApplicationEventManager::PressBackKey();
  Pass(0.5);
}

// Starting

void RoundTest::StartClient(const std::string& name, const std::string& password) {
  isStarted = true;
  BuildFirstScene();
  Click("signInButton");
  SignInAs(name, password);
}

void RoundTest::GoHome() {
  if (!isStarted) StartClient();
  RunToHome();
  Await<TopHomeMenuPanel>();
}

void RoundTest::BeginRound(const Round& round) {
  GoHome();
  if (HasFailure()) return;
  OptionsLogic::Options().holeInfoEnabled.Set(round.showsHoleInfo);
  if (round.tournamentId) {
    const auto join = New<JoinTournamentRequest>();
    join->tournamentId = *round.tournamentId;
    Send(join);
  }
  const auto request = New<GameSetupRequest>();
  request->courseId = round.courseId;
  request->holes = round.holes;
  if (round.holes.starts_with("hole_")) request->hole = std::stoi(round.holes.substr(5));
  request->gameType = round.gameType;
  request->gameMode = round.gameMode;
  request->teeId = round.teeId;
  request->pinId = round.pinId;
  request->windSpeed = round.windSpeed;
  request->tournamentId = round.tournamentId;
  request->swingDeviceType = SwingDeviceManager::swingDeviceMode();
  Send(request);
  ASSERT_EQ(request->state, Request::State::Ok) << request->debugMessage;
  GameLogic::HandleGameSetupRequest(*request);
  Find<TopMainMenuCommand>()->DispatchDeepLink(std::make_shared<PlaySpGameDeepLink>());
}

void RoundTest::StartRound(const Round& round) {
  BeginRound(round);
  RunUntil([&] { return IsMeterReady() || Find<HoleInfoPanel>(); });
}

void RoundTest::KillClient() {
  Settings::Save();
  BeginNewWorld();
  drawing = {};
  graphics.reset();  // else every frame from here on would be drawn
  OnLogLine().Add(world.Root(), [log = log](const LogLine& line) { *log += line.text + '\n'; });
  Screen::SetSize(1334, 750);
}
void RoundTest::KillClientAndStartAgain() {
  KillClient();
  BuildFirstScene();
}

// Playing

bool RoundTest::IsMeterReady() {
  const SwingMeterPanel* meter = Find<SwingMeterPanel>();
  if (!meter || !meter->isPanelInitialized || meter->State() != SwingMeterPanel::SwingMeterState::Idle) return false;
  const GameObject* hit = UiInput::At(PixelOf(*meter->display->centerline));
  return hit && hit->FindInParents<SwingMeterPanel>() == meter;
}

void RoundTest::AwaitShotSetup() {
  RunUntil([&] {
    // A coin game first reminds the player of the sponsors, and waits long for an answer.
    if (GameObject* later = Seen("ButtonContinueWithNoSponsor")) UiInput::Click(later);
    // In a match, the hole information closes by itself, but on a busy machine too late for the server, which stops
    // waiting.
    const HoleInfoPanel* info = Find<HoleInfoPanel>();
    if (GameObject* goOn = info ? Seen("Button_Continue", info->gameObject) : nullptr) UiInput::Click(goOn);
    return IsMeterReady();
  });
}

void RoundTest::Swing(float power) {
  AwaitShotSetup();
  if (HasFailure()) return;
  const Ref<SwingMeterPanel> meter(Find<SwingMeterPanel>());
  const auto touch = [&](Touch::Phase phase, const Vector2& pixel) {
    Input::InjectTouch(0, phase, pixel);
    world.Step(0.001);
  };
  const Vector2 grip = PixelOf(*meter->display->centerline);
  const float fullPull =
      GameLogic::ActiveSession().swingMeterParameters->screenMeterWidthPercent * float(Screen::Height());
  const Vector2 pulled = grip - Vector2(UiInput::DragThreshold() + power * fullPull, 0);
  touch(Touch::Phase::Began, grip);
  touch(Touch::Phase::Moved, (grip + pulled) / 2.0F);
  touch(Touch::Phase::Moved, pulled);
  touch(Touch::Phase::Ended, pulled);
  if (!meter) return;  // a player has left the match, and the turn was restarted
  ASSERT_EQ(meter->State(), SwingMeterPanel::SwingMeterState::SetAccuracy);
  TapInMiddle();
}

void RoundTest::TapInMiddle() {
  const Ref<SwingMeterPanel> meter(Find<SwingMeterPanel>());
  const auto touch = [&](Touch::Phase phase, const Vector2& pixel) {
    Input::InjectTouch(0, phase, pixel);
    world.Step(0.001);
  };
  // The frames get shorter as the bar's end nears the centre, so that it stops within a pixel or two of it.
  const Widget& bar = *meter->gameObject->FindByName("spriteSwing")->Find<Widget>();
  const auto pixelsLeft = [&] {
    return PixelOf(*meter->display->centerRegion).x - PixelOf(bar).x - float(bar.Width()) / 2;
  };
  while (meter && meter->State() == SwingMeterPanel::SwingMeterState::SetAccuracy && pixelsLeft() > 1) {
    world.Step(std::min(double(pixelsLeft()) / 3000, 0.05));
  }
  if (!meter) return;
  const Vector2 grip = PixelOf(*meter->display->centerline);
  touch(Touch::Phase::Began, grip);
  touch(Touch::Phase::Ended, grip);
}

void RoundTest::AwaitBallAtRest() {
  const Ref<PlayShotCommand> shot(Find<PlayShotCommand>());
  RunUntil([&] { return !shot; });
  RunUntil([&] { return IsMeterReady() || !Find<HUDCommand>(); });
}

void RoundTest::PlayShot(const std::string& order, float power) {
  if (!order.empty()) server.OrderShot(order);
  Swing(power);
  AwaitBallAtRest();
}

void RoundTest::CloseCard() {
  const Ref<ScoreCardCommand> card(Await<ScoreCardCommand>());
  Click("continueButton");
  RunUntil([&] { return !card; });
}

// Looking

int RoundTest::CountOf(const std::string& text) {
  return int(std::ranges::count_if(world.Root()->FindAllInChildren<Label>(), [&](const Label* label) {
    return label->Text().find(text) != std::string::npos && label->AlphaOnScreen() > 0;
  }));
}

void RoundTest::AwaitText(const std::string& text, Place place) {
  SCOPED_TRACE("read " + text);
  RunUntil([&] { return Reads(text); }, place);
}

// The catalogue of panels only checks fixed texts, not those that depend on the player.
void RoundTest::ExpectNoTextIsCut() {
  for (Label* label : world.Root()->FindAllInChildren<Label>()) {
    if (label->AlphaOnScreen() > 0) EXPECT_FALSE(label->IsCut()) << label->Text();
  }
}

void RoundTest::AwaitEndOfPatience() {
  for (double passed = 0; passed < WWWWrapper::noProgressTimeout + 1; passed += 0.1) world.Step(0.1);
}

void RoundTest::Photograph(const std::string& name, int width, int height) {
  if (HasFailure()) return;
  if (!graphics) {
    graphics =
        std::make_unique<Graphics>(Graphics::Options{.title = "", .width = width, .height = height, .headless = true});
  }
  if (drawing) world.onDraw = std::exchange(drawing, {});
  ::Photograph(world, *graphics, name, width, height);
  drawing = std::exchange(world.onDraw, {});
}
