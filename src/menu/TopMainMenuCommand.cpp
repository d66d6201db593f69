#include "menu/TopMainMenuCommand.h"

#include "avatar/AvatarDisplayCommand.h"
#include "clubs/CountryClubDeepLinks.h"
#include "core/app/FrontEndCommand.h"
#include "core/app/JexSceneManager.h"
#include "core/events/ApplicationEventManager.h"
#include "core/session/PushedEvents.h"
#include "core/session/SessionLogic.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "data/LoadProfileCommand.h"
#include "data/MultiLoader.h"
#include "engine/ui/TemplateParts.h"
#include "events/EventDeepLinks.h"
#include "menu/HeaderCommand.h"
#include "menu/MainMenuLogic.h"
#include "menu/SystemMessageCommand.h"
#include "menu/TopHomeMenuCommand.h"
#include "net/api/clubs/AcceptCountryClubInvitationRequest.h"
#include "net/api/clubs/GetCCLatestMilestoneRequest.h"
#include "net/api/clubs/GetCCLeaderboardResultsRequest.h"
#include "net/api/clubs/TurfWarStatusRequest.h"
#include "net/api/progression/GetPlayerGoalMilestonesRequest.h"
#include "net/events/ClubEvents.h"
#include "net/events/SocialEvents.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "net/transport/RavorerRequestHandler.h"
#include "net/transport/RavorerRequestQueueCommand.h"
#include "options/MusicCommand.h"
#include "options/PlayerPrefsFixUpCommand.h"
#include "player/PlayerLogic.h"
#include "progression/GoalsConfig.h"
#include "services/ErrorTrackingManager.h"
#include "shop/equipment/RentalNoticeCommand.h"
#include "ui/dialogs/ErrorDialogCommand.h"
#include "ui/look/BackDropCommand.h"

using StringTable::GetString;

Ref<TopMainMenuCommand> TopMainMenuCommand::Create(BaseCommand* parent, const DeepLinkPtr& startLink) {
  const auto command = TypedBaseCommand::Create(parent);
  command->startLink = startLink;
  return command;
}

Routine TopMainMenuCommand::RunInternal() {
  co_await LoadGoalMilestones();
  co_await LoadClubResults();
  co_await PrepareScene();
  co_await LoadProfile();
  co_await ShowRentalNotice();
  co_await Call(PlayerPrefsFixUpCommand::Create(this));
  avatarDisplay = AvatarDisplayCommand::Create(this);
  avatarDisplay->Run();
  ShowHome();
  while (!homeMenuCommand->IsLoaded()) co_await NextFrame();
  ListenToEvents();
  if (startLink) DispatchDeepLink(std::exchange(startLink, nullptr));
}

void TopMainMenuCommand::Destroyed() {
  if (HeaderCommand* header = HeaderCommand::Instance()) header->onButtonPushed = nullptr;
}

Routine TopMainMenuCommand::LoadGoalMilestones() {
  if (!GoalsConfig::Instance().shouldUpdateMilestones) co_return;
  co_await Call(ExecuteRequestCommand::Create(this, New<GetPlayerGoalMilestonesRequest>(),
                                              GetString("webrequest.loadGoalMilestones")));
}
Routine TopMainMenuCommand::LoadClubResults() {
  if (!PlayerLogic::InCountryClub()) co_return;
  co_await Call(ExecuteRequestCommand::Create(this, New<GetCCLatestMilestoneRequest>(),
                                              GetString("webrequest.checkCCGoalMilestones")));
  co_await Call(ExecuteRequestCommand::Create(this, New<GetCCLeaderboardResultsRequest>(),
                                              GetString("webrequest.checkCCLeaderboardResults")));
}

static void PlayMenuMusic() {
  const auto music = MusicCommand::Create();
  if (!music->IsPlaying() || music->IsProcessingFadeOut()) music->PlayMusic(MusicCommand::MusicMode::UI);
}
Routine TopMainMenuCommand::PrepareScene() {
  PlayMenuMusic();
  BackDropCommand::CreateAndRun(nullptr, false);
  HeaderCommand::Create(nullptr)->onButtonPushed = [this](const DeepLinkPtr& link) { DispatchDeepLink(link); };
  while (JexSceneManager::IsLevelLoading()) co_await NextFrame();
  if (JexSceneManager::GetActiveScene()->name != "MainMenu") {
    co_await JexSceneManager::LoadAndWaitForScene("MainMenu", "MainMenuCommand.InitMenu");
  }
}

Routine TopMainMenuCommand::LoadProfile() {
  const auto profile = LoadProfileCommand::Create(this);
  profile->showImmediateLevelUp = false;
  profile->includeInventory = true;
  profile->cancelOpenGames = true;
  co_await Call(profile);
}

Routine TopMainMenuCommand::ShowRentalNotice() {
  if (MainMenuLogic::SkipShowingRentalExpiration() || dynamic_cast<WinnersCircleDeepLink*>(startLink.get())) co_return;
  MultiLoader::DestroySharedMultiLoader();
  const auto notice = co_await Call(RentalNoticeCommand::Create(this));
  if (notice->next) {
    startLink = notice->next;
  } else if (MainMenuLogic::ShouldDisplayJoinClubDialogInMainScreen()) {
    const auto search = std::make_shared<CountryClubsDeepLink>();
    search->clubRental = true;
    startLink = search;
  }
}

void TopMainMenuCommand::ShowHome() {
  homeMenuCommand = TopHomeMenuCommand::Create(this);
  homeMenuCommand->onButtonPushed = [this](const DeepLinkPtr& link) { DispatchDeepLink(link); };
  homeMenuCommand->Run();
  activeCommand = homeMenuCommand;
}

void TopMainMenuCommand::ListenToEvents() {
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &TopMainMenuCommand::OnRavorerEventReceived);
  SessionLogic::onUrgentMessage->Add(this, &TopMainMenuCommand::OnUrgentMessage);
  ApplicationEventManager::onDeepLink->Add(this, &TopMainMenuCommand::DispatchDeepLink);
}

void TopMainMenuCommand::DispatchDeepLink(const DeepLinkPtr& link) {
  if (!link || !homeMenuCommand) return;  // the header may be pressed before there is a home to come back to
  Feature feature = Destinations::Find(this, *link);
  if (!feature.command) {
    const DeepLink& target = *link;
    Log(LogLevel::Warning, "No feature is there for " + TypeName(typeid(target)), "menu");
    feature = ErrorDialogCommand::Create(this, GetString("MainMenu.NotAvailable"), GetString("MainMenu.ComeBackLater"));
  }
  feature.leavesMenu ? RunAndExit(feature) : RunFeature(feature);
}

void TopMainMenuCommand::RunFeature(const Feature& feature) {
  const bool isBusy = activeCommand && activeCommand != homeMenuCommand && activeCommand->GetState() < State::Exited;
  if (isBusy && ClassName(*activeCommand) == ClassName(*feature.command)) {
    feature.command->Destroy();
  } else {
    StartRoutine(RunToEnd(feature));
  }
}

Routine TopMainMenuCommand::RunToEnd(Feature feature) {
  if (activeCommand && activeCommand != homeMenuCommand) activeCommand->Destroy();
  SuspendHome();
  activeCommand = feature.command;
  feature.command->Run();
  co_await feature.command->Wait();
  if (activeCommand != feature.command || !feature.command) co_return;  // another feature took its place
  feature.command->Destroy();
  const DeepLinkPtr next = feature.next ? feature.next() : nullptr;
  if (next) {
    DispatchDeepLink(next);
  } else {
    co_await ResumeHome();
  }
}

void TopMainMenuCommand::SuspendHome() { SuspendMany({homeMenuCommand, avatarDisplay}); }
Routine TopMainMenuCommand::ResumeHome() {
  activeCommand = homeMenuCommand;
  co_await LoadGoalMilestones();
  if (activeCommand == homeMenuCommand) ResumeMany({avatarDisplay, homeMenuCommand});
}

void TopMainMenuCommand::RunAndExit(const Feature& game) {
  game.command->Run();
  Destroy();
}
void TopMainMenuCommand::SignOut() {
  RavorerRequestQueueCommand::Instance().Reset();
  SessionLogic::HandleLogout();
  FrontEndCommand::Create(nullptr)->Run();
  if (HeaderCommand* header = HeaderCommand::Instance()) header->Destroy();
  Destroy();
}

void TopMainMenuCommand::OnRavorerEventReceived(const BaseEvent& event) {
  if (const auto* invitation = event.As<CountryClubInvitationEvent>()) {
    // Who is in a club has no use for another one's invitation.
    if (!PlayerLogic::InCountryClub() || invitation->type != CountryClubInvitationEvent::Type::Invitation) return;
    const auto refusal = New<AcceptCountryClubInvitationRequest>(invitation->invitationCode, false);
    const auto runner = ExecuteRequestCommand::Create(this, refusal);
    runner->showProgress = runner->showFailureMessage = false;
    runner->RunAndDestroy();
  } else if (event.As<TurfWarEvent>()) {
    StartRoutine(UpdateClubContest());
  }
}
Routine TopMainMenuCommand::UpdateClubContest() {
  const auto request = New<TurfWarStatusRequest>();
  const auto runner = co_await Call(ExecuteRequestCommand::Create(this, request));
  if (runner->result == ExecuteRequestCommand::Result::Success) PlayerLogic::HandleTurfWarStatusRequest(*request);
}

void TopMainMenuCommand::OnUrgentMessage() { StartRoutine(ShowUrgentMessages()); }
// Whatever was in front comes back, unless the message leads somewhere else.
Routine TopMainMenuCommand::ShowUrgentMessages() {
  const Ref<BaseCommand> front = activeCommand;
  SuspendMany({front, avatarDisplay});
  const auto messages = SystemMessageCommand::Create(this);
  messages->urgentMessagesOnly = true;
  co_await Call(messages);
  if (messages->deepLink) {
    DispatchDeepLink(messages->deepLink);
  } else if (front == homeMenuCommand) {
    co_await ResumeHome();
  } else if (front) {
    front->Resume();
  }
}
