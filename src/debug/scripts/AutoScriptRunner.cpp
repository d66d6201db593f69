/*
 * Loads script files from the automation server, keeps their scripts and variables, and executes
 * their commands one after another in routines. The entry points share one component that is
 * created on first use. Those that start a run call `BeginRun` first, which stops earlier routines
 * and replaces the run state, and then start a routine that finds and calls a script and reports
 * the outcome. Commands steer the flow through the signals in `run`, which `RunCommands` checks
 * between steps. A failed command leads to `FailScript`, which reports it, clears the run and
 * stops the routines, including its own.
 */
#include "debug/scripts/AutoScriptRunner.h"

#include "core/app/Globals.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/util/JexUtilities.h"
#include "data/JexResources.h"
#include "data/LoadServerAssetsCommand.h"
#include "data/images/ImageLoader.h"
#include "debug/console/DebugInput.h"
#include "debug/scripts/AutomationRequestHandler.h"
#include "debug/scripts/AutomationServer.h"
#include "debug/scripts/ScopedCommand.h"
#include "debug/scripts/ScriptList.h"
#include "debug/scripts/UIObjectCache.h"
#include "debug/watcher/DebugWatcher.h"
#include "debug/watcher/GivenBackMemory.h"
#include "engine/data/Text.h"
#include "engine/data/UnknownXml.h"
#include "engine/files/Settings.h"
#include "engine/input/Input.h"
#include "engine/object/World.h"
#include "engine/ui/UiPanel.h"
#include "net/transport/WWWWrapper.h"
#include "services/ErrorTrackingManager.h"

// `Create` fills this on first use. Until then `FindInstance` returns null, and the queries below
// answer false.
static ProcessWide<Weak<AutoScriptRunner>> scriptRunner;
static ProcessWide<bool> waitScriptInProgress;
static constexpr const char* lastFileKey = "AutoScriptRunner.last";

AutoScriptRunner::AutoScriptRunner()
    : vars(std::make_unique<ScriptVariables>()),
      screen(std::make_unique<UIObjectCache>()),
      loadedScripts(std::make_unique<ScriptList>()),
      server(New<AutomationServer>()) {}
AutoScriptRunner::~AutoScriptRunner() = default;
AutomationServer& AutoScriptRunner::Server() { return *server; }

AutoScriptRunner* AutoScriptRunner::FindInstance() { return *scriptRunner; }
bool AutoScriptRunner::IsRunning() { return FindInstance() && FindInstance()->run.isRunning; }
bool AutoScriptRunner::WantsAdverts() { return FindInstance() && FindInstance()->vars->IsVarValue("PLAYADS", "true"); }

AutoScriptRunner& AutoScriptRunner::Create() {
  if (!*scriptRunner) *scriptRunner = &*Globals()->Add<AutoScriptRunner>();
  return **scriptRunner;
}
void AutoScriptRunner::Created() {
  // Capturing `this` is possible because the component owns both objects that keep the handler.
  const auto warn = [this](const std::string& message) { LogWarning(message); };
  screen->onWarning = vars->onFault = warn;
}

// Entry points

void AutoScriptRunner::Init() { CommandHook::onCommand->Add(World::Now().Root(), OnCommandHook); }

// Needs at least one word. `count` leaves out the command itself: "run demo.xml" has count 1 and
// starts "main", "run demo.xml intro" has count 2 and starts "intro". With a count that doesn't
// fit, nothing happens. Just the command is converted to lower case, so file names and ids keep
// their case.
void AutoScriptRunner::OnCommandHook(const CommandHook::Words& words) {
  const std::string command = ToLower(words[0]);
  const std::size_t count = words.size() - 1;
  if (command == "run" && (count == 1 || count == 2)) RunScriptFile(words[1], count == 2 ? words[2] : "main");
  if (command == "rlast" && count == 0 && Settings::Has(lastFileKey)) RunScriptFile(Settings::Text(lastFileKey));
  if (command == "import" && count > 0) ImportScriptFile(words[1]);
  if (command == "runscript" && count > 0) RunScript(words[1]);
  if (command == "getscript") GetAndRunScript();
  if (command == "waitscript") WaitForAndRunScript();
}

// Routines are stopped before the state is replaced, so that no step of the old run continues with
// the new state. Variables and loaded scripts survive; `Reset` discards those.
void AutoScriptRunner::BeginRun() {
  StopRoutines();
  screen->CancelTouch();
  run = {};
  run.isRunning = true;
  // Until `Begin` is called with an order, reports are dropped, so a run started by hand isn't
  // credited to an earlier order.
  server->Forget();
  onRunBegins->Raise();
}
// The file names must go together with the scripts. Otherwise `ImportScriptAux` would skip a file
// as loaded although its scripts are gone.
void AutoScriptRunner::Reset() {
  vars->Clear();
  loadedFiles.clear();
  *loadedScripts = {};
}

void AutoScriptRunner::RunScriptFile(const std::string& file, const std::string& id) {
  AutoScriptRunner& runner = Create();
  runner.BeginRun();
  runner.Reset();
  if (DebugWatcher* watcher = DebugWatcher::Instance()) watcher->ClearLogFile();
  // Saved before loading, so "rlast" can repeat a file that failed to load. The id isn't saved, so
  // "rlast" starts "main".
  Settings::SetText(lastFileKey, file);
  Settings::Save();
  runner.StartRoutine(runner.RunScriptFileAux(file, id));
}
// Doesn't call `BeginRun`, so a file can be added while a script is running.
void AutoScriptRunner::ImportScriptFile(const std::string& file) {
  AutoScriptRunner& runner = Create();
  runner.StartRoutine(runner.ImportScriptAux(file));
}
// Without `Reset`, so that scripts and variables imported earlier can be used.
void AutoScriptRunner::RunScript(const std::string& id) {
  AutoScriptRunner& runner = Create();
  runner.BeginRun();
  runner.StartRoutine(runner.RunScriptAux(id));
}

void AutoScriptRunner::GetAndRunScript() {
  AutoScriptRunner& runner = Create();
  runner.BeginRun();
  runner.Reset();
  runner.StartRoutine(runner.GetAndRunScriptAux());
}

void AutoScriptRunner::WaitForAndRunScript() {
  AutoScriptRunner& runner = Create();
  // `exchange` sets the flag and returns its old value. A second call leaves here, before
  // `BeginRun` could disturb the current run.
  if (std::exchange(*waitScriptInProgress, true)) return;
  runner.BeginRun();
  runner.Reset();
  Settings::Remove(PlayerPrefsKey::AutoLoginCookie);  // scripts begin signed out
  static constexpr const char* errorHandler = "WaitForScriptErrorHandler";
  // Must come after `Reset`, which empties the list of scripts. The handler then runs beside the
  // routine that waits for an order.
  runner.LoadScriptFromResources(errorHandler);
  runner.StartRoutine(runner.CallScriptByName(errorHandler));
  runner.StartRoutine(runner.WaitForAndRunScriptAux());
}

// Files

Routine AutoScriptRunner::ImportScriptAux(std::string file) {
  while (!BaseCommand::Root()) co_await NextFrame();
  // Also ends circular imports: if a file imports another that imports the first again, the second
  // request for the first stops here.
  if (!loadedFiles.insert(file).second) {
    DebugUtils::Log("Already loaded " + file + " no need to load again.");
    co_return;
  }
  const auto loader = LoadServerAssetsCommand::Create(nullptr);
  const ScopedCommand scope{loader};
  LoadServerAssetsCommand::Task task{.url = AutomationRequestHandler::AddressOf(file)};
  const auto take = [this](ScriptList list) { OnScriptLoaded(std::move(list)); };
  task.callback = [read = LoadServerAssetsCommand::HandleXml<ScriptList>(take)](const WWWWrapper& reply) {
    const UnknownXmlLog misspelt;
    return read(reply);
  };
  task.importance = Importance::Decoration;  // nobody may be there to answer a question
  loader->AddTask(std::move(task));
  co_await loader->RunAndWait();
  if (loader->result == LoadServerAssetsCommand::Result::Failed) {
    LogWarning("Unable to load " + file);
    // Forgetting the name lets a later import try the file again.
    loadedFiles.erase(file);
  }
  // The nested call works on the same queue, so the entry is copied and removed before the call.
  // Its variables are resolved just now, after the files before it have set theirs.
  while (!run.pendingImports.empty()) {
    const std::string next = run.pendingImports.front();
    run.pendingImports.pop_front();
    co_await ImportScriptAux(vars->FindVarValue(next));
  }
}

// In this order, whatever the order in the file.
void AutoScriptRunner::OnScriptLoaded(ScriptList list) {
  AddScripts(list, true);
  for (const VarList& varList : list.varLists) {
    // A list named "clubs" with two entries sets "clubs[0]" and "clubs[1]". The entries pass
    // through `FindVarValue`, so they can refer to variables.
    for (std::size_t i = 0; i < varList.vars.size(); ++i) {
      const std::string key = varList.name + "[" + std::to_string(i) + "]";
      if (vars->IsExistingVarValue(key)) LogWarning("Overwriting existing key value:" + key);
      vars->SetVarValue(key, vars->FindVarValue(varList.vars[i]));
    }
  }
  for (const SetVar& setvar : list.setvars) vars->RunSetVar(setvar);
  for (const SetVar& setDefault : list.setDefaults) vars->RunSetDefault(setDefault);
  // Imports are just queued here, because this function can't wait. `ImportScriptAux` loads them
  // once the current file is done.
  run.pendingImports.insert(run.pendingImports.end(), list.imports.begin(), list.imports.end());
}

// The first script with an id wins; later ones are dropped, with or without a warning.
void AutoScriptRunner::AddScripts(const ScriptList& list, bool warns) {
  for (const auto& script : list.scripts) {
    if (!loadedScripts->Contains(*script)) {
      loadedScripts->scripts.push_back(script);
    } else if (warns) {
      LogWarning("Script with id " + script->id + " already in list. Ignoring.");
    }
  }
}

void AutoScriptRunner::LoadScriptFromResources(const std::string& name) {
  const auto text = JexResources::Load(name, Resources::Kind::Text);
  if (!text || text->empty()) return DebugUtils::Log("Fail to load TextAsset");
  const UnknownXmlLog misspelt;
  const auto list = ParseXml<ScriptList>(*text);
  if (list.scripts.empty()) DebugUtils::Log("Script List is empty");
  AddScripts(list, false);
}

// Running

Routine AutoScriptRunner::RunScriptFileAux(std::string file, std::string id) {
  co_await ImportScriptAux(file);
  co_await RunScriptAux(id);
}

// The variables of the order are set before its file is imported, so the setvars in the file run
// after them.
static std::string TakeOrder(const AutomationServer::Order& order, AutomationServer& server, ScriptVariables& vars) {
  DebugUtils::Log("Loading script " + order->script + " id: " + order->scriptId);
  for (const SetVar& setvar : order->setvars) vars.RunSetVar(setvar);
  server.Begin(order);
  return order->script;
}
Routine AutoScriptRunner::GetAndRunScriptAux() {
  const auto order = co_await server->FindOrder();
  if (order) co_await RunScriptFileAux(TakeOrder(order, *server, *vars), "main");
  // Needed if there was no order, because `RunScriptAux` hasn't run then.
  run.isRunning = false;
}
Routine AutoScriptRunner::WaitForAndRunScriptAux() {
  const auto order = co_await server->WaitForOrder();
  BeginRun();  // also stops this routine and the error handler
  // `TakeOrder` must follow `BeginRun`, which would otherwise make the server forget the new
  // order. The script needs a routine of its own, since this one ends at its next wait.
  StartRoutine(RunScriptFileAux(TakeOrder(order, *server, *vars), "main"));
}

Routine AutoScriptRunner::RunScriptAux(std::string id) {
  JexUtilities::DisableIdleTimer();
  // `CallScriptByName` merely warns about a missing script, so its presence is noted here.
  // `FailScript` doesn't come back, which keeps a missing script from being reported as
  // successful.
  const bool isThere = bool(loadedScripts->Find(id));
  co_await CallScriptByName(id);
  if (!isThere) co_await FailScript(nullptr);  // also if the file couldn't be loaded
  co_await server->RecordScriptStatus(true);
  DebugUtils::Log("Script successful " + id);
  run.isRunning = false;
  screen->ClearUICache(true);
  JexUtilities::EnableIdleTimer();
}

Routine AutoScriptRunner::CallScriptByName(std::string id) {
  constexpr int deepest = 50;
  const auto script = loadedScripts->Find(id);
  // Up to 50 calls can be nested. The next one is refused with a warning, and the calling script
  // goes on.
  if (!script || run.callDepth >= deepest) {
    LogWarning("Unable to call script " + id + (script ? ": it calls itself" : ""));
    co_return;
  }
  ++run.callDepth;
  co_await RunCommands(script);
  // Not reached after a failure, but then `FailScript` has replaced `run` and the depth is 0
  // again.
  --run.callDepth;
  // A return ends this script alone; the caller continues with its next command.
  run.signals.isReturn = false;
}

Routine AutoScriptRunner::RunCommands(Ref<MetaCommand> container) {
  for (const auto& command : container->cmds) {
    // The signal stays set, so that enclosing lists end too, up to the step that handles it.
    if (run.signals.EndsList()) co_return;
    const bool areBothShiftsHeld = Input::IsDown(KeyCode::LeftShift) && Input::IsDown(KeyCode::RightShift);
    // Stepping stays on for the commands that follow, until `Update` sees the C key.
    if (command->breakpoint || areBothShiftsHeld) run.singleStepMode = true;
    if (run.singleStepMode) {
      DebugUtils::Log("Current Line: " + command->Text(*vars));
      run.waitForStep = true;
    }
    while (run.waitForStep) co_await NextFrame();
    co_await command->Run(Ref<AutoScriptRunner>(this));
    // `EndsList` doesn't include a failure, so it is checked right after the command. The
    // innermost list reports it, and its container becomes the listing in the log.
    if (!run.signals.hasFailed) continue;
    co_await FailScript(container);
    co_return;
  }
}

void AutoScriptRunner::Update() {
  // Text fields of the game don't block these keys, because only the script types there.
  if (!run.singleStepMode || DebugInput::IsTypingIntoTools()) return;
  // C leaves stepping and runs on; N releases one command and stops before the next.
  const bool goesOn = Input::WasPressed(KeyCode::C);
  if (goesOn) run.singleStepMode = false;
  if (goesOn || Input::WasPressed(KeyCode::N)) run.waitForStep = false;
}

// Reports are awaited before `StopRoutines`, which would cut them off. That is also why the
// listing doesn't go through `LogWarning`, whose report runs in a separate routine. A null command
// means that there is no listing.
Routine AutoScriptRunner::FailScript(Ref<ScriptCommand> command) {
  co_await server->RecordScriptStatus(false);
  screen->ClearUICache(true);
  if (command) {
    const std::string listing = ListingOf(*command, *vars);
    DebugUtils::LogWarning(listing);
    co_await server->RecordScriptLog("<pre>" + listing + "</pre>");
  }
  DebugUtils::LogWarning("Script failed.");
  run = {};
  JexUtilities::EnableIdleTimer();
  StopRoutines();
  co_await NextFrame();  // never resumes, as this routine was stopped, too
}

// Panels and images are released before the unused assets are unloaded, so that what they alone
// held can go as well. Memory is given back last, once the unloading has finished.
Routine AutoScriptRunner::DoFlushCache() {
  UiPanel::ReleaseHidden();
  ImageLoader::PurgeAll();
  co_await NextFrame();
  co_await JexResources::WaitForUnloadUnusedAssets("AutoScriptRunner.DoFlushCache");
  co_await NextFrame();
  ErrorTrackingManager::LeaveBreadcrumb("AutoScriptRunner.DoFlushCache -- GivenBackMemory.GiveBack");
  GivenBackMemory::GiveBack();
  co_await NextFrame();
}

// The report gets its own routine, so that plain functions can warn without waiting. A warning
// just before `StopRoutines` may therefore not reach the server.
void AutoScriptRunner::LogWarning(const std::string& message) {
  StartRoutine(server->RecordScriptLog("Warning -- " + message));
  DebugUtils::LogWarning("AutoScriptRunner: " + message);
}
