#pragma once
#include <regex>

#include "play/RoundTest.h"
#include "shop/catalogue/GetItemRequestCommand.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

struct ItemWrapper;

// The whole client at home, about to spend.
struct ShoppingTest : RoundTest {
  void Arrive(const std::string& name = "Robin", const std::string& password = "green18") {
    StartClient(name, password);
    GoHome();
  }
  void Complete(const Ref<BaseCommand>& command) {
    command->Run();
    AwaitEnd(command);
  }
  void AwaitEnd(const Ref<BaseCommand>& command) {
    RunUntil([&] { return !command->Wait().KeepWaiting(); });
  }
  std::shared_ptr<ItemWrapper> Fetch(const std::string& gameId) {
    const auto lookup = GetItemRequestCommand::Create(nullptr, gameId);
    Complete(lookup);
    lookup->Destroy();
    return lookup->wrapper;
  }
  // Calls of the store whose path ends so, such as "purchase".
  int Sent(const std::string& action) const {
    const std::string calls = server.Log();
    const std::regex call("operation=\"[^\"]*/" + action + '"');
    return int(std::distance(std::sregex_iterator(calls.begin(), calls.end(), call), std::sregex_iterator()));
  }
  void Look(const std::string& name) {  // once the pictures have come
    Pass(4);
    Photograph(name);
  }
  void PressBack() {
    Pass(1);
    RoundTest::PressBack();
  }
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }
};
