#include "menu/HomeTest.h"

#include <fstream>

#include "Paths.h"
#include "core/app/JexSceneManager.h"
#include "core/events/ApplicationEventManager.h"
#include "core/session/SessionLogic.h"
#include "core/strings/StringTable.h"
#include "data/LoadProfileCommand.h"
#include "engine/ui/Label.h"
#include "engine/ui/PointerEvents.h"
#include "menu/HeaderCommand.h"
#include "net/transport/RavorerRequestHandler.h"
#include "net/transport/RavorerRequestQueueCommand.h"

Home::Home() {
  Scenes::Register("MainMenu", [](GameObject&) {});
  JexSceneManager::Init();
  StringTable::SetLanguageByCode("en");
  GameObject::Create("Events", world.Root())->Add<ApplicationEventManager>();
  RavorerRequestQueueCommand::Init();
  SignIn();
  SessionLogic::HandleCommonLogin(*RavorerRequestHandler::Instance().sessionId, "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b01",
                                  "Robin");
  const auto profile = LoadProfileCommand::Create(nullptr);
  profile->Run();
  RunUntil([&] { return !profile->IsRunning(); });
  HeaderCommand::Create(nullptr)->Run();
  Begin(nullptr);
}
void Home::Begin(const DeepLinkPtr& startLink) {
  if (menu) menu->Destroy();
  menu = TopMainMenuCommand::Create(nullptr, startLink);
  menu->Run();
  if (!startLink) RunUntil([&] { return IsHome() && menu->GetState() == BaseCommand::State::Exited; });
}

std::string Home::TextOf(const char* name) { return world.Root()->FindByName(name)->FindInChildren<Label>()->Text(); }
void Home::Click(const char* name) {
  GameObject* object = world.Root()->FindByName(name);
  PointerEvents::Of(object)->onClick.Raise(object);
}
void Home::Photograph(const std::string& name) {
  for (int frame = 0; frame < 60; ++frame) {
    graphics.BeginFrame();
    world.Step(0.05);
    graphics.EndFrame();
  }
  const auto png = graphics.Read().EncodePng(Picture::Alpha::Drop);
  std::filesystem::create_directories(buildFolder / "pictures");
  std::ofstream(buildFolder / "pictures" / (name + ".png"), std::ios::binary)
      .write(reinterpret_cast<const char*>(png.data()), std::streamsize(png.size()));
}
