/*
 * Starts developer tools by name from a fixed table and adds the console and debug windows to the
 * global object. Callers check a name with IsTool, ask NeedsGame whether the game must run too,
 * and then call Start.
 */
#include "debug/tools/DebugTools.h"

#include "core/app/Globals.h"
#include "core/config/EnvironmentConfig.h"
#include "debug/console/LogPanel.h"
#include "debug/panels/DebugManager.h"
#include "debug/panels/DovsDebugPanel.h"
#include "debug/panels/UISizePanel.h"
#include "debug/tools/AimGridTestController.h"
#include "debug/tools/FontTest.h"
#include "debug/tools/RenderTextureTest.h"
#include "debug/tools/StartDebugGameCommand.h"
#include "debug/tools/TestScript.h"
#include "engine/data/XmlTrace.h"
#include "engine/device/Application.h"
#include "engine/object/World.h"
#include "menu/TopHomeMenuCommand.h"

namespace {
// A plain function pointer is enough, because the lambdas in the table capture nothing.
struct Tool {
  void (*start)();
  bool needsGame = false;
};

// The reader has to exist while the environment is loaded, so it is created first. The application
// then quits, as there is nothing to show.
void TraceEnvironment() {
  const DebugXmlReader trace;
  EnvironmentConfig::Init("Live");
  Application::Quit();
}

// Starts a round when the main menu is open.
class DebugGameStarter final : public Component {
  void Update() override {
    // Tries again in each frame until the menu exists; Remove below then makes sure that only one
    // round is started.
    if (!BaseCommand::Root() || !BaseCommand::Root()->FindInChildren<TopHomeMenuCommand>()) return;
    gameObject->Parent()->BroadcastMessage("ForceToggle");  // shows the console until the round begins
    StartDebugGameCommand::Create(nullptr)->RunAndDestroy();
    Remove();
  }
};

const std::map<std::string, Tool> tools = {
    {"AimGridTest", {[] { WorldTemplate::Open<AimGridTestController>("Scenes/AimGridTest", World::Now().Root()); }}},
    {"DebugXmlReader", {TraceEnvironment}},
    {"FontTest", {[] { CreateFontTest(); }}},
    {"FrameRate", {[] { DebugManager::ShowFrameRateTracker(); }, true}},
    {"RenderTextureTest", {[] { CreateRenderTextureTest(); }}},
    {"StartDebugGame", {[] { GameObject::Create("DebugGame", Globals())->Add<DebugGameStarter>(); }, true}},
    {"TweenTest", {[] { CreateTweenTestPanel(); }}},
    {"UISizer", {[] { GameObject::Create("UISizer", Globals())->Add<UISizer>(); }, true}},
};
}  // namespace

void DebugTools::AddTo(GameObject* globals) {
  LogPanel::Create(globals);
  const auto windows = GameObject::Create("DebugWindows", globals);
  windows->Add<DovsDebugPanel>();
  windows->Add<UISizePanel>();
  windows->Add<DebugManager>();
}

bool DebugTools::IsTool(const std::string& name) { return tools.contains(name); }
// Like Start, this throws for an unknown name, so check it with IsTool first.
bool DebugTools::NeedsGame(const std::string& name) { return tools.at(name).needsGame; }
void DebugTools::Start(const std::string& name) { tools.at(name).start(); }
std::string DebugTools::ListOfTools() {
  std::string names;
  // Names come in alphabetical order, each after a space, so a list that isn't empty also begins
  // with one.
  for (const auto& [name, tool] : tools) names += " " + name;
  return names;
}
