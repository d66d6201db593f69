#pragma once
#include <string>
#include <vector>

#include "core/events/ApplicationEventManager.h"
#include "play/RoundTest.h"
#include "play/hud/HUDCommand.h"

struct HudTest : RoundTest {
  static HUDCommand& Hud() { return **HUDCommand::instance; }

  // Returns the texts in an object, separated by spaces: "1 402 4".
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
  // For manual review, once the panels have slid in.
  void Look(const std::string& name) {
    Pass(0.5);
    Photograph(name);
  }
};
