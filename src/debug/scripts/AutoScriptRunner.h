#pragma once
#include <deque>
#include <memory>
#include <set>
#include <string>

#include "core/app/ApplicationLogic.h"
#include "core/commands/CommandHook.h"
#include "engine/object/Component.h"

class AutomationServer;
class MetaCommand;
class ScriptCommand;
class ScriptVariables;
class UIObjectCache;
struct ScriptList;

// Plays the client by scripts, as a tester would: it waits for screens, presses what is on them, types, swings and
// looks at the outcome. A script is a file of the automation server; "run demo.xml" runs one, "waitscript" those that
// the server chooses, which then hears how they went. sample/scripts/README.md tells how to write them.
class AutoScriptRunner final : public Component {
 public:
  static void Init();  // listens to the debug commands
  static bool IsPresent() {
    if constexpr (ApplicationLogic::isDebugClient) return FindInstance();
    return false;
  }
  static bool IsRunning();  // also while it waits for its script
  // Whether the script wants to see adverts.
  static bool PlayAds() {
    if constexpr (ApplicationLogic::isDebugClient) return WantsAdverts();
    return false;
  }

  // Each ends what runs, but for the import.
  static void RunScriptFile(const std::string& file, const std::string& id = "main");
  static void ImportScriptFile(const std::string& file);
  static void RunScript(const std::string& id);
  static void GetAndRunScript();      // the next one of the server
  static void WaitForAndRunScript();  // the same, as soon as there is one; once in a run of the client

  // What a step tells those around it. Each is taken back by whoever acts on it.
  struct Signals {
    bool isContinue = false;                           // the timeout around it has what it waited for
    bool isResetTimeout = false;                       // the timeout around it begins anew
    bool isReturn = false;                             // back to the caller of this script
    bool isNext = false, isBreak = false;              // the loop around it goes on, or ends
    bool isRestartTimeout = false, hasFailed = false;  // the next clock starts anew; the run is over
    bool EndsList() const { return isContinue || isResetTimeout || isReturn || isNext || isBreak; }
  };
  // All that a run owns. The next one begins with a new record.
  struct CurrentRun {
    Signals signals;
    std::deque<std::string> pendingImports;
    int callDepth = 0;
    bool isRunning = false, singleStepMode = false, waitForStep = false;
  };
  CurrentRun run;

  ScriptVariables& Vars() { return *vars; }
  UIObjectCache& Screen() { return *screen; }
  AutomationServer& Server();
  bool IsStepping() const { return run.singleStepMode; }

  // For the steps
  Routine RunCommands(Ref<MetaCommand> container);
  Routine CallScriptByName(std::string id);
  Routine ImportScriptAux(std::string file);
  Routine FailScript(Ref<ScriptCommand> command);
  Routine DoFlushCache();
  void LogWarning(const std::string& message);

  AutoScriptRunner();
  ~AutoScriptRunner() override;

 private:
  void Created() override;
  void Update() override;

  static AutoScriptRunner* FindInstance();
  static bool WantsAdverts();
  static AutoScriptRunner& Create();
  static void OnCommandHook(const CommandHook::Words& words);
  void BeginRun();  // without anything of the last one
  void Reset();

  void OnScriptLoaded(ScriptList list);
  void AddScripts(const ScriptList& list, bool warns);
  void LoadScriptFromResources(const std::string& name);
  Routine RunScriptFileAux(std::string file, std::string id);
  Routine RunScriptAux(std::string id);
  Routine GetAndRunScriptAux();
  Routine WaitForAndRunScriptAux();

  std::unique_ptr<ScriptVariables> vars;
  std::unique_ptr<UIObjectCache> screen;
  std::unique_ptr<ScriptList> loadedScripts;
  std::set<std::string> loadedFiles;
  Ref<AutomationServer> server;
};
