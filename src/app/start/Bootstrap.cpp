/*
 * Builds the world's first scene and brings up the services in it. `BuildFirstScene` creates the
 * lasting objects and adds the `Bootstrap` component last; that component initializes the services
 * in a fixed order, runs `FrontEndCommand` and destroys its own object. `BuildToolScene` either
 * puts a tool on top of this complete game or sets up only a language, panels and a fallback for
 * events.
 */
#include "app/start/Bootstrap.h"

#include "account/LoginErrorConfig.h"
#include "account/consent/GDPRManager.h"
#include "app/start/FrontEndCommand.h"
#include "avatar/tools/AvatarTools.h"
#include "core/app/ApplicationLogic.h"
#include "core/app/JexActivityProxyReceiver.h"
#include "core/app/JexSceneManager.h"
#include "core/config/EnvironmentConfig.h"
#include "core/events/ApplicationEventManager.h"
#include "core/events/FallthroughEventManager.h"
#include "core/logging/DebugUtils.h"
#include "core/settings/PlayerPrefsHelper.h"
#include "core/settings/PlayerPrefsKey.h"
#include "core/strings/StringTable.h"
#include "debug/DeviceSimulator.h"
#include "debug/scripts/AutoScriptRunner.h"
#include "debug/tools/DebugTools.h"
#include "debug/watcher/DebugWatcher.h"
#include "engine/device/Application.h"
#include "engine/files/UserFiles.h"
#include "engine/object/GameObject.h"
#include "engine/web/WebCache.h"
#include "menu/links/DeepLinkReceiver.h"
#include "net/transport/RequestHandler.h"
#include "net/transport/WWWFactory.h"
#include "options/display/LowMemoryWarning.h"
#include "options/sound/Volumes.h"
#include "play/shot/ball/Divots.h"
#include "play/world/objects/GameScene.h"
#include "services/BreadcrumbEngineEvents.h"
#include "services/ErrorTrackingManager.h"
#include "services/EventLogic.h"
#include "services/adverts/AdViewLimitLogic.h"
#include "services/push/InitializeFirebaseCommand.h"
#include "shop/gear/boosts/PowerUps.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/session/GlobalFlagsManager.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTEStatusManager.h"
#include "ui/PanelFactory.h"
#include "ui/sound/ButtonSounds.h"

void Bootstrap::Started() {
  try {
    Start();
  } catch (...) {
    // Ends the loop in `Play`, which would otherwise go on with only some of the services
    // initialized.
    Application::Quit();
    throw;  // the caller logs the error and sets the exit status
  }
}

// Each step may need those before it.
void Bootstrap::Start() {
  JexSceneManager::Init();
  Clock::SetTargetFrameRate(60);
  // Has to precede the web setup below, which reads the settings of this environment.
  EnvironmentConfig::Init("Live");
  GDPRManager::Init();
  ErrorTrackingManager::Init();
  SwingDeviceManager::Init();
  ApplicationLogic::MarkInstalled();
  EventLogic::Init();
  EventLogic::LogAppActivated();
  if constexpr (ApplicationLogic::isDebugClient) {
    DebugWatcher::Init();
    AutoScriptRunner::Init();
  }
  DebugUtils::Init();
  SessionLogic::ListenToDebugCommands();
  FTEStatusManager::ListenToDebugCommands();

  // The cache lies in the player's folder, which `Prepare` may have changed before the world
  // existed.
  WebCache::Open(UserFiles::Folder() / "web");
  WWWFactory::Init(EnvironmentConfig::Instance().wwwFactory);
  DivotCollisionHandler::Init();
  BaseCommand::Init();
  RequestHandler::Init();
  GlobalFlagsManager::Subscribe();
  // A failure here is only logged and the start goes on, while an exception from the other steps
  // ends the program.
  try {
    InitializeFirebaseCommand::Create(nullptr)->Run();
  } catch (const std::exception& error) {
    DebugUtils::LogError(std::string("The platform's services did not start: ") + error.what());
  }
  // `FrontEnd::RestartClient` repeats this initialization before it runs the front end again.
  ClientSession::Init();
  LoginErrorConfig::Init();
  AdViewLimitLogic::Init();
  SessionLogic::RestoreSavedCookie();
  PlayerPrefsHelper::SetDateTime(PlayerPrefsKey::appRatingSessionStartTime, DateTime::Now());

  FrontEndCommand::Create(nullptr)->Run();
  // The object was created for this component alone, so nothing else goes with it.
  gameObject->Destroy();
}

void BuildFirstScene() {
  // The scene needs no content but must be registered, as the front end loads it by this name.
  Scenes::Register("MainMenu", [](GameObject&) {});  // menus are panels
  RegisterGameScene();

  GameObject* scene = World::Now().Root();
  const auto globals = GameObject::Create("_Globals", scene);
  globals->Add<ObjectTimer>();
  globals->Add<JexActivityProxyReceiver>();
  globals->Add<LowMemoryWarning>();
  if constexpr (ApplicationLogic::isDebugClient) DebugTools::AddTo(globals);
  GameObject::Create("PanelFactory", scene)->Add<PanelFactory>();
  const auto events = GameObject::Create("ApplicationEvents", scene);
  events->Add<ApplicationEventManager>();
  events->Add<DeepLinkReceiver>();
  events->Add<DeviceSimulator>();
  events->Add<FallthroughEventManager>();
  // Applies the player's volume before the component for button sounds is added.
  SoundEffects::SetVolume(SoundLogic::SFXVolume());
  events->Add<ButtonSounds>();
  events->Add<BreadcrumbEngineEvents>();
  // Comes last, so that the panel factory and the event managers are in place for the commands it
  // runs.
  GameObject::Create("Bootstrap", scene)->Add<Bootstrap>();
}

void BuildToolScene(const std::string& name) {
  if constexpr (ApplicationLogic::isDebugClient) {
    // Such a tool gets the whole first scene, including the bootstrap, and starts on top of it.
    if (DebugTools::IsTool(name) && DebugTools::NeedsGame(name)) {
      BuildFirstScene();
      return DebugTools::Start(name);
    }
  }
  GameObject* scene = World::Now().Root();
  // No `FrontEndCommand` runs on this path to choose the saved language, so English is set here.
  StringTable::SetLanguageByCode("en");
  GameObject::Create("PanelFactory", scene)->Add<PanelFactory>();
  GameObject::Create("ApplicationEvents", scene)->Add<FallthroughEventManager>();
  if constexpr (ApplicationLogic::isDebugClient) {
    if (DebugTools::IsTool(name)) return DebugTools::Start(name);
  }
  // A name that is no debug tool is taken as the name of a scene. Builds without debug tools
  // always come this way.
  AvatarTools::RegisterScenes();
  Scenes::LoadNow(name);
}
