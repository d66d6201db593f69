#pragma once
#include <string>
#include <vector>

#include "core/events/ApplicationEventManager.h"
#include "play/RoundTest.h"
#include "play/hud/HUDCommand.h"

// A round, as the tests of the HUD and of the scorecards look at it.
struct HudTest : RoundTest {
  static HUDCommand& Hud() { return **HUDCommand::instance; }

  // The texts that are seen in an object, from left to right: "1 402 4".
  std::string Read(const std::string& name) {
    RunUntil([&] { return Seen(name); });
    return Seen(name) ? Read(*Seen(name)) : "";
  }
  static std::string Read(const GameObject& object) {
    std::string texts;
    for (const Label* label : object.FindAllInChildren<Label>()) {
      if (!label->Text().empty()) texts += (texts.empty() ? "" : " ") + label->Text();
    }
    return texts;
  }
  void Fail(const std::string& operation) { server.Fault("kind=errorCode&value=1&operation=" + operation); }
  // For people to look at, once all has slid in.
  void Look(const std::string& name) {
    Pass(0.5);
    Photograph(name);
  }
};
