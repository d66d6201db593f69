#pragma once
#include <string>

class GameObject;

// Developer tools: the console, the watcher, test scripts, and windows that adjust what is on the screen. Their
// folders, `debug/*/`, are linked only into debug builds, so other code must call them inside `if constexpr
// (ApplicationLogic::isDebugClient)`.
namespace DebugTools {
void AddTo(GameObject* globals);  // adds the tools that wait for a key or command

// Tools that are started by name, instead of the game or on top of it
bool IsTool(const std::string& name);
bool NeedsGame(const std::string& name);
void Start(const std::string& name);
std::string ListOfTools();
}  // namespace DebugTools
