/*
 * Runs the main menu from its first scene until a game starts or the player signs out. RunInternal
 * brings up the scene, the profile and the avatar in a fixed order, shows home and only then
 * listens for events. From there, links from buttons, the header and messages pass through
 * DispatchDeepLink, which looks up a feature, and RunFeature, which opens it, drops it or asks
 * first. The routines share activeCommand, which is home or the feature in front, and compare it
 * again after a wait to learn whether something else has taken over. Home is suspended rather than
 * destroyed while a feature runs, and ResumeHome brings it back.
 */
#include "menu/TopMainMenuCommand.h"

#include "account/care/SaveAccountPromptCommand.h"
#include "avatar/editor/SaveLookBehindCommand.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuClub.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/menu/AvatarTurning.h"
#include "clubs/CCLogic.h"
#include "clubs/CountryClubDeepLinks.h"
#include "core/app/FrontEnd.h"
#include "core/app/JexSceneManager.h"
#include "core/events/ApplicationEventManager.h"
#include "core/logging/DebugUtils.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "data/FilesAwaited.h"
#include "data/MultiLoader.h"
#include "devices/SwingDeviceConnectCommand.h"
#include "events/EventDeepLinks.h"
#include "events/circle/WinnersCircleLogic.h"
#include "events/shootouts/model/ShootoutsData.h"
#include "events/turfwar/TurfWarEndedCommand.h"
#include "menu/MainMenuLogic.h"
#include "menu/MenuNews.h"
#include "menu/SystemMessageCommand.h"
#include "menu/TopHomeMenuCommand.h"
#include "menu/TopMenuLogic.h"
#include "menu/header/HeaderCommand.h"
#include "menu/links/DeepLinkReceiver.h"
#include "menu/links/Destinations.h"
#include "menu/links/FeatureEnds.h"
#include "menu/title/BackDropCommand.h"
#include "multiplayer/RoomPlace.h"
#include "multiplayer/match/MPBannerNotificationCommand.h"
#include "net/api/clubs/GetCCLatestMilestoneRequest.h"
#include "net/api/clubs/GetCCLeaderboardResultsRequest.h"
#include "net/api/clubs/GetClubPermissions.h"
#include "net/api/clubs/GetCountryClubInvitationsRequest.h"
#include "net/api/equipment/SetPlayerEquippedGearRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/progression/GetPlayerGoalMilestonesRequest.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "net/transport/game/PollGameServerEventsCommand.h"
#include "net/transport/game/RavorerLogic.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"
#include "options/PlayerPrefsFixUpCommand.h"
#include "options/SaveOptionsCommand.h"
#include "options/sound/MusicCommand.h"
#include "player/LoadProfileCommand.h"
#include "progression/goals/GoalsConfig.h"
#include "progression/rewards/NotificationManagerCommand.h"
#include "services/push/RegisterNotificationsCommand.h"
#include "shop/catalogue/ZazUrazLogic.h"
#include "shop/equipment/rentals/RentalNoticeCommand.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/PowerUpDef.h"
#include "shop/promotions/DeepLinkPromoAsset.h"
#include "shop/promotions/PromoManager.h"
#include "shop/promotions/spender/TieredSpenderManagerCommand.h"
#include "shop/promotions/spender/TieredSpenderNotificationCommand.h"
#include "shop/store/browse/TopShopLinks.h"
#include "social/FriendsLoaderCommand.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"
#include "state/session/SessionLogic.h"
#include "tournaments/TournamentResultsCommand.h"
#include "tutorial/state/FTELogic.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/dialogs/ConfirmDialogCommand.h"
#include "ui/dialogs/UnsavedWork.h"

using StringTable::GetString;

// The pointer is const, so it can only be set here. Home receives the same object, and
// DispatchDeepLink updates it in place.
TopMainMenuCommand::TopMainMenuCommand() : shootoutsData(std::make_shared<ShootoutsData>()) {}

// Builds the command without running it. A caller that sets hasFreshProfile must do so before the
// run reaches LoadProfile, which reads it.
Ref<TopMainMenuCommand> TopMainMenuCommand::Create(BaseCommand* parent, const DeepLinkPtr& startLink) {
  const auto command = TypedBaseCommand::Create(parent);
  command->startLink = startLink;
  command->news = command->gameObject->Add<MenuNews>();
  return command;
}

Routine TopMainMenuCommand::RunInternal() {
  // Registered before anything is loaded. A message that comes during startup isn't lost, because
  // ShowUrgentMessages waits until home has loaded.
  SessionLogic::onUrgentMessage->Add(this, &TopMainMenuCommand::OnUrgentMessage);
  co_await PrepareScene();
  if (SwingDeviceConnectCommand::ShouldRun()) {
    // A link that arrived in the meantime takes precedence over the one the menu was created with.
    const DeepLinkPtr newer = DeepLinkReceiver::TakeWaitingDeepLink();
    DeepLinkReceiver::KeepForMenu(newer ? newer : startLink);  // The client restarts if the player gives up connecting.
    do {
      co_await ConnectSwingDevice();
      if (!SwingDeviceManager::IsDeviceMode()) co_return;  // the client restarts
    } while (!SwingDeviceManager::isDeviceReady());  // a sensor may fall asleep just when it is connected
    // Takes the link out of the receiver again. If it stayed there, the take at the end of startup
    // would find it and follow it a second time.
    startLink = DeepLinkReceiver::TakeWaitingDeepLink();
  }
  co_await LoadProfile();
  // Has to finish before startLink is tested below and handed to home, because the notice can
  // replace the link.
  co_await ShowRentalNotice();
  const auto loading = StartRoutine(LoadNews());  // runs while the avatar is loaded
  co_await Call(PlayerPrefsFixUpCommand::Create(this));
  ShowTournamentResults();
  {
    const MultiLoader::Shown progress(this);
    co_await PrepareAvatar();
    // Links may need the news, and so does the tour for new players, which starts immediately.
    if (startLink || !FTELogic::IsMandatoryFteComplete()) co_await loading;
  }
  PromoManager::RefreshPromotions();
  ShowHome(loading);
  UpdateCountryClub();
  while (!homeMenuCommand->IsLoaded()) co_await NextFrame();
  ListenToEvents();
  LoadFriends();
  SaveOptionsCommand::SendUnsent();                // after home's requests: the game server handles them one by one
  if (IsAtHome()) SaveLookBehindCommand::Start();  // else the avatar editor may be open, which saves the look itself
  StartRoutine(FollowWeeks());
  // A link may have arrived during startup. Addresses may need the news, too.
  const DeepLinkPtr waiting = DeepLinkReceiver::TakeWaitingDeepLink();
  if (std::dynamic_pointer_cast<AddressDeepLink>(waiting)) co_await loading;
  // The link may be null, in which case DispatchDeepLink returns at once.
  DispatchDeepLink(waiting);
}

// ---- Startup
// Data for the home screen's cards and header, which don't wait for it.
Routine TopMainMenuCommand::LoadNews() {
  // The requests run one after the other, so whoever awaits this routine waits for the sum of
  // them. Players without a club skip the two club requests.
  co_await LoadGoalMilestones();
  if (PlayerLogic::InCountryClub()) {
    co_await Send(this, New<GetCCLatestMilestoneRequest>(), inSilence);
    co_await Send(this, New<GetCCLeaderboardResultsRequest>(), inSilence);
  }
  co_await WinnersCircleLogic::LoadEvents(Ref<BaseCommand>(this), false);
}
Routine TopMainMenuCommand::LoadGoalMilestones() {
  // Startup, the minute check and ResumeHome all call this freely, because nothing is sent unless
  // the milestones are outdated.
  if (!GoalsConfig::Instance().AreMilestonesOutdated()) co_return;
  co_await Send(this, New<GetPlayerGoalMilestonesRequest>(), inSilence);
  if (HeaderCommand* header = HeaderCommand::Instance()) header->ShowGoals();
}

// A new week of goals may begin while the player is here.
Routine TopMainMenuCommand::FollowWeeks() {
  // Never ends by itself. A minute that runs out while a feature is open is skipped, which loses
  // nothing, since ResumeHome makes the same check on the way back.
  for (;;) {
    co_await Seconds(60);
    if (IsAtHome()) co_await LoadGoalMilestones();
  }
}

static void PlayMenuMusic() {
  const auto music = MusicCommand::Create();
  // Music that is fading out still counts as playing but is about to fall silent, so it is started
  // again. Music that plays normally goes on without a break.
  if (!music->IsPlaying() || music->IsProcessingFadeOut()) music->PlayMusic(MusicCommand::MusicMode::UI);
}
Routine TopMainMenuCommand::PrepareScene() {
  PlayMenuMusic();
  BackDropCommand::CreateAndRun(nullptr, false);
  NotificationManagerCommand::CreateAndRun();
  ListenToHeader();
  while (JexSceneManager::IsLevelLoading()) co_await NextFrame();
  // Tested only after a running load has ended, as the active scene may change until then. If the
  // menu's scene is already active, it is kept.
  if (JexSceneManager::GetActiveScene()->name != "MainMenu") {
    co_await JexSceneManager::LoadAndWaitForScene("MainMenu", "MainMenuCommand.InitMenu");
  }
}

Routine TopMainMenuCommand::ConnectSwingDevice() {
  MultiLoader::DestroySharedMultiLoader();
  DebugUtils::Log("Selected swing device is " + NameOf(SwingDeviceManager::swingDeviceMode()));
  co_await Call(SwingDeviceConnectCommand::Create(this));
  // Creates the loader again so that startup can go on with it, and so that another round of the
  // caller's loop has one to destroy.
  MultiLoader::CreateSharedMultiLoader();
}

Routine TopMainMenuCommand::LoadProfile() {
  // Created on both paths, because ShowHome passes it on to home. With a fresh profile it isn't
  // run here.
  profile = LoadProfileCommand::Create(this);
  if (hasFreshProfile) {
    // Loading the profile normally cancels open games as well. That load is skipped here, so a
    // separate request does the cancelling in the background and startup doesn't wait for it.
    const auto closing = New<GetProfileRequest>(ClientSession::Instance().userId);
    closing->cancelOpenGames = closing->suppressEvents = true;
    SendInBackground(this, closing, inSilence);
    co_return;
  }
  profile->showImmediateLevelUp = false;
  profile->includeInventory = true;
  profile->cancelOpenGames = true;
  co_await profile->RunAndWait();
}

Routine TopMainMenuCommand::ShowRentalNotice() {
  // The cast of a null link gives null, so a start without a link still shows the notice.
  if (MainMenuLogic::SkipShowingRentalExpiration() || dynamic_cast<WinnersCircleDeepLink*>(startLink.get())) co_return;
  MultiLoader::DestroySharedMultiLoader();
  const auto notice = co_await Call(RentalNoticeCommand::Create(this, false));  // the inventory has just been loaded
  // What the player picks in the notice replaces even an existing startLink. The club offer is
  // weaker and is used only if there is no link at all.
  if (notice->next) {
    startLink = notice->next;
  } else if (!startLink && MainMenuLogic::ShouldDisplayJoinClubDialogInMainScreen()) {
    const auto offer = std::make_shared<CountryClubsDeepLink>();
    offer->clubRental = true;
    startLink = offer;
  }
}

void TopMainMenuCommand::ShowTournamentResults() {
  // Kept in a member although nobody waits for it, so that SuspendHome and ResumeHome can pause it
  // and forbid its popups while a feature is open.
  tournamentResults = TournamentResultsCommand::Create(this);
  tournamentResults->RunAndDestroy();
}

Routine TopMainMenuCommand::PrepareAvatar() {
  const FilesAwaited awaited;
  avatarDisplay = AvatarDisplayCommand::Create(this);
  const Ref<AvatarManager> manager(AvatarManager::Create(true));
  while (AvatarManager::IsInitializing()) co_await NextFrame();
  // An initialisation that is already under way has been waited for above, so the avatar is loaded
  // only if none has succeeded. This keeps the return to home short when the avatar still exists.
  if (!AvatarManager::IsInitialized())
    co_await manager->LoadAvatar(PlayerLogic::CurrentPlayer(), Ref<BaseCommand>(this), true);
  if (avatarDisplay) avatarDisplay->FadeOutImmediate();
  // ResumeHome comes through here too, so the figure's rotation, club and pose are set back each
  // time home returns, whatever the feature did to them. The controller may be missing, hence the
  // test.
  if (AvatarMenuController* figure = *AvatarManager::avatarController) {
    figure->turning->ResetTransform();
    manager->club->ShowClub(true);
    figure->SetToMenuIdle();
  }
}
void TopMainMenuCommand::DestroyAvatar() {
  AvatarManager::Destroy();
  if (avatarDisplay) avatarDisplay->Destroy();
}
void TopMainMenuCommand::OnAvatarGenderChange(bool isMale) {
  if (!*AvatarManager::avatarController) return;
  // The gear is saved only if the switch reports a change, while the model is updated in either
  // case. Without a figure the method returns before both.
  if (GearLogic::SwitchGearForGender(isMale)) SendInBackground(this, GearLogic::CreateSaveRequest());
  (*AvatarManager::instance)->UpdateLocalPlayerModel();
}

// Waits for messages, weekly results and level-ups, which would otherwise cover the award.
Routine TopMainMenuCommand::AnnounceSpenderAwards() {
  while (!homeMenuCommand || !homeMenuCommand->IsLoaded()) co_await NextFrame();
  co_await Seconds(0.5);  // The home screen may be about to open the first notice.
  while (!IsAtHome()) co_await NextFrame();
  TieredSpenderNotificationCommand::Create(this)->Run();
}

void TopMainMenuCommand::ShowHome(const Ref<::Run>& loading) {
  OptionsLogic::Options().chatBlocked.Set(false);
  if (const auto spender = TieredSpenderManagerCommand::Create(this)) {
    spender->Run();
    // This routine starts before homeMenuCommand is assigned below, which is why it first waits
    // for home to exist and then to load.
    if (SessionLogic::HasRunningTieredSpenderEvent()) StartRoutine(AnnounceSpenderAwards());
  }
  // The exchange empties startLink while handing it over, so home is the only one left to follow
  // it.
  homeMenuCommand = TopHomeMenuCommand::Create(this, profile, std::exchange(startLink, nullptr), shootoutsData);
  homeMenuCommand->news = loading;
  // Home is a child of the menu and goes with it, so a plain `this` is enough here, unlike in the
  // header's handler.
  homeMenuCommand->onButtonPushed = [this](const DeepLinkPtr& link) { DispatchDeepLink(link); };
  BackDropCommand::SetDimmed(false);
  activeCommand = homeMenuCommand;  // set before Run(), which may follow a link immediately
  homeMenuCommand->Run();
}

void TopMainMenuCommand::UpdateCountryClub() {
  if (PlayerLogic::InCountryClub()) {
    const auto permissions = New<GetClubPermissions>(GetClubPermissions::All());
    // The callback holds a plain pointer instead of a Ref, so the request doesn't refer to itself
    // through its own callback. If the request fails, the session keeps the permissions it had.
    permissions->onComplete.Add(this, [permissions = &*permissions](Request*) {
      if (permissions->state == Request::State::Ok) SessionLogic::HandlePermissionsUpdate(*permissions);
    });
    SendInBackground(this, permissions, inSilence);
  }
  // Sent for club members as well, outside the test above. A failed request leaves the known
  // invitations as they are.
  const auto invitations = New<GetCountryClubInvitationsRequest>();
  invitations->onComplete.Add(this, [invitations = &*invitations](Request*) {
    if (invitations->state == Request::State::Ok) CCLogic::UpdateCCInvitations(invitations->response->invitations);
  });
  SendInBackground(this, invitations, inSilence);
}

void TopMainMenuCommand::LoadFriends() {
  const auto loader = FriendsLoaderCommand::Create(this);
  loader->dataType = FriendsLoaderCommand::DataType::FriendsAndRequests;
  loader->showProgress = false;
  loader->RunAndDestroy();
}

// ---- Events
void TopMainMenuCommand::ListenToHeader() {
  const auto header = HeaderCommand::Create(nullptr);
  header->onButtonPushed = [menu = Weak<TopMainMenuCommand>(this)](const DeepLinkPtr& link) {
    if (menu) menu->DispatchDeepLink(link);  // the header outlives the menu
  };
  // activeCommand is read when the event fires, not when the handler is added, so the lock
  // concerns whatever is in front at that moment.
  header->OnDisplayBoost.Add(this, [this](bool isShown) { LockWhile(isShown, displayingBoost, {activeCommand}); });
  header->OnMembershipRenewal.Add(this, [this](const PowerUpDef& membership) {
    *ZazUrazLogic::deepLinkedPromoAsset =
        std::make_shared<DeepLinkPromoAsset>(PromoType::ZazUraz_ItemById, membership.id);
    *ZazUrazLogic::deepLink = ZazUrazLogic::DeepLink::LinkedPromoAsset;
    // The promotion must be set before this call. RunFeature looks at deepLinkedPromoAsset to
    // decide whether an open store is replaced, and without it the link could be dropped as a
    // repeat.
    DispatchDeepLink(std::make_shared<ZazUrazDeepLink>());
  });
}
void TopMainMenuCommand::ListenToEvents() {
  news->Begin(this);
  OptionsLogic::OnAvatarGenderChange->Add(this, &TopMainMenuCommand::OnAvatarGenderChange);
  SaveAccountPromptCommand::OnSaveAccountDisplay->Add(this, &TopMainMenuCommand::OnSaveAccountDisplay);
  ApplicationEventManager::onDeepLink->Add(this, &TopMainMenuCommand::DispatchDeepLink);
  TurfWarEndedCommand::ShowPending(this);
}

void TopMainMenuCommand::OnSaveAccountDisplay(bool isShown) {
  const BaseCommand* front = activeCommand;
  // The same test is made when the prompt appears and when it goes, so a command that was left
  // running isn't resumed either, as long as activeCommand stays the same in between.
  const bool staysBehind =
      dynamic_cast<const TopMenuPlayCommand*>(front) || dynamic_cast<const ShowProfileCommand*>(front) ||
      dynamic_cast<const FriendsCommand*>(front) || dynamic_cast<const SaveAccountPromptCommand*>(front);
  if (staysBehind) return;
  if (isShown) {
    SuspendMany({activeCommand});
  } else {
    ResumeMany({activeCommand});
  }
}

// Also returns when a game begins, as other players are waiting.
static Routine RunUntilGame(Ref<BaseCommand> screen) {
  // The screen is passed by value so that the routine holds its own Ref while it waits. It may
  // still be running on return, so callers destroy it themselves and ask InGame before they use
  // its result.
  const auto end = screen->RunAndWait();
  co_await Until([end] { return !end.KeepWaiting() || SessionLogic::InGame(); });
}

// Shows one message after the other, however many arrive.
void TopMainMenuCommand::OnUrgentMessage() {
  // Only the step from 0 to 1 starts the routine. If two more messages arrive while the first is
  // shown, the count goes from 1 to 3, and the loop works it off as 2, 1, 0 in three rounds.
  if (++urgentMessages == 1) StartRoutine(ShowUrgentMessages());
}
Routine TopMainMenuCommand::ShowUrgentMessages() {
  while (!homeMenuCommand || !homeMenuCommand->IsLoaded()) co_await NextFrame();
  if (!SystemMessageCommand::HasUrgentMessage()) {  // already shown by the home screen
    // Without this reset the next message would raise the count to 2 and no routine would ever
    // start again.
    urgentMessages = 0;
    co_return;
  }
  // Remembered now because activeCommand can change while messages are shown, and the end of this
  // routine has to undo exactly what is suspended here.
  const bool beganAtHome = IsAtHome();
  // A feature that isn't running has opened a screen of its own, which will resume it.
  const bool isFrontRunning = activeCommand && activeCommand->IsRunning();
  const Ref<BaseCommand> front = isFrontRunning ? activeCommand : nullptr;
  if (beganAtHome) {
    SuspendHome();
  } else {
    SuspendMany({front});
  }
  // Screens opened by the feature keep running, as they may be processing a payment, but are hidden.
  const Covered opened(beganAtHome ? std::vector<BasePanel*>() : SuspendedPanels::AllBelow(activeCommand));
  // Both Covered objects live until the routine returns, which is after the resume and the
  // dispatch below.
  const Covered figure{avatarDisplay && !beganAtHome ? avatarDisplay->Panel() : nullptr};
  DeepLinkPtr link;
  for (; urgentMessages > 0 && !link; --urgentMessages) {
    // urgentNews lets Open find the message that is on screen and close it once it was read.
    const auto messages = urgentNews = SystemMessageCommand::Create(this);
    messages->urgentMessagesOnly = true;
    co_await RunUntilGame(messages);
    // A message's link is ignored if a game has begun, so the player isn't pulled away from it.
    if (!SessionLogic::InGame()) link = messages->deepLink;
    messages->Destroy();
  }
  urgentMessages = 0;
  // The previous screen is resumed first. A message's link then opens on top of it.
  if (!beganAtHome) {
    ResumeMany({front});
  } else if (!link && IsAtHome()) {
    // If another feature has come to the front meanwhile, home stays suspended, and that feature's
    // RunToEnd resumes it.
    co_await ResumeHome();
  }
  if (link) DispatchDeepLink(link);
}

// ---- Features
void TopMainMenuCommand::DispatchDeepLink(const DeepLinkPtr& link) {
  if (!link || !homeMenuCommand) return;  // the header can be clicked before the home screen exists
  // The feature reuses the shootout data that home's card has loaded.
  shootoutsData->UpdateShootoutsModel(homeMenuCommand->ShootoutsModel(), false);
  // There are three outcomes: a command to run, a refusal to show, or neither, in which case the
  // link is silently ignored.
  const Feature feature = Destinations::Find(*this, link);
  if (feature.command) return RunFeature(feature);
  if (!feature.refusal.empty()) Refuse(feature.refusal);
  // True when RunToEnd passes on the next link of a feature that has just ended: activeCommand
  // still points to that feature, and RunToEnd leaves the return to home to this method. If the
  // link opens nothing, home would otherwise stay suspended.
  const bool hasFeatureEnded = !IsAtHome() && (!activeCommand || activeCommand->GetState() >= State::Exited);
  if (hasFeatureEnded) StartRoutine(ResumeHome());  // its link leads nowhere
}

// Shows the reason on top of the current screen, which stays open.
void TopMainMenuCommand::Refuse(const std::string& reason) {
  // At most one refusal is on screen, so a second dead link replaces the dialog of the first.
  if (refusal) refusal->Destroy();
  refusal = ErrorDialogCommand::Create(this, ZuzuStrings::oops(), reason);
  refusal->RunAndDestroy();
}

void TopMainMenuCommand::RunFeature(const Feature& feature) {
  const bool isBusy = activeCommand && !IsAtHome() && activeCommand->GetState() < State::Exited;
  // Compares classes, not links, so a link to other content within the same kind of feature also
  // counts as already open.
  const bool isOpen = isBusy && ClassName(*activeCommand) == ClassName(*feature.command);
  // An open store doesn't check for new promotions, so it is replaced.
  const bool hasPromotion =
      *ZazUrazLogic::deepLinkedPromoAsset && dynamic_cast<const TopShopCommand*>(&*feature.command);
  if (isOpen && !hasPromotion) {
    // The command already exists at this point although it will never run, so whoever turns a
    // feature down has to destroy it. AskToLeave does the same.
    feature.command->Destroy();
  } else if (RoomPlace::IsTaken() || UnsavedWork::IsOpen()) {
    StartRoutine(AskToLeave(feature));
  } else {
    Open(feature);
  }
}

void TopMainMenuCommand::Open(const Feature& feature) {
  if (refusal) refusal->Destroy();
  if (urgentNews && urgentNews->wasRead) urgentNews->Destroy();  // also closes the screen that the message has opened
  if (HeaderCommand* header = HeaderCommand::Instance()) header->CloseScreens();
  if (feature.leavesMenu) {
    RunAndExit(feature);
  } else {
    StartRoutine(RunToEnd(feature));
  }
}

// Asks first, because other players may be waiting in the room.
RoutineOf<bool> TopMainMenuCommand::MayLeaveRoom() {
  // Both references point into the session and are used only before the first co_await, since the
  // session may change during the wait. Without a room the general text stays.
  const auto& room = ClientSession::Instance().activeRavorerGame;
  const std::string& own = ClientSession::Instance().userId;
  const char* price = "Lobby.LeaveText";
  if (room && RavorerLogic::HasGuests(*room, own)) price = "Lobby.LeaveGuests";
  if (room && RavorerLogic::IsAlone(*room, own)) price = "Lobby.LeaveAlone";
  const auto question = ConfirmDialogCommand::Create(this, GetString("Lobby.LeaveTitle"), GetString(price),
                                                     GetString("Lobby.Leave"), GetString("Lobby.Stay"));
  question->spendsOrDeletes = true;
  co_await RunUntilGame(question);
  question->Destroy();
  // If a game begins while the question is open, the answer counts as no, whatever was pressed.
  co_return !SessionLogic::InGame() && question->result == ConfirmDialogAction::Confirm;
}

// The feature is taken by value, because the caller's reference may be gone by the time the
// question is answered.
Routine TopMainMenuCommand::AskToLeave(Feature feature) {
  bool leaves = false;
  // A second link that comes while the question is open falls through with `leaves` still false,
  // so its command is destroyed and the first question stands.
  if (!isAskingToLeave) {
    isAskingToLeave = true;
    const Ref<BaseCommand> front = activeCommand;
    SuspendMany({front});
    leaves = co_await (RoomPlace::IsTaken() ? MayLeaveRoom() : UnsavedWork::MayBeLost(Ref<BaseCommand>(this)));
    if (!leaves) {
      ResumeMany({front});
      TopShopLinks::TakePendingPromotion();  // otherwise the next visit to the store would start with it
    }
    // Cleared before Open, so that a link followed from the new feature can ask again. On a yes
    // the old screen isn't resumed, as RunToEnd is about to replace it.
    isAskingToLeave = false;
  }
  if (leaves) {
    Open(feature);
  } else {
    feature.command->Destroy();
  }
}

Routine TopMainMenuCommand::RunToEnd(Feature feature) {
  if (activeCommand && !IsAtHome()) activeCommand->Destroy();
  SuspendHome();
  activeCommand = feature.command;
  feature.command->Run();
  co_await feature.command->Wait();
  // When a feature is replaced, its own RunToEnd wakes up here, sees that activeCommand has moved
  // on and must not bring home back over the new feature.
  if (activeCommand != feature.command) co_return;  // another feature took its place
  DeepLinkPtr next;
  if (feature.command) {
    // activeCommand isn't cleared here. DispatchDeepLink recognises the ended feature by it.
    feature.command->Destroy();
    if (feature.next) next = feature.next(*this);
  }
  if (next) {
    DispatchDeepLink(next);
  } else if (GetState() != State::Destroyed) {
    // Not done once the menu itself is destroyed, as happens in RunAndExit and SignOut.
    co_await ResumeHome();
  }
}

TopHomeMenuCommand* TopMainMenuCommand::Home() const { return homeMenuCommand; }
// Also true before ShowHome, when both are null. Code that can run that early therefore checks
// homeMenuCommand first.
bool TopMainMenuCommand::IsAtHome() const { return activeCommand == homeMenuCommand; }
void TopMainMenuCommand::SuspendHome() {
  // activeCommand is left alone, because urgent messages suspend home while it remains the active
  // command. The list must match the one in ResumeHome.
  SuspendMany({homeMenuCommand, tournamentResults, news->ShownInvitation()});
  BackDropCommand::SetDimmed(true);
  if (tournamentResults) tournamentResults->SetPopupAllowed(false);
}
Routine TopMainMenuCommand::ResumeHome() {
  // Set before loading, so that a link followed during the wait finds home in front. The test
  // after the wait then notices if a feature has been opened.
  activeCommand = homeMenuCommand;
  const auto milestones = StartRoutine(LoadGoalMilestones());
  {
    const MultiLoader::Shown progress(this);
    co_await PrepareAvatar();
    if (!FTELogic::IsMandatoryFteComplete()) co_await milestones;  // needed by the tour for new players
  }
  if (!IsAtHome()) co_return;  // another feature was opened during loading
  ResumeMany({homeMenuCommand, tournamentResults, news->ShownInvitation()});
  BackDropCommand::SetDimmed(false);
  if (tournamentResults) tournamentResults->SetPopupAllowed(true);
}

void TopMainMenuCommand::RunAndExit(const Feature& game) {
  DestroyAvatar();
  *TopMenuLogic::focusedCardIndex = 0;
  game.command->Run();
  // Comes last, since it takes the menu and its child commands with it.
  Destroy();
}
void TopMainMenuCommand::SignOut() {
  RavorerRequestQueueCommand::Instance().Reset();
  gameObject->SetActive(false);  // stops everything that is still loading for this player
  SessionLogic::HandleLogout();
  FrontEnd::Start();
  // These commands aren't children of the menu, but must not outlive the player's session either.
  BaseCommand* const ownCommands[] = {HeaderCommand::Instance(), NotificationManagerCommand::Instance(),
                                      FindCommand<PollGameServerEventsCommand>(Root()),
                                      FindCommand<RegisterNotificationsCommand>(Root())};
  // Each of the lookups can come back empty, so a command that was never created is skipped.
  for (BaseCommand* command : ownCommands) {
    if (command) command->Destroy();
  }
  Destroy();
}
