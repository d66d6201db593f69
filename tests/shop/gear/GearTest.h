#pragma once
#include "play/RoundTest.h"
#include "player/LoadProfileCommand.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/gear/SponsorLogic.h"
#include "state/player/PlayerLogic.h"

struct GearTest : RoundTest {
  void Begin(const std::string& name = "Robin") {
    StartClient(name, name == "Robin" ? "green18" : "sponsor6");
    GoHome();
    RunUntil([] { return GearLogic::IsGearProgressLoaded(); });
    Pass(1);
  }
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }
  void AwaitEnd(const Ref<BaseCommand>& command) {
    RunUntil([&] { return !command->Wait().KeepWaiting(); });
  }
  void Reload() {
    const auto profile = LoadProfileCommand::Create(nullptr);
    profile->includeInventory = true;
    for (const Ref<BaseCommand>& load : std::vector<Ref<BaseCommand>>{profile, GearProgressCommand::Create(nullptr)}) {
      load->Run();
      AwaitEnd(load);
      load->Destroy();
    }
  }
  void AwaitSeen(const std::string& name) {
    RunUntil([&] { return Seen(name); });
  }
  bool Reads(const std::string& text) {
    return std::ranges::any_of(world.Root()->FindAllInChildren<Label>(),
                               [&](const Label* label) { return label->Text() == text && label->AlphaOnScreen() > 0; });
  }
};
