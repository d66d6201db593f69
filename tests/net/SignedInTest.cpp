/*
 * Brings a test to the point where screens can be shown, and takes pictures of them. The
 * constructors run from base to derived, so the session and the profile exist before the header
 * command runs. QuietScreen keeps the world's draw event to itself and lends it back just for a
 * picture.
 */
#include "net/SignedInTest.h"

#include "core/app/JexSceneManager.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "engine/ui/UiFrame.h"
#include "menu/header/HeaderCommand.h"
#include "net/Photograph.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "player/LoadProfileCommand.h"
#include "state/session/SessionLogic.h"

SignedInTest::SignedInTest() {
  Scenes::Register("MainMenu", [](GameObject&) {});
  JexSceneManager::Init();
  StringTable::SetLanguageByCode("en");
  GameObject::Create("Events", world.Root())->Add<ApplicationEventManager>();
  RavorerRequestQueueCommand::Init();
  SignIn();
  // Needs the session id that SignIn has fetched, so it can't move above that call.
  SessionLogic::HandleCommonLogin(*RavorerRequestHandler::Instance().sessionId, "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b01",
                                  "Robin");
  LoadTutorialSteps();
  const auto profile = LoadProfileCommand::Create(nullptr);
  profile->Run();
  RunUntil([&] { return !profile->IsRunning(); });
}

QuietScreen::QuietScreen(World& world) : world(world) {
  ConnectWidgets();
  drawing = std::exchange(world.onDraw, {});
}
void QuietScreen::Photograph(const std::string& name) {
  // The event goes back first, because PhotographAtRest takes it from the world.
  world.onDraw = std::exchange(drawing, {});
  PhotographAtRest(world, graphics, name);
  drawing = std::exchange(world.onDraw, {});
}

SignedInScreenTest::SignedInScreenTest() { HeaderCommand::Create(nullptr)->Run(); }

void PhotographAtRest(World& world, Graphics& graphics, const std::string& name) {
  const int width = graphics.Width(), height = graphics.Height();
  const Event<void()> drawing = std::exchange(world.onDraw, {});
  // 58 steps of 0.05 are 2.9 seconds of game time, undrawn, for animations to end.
  for (int frame = 0; frame < 58; ++frame) world.Step(0.05);
  world.onDraw = drawing;
  Photograph(world, graphics, name);
  graphics.SetSize(width, height);
}
