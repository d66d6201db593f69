#include "net/SignedInTest.h"

#include <fstream>

#include "Paths.h"
#include "core/app/JexSceneManager.h"
#include "core/events/ApplicationEventManager.h"
#include "core/strings/StringTable.h"
#include "menu/header/HeaderCommand.h"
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
  SessionLogic::HandleCommonLogin(*RavorerRequestHandler::Instance().sessionId, "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b01",
                                  "Robin");
  LoadTutorialSteps();
  const auto profile = LoadProfileCommand::Create(nullptr);
  profile->Run();
  RunUntil([&] { return !profile->IsRunning(); });
}

SignedInScreenTest::SignedInScreenTest() { HeaderCommand::Create(nullptr)->Run(); }

void Photograph(World& world, Graphics& graphics, const std::string& name) {
  const auto pass = [&](int frames) {
    while (frames-- > 0) {
      graphics.BeginFrame();
      world.Step(0.05);
      graphics.EndFrame();
    }
  };
  const int width = graphics.Width(), height = graphics.Height();
  pass(58);  // what comes in has come
  graphics.SetSize(2 * width, 2 * height);
  pass(2);
  const auto png = graphics.Read().EncodePng(Picture::Alpha::Drop);
  graphics.SetSize(width, height);
  std::filesystem::create_directories(buildFolder / "pictures");
  std::ofstream(buildFolder / "pictures" / (name + ".png"), std::ios::binary)
      .write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
}
