#pragma once
#include <string>

class GameObject;

// The tools of developers: the console, the watcher, scripts that play the client, windows that tune what is on the
// screen. Their folders, `debug/*/`, are linked into debug builds alone. So whoever starts one from outside stands
// behind `if constexpr (ApplicationLogic::isDebugClient)`.
namespace DebugTools {
void AddTo(GameObject* globals);  // those that wait for their key or their word from the start

// Those that are started by name, in place of the game or on top of it.
bool IsTool(const std::string& name);
bool NeedsGame(const std::string& name);
void Start(const std::string& name);
std::string ListOfTools();
}  // namespace DebugTools
