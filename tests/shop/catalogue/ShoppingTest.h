#pragma once
#include "play/RoundTest.h"
#include "player/PlayerLogic.h"
#include "shop/catalogue/GetItemRequestCommand.h"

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
  // How often the server's log names this path or operation.
  int Sent(const std::string& what) const {
    const std::string calls = server.Log();
    int count = 0;
    for (auto at = calls.find(what); at != std::string::npos; at = calls.find(what, at + 1)) ++count;
    return count;
  }
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }
};
