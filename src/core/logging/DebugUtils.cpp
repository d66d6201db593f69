#include "core/logging/DebugUtils.h"

#include "core/commands/CommandHook.h"
#include "engine/data/Text.h"
#include "engine/object/World.h"
#include "engine/ui/DebugPass.h"

namespace {
struct Switches {
  unsigned enabled = DebugUtils::COMMANDS | DebugUtils::RAVORER_REQUESTS | DebugUtils::ZAZURAZ_REQUESTS |
                     DebugUtils::CALLROUTER_REQUESTS | DebugUtils::LOADTIME;
  std::optional<unsigned> putAside;  // saved by "log off"
};
ProcessWide<Switches> switches;

void OnCommand(const CommandHook::Words& words) {
  if (words.size() < 2 || words.size() > 3 || !EqualsIgnoringCase(words[0], "log")) return;
  const std::string what = ToLower(words[1]);
  auto& [enabled, putAside] = *switches;
  if (what == "all") {
    enabled = DebugUtils::ALL;
  } else if (what == "none") {
    enabled = DebugUtils::NONE;
  } else if (what == "off") {
    if (!putAside) putAside = std::exchange(enabled, DebugUtils::NONE);
  } else if (what == "on") {
    if (putAside) enabled = *std::exchange(putAside, {});
  } else {
    static const std::map<std::string_view, unsigned> types = {
        {"commands", DebugUtils::COMMANDS},
        {"ravorer", DebugUtils::RAVORER_REQUESTS},
        {"zazuraz", DebugUtils::ZAZURAZ_REQUESTS},
        {"callrouter", DebugUtils::CALLROUTER_REQUESTS},
        {"ui", DebugUtils::UI},
        {"ads", DebugUtils::ADS},
        {"loadtime", DebugUtils::LOADTIME},
    };
    if (const auto type = types.find(what); type != types.end()) enabled ^= type->second;
  }
}
}  // namespace

namespace DebugUtils {
void Init() { CommandHook::onCommand->Add(World::Now().Root(), OnCommand); }

void Log(std::string_view message) { ::Log(LogLevel::Info, message); }
void Log(std::string_view message, unsigned types) {
  if (types & switches->enabled) Log(message);
}
void LogWarning(std::string_view message) { ::Log(LogLevel::Warning, message); }
void LogError(std::string_view message) { ::Log(LogLevel::Error, message); }
void LogHandledException(const std::exception& exception, LogLevel level) {
  if constexpr (DebugPass::isBuilt) ::Log(level, exception.what());
}

std::string GetCallingMethodName(const std::source_location& caller) {
  std::string_view name = caller.function_name();  // "Routine PlayShotCommand::RunInternal()"
  name = name.substr(0, name.find('('));
  if (const auto blank = name.rfind(' '); blank != name.npos) name.remove_prefix(blank + 1);
  if (name.empty()) return "UnknownType.UnknownCallingMethod";
  return ReplaceAll(name, "::", ".");
}
}  // namespace DebugUtils
