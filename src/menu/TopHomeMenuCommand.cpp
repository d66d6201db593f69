#include "menu/TopHomeMenuCommand.h"

#include "account/PlayerConsentCommand.h"
#include "clubs/CountryClubDeepLinks.h"
#include "core/app/QuitApplicationCommand.h"
#include "core/app/UpdateCommand.h"
#include "core/strings/StringTable.h"
#include "data/MultiLoader.h"
#include "engine/device/Application.h"
#include "events/EventDeepLinks.h"
#include "menu/HeaderCommand.h"
#include "menu/MainMenuLogic.h"
#include "menu/PlayMenuDeepLinks.h"
#include "menu/SystemMessageCommand.h"
#include "menu/TopFooterNavCommand.h"
#include "menu/TopHomeMenuPanel.h"
#include "multiplayer/CreateMPGameDeepLink.h"
#include "net/api/progression/GetPlayerGoalAchievementNotificationReqeust.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "player/PlayerLogic.h"
#include "services/EarnCreditsDeepLink.h"
#include "services/EventLogic.h"
#include "shop/StoreDeepLinks.h"
#include "shop/promotions/BonusLogic.h"
#include "tournaments/TournamentHomeDeepLink.h"
#include "ui/ClickListener.h"

void TopHomeMenuCommand::OnRun() { StartCoroutineWithSuspend(RunMenu()); }

Routine TopHomeMenuCommand::RunMenu() {
  MainMenuLogic::MarkFirstTimeInMainMenu();
  co_await LoadGoalsAchievementsStatus();
  co_await ShowMessages();
  StartRoutine(RunHomeMenu());
}

Routine TopHomeMenuCommand::LoadGoalsAchievementsStatus() {
  const auto request = New<GetPlayerGoalAchievementNotificationReqeust>();
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(this, request, StringTable::GetString("webrequest.loadAchievements")));
  if (runner->result != ExecuteRequestCommand::Result::Success) co_return;
  const auto& status = *request->response;
  BonusLogic::UpdateGoalsStatus(status.isGoalsReadyToClaim, status.isAllMilestoneGoalsComplete);
  *BonusLogic::isAchievementsReadyToClaim = status.isAchievementsReadyToClaim;
  if (footer) footer->SetDailyBonusNotification();
}

Routine TopHomeMenuCommand::ShowMessages() {
  if (ClientSession::Instance().shouldDisplayPlayerConsent) {
    co_await Call(PlayerConsentCommand::Create(this));
    ClientSession::Instance().shouldDisplayPlayerConsent = false;
  }
  MultiLoader::DestroySharedMultiLoader();
  const auto player = PlayerLogic::CurrentPlayer();
  if (!player || !player->hasCompletedGame) co_return;
  const auto messages = co_await Call(SystemMessageCommand::Create(this));
  startLink = messages->deepLink;
}

// Goes on while the screen is suspended.
Routine TopHomeMenuCommand::RunHomeMenu() {
  footer = TopFooterNavCommand::Create(this);
  footer->onButtonPushed = [this](const DeepLinkPtr& link) { Go(link); };
  footer->Run();
  panel = Own(CreateNewMenuPanel());
  panel->CheckDevices();
  panel->ShowCards();
  navHandle = std::make_shared<NavHandle>();
  navHandle->Init("", HeaderMode::Main, ColorLogic::MidToneGrey);
  HeaderCommand::Create(nullptr)->CreateHandle(navHandle);
  Animate(panel->InAnimation());
  ResetClickLoop();
  isLoaded = true;
  if (startLink) Go(std::exchange(startLink, nullptr));
  co_return;
}

void TopHomeMenuCommand::Animate(Routine next) {
  if (movement) movement->Stop();
  movement = StartRoutine(std::move(next));
}

void TopHomeMenuCommand::OnSuspend() {
  StopClickLoop();
  if (panel) Animate(panel->OutAnimation());
  SuspendMany({footer});
}
void TopHomeMenuCommand::OnResume() {
  UpdateCommand::Create(this)->RunAndDestroy();
  if (!panel) return;  // suspended before it stood
  panel->ShowCards();
  Animate(panel->InAnimation());
  if (navHandle->mode == HeaderMode::Hide) {
    HeaderCommand::Create(nullptr)->HideHandle(navHandle, true, HeaderMode::Main);
  }
  ResumeMany({footer});
  ResetClickLoop();
  StartRoutine(LoadGoalsAchievementsStatus());
}
void TopHomeMenuCommand::Destroyed() {
  if (HeaderCommand* header = HeaderCommand::Instance()) header->DestroyHandle(navHandle);
}

// Ends with each click that leads away, and begins anew when the screen is back: until then the back key belongs to
// the feature in front.
Routine TopHomeMenuCommand::ClickLoop() {
  while (!IsSuspended()) {
    clicks->EnableDeviceKeys();
    co_await clicks;
    clicks->DisableDeviceKeys();
    const std::string clicked = clicks->Pop()->name;
    if (clicked != ApplicationEventManager::AndroidBackKeyName) {
      HandleClick(clicked);
    } else if (!AppExitAlreadyShowing()) {
      co_await AskToQuit();
    }
  }
}
void TopHomeMenuCommand::ResetClickLoop() {
  StopClickLoop();
  clicks = panel->CreateClickListener();
  clickLoop = StartRoutine(ClickLoop());
}
void TopHomeMenuCommand::StopClickLoop() {
  if (clickLoop) clickLoop->Stop();
  if (clicks) clicks->DisableDeviceKeys();
}
void TopHomeMenuCommand::HandleClick(const std::string& name) {
  if (name == "ButtonPlay") {
    EventLogic::LogCoinsGameEvent("CoinPlayClicked", "");
    Go(std::make_shared<CreateMPGameDeepLink>());
  } else if (name == "ButtonPlayMenu") {
    EventLogic::LogCoinsGameEvent("PlayMenuClicked", "");
    Go(std::make_shared<TopMenuPlayDeepLink>());
  } else if (name == "ButtonFreeCredits") {
    Go(std::make_shared<EarnCreditsDeepLink>());
  } else if (name == "StoreCard") {
    Go(std::make_shared<ZazUrazDeepLink>());
  } else if (name == "TournamentCard") {
    Go(std::make_shared<TournamentHomeDeepLink>());
  } else if (name == "ShootoutCard") {
    Go(std::make_shared<ShootoutDeepLink>());
  } else if (name == "ClubCard") {
    Go(std::make_shared<CountryClubsDeepLink>());
  }
}
Routine TopHomeMenuCommand::AskToQuit() {
  const auto question = co_await Call(QuitApplicationCommand::Create(this));
  if (question->result == QuitApplicationCommand::CommandResult::Quit) Application::Quit();
}

void TopHomeMenuCommand::Go(const DeepLinkPtr& link) {
  if (onButtonPushed) onButtonPushed(link);
}
