#pragma once
#include <cstdint>
#include <map>
#include <string>

#include "core/commands/CommandHook.h"
#include "debug/console/DebugLogFile.h"
#include "debug/watcher/ObjectCensus.h"
#include "engine/object/Component.h"
#include "engine/object/ProcessWide.h"

class Texture;

// Looks into the running client for the debug command "debug": what is loaded and how much memory it takes, now and in
// comparison. It writes to the log, and to one of its own that lasts. "debug watcher on" brings it to life.
class DebugWatcher final : public Component {
 public:
  struct TextureInfo {
    Weak<Texture> texture;
    std::string name;
    int width = 0, height = 0;
  };
  // What is in use at one moment, as a line of text.
  struct MemorySample {
    MemorySample();
    std::string ToText(const std::string& label = {}) const;

    std::uint64_t totalMemory, heapSize, heapUsedSize, dirtyMemorySize;
    int collectionCount;  // how often freed memory was given back on demand
    int imageLoaderActiveBytes, imageLoaderPurgeableBytes, imageLoaderTotalBytes;
    ObjectCensus::Counts objectCounts;
  };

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

  void SaveObjectCounts();
  void DumpObjectCounts() const;
  static void DumpCurrentTextures();
  void CompareTextures();
  static void DumpObjects(const std::string& typeName);
  void SetMemoryLogPeriod(const CommandHook::Words& words);
  Routine LogMemory(double period);
  Routine Snap(std::string tag);
  void UnloadUnusedAssets();
  static void ReceiveLowMemoryWarning();
  static void RaiseError();
  static void Crash(const std::string& announcement = "Now executing crash now");
  static Routine CrashLater();

  std::map<std::string, int> savedObjectTypeCounts;
  std::vector<TextureInfo> savedTextures;
  DebugLogFile debugLogFile{"DebugWatcher.log", true, true};
  std::int32_t memoryLogPeriodSeconds = 0;
  Ref<Run> memoryLog;

  static inline ProcessWide<Weak<DebugWatcher>> instance;
};
