/*
 * Sets up a practice game with one player in memory, for tests that need the aiming panels but no
 * server. The constructor fills the repositories first, then the bag and the session, and makes
 * them the client's active ones; shot refers to that session's parameters, so a test changes the
 * active shot by writing to it. The other methods place the ball on the green and send touches,
 * finding widgets by name.
 */
#include "play/meter/ShotTest.h"

#include "core/config/MobileConfigRepository.h"
#include "core/events/FallthroughEventManager.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/Screen.h"
#include "engine/ui/Widget.h"
#include "net/transport/ClientSession.h"
#include "play/aim/SwingTypeDef.h"
#include "play/shot/ShotParameters.h"
#include "play/world/SurfaceDef.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

// The clubs are in mixed order, so a selection sorted by type has to come from the code under
// test. A reach of -1 leaves a club without distances.
static std::vector<ClubItem> DefineBag() {
  const struct {
    const char *type, *clubClass;
    float yards;
  } clubs[]{{"P", "P", -1},      {"SW", "SW", 80},      {"9I", "Iron", 120}, {"5I", "Iron", 160},
            {"3W", "Wood", 195}, {"1W", "Driver", 215}, {"PW", "PW", 105}};
  std::vector<ClubItem> bag;
  for (const auto& [type, clubClass, yards] : clubs) {
    const auto club = std::make_shared<ClubDef>();
    // Id, type and label are the same text, so a test can compare any of them with one name.
    club->id = club->type = club->clubSelectorDisplay.buttonLabel = type;
    club->clubClass = clubClass;
    club->clubParams = {.accuracyMax = 52, .accuracyMin = 32, .sweetMax = 18, .sweetMin = 10, .tweenTime = 1.25F};
    club->clubParams.strengthGroups = {"Putt10", "Putt25", "Putt60"};
    // The shorter swing goes half as far: 40 yards for the SW. The other clubs have the entry too,
    // but their classes don't offer that swing.
    if (yards > 0) club->clubDistances.maxDistance = {{"Full", yards}, {"Flop", yards / 2}};
    EquipmentDefRepository::Add(club);
    bag.emplace_back().id = type;
  }
  return bag;
}

static void DefineSwingsAndSurfaces() {
  using enum SwingType;
  // The putts are not listed by strength, so the shortest that reaches can't be found by taking
  // the first match. There is no swing for Chip, which tests use as the missing case.
  SwingTypeRepository::Replace({
      {.id = "Full", .group = Full, .clubClasses = {"Driver", "Wood", "Iron", "PW", "SW"}},
      {.id = "Flop", .group = Flop, .clubClasses = {"SW"}},
      {.id = "Putt60", .group = Putt, .maxPower = 40, .feet = 60, .clubClasses = {"P"}},
      {.id = "Putt10", .group = Putt, .maxPower = 5, .feet = 10, .clubClasses = {"P"}},
      {.id = "Putt25", .group = Putt, .maxPower = 12, .feet = 25, .clubClasses = {"P"}},
  });
  SurfaceDefRepository::Replace({
      {.id = "Tee", .surfaceGameParams = {.surfaceClass = "Tee", .swingTypes = {Full, Flop}}},
      {.id = "Green", .surfaceGameParams = {.surfaceClass = "Green", .swingTypes = {Putt}}},
  });
}

ShotTest::ShotTest() {
  // Time moves only when a test steps it, so held buttons and timers give the same result in each
  // run.
  Clock::SetByHand(0);
  Screen::SetSize(1334, 750);
  ImageLoader::GetLimits().allowLoading = false;
  MobileConfigVars config;
  config.settings.customBallFXEnabled = false;  // the list of ball effects would come from a server
  MobileConfigRepository::Add(config);
  GameObject::Create("Course")->Add<FallthroughEventManager>();
  DefineSwingsAndSurfaces();

  const auto player = std::make_shared<Player>();
  // The same id as the client's user makes this the player's own session; an opponent in a test
  // needs a different one.
  player->userId = ClientSession::Instance().userId;
  session = std::make_shared<PlayerGameSession>(player);
  session->equippedClubs = DefineBag();
  shot = session->shotParameters;
  shot->clubId = "1W";
  // 900 feet are 300 yards, beyond the reach of the longest club in the bag.
  shot->distanceToPin = 900;
  game->playerGameSessions = {session};
  game->activePlayerGameSession = session;
  game->SetGameMode(GameMode::Practice);
  game->SetGreenSpeed(10);
  ClientSession::Instance().activePlayer = player;
  ClientSession::Instance().activeGameSession = game;
  // Keeps the flags in the order in which the meter raises them, so that tests can check the
  // sequence.
  session->swingMeterParameters->onUpdate.Add(world.Root(),
                                              [this](SwingMeterParameters&, int flag) { meterEvents.push_back(flag); });
}
ShotTest::~ShotTest() {
  // An error logged anywhere in the world fails the test, even if its own checks passed.
  EXPECT_EQ(world.Errors(), 0);
  // The listener refers to this fixture, while the session is also held by the game and may
  // outlive it.
  session->swingMeterParameters->onUpdate.Clear();
}

void ShotTest::LieOnGreen(float feetToPin) {
  shot->startSurfaceId = "Green";
  shot->distanceToPin = feetToPin;
  shot->aimPos = {feetToPin, 0, 0};
  // Comes last because the choice of putt depends on surface and distance: at 5 feet it is the one
  // for 10.
  ClubLogic::MatchSwingTypeToClub("P");
}

void ShotTest::Finger(Touch::Phase phase, const Vector2& pixel) {
  // The place is also remembered in finger, so later touches can start from where this one was.
  Input::InjectTouch(0, phase, finger = pixel);
  Pass(1);
}
void ShotTest::Pull(const Vector2& from, const Vector2& by) {
  Finger(Touch::Phase::Began, from);
  Finger(Touch::Phase::Moved, from + by);
}

Vector2 ShotTest::PixelOf(const char* name) {
  const GameObject* object = nullptr;
  for (const Widget* widget : world.Root()->FindAllInChildren<Widget>()) {
    // The search goes on after a match, so if several widgets share the name the last one counts.
    if (widget->gameObject->name == name) object = widget->gameObject;
  }
  // Ends the test with the name of the widget instead of touching some arbitrary place.
  if (!object) throw std::logic_error(std::string(name) + " isn't shown");
  // The camera has to be the one that draws the object's layer, or the pixel would not match what
  // is on the screen.
  return UiCamera::FindForLayer(object->layer)->WorldToScreen(object->transform.Position());
}
