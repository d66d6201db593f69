#pragma once
#include "core/NotBuilt.h"
#include "core/commands/CommandHook.h"
#include "engine/data/Text.h"
#include "engine/object/World.h"

// Plays the client by scripts.
namespace AutoScriptRunner {
inline void Init() {
  CommandHook::onCommand->Add(World::Now().Root(), [](const CommandHook::Words& words) {
    for (const char* own : {"run", "rlast", "import", "runscript", "getscript", "waitscript"}) {
      if (EqualsIgnoringCase(words[0], own)) NotBuilt("debug: the runner of scripts");
    }
  });
}
inline bool IsPresent() { return false; }      // but while a script runs
inline bool PlayAds() { return IsPresent(); }  // A script says whether it wants to see adverts.
}  // namespace AutoScriptRunner
