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

// Runs test scripts that use the client like a tester: they wait for screens, press buttons, type, swing and check the
// outcome. "run demo.xml" runs a script file of the automation server. "waitscript" runs the scripts that the server
// chooses and reports their results. The format is described in sample/scripts/README.md.
class AutoScriptRunner final : public Component {
 public:
  static void Init();  // listens to the debug commands
  static inline ProcessWide<Event<void()>> onRunBegins;
  static bool IsPresent() {
    if constexpr (ApplicationLogic::isDebugClient) return FindInstance();
    return false;
  }
  static bool IsRunning();  // also true while waiting for a script
  // Whether the script wants to see adverts.
  static bool PlayAds() {
    if constexpr (ApplicationLogic::isDebugClient) return WantsAdverts();
    return false;
  }

  // All except ImportScriptFile stop the running script.
  static void RunScriptFile(const std::string& file, const std::string& id = "main");
  static void ImportScriptFile(const std::string& file);
  static void RunScript(const std::string& id);
  static void GetAndRunScript();      // fetches the server's next script
  static void WaitForAndRunScript();  // waits until the server has a script; works once per client run

  // Signals to the enclosing steps. The step that handles a signal resets it.
  struct Signals {
    bool isContinue = false;                           // ends the enclosing timeout successfully
    bool isResetTimeout = false;                       // restarts the enclosing timeout
    bool isReturn = false;                             // returns to the caller of this script
    bool isNext = false, isBreak = false;              // continue or end the enclosing loop
    bool isRestartTimeout = false, hasFailed = false;  // restarts the next timeout; ends the run
    bool EndsList() const { return isContinue || isResetTimeout || isReturn || isNext || isBreak; }
  };
  // State of one run; each run starts with a new one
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

  // Called by script steps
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
  void BeginRun();  // discards the state of the previous run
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
