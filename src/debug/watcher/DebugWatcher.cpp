/*
 * Carries out the console command "debug" and its key shortcuts: memory figures, object dumps,
 * cleanups and deliberate errors. A static listener handles "debug watcher on|off" itself and
 * passes other commands to the live watcher, if there is one. Handle chooses by the second word
 * and leaves the third to HandleLog and HandleDump where needed. The shared weak instance is set
 * in Created, so it is the link between the static functions and the component. Some results go to
 * both logs through Write, others to just one of them.
 */
#include "debug/watcher/DebugWatcher.h"

#include "core/app/Globals.h"
#include "core/logging/DebugUtils.h"
#include "core/util/JexUtilities.h"
#include "data/JexResources.h"
#include "data/images/ImageLoader.h"
#include "debug/console/DebugInput.h"
#include "debug/watcher/GivenBackMemory.h"
#include "debug/watcher/MemorySample.h"
#include "debug/watcher/TrackGC.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "engine/device/MemoryInUse.h"
#include "engine/object/World.h"
#include "engine/ui/UiPanel.h"
#include "net/transport/ClientSession.h"
#include "services/ErrorTrackingManager.h"
#include "state/player/Player.h"

static constexpr const char* usage = "debug [cocrash|crash|dump|exception|gc|widgets|save|uua|watcher|] ...";

// A missing word reads as empty, so callers can compare words without checking the count first.
static std::string WordAt(const CommandHook::Words& words, std::size_t index) {
  return index < words.size() ? words[index] : std::string();
}
// Lower case is for matching keywords. Labels and type names are read with WordAt instead, which
// keeps their case.
static std::string CommandAt(const CommandHook::Words& words, std::size_t index) {
  return ToLower(WordAt(words, index));
}

void DebugWatcher::Init() { CommandHook::onCommand->Add(World::Now().Root(), OnCommandHook); }
// Returns the live watcher if there is one, so repeated calls don't add a second component.
DebugWatcher* DebugWatcher::Create() { return *instance ? *instance : Globals()->Add<DebugWatcher>(); }

void DebugWatcher::Created() {
  *instance = this;
  debugLogFile.Log("Created DebugWatcher.");
  DebugUtils::Log("DebugWatcher is logging to " + debugLogFile.Path().string());
}
void DebugWatcher::Destroyed() {
  debugLogFile.Log("Destroyed DebugWatcher.");
  debugLogFile.Close();
}

// Without a live watcher the message is dropped, so callers needn't check for one.
void DebugWatcher::Log(std::string_view message) {
  if (*instance) (*instance)->debugLogFile.Log(message);
}
void DebugWatcher::Write(const std::string& message) {
  debugLogFile.Log(message);
  DebugUtils::Log(message);
}

// Commands

void DebugWatcher::OnCommandHook(const CommandHook::Words& words) {
  if (CommandAt(words, 0) != "debug") return;
  // Must come before the test for an instance, because "on" has to work while no watcher exists.
  if (CommandAt(words, 1) == "watcher") return SwitchWatcher(words);
  if (words.size() < 2 || !*instance) return DebugUtils::Log(usage);
  (*instance)->Handle(words);
}

void DebugWatcher::SwitchWatcher(const CommandHook::Words& words) {
  const std::string to = CommandAt(words, 2);
  if (to == "on") {
    if (*instance) return DebugUtils::Log("DebugWatcher is already on.");
    Create();
    DebugUtils::Log("Created DebugWatcher.");
  } else if (to == "off") {
    if (!*instance) return DebugUtils::Log("DebugWatcher is already off.");
    (*instance)->Remove();
    DebugUtils::Log("Destroyed DebugWatcher.");
  } else {
    DebugUtils::Log("debug watcher [on|off]");
  }
}

void DebugWatcher::Handle(const CommandHook::Words& words) {
  const std::string command = CommandAt(words, 1), what = CommandAt(words, 2);
  // Puts the words as typed into the usage text: "debug save" gives "usage: debug save counts".
  const auto tellUsage = [&](const char* form) { DebugUtils::Log(Format(form, {words[0], words[1]})); };
  if (command == "crash") {
    Crash();
  } else if (command == "cocrash") {
    StartRoutine(CrashLater());
  } else if (command == "exception") {
    RaiseError();
  } else if (command == "lowmemory") {
    ReceiveLowMemoryWarning();
  } else if (command == "gc") {
    CollectGarbage();
  } else if (command == "uua") {
    UnloadUnusedAssets();
  } else if (command == "snap") {
    // Reads the word again rather than using the lower-case copy, since the tag is printed in the
    // output.
    StartRoutine(Snap(WordAt(words, 2)));
  } else if (command == "save") {
    if (what == "counts") {
      objects.SaveObjectCounts();
    } else {
      tellUsage("usage: {0} {1} counts");
    }
  } else if (command == "log") {
    HandleLog(words);
  } else if (command == "widgets") {
    if (what != "ri") return tellUsage("usage: {0} {1} [ri]");
    UiPanel::ReleaseHidden();
    Write("Released inactive draw calls.");
  } else if (command == "dump") {
    HandleDump(words);
  } else {
    DebugUtils::Log(usage);
  }
}

void DebugWatcher::HandleLog(const CommandHook::Words& words) {
  const std::string what = CommandAt(words, 2);
  if (what == "clear") {
    ClearLogFile();
  } else if (what == "mem") {
    SetMemoryLogPeriod(words);
  } else {
    DebugUtils::Log("debug log [clear|mem] ...");
  }
}

void DebugWatcher::HandleDump(const CommandHook::Words& words) {
  const std::string what = CommandAt(words, 2), argument = WordAt(words, 3);
  if (what == "counts") {
    objects.DumpObjectCounts();
  } else if (what == "currenttex") {
    objects.DumpCurrentTextures();
  } else if (what == "tex") {
    objects.CompareTextures();
  } else if (what == "objects") {
    objects.DumpObjects(argument);
  } else if (what == "mem") {
    DumpMemorySample(argument);
  } else if (what == "gc") {
    // Unlike the command "debug gc", this leaves no breadcrumb and writes only to the general log.
    GivenBackMemory::GiveBack();
    DebugUtils::Log("Total Memory: " + ToText(MemoryInUse()));
  } else if (what == "ram") {
    DebugUtils::Log("Physical Device Memory: " + ToText(JexUtilities::GetPhysicalDeviceMemory()));
  } else if (what == "vm") {
    JexUtilities::DumpVmRegions(argument);
  } else {
    DebugUtils::Log(Format("usage: {0} {1} [counts|currentTex|gc|mem|objects|ram|tex|vm]", {words[0], words[1]}));
  }
}

void DebugWatcher::Update() {
  using DebugInput::WasPressed;
  if (WasPressed(KeyCode::A)) objects.DumpCurrentTextures();
  if (WasPressed(KeyCode::C)) CollectGarbage();
  if (WasPressed(KeyCode::D)) objects.DumpObjectCounts();
  if (WasPressed(KeyCode::S)) objects.SaveObjectCounts();
  if (WasPressed(KeyCode::T)) objects.CompareTextures();
  if (WasPressed(KeyCode::U)) UnloadUnusedAssets();
  if (WasPressed(KeyCode::L)) ReceiveLowMemoryWarning();
}

// Memory

void DebugWatcher::CollectGarbage() {
  Write("Giving freed memory back to the system.");
  // The figure is read once before and once after the memory is given back, so the two lines show
  // the effect of that step.
  Write("Memory in use before: " + ToText(MemoryInUse()));
  ErrorTrackingManager::LeaveBreadcrumb("DebugWatcher.CollectGarbage");
  GivenBackMemory::GiveBack();
  Write("Memory in use after: " + ToText(MemoryInUse()));
}

void DebugWatcher::UnloadUnusedAssets() {
  JexResources::UnloadUnusedAssets("DebugWatcher.UnloadUnusedAssets");
  Write("Unloaded unused assets.");
}

void DebugWatcher::ReceiveLowMemoryWarning() { Globals()->SendMessage("ReceivedLowMemoryWarningNoParam"); }

void DebugWatcher::ClearLogFile() {
  debugLogFile.Clear();
  debugLogFile.Log("Cleared log via console.");
  DebugUtils::Log("Cleared DebugWatcher log.");
}

void DebugWatcher::DumpMemorySample(const std::string& label) { Write(MemorySample().ToText(label)); }

void DebugWatcher::SetMemoryLogPeriod(const CommandHook::Words& words) {
  static constexpr const char* periodUsage = "debug log mem [OFF|# SECONDS]";
  // Ensures that words[3] exists for the code below.
  if (words.size() < 4) return DebugUtils::Log(periodUsage);
  std::int32_t period = 0;
  // "off" leaves the period at 0, so it means the same as typing 0. "30" gives a period of 30,
  // while "-5" and text that isn't a number are rejected.
  const bool isValid = CommandAt(words, 3) == "off" || (ReadText(words[3], period) && period >= 0);
  if (!isValid) {
    DebugUtils::Log("Invalid memory log interval: " + words[3]);
    return DebugUtils::Log(periodUsage);
  }
  // Asking for the current period again leaves the running routine alone, so its rhythm isn't
  // disturbed. "off" while nothing is logged ends here as well.
  if (period == memoryLogPeriodSeconds) return;
  // The old routine has to stop before a new one starts, or both would go on writing samples.
  if (memoryLog) memoryLog->Stop();
  if (period > 0) {
    Write(Format("Started logging memory samples every {0} seconds", {period}));
    memoryLog = StartRoutine(LogMemory(period));
  } else {
    DebugUtils::Log("Stopped logging memory samples.");
  }
  memoryLogPeriodSeconds = period;
}
Routine DebugWatcher::LogMemory(double period) {
  // Writes the first sample at once and then one after each period. The loop has no end of its
  // own: SetMemoryLogPeriod stops it through the stored run.
  for (;;) {
    debugLogFile.Log(MemorySample().ToText("auto"));
    co_await Seconds(period);
  }
}

Routine DebugWatcher::Snap(std::string tag) {
  // Caches and hidden panels are released and unused assets unloaded before anything is measured,
  // so that the sample shows what is still in use. The wait matters, because the unloading takes
  // place over time.
  ImageLoader::PurgeAll();
  UiPanel::ReleaseHidden();
  co_await JexResources::WaitForUnloadUnusedAssets("DebugWatcher.Snap");
  CollectGarbage();
  DumpMemorySample(tag);
  TrackGC::DumpInstanceCounts();
  DebugUtils::Log("Snap: " + tag);
}

// Deliberate errors, to test error reporting

void DebugWatcher::RaiseError() {
  DebugUtils::Log("Exception");
  ErrorTrackingManager::LogError("Exception");
  DebugUtils::Log("Now executing illegal list indirection");
  // at() checks the index, so reading element 2 of an empty vector throws std::out_of_range. The
  // cast only discards the unused result.
  static_cast<void>(std::vector<int>().at(2));
}

void DebugWatcher::Crash(const std::string& announcement) {
  // The player is named to the error tracker before the throw, since nothing after it in this
  // function runs. Without an active player the identity is left as it was.
  const ClientSession& session = ClientSession::Instance();
  if (session.activePlayer) {
    ErrorTrackingManager::SetUserIdentifier(session.activePlayer->userId);
    ErrorTrackingManager::SetUsername(session.activePlayer->username);
  }
  DebugUtils::Log(announcement);
  throw std::logic_error("A crash was asked for.");
}
Routine DebugWatcher::CrashLater() {
  DebugUtils::Log("The crash comes in 2 seconds.");
  // The throw thus happens when the routine is resumed, not within the call that handled the
  // console command.
  co_await Seconds(2);
  ErrorTrackingManager::Log("2 seconds elapsed -- calling Crash Now");
  Crash("Now executing the delayed crash");
}
