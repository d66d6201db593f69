#include "core/commands/CommandHook.h"

#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/object/World.h"

// Commands that are always available
namespace {
void SetActive(const CommandHook::Words& words, bool isOn) {
  if (words.size() < 2) return Log(LogLevel::Info, "usage: " + words[0] + " objectName [objectName ...]");
  for (auto name = words.begin() + 1; name != words.end(); ++name) {
    GameObject* const object = name->empty() ? nullptr : World::Now().Root()->FindByName(*name);
    if (!object) {
      Log(LogLevel::Warning, "There is no object with the name " + *name + ".");
    } else if (object->IsActive() == isOn) {
      Log(LogLevel::Warning, *name + " is already " + (isOn ? "active." : "inactive."));
    } else {
      Log(LogLevel::Info, Format("Setting {0}.isActive = {1}", {*name, isOn}));
      object->SetActive(isOn);
    }
  }
}

void SetFramerate(const CommandHook::Words& words) {
  if (words.size() < 2) return Log(LogLevel::Info, Format("usage: {0} framesPerSecond", {words[0]}));
  const auto rate = FromText<std::int32_t>(words[1]);
  if (!rate) return Log(LogLevel::Info, "unable to parse framerate: " + words[1]);
  Log(LogLevel::Info, "Setting target frame rate to " + ToText(*rate));
  Clock::SetTargetFrameRate(*rate);
}

void HandleCommand(const CommandHook::Words& words) {
  const std::string command = ToLower(words[0]);
  if (command == "enable" || command == "disable") SetActive(words, command == "enable");
  if (command == "framerate") SetFramerate(words);
}
}  // namespace

void CommandHook::Dispatch(std::string_view line) {
  const Words words = Split(line, " ");
  HandleCommand(words);
  onCommand->Raise(words);
}
