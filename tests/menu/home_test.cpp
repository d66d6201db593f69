#include <fstream>

#include "Paths.h"
#include "core/app/JexSceneManager.h"
#include "core/events/ApplicationEventManager.h"
#include "core/session/SessionLogic.h"
#include "core/strings/StringTable.h"
#include "data/LoadProfileCommand.h"
#include "engine/draw/Graphics.h"
#include "engine/ui/Label.h"
#include "engine/ui/PointerEvents.h"
#include "menu/HeaderCommand.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/TopMainMenuCommand.h"
#include "net/OnlineTest.h"
#include "net/transport/RavorerRequestHandler.h"
#include "net/transport/RavorerRequestQueueCommand.h"
#include "player/PlayerLogic.h"
#include "ui/dialogs/ConfirmPanel.h"
#include "ui/dialogs/ErrorDialogPanel.h"

namespace {
// Robin has signed in, and the main menu begins.
struct Home : OnlineTest {
  Graphics graphics{{"", 1334, 750, true}};
  Ref<TopMainMenuCommand> menu;

  Home() {
    Scenes::Register("MainMenu", [](GameObject&) {});
    JexSceneManager::Init();
    StringTable::SetLanguageByCode("en");
    GameObject::Create("Events", world.Root())->Add<ApplicationEventManager>();
    RavorerRequestQueueCommand::Init();
    SignIn();
    SessionLogic::HandleCommonLogin(*RavorerRequestHandler::Instance().sessionId,
                                    "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b01", "Robin");
    const auto profile = LoadProfileCommand::Create(nullptr);
    profile->Run();
    RunUntil([&] { return !profile->IsRunning(); });
    HeaderCommand::Create(nullptr)->Run();
    menu = TopMainMenuCommand::Create(nullptr, nullptr);
    menu->Run();
    RunUntil([&] { return IsHome(); });
  }
  template <class T>
  T* Find() {
    return world.Root()->FindInChildren<T>();
  }
  bool IsHome() { return Find<TopHomeMenuPanel>() && !Find<ErrorDialogPanel>(); }
  std::string TextOf(const char* name) { return world.Root()->FindByName(name)->FindInChildren<Label>()->Text(); }
  void Click(const char* name) {
    GameObject* object = world.Root()->FindByName(name);
    PointerEvents::Of(object)->onClick.Raise(object);
  }
  void Photograph(const std::string& name) {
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
};
}  // namespace

TEST_F(Home, ShowsThePlayerAndFollowsTheBalances) {
  Photograph("home");
  EXPECT_EQ(TextOf("nameAndTierCell"), "Robin");
  PlayerLogic::SetCoinBalance(1234567);
  EXPECT_EQ(TextOf("ButtonSoftCurrency"), "1,234,567");
}

TEST_F(Home, WhatIsNotThereYetSaysSoAndLeadsBack) {
  for (const char* button : {"ButtonFriends", "ButtonFriends", "ButtonPlayMenu", "ButtonProfile"}) {
    Click(button);
    RunUntil([&] { return Find<ErrorDialogPanel>() && !Find<TopHomeMenuPanel>(); });
    Click("Button1");
    RunUntil([&] { return IsHome(); });
  }
}

TEST_F(Home, TheBackKeyAsksToLeaveOnlyAtHome) {
  const auto pressBack = [] {
    ApplicationEventManager::onDeviceBack->Offer(ApplicationEventManager::DeviceKeyEvent::Handled);
  };
  RunUntil([&] { return bool(*ApplicationEventManager::onDeviceBack); });
  pressBack();
  RunUntil([&] { return Find<ConfirmPanel>() != nullptr; });
  pressBack();
  RunUntil([&] { return Find<ConfirmPanel>() == nullptr; });
  Click("ButtonOptions");
  RunUntil([&] { return Find<ErrorDialogPanel>() && !Find<TopHomeMenuPanel>(); });
  pressBack();
  RunUntil([&] { return IsHome(); });
  EXPECT_EQ(Find<ConfirmPanel>(), nullptr);
}

namespace {
struct Waiting : TypedBaseCommand<Waiting> {
  void OnRun() override {}
};
struct Other : TypedBaseCommand<Other> {
  void OnRun() override {}
};
int ends;
}  // namespace

TEST_F(Home, OneFeatureRunsAtATime) {
  ends = 0;
  const auto count = [](const Waiting&) -> DeepLinkPtr {
    ++ends;
    return nullptr;
  };
  const auto first = Waiting::Create(&*menu), same = Waiting::Create(&*menu);
  menu->RunFeature({first, +count});
  menu->RunFeature({same, +count});
  EXPECT_TRUE(first->IsRunning());
  EXPECT_FALSE(same->IsRunning());

  // One that had to go leads nowhere.
  const auto next = Other::Create(&*menu);
  menu->RunFeature(Feature(next));
  RunUntil([&] { return !first; });
  EXPECT_TRUE(next->IsRunning());
  EXPECT_EQ(ends, 0);
  next->Exit();
  RunUntil([&] { return IsHome(); });
}
