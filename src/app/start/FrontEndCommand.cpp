/*
 * Leads the player from the title to a game, the tutorial or the main menu. `RunInternal` awaits a
 * fixed chain of steps, while slower requests run beside it as routines whose handles are members:
 * an early step starts them and a later one awaits them. The order therefore guarantees that a
 * handle exists before it is awaited. `HandOver` starts the next command, after which this one
 * destroys itself. Until the sign-in, the back key opens a question about quitting, independently
 * of the chain.
 */
#include "app/start/FrontEndCommand.h"

#include "account/LoginCommand.h"
#include "account/consent/GetLocationConsentInfoCommand.h"
#include "account/consent/PlayerConsentCommand.h"
#include "account/desktop/LoginDesktopCommand.h"
#include "app/start/LoadClientCommand.h"
#include "app/start/ResumePendingGameCommand.h"
#include "core/app/JexSceneManager.h"
#include "core/commands/HoldWhile.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "core/util/JexUtilities.h"
#include "data/DefinitionDownload.h"
#include "data/MultiLoader.h"
#include "data/update/UpdateCommand.h"
#include "engine/data/Format.h"
#include "engine/device/Application.h"
#include "events/circle/WinnersCircleLogic.h"
#include "menu/TopMainMenuCommand.h"
#include "menu/header/HeaderCommand.h"
#include "menu/links/DeepLinkReceiver.h"
#include "menu/title/BackDropCommand.h"
#include "menu/title/SplashPanel.h"
#include "multiplayer/game/PlayMpGameCommand.h"
#include "net/api/catalogue/GetZazUrazBundlesRequest.h"
#include "net/transport/GetClientIPCommand.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/game/EnqueueClientCommand.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "options/display/QualityLogic.h"
#include "options/sound/MusicCommand.h"
#include "play/game/PlaySpGameCommand.h"
#include "services/ErrorTrackingManager.h"
#include "services/achievements/AchievementManager.h"
#include "services/adverts/JexChartboostManager.h"
#include "services/adverts/JexLevelPlayManager.h"
#include "services/credits/TapjoyManager.h"
#include "services/push/RegisterNotificationsCommand.h"
#include "shop/promotions/PromoManager.h"
#include "shop/promotions/bundles/BundleRepository.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "social/invitations/InvitationManager.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameSession.h"
#include "state/session/GlobalFlagsManager.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FTEProgression.h"
#include "tutorial/state/FTEStatusManager.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "tutorial/training/PlayFTECommand.h"
#include "ui/device/DeviceLogic.h"
#include "ui/dialogs/ConfirmPanel.h"
#include "ui/links/DynamicPermissionCommand.h"
#include "venue/room/VelMoraRoomCommand.h"

void FrontEndCommand::OnRun() {
  StringTable::SetLanguageByCode(LocalizationLogic::savedLanguageCode());
  // Stays registered until `WaitForAdmission`, except while the exit question is open.
  ApplicationEventManager::onDeviceBack->Add(this, &FrontEndCommand::OnDeviceBackButton);
  StartRoutine(RunInternal());
}

Routine FrontEndCommand::RunInternal() {
  // A new step needs a row here. Before moving one, check which members it reads: `CheckVersion`
  // has to precede the steps that await `flags`, `address` or `admission`, and `FindPendingGame`
  // those that read `pendingGame`.
  static constexpr std::pair<const char*, Routine (FrontEndCommand::*)()> chain[] = {
      {"title", &FrontEndCommand::ShowTitle},
      {"main scene", &FrontEndCommand::LoadMainScene},
      {"version check", &FrontEndCommand::CheckVersion},
      {"location consent", &FrontEndCommand::AskForLocationConsent},
      {"client data", &FrontEndCommand::LoadClientData},
      {"storage permission", &FrontEndCommand::AskForStorage},
      {"outside services", &FrontEndCommand::StartServices},
      {"sign-in look", &FrontEndCommand::PrepareSignIn},
      {"admission", &FrontEndCommand::WaitForAdmission},
      {"sign-in", &FrontEndCommand::SignIn},
      {"tutorial checkpoints", &FrontEndCommand::FixUpMandatoryFte},
      {"consent", &FrontEndCommand::SettleConsent},
      {"session", &FrontEndCommand::StartSession},
      {"pending game", &FrontEndCommand::FindPendingGame},
      {"events and bundles", &FrontEndCommand::LoadOffers},
      {"hand-over", &FrontEndCommand::HandOver},
  };
  for (const auto& [name, step] : chain) {
    const double began = Clock::RealTime();
    co_await (this->*step)();
    // Logs the real time of the step with three decimals, as in "Start: title, 2.125 s". For a
    // step that awaits a parallel routine, this is only the remaining wait.
    DebugUtils::Log(Format("Start: {0}, {1:F3} s", {name, Clock::RealTime() - began}), DebugUtils::LOADTIME);
  }
  Exit();
  Destroy();
}

void FrontEndCommand::Destroyed() {
  // The pointer is null if the tutorial has taken over the panel, which then survives this
  // command.
  if (titlePanel) titlePanel->Destroy();
}

Routine FrontEndCommand::ShowTitle() {
  Ref<SplashPanel> splash;
  // Only desktop builds show the splash. It stays until the title panel and backdrop exist behind
  // it, and fades out afterwards.
  if (DeviceLogic::IsDesktopBuild()) {
    splash = Own(CreateSplashPanel());
    co_await Seconds(splash->panelDuration);
  }
  MusicCommand::Create();
  titlePanel = CreateTitlePanel();
  BackDropCommand::CreateAndRun(titlePanel, false);
  if (splash) {
    co_await splash->FadeOut();
    splash->Destroy();
  }
  AskServers();
  // Gives the title four frames before the next step may load a scene.
  for (int frame = 0; frame < 4; ++frame) co_await NextFrame();
}
// Requests that run while the title is shown.
void FrontEndCommand::AskServers() {
  RavorerRequestQueueCommand::Init();
  RavorerRequestQueueCommand::Instance().AddSavedGameHandler(this);  // `FindPendingGame` asks about a saved game later
  // Hides the shared loader's own display, so that progress appears only on the title.
  // `LoadClientData` ends this hold with the same key.
  BeginHold(this, onlyTheTitleTells, MultiLoader::Hidden());
  titlePanel->ShowLoading(0);
  // If this download fails, `LoadClientData` repeats it and shows errors.
  manifests = DefinitionDownload::CreateManifestLoader(this, Importance::Decoration);
  manifests->Run();
  // Runs beside the download of the manifests; `CheckVersion` waits for it.
  versionCheck = StartRoutine(LookForUpdate());
}
Routine FrontEndCommand::LoadMainScene() {
  // After a restart the scene is already active, because `RestartClient` loads it before it starts
  // this command.
  if (JexSceneManager::GetActiveScene()->name == "MainMenu") co_return;
  co_await JexSceneManager::LoadAndWaitForScene("MainMenu", "FrontEndCommand.RunInternal");
}

// Only an up-to-date client may call the game servers. These requests don't need the client data, so they run in
// parallel with its download.
Routine FrontEndCommand::LookForUpdate() {
  // The three requests below start only when the update check is over. Their handles are set
  // before this routine ends, so whoever has awaited `versionCheck` can await them too.
  co_await Call(UpdateCommand::Create(this));
  flags = StartRoutine(InitializeGlobalFlags());
  address = StartRoutine(FindClientAddress());
  admission = StartRoutine(AskForAdmission());
}
Routine FrontEndCommand::CheckVersion() { co_await versionCheck; }
Routine FrontEndCommand::AskForLocationConsent() {
  if (!GetLocationConsentInfoCommand::ShouldRun()) co_return;
  locationConsent = GetLocationConsentInfoCommand::Create(this);
  // Not awaited here, so the data can load meanwhile. `SettleConsent` waits for the answer.
  locationConsent->Run();
}
Routine FrontEndCommand::InitializeGlobalFlags() {
  const auto request = New<GetSharedFlagsRequest>();
  // The first attempt stays silent, because closed servers are a normal reason for failure. The
  // second one, after the admission, may show its error. If that fails as well, `Init` is skipped.
  bool isThere = co_await Send(nullptr, request, inSilence);
  if (!isThere) {
    co_await admission;  // if the servers are closed, the admission tells the player and waits
    isThere = co_await Send(nullptr, request);
  }
  if (isThere) GlobalFlagsManager::Init(request->response->flags);
}

Routine FrontEndCommand::LoadClientData() {
  const auto loading = LoadClientCommand::Create(this, titlePanel);
  // Hands over the loader that has been running since the title, so its head start isn't lost.
  loading->manifests = manifests;
  co_await Call(loading);
  EndHold(onlyTheTitleTells);
  // The quality is initialized only when both the client data and the flags have been dealt with.
  co_await flags;
  QualityLogic::Init();
}
Routine FrontEndCommand::FindClientAddress() {
  // If no address is needed, the routine ends at once and awaiting it costs nothing.
  if (GetClientIPCommand::ShouldRun()) co_await Call(GetClientIPCommand::Create(this));
}
Routine FrontEndCommand::AskForAdmission() { co_await Call(EnqueueClientCommand::Create(this)); }
Routine FrontEndCommand::AskForStorage() {
  constexpr int lastThatAsks = 28;  // later systems need no permission for the player's own files
  // Level 28 still asks, level 29 goes on at once.
  if (DeviceLogic::GetAndroidApiLevel() > lastThatAsks) co_return;
  const auto question = DynamicPermissionCommand::Create(this);
  question->permission = "WRITE_EXTERNAL_STORAGE";
  question->rationale = "dynamic.write.rationale";
  question->dontAskMessageHeader = "dynamic.write.dontask.header";
  question->dontAskMessageBody = "dynamic.write.dontask.body";
  question->dontAskPlayerPref = "dynaperm.StorageWritesPermanentlyDeclined";
  // The answer isn't read here, so the start continues whether or not the player agrees.
  co_await Call(question);
}
static ProcessWide<bool> isLaunchCounted{false};  // signing out runs this command again
Routine FrontEndCommand::StartServices() {
  JexChartboostManager::Instance().NotifyConfigLoaded();
  TapjoyManager::Instance().NotifyConfigLoaded();
  // The exchange returns the old value: false on the first run, which counts the launch, and true
  // on later runs in the same process.
  if (!std::exchange(*isLaunchCounted, true)) JexUtilities::IncrementLaunchCount();
  AchievementManager::Create();
  co_await AchievementManager::AuthenticateUserWithProvider(Ref<BaseCommand>(this));
}

Routine FrontEndCommand::PrepareSignIn() {
  titlePanel->Show();
  // Nothing is awaited, but this makes the method a coroutine, as the chain expects of each step.
  co_return;
}

Routine FrontEndCommand::WaitForAdmission() {
  co_await admission;
  // Reports about the sign-in contain the client's address. With a saved sign-in, they come later, when it is known.
  if (!SessionLogic::HasAutoLoginCredentials()) co_await address;
  // The sign-in screens handle the back key themselves.
  enableBackKey = false;
  // While the exit question is open, the listener is already removed. The cleared `enableBackKey`
  // then keeps `DisplayAppExitConfirmation` from adding it again.
  if (!exitPanel) ApplicationEventManager::onDeviceBack->Remove(this, &FrontEndCommand::OnDeviceBackButton);
}
Routine FrontEndCommand::SignIn() {
  if (DeviceLogic::IsDesktopBuild()) {
    co_await Call(LoginDesktopCommand::Create(this));
  } else {
    co_await Call(LoginCommand::Create(this, false, false));
  }
  // Told only after the sign-in, unlike the two services in `StartServices`.
  JexLevelPlayManager::Instance().NotifyConfigLoaded();
}
Routine FrontEndCommand::FixUpMandatoryFte() {
  // Brings saved checkpoints in line with the player's state. A level too high for the mandatory
  // part marks that part as done; a completed tutorial that lacks checkpoint 0 gets the one for
  // swing training.
  if (FTELogic::IsTooHighLevelForMandatoryFte()) {
    co_await Call(SetFteCheckpointCommand::Create(this, FTELogic::Mandatory::Done));
  }
  if (FTEStatusManager::IsFTEComplete() && !FTEProgression::GetMandatoryCompleted(0)) {
    co_await Call(SetFteCheckpointCommand::Create(nullptr, FTELogic::Mandatory::SwingTraining));
  }
}

Routine FrontEndCommand::SettleConsent() {
  // Starts here, after the sign-in, and runs while the player answers questions. `LoadOffers`
  // waits for it.
  bundles = StartRoutine(LoadBundles());
  // Empty if `AskForLocationConsent` found nothing to ask. Otherwise its answer is awaited before
  // the next consent question appears.
  if (locationConsent) {
    co_await GetLocationConsentInfoCommand::WaitForCompletion(locationConsent);
    locationConsent->Destroy();
  }
  co_await Call(PlayerConsentCommand::Create(this));
}

Routine FrontEndCommand::StartSession() {
  // Notifications are optional, so an error is logged and the session starts without them.
  try {
    RegisterNotificationsCommand::Create(nullptr)->Run();
  } catch (const std::exception& error) {
    DebugUtils::LogError(std::string("Error registring notification token: ") + error.what());
  }
  PollGameServerEventsCommand::Init();
  SwingDeviceLogic::InitStartupDevice();

  InvitationManager::Create();
  ItemInboxRepositoryManager::Create();
  HeaderCommand::Create(nullptr)->Run();
  PromoManager::Create();
  co_await ResumePendingGameCommand::CheckSwingDeviceSession(Ref<BaseCommand>(this));
}

Routine FrontEndCommand::FindPendingGame() {
  // The handler was registered in `AskServers`. It is removed before the explicit question below,
  // so that the two don't both deal with a saved game.
  RavorerRequestQueueCommand::Instance().RemoveSavedGameHandler(this);
  pendingGame = co_await Call(ResumePendingGameCommand::Create(this));
  // A player who returns to a running game is not sent through the tutorial first.
  if (pendingGame->play) co_await FTEStatusManager::SetFTELegacyCompleted(Ref<BaseCommand>(this));
}

// The main menu loads the events itself.
Routine FrontEndCommand::LoadOffers() {
  if (pendingGame->play) co_await WinnersCircleLogic::LoadEvents(Ref<BaseCommand>(this));
  // Ensures that the request for bundles has ended, successfully or not, before another command
  // takes over.
  co_await bundles;
}
Routine FrontEndCommand::LoadBundles() {
  // Done before the request, so the repository is initialized even if no bundles arrive.
  BundleRepository::Init();
  const auto request = New<GetZazUrazBundlesRequest>();
  // The game can be played without its offers.
  if (co_await Send(this, request, inSilence) && request->response) BundleRepository::AddBundles(*request->response);
}

// Exactly one branch runs, and the first match wins: a room to rejoin, a game to resume, swing
// training, then the menu. The new commands are created with null instead of this command, which
// destroys itself right afterwards.
Routine FrontEndCommand::HandOver() {
  const DeepLinkPtr launchLink = DeepLinkReceiver::TakeWaitingDeepLink();  // dropped if a game or the tutorial starts
  if (pendingGame->rejoin) {
    VelMoraRoomCommand::Create(nullptr, true)->Run();
    MultiLoader::DestroySharedMultiLoader();
  } else if (pendingGame->play) {
    const auto& game = SessionLogic::ActiveGameSession();
    // Without an active session the single-player command runs, as it does for a session that
    // isn't multiplayer.
    if (game && game->IsMultiplayer()) {
      PlayMpGameCommand::Create(nullptr, pendingGame->versusPanel)->Run();
    } else {
      PlaySpGameCommand::Create(nullptr)->Run();
    }
  } else if (FTELogic::ShowSwingTraining()) {
    const auto tutorial = PlayFTECommand::Create(nullptr);
    // Clears the member while passing the panel on, so `Destroyed` doesn't remove the title under
    // the tutorial.
    tutorial->TakeTitlePanel(std::exchange(titlePanel, nullptr));
    tutorial->Run();
    MultiLoader::DestroySharedMultiLoader();
  } else {
    // With a swing device the unfinished tutorial is marked as succeeded, and the menu waits until
    // that is done.
    if (SwingDeviceManager::IsDeviceMode() && !FTEStatusManager::IsFTEComplete()) {
      co_await FTEStatusManager::SetFTESucceeded(Ref<BaseCommand>(this));
    }
    const auto menu = TopMainMenuCommand::Create(nullptr, launchLink);
    // True only if the search for a pending game asked nothing and no swing device is in use;
    // either one alone makes it false.
    menu->hasFreshProfile = !pendingGame->hasAsked && !SwingDeviceManager::IsDeviceMode();
    menu->Run();
  }
}

ApplicationEventManager::DeviceKeyEvent FrontEndCommand::OnDeviceBackButton() {
  // Removed first, so that pressing back again can't open a second question. The routine runs on
  // its own, because the key event needs its answer immediately.
  ApplicationEventManager::onDeviceBack->Remove(this, &FrontEndCommand::OnDeviceBackButton);
  StartRoutine(DisplayAppExitConfirmation());
  return ApplicationEventManager::DeviceKeyEvent::Handled;
}
Routine FrontEndCommand::DisplayAppExitConfirmation() {
  exitPanel = Own(CreateConfirmPanel());
  exitPanel->SetExitLabels();
  exitPanel->OffsetDepth(910);  // above the progress display
  const auto clicks = exitPanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  // Clears the member before destroying the panel, since `WaitForAdmission` takes a set pointer as
  // an open question.
  std::exchange(exitPanel, nullptr)->Destroy();
  // Any result other than the confirm button, including the back key, means that the player stays.
  if (clicked->name == "ButtonConfirm") {
    Application::Quit();
  } else if (enableBackKey) {
    // Listens again only if the chain hasn't reached the sign-in in the meantime.
    ApplicationEventManager::onDeviceBack->Add(this, &FrontEndCommand::OnDeviceBackButton);
  }
}
