#include "menu/HomeTest.h"

#include "engine/ui/Label.h"
#include "engine/ui/touch/PointerEvents.h"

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
