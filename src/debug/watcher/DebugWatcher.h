#pragma once
#include <cstdint>
#include <string>

#include "core/commands/CommandHook.h"
#include "debug/console/DebugLogFile.h"
#include "debug/watcher/ObjectWatch.h"
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"

// Implements the debug command "debug": shows loaded objects and memory use, and compares them with earlier values. The
// output goes to the log and to a separate log file. Start the watcher with "debug watcher on".
class DebugWatcher final : public Component {
 public:
  static void Init();  // listens to the debug commands
  static DebugWatcher* Instance() { return *instance; }
  static DebugWatcher* Create();
  static void Log(std::string_view message);  // to the watcher's own log

  void DumpMemorySample(const std::string& label = {});
  void CollectGarbage();
  void ClearLogFile();

 private:
  void Created() override;
  void Update() override;
  void Destroyed() override;

  static void OnCommandHook(const CommandHook::Words& words);
  static void SwitchWatcher(const CommandHook::Words& words);
  void Handle(const CommandHook::Words& words);
  void HandleLog(const CommandHook::Words& words);
  void HandleDump(const CommandHook::Words& words);
  void Write(const std::string& message);  // to both logs

  void SetMemoryLogPeriod(const CommandHook::Words& words);
  Routine LogMemory(double period);
  Routine Snap(std::string tag);
  void UnloadUnusedAssets();
  static void ReceiveLowMemoryWarning();
  static void RaiseError();
  static void Crash(const std::string& announcement = "Now executing crash now");
  static Routine CrashLater();

  ObjectWatch objects;
  DebugLogFile debugLogFile{"DebugWatcher.log", true, true};
  std::int32_t memoryLogPeriodSeconds = 0;
  Ref<Run> memoryLog;

  static inline ProcessWide<Weak<DebugWatcher>> instance;
};
