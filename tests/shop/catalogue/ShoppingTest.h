/*
 * Shared base for the shop tests: it signs a player in, runs commands to their end, counts store
 * requests in the server's log and presses the back key at awkward moments. Waiting goes through
 * RunUntil or Pass, which keep the client running meanwhile.
 */
#pragma once
#include <regex>

#include "core/events/ApplicationEventManager.h"
#include "engine/web/WebTransfer.h"
#include "play/RoundTest.h"
#include "shop/catalogue/GetItemRequestCommand.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

struct ItemWrapper;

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
  // Counts the store requests with this action, such as "purchase".
  int Sent(const std::string& action) const {
    const std::string calls = server.Log();
    // The action must be the last part of the path, as the closing quote follows it directly.
    const std::regex call("operation=\"[^\"]*/" + action + '"');
    return int(std::distance(std::sregex_iterator(calls.begin(), calls.end(), call), std::sregex_iterator()));
  }
  void Look(const std::string& name) {  // once the pictures have come
    Pass(4);
    Photograph(name);
  }
  void PressBack() {
    Pass(1);
    // The qualified name is needed, since a plain call would recurse into this method.
    RoundTest::PressBack();
  }
  // Presses the back key before the server has answered the button's request.
  void GoBackDuring(const std::string& operation, const std::string& button) {
    SCOPED_TRACE(operation);
    // The fault has to be set before the click, or the answer could arrive first.
    server.Fault("kind=hold&operation=" + operation);
    Click(button);
    const auto wait = [&] {
      // 15 steps of 0.1 let 1.5 seconds pass in the world, both before and after the key.
      for (int i = 0; i < 15; ++i) {
        WebTransfer::Work(0.02);
        world.Step(0.1);
      }
    };
    wait();
    ApplicationEventManager::PressBackKey();
    wait();
    // Releases the held answer, which now reaches a client that has already gone back.
    server.Post(server.Http() + "/control/release", "");
    Pass(1);
  }
  static Player& Me() { return *PlayerLogic::CurrentPlayer(); }
};
