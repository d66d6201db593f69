/*
 * Runs the home screen from the first dialogs to its clicks, cards and tutorial pointers.
 * RunMenu() works through consent, device check, account reminder and messages one by one, and
 * then starts RunHomeMenu(), which builds footer, panel and header. Links from footer, cards,
 * buttons, level-ups and the start link leave through Go() to the owner's callback. The owner
 * suspends the screen while a feature is open, and OnResume() then refreshes what may have
 * changed. Routines can outlast a suspension, so `isLoaded` and IsSuspended() guard the steps that
 * need a finished or visible screen.
 */
#include "menu/TopHomeMenuCommand.h"

#include "account/care/SaveAccountPromptCommand.h"
#include "account/consent/PlayerConsentCommand.h"
#include "avatar/menu/AvatarDisplayCommand.h"
#include "avatar/menu/AvatarManager.h"
#include "avatar/menu/AvatarMenuController.h"
#include "avatar/menu/AvatarPortrait.h"
#include "clubs/CCLogic.h"
#include "core/app/QuitApplicationCommand.h"
#include "core/config/MobileConfigRepository.h"
#include "data/MultiLoader.h"
#include "data/update/UpdateCommand.h"
#include "devices/CheckSwingDeviceSessionCommand.h"
#include "devices/ExitDeviceModeDeepLink.h"
#include "engine/data/Text.h"
#include "events/shootouts/card/ShootoutsMainMenuTestCommand.h"
#include "menu/MainMenuCardCommand.h"
#include "menu/MainMenuLogic.h"
#include "menu/SystemMessageCommand.h"
#include "menu/TopFooterNavCommand.h"
#include "menu/TopHomeMenuPanel.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "menu/links/FeatureEnds.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "menu/title/BackDropCommand.h"
#include "net/api/progression/GetPlayerGoalAchievementNotificationReqeust.h"
#include "net/transport/ClientSession.h"
#include "net/transport/Send.h"
#include "net/transport/SendTogether.h"
#include "player/LoadProfileCommand.h"
#include "progression/SetPlayerMobileProgressionCommand.h"
#include "services/EventLogic.h"
#include "services/RateAppCommand.h"
#include "shop/gear/GearLogic.h"
#include "shop/gear/GearProgressCommand.h"
#include "shop/promotions/SoftCurrencyMessageCommand.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "state/devices/SwingDeviceLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/player/PlayerLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTELogic.h"
#include "ui/ClickListener.h"

Ref<TopHomeMenuCommand> TopHomeMenuCommand::Create(BaseCommand* parent, const Ref<LoadProfileCommand>& profile,
                                                   const DeepLinkPtr& startLink, const ShootoutsDataPtr& shootouts) {
  const auto command = TypedBaseCommand::Create(parent);
  command->profile = profile;
  command->startLink = startLink;
  command->shootoutsData = shootouts;
  // A debug command, accepted in any letter case, that starts the update check by hand.
  CommandHook::onCommand->Add(command, [](const CommandHook::Words& words) {
    if (ToLower(words.front()) == "versionupdate") UpdateCommand::Create(nullptr, true)->RunAndDestroy();
  });
  return command;
}

void TopHomeMenuCommand::OnRun() { StartCoroutineWithSuspend(RunMenu()); }

Routine TopHomeMenuCommand::RunMenu() {
  // Must precede DisplayPromptForLoad(), which reads the first-time state to spare new players the
  // reminder.
  MainMenuLogic::MarkFirstTimeInMainMenu();
  co_await SetPlayerMobileProgressionCommand::TryPersistLocal(Ref<BaseCommand>(this));
  co_await DisplayConsent();
  co_await CheckSwingDeviceSession();
  MultiLoader::DestroySharedMultiLoader();
  co_await DisplayPromptForLoad();
  // Awaited before RunHomeMenu() because a message can replace the start link that is followed
  // there.
  co_await SetupFinishedGame();
  // Started on its own instead of awaited, so building the screen doesn't hold up the requests
  // below.
  StartRoutine(RunHomeMenu());
  // In the background: updates the notification dots of footer and header.
  StartRoutine(LoadGoalsAchievementsStatus());
  StartRoutine(SetupGearProgress());
}

Routine TopHomeMenuCommand::LoadGoalsAchievementsStatus() {
  const auto request = New<GetPlayerGoalAchievementNotificationReqeust>();
  // Silent, so that the player doesn't have to wait.
  if (!co_await Send(this, request, inSilence)) co_return;
  // The response is read only after a successful request. After a failure the old status and dots
  // remain.
  const auto& status = *request->response;
  BonusLogic::UpdateGoalsStatus(status.isGoalsReadyToClaim, status.isAllMilestoneGoalsComplete);
  *BonusLogic::isAchievementsReadyToClaim = status.isAchievementsReadyToClaim;
  // Raised after the values are stored, because the footer's handler reads them at once to decide
  // about its dot.
  BonusLogic::onStatusLoaded->Raise();
  if (auto* header = HeaderCommand::Instance()) header->UpdateGoalsHint();
}

Routine TopHomeMenuCommand::DisplayConsent() {
  if (!ClientSession::Instance().shouldDisplayPlayerConsent) co_return;
  co_await Call(PlayerConsentCommand::Create(this));
  // Cleared only when the consent command is done, so an interrupted question remains due.
  ClientSession::Instance().shouldDisplayPlayerConsent = false;
}

Routine TopHomeMenuCommand::CheckSwingDeviceSession() {
  // Noted before the check. If the check changes the device, ChangeSwingPresentation() still sees
  // a difference and lays the screen out again.
  swingDeviceMode = SwingDeviceManager::swingDeviceMode();
  if (CheckSwingDeviceSessionCommand::ShouldRun()) co_await Call(CheckSwingDeviceSessionCommand::Create(this));
}

Routine TopHomeMenuCommand::SetupGearProgress() {
  // Needed until it succeeds once. A failure leaves the flag false, so the next start of the menu
  // tries again.
  if (*MainMenuLogic::HasInitialGearProgress) co_return;
  const auto gear = GearProgressCommand::Create(this);
  gear->inSilence = true;
  co_await Call(gear);
  *MainMenuLogic::HasInitialGearProgress = gear->result == GearProgressCommand::CommandResult::Success;
}

// Reminds the player to save the account, if due. Starting the client can make it due, except for new players.
Routine TopHomeMenuCommand::DisplayPromptForLoad() {
  const auto& settings = MobileConfigRepository::Vars().saveAccountPrompt;
  // Example: at entrance 1 a returning player meets the condition, a new player doesn't because
  // the first-time flag is set, and at entrance 2 nobody does.
  const bool isFirstVisit = MainMenuLogic::MenuEntranceCount() == 1 && !MainMenuLogic::isFirstTimeInMainMenu();
  if (isFirstVisit && settings && settings->displayAfterLoad) PlayerLogic::SetDisplayPromptForLoad();
  // Asked separately, since the reminder can also be due for reasons other than this first visit.
  if (!PlayerLogic::DisplaySavePrompt()) co_return;
  using Variation = SaveAccountPromptCommand::DialogVariation;
  co_await Call(SaveAccountPromptCommand::Create(this, Variation::Default));
}

// Shows messages that arrived during the game.
Routine TopHomeMenuCommand::SetupFinishedGame() {
  if (!PlayerLogic::HasFinishedGame()) co_return;
  // Kept in a member so that OnSuspend() and OnResume() reach the command while it is running.
  messages = SystemMessageCommand::Create(this);
  co_await Call(messages);
  if (BackDropCommand* backdrop = BackDropCommand::Instance()) backdrop->FadeBackdropFadePanel(true, false);
  // The link chosen in a message takes precedence over the one given to Create().
  if (messages->deepLink) startLink = messages->deepLink;
}

// Goes on while the screen is suspended.
Routine TopHomeMenuCommand::RunHomeMenu() {
  footer = TopFooterNavCommand::Create(this);
  // Set before Run(), because the footer's click loop starts there.
  footer->onButtonPushed = [this](const DeepLinkPtr& link) { Go(link); };
  footer->Run();
  CCLogic::OnInvitationsAdded->Add(this, [this] { footer->SetCountryClubNotifications(); });
  panel = Own(CreateNewMenuPanel());
  panel->CheckDevices();
  CreateHandle();
  // The screen counts as loaded only after this message. If the player returns from a suspension
  // before that, OnResume() leaves the remaining steps to this routine.
  co_await Call(SoftCurrencyMessageCommand::Create(this));
  isLoaded = true;
  FadeInAvatar();
  StartRoutine(AvatarPortrait::MakeFirstPortrait());
  ResetClickLoop();
  Animate(panel->InAnimation());
  StartRoutine(ShowNews());
  // A start link wins over a level-up notice, which then waits for CheckLevelUp() at the next
  // return.
  if (!startLink) startLink = NextLevelUp();
  // The member is emptied before the link is followed, so it can't be followed twice.
  if (startLink) Go(std::exchange(startLink, nullptr));
}
Routine TopHomeMenuCommand::ShowNews() {
  co_await news;
  if (!IsRunning() || gameObject->IsMarked()) co_return;  // the next visit shows the cards
  footer->SetCountryClubNotifications();
  ShowMenuCards();
  CheckForMandatoryFte();
}

// Overwrites navHandle without removing the old entry; a caller that replaces the header must
// remove it first, as ChangeSwingPresentation() does.
void TopHomeMenuCommand::CreateHandle() {
  navHandle = SwingDeviceManager::IsDeviceMode() ? HeaderCommand::TemplateProfileAndTier()
                                                 : HeaderCommand::TemplateAllVisible();
  navHandle->Init("", HeaderMode::Main, ColorLogic::MidToneGrey);
  navHandle->backButtonActive = false;
  HeaderEntry::Show(this, navHandle);
}

// Returns null while a swing device is in use: the avatar is hidden.
static AvatarDisplayCommand* HomeAvatarDisplay() {
  return SwingDeviceManager::IsDeviceMode() ? nullptr
                                            : static_cast<AvatarDisplayCommand*>(*AvatarDisplayCommand::instance);
}
void TopHomeMenuCommand::FadeInAvatar() {
  AvatarDisplayCommand* display = HomeAvatarDisplay();
  // LoadAvatar() can finish after the player has opened a feature, and the avatar must not appear
  // on top of it.
  if (!display || IsSuspended()) return;
  display->SetDisplayScreen(AvatarDisplayCommand::DisplayScreen::NewMenu, true);
  display->FadeIn();
}
// An avatar that isn't visible yet may have begun to fade in, so that is stopped too.
static void FadeOutAvatar() {
  AvatarDisplayCommand* display = HomeAvatarDisplay();
  if (!display) return;
  if (display->IsShowing()) {
    display->FadeOut();
  } else {
    display->FadeOutImmediate();
  }
}
Routine TopHomeMenuCommand::LoadAvatar() {
  AvatarManager* manager = *AvatarManager::instance;
  // Loads only if there is no avatar and no load under way, so quick returns to the screen don't
  // start a second load.
  if (manager && !*AvatarManager::avatarController && !AvatarManager::IsInitializing()) {
    co_await manager->LoadAvatar(PlayerLogic::CurrentPlayer(), Ref<BaseCommand>(this), true);
  }
  FadeInAvatar();
}

// The first call creates the cards, later calls refresh them. The panel must exist by then.
void TopHomeMenuCommand::ShowMenuCards() {
  if (!menuCards) {
    menuCards = MainMenuCardCommand::Create(this, shootoutsData, panel, [this](const DeepLinkPtr& link) {
      // Cards can report a click while a feature is opening or input is locked; such clicks are
      // dropped.
      if (!AppExitAlreadyShowing()) OnSelection(link);
    });
    menuCards->Run();
  } else {
    menuCards->ResetCards();
  }
}
// Leaving device mode happens on this screen, so that link isn't passed to the owner. A null link
// fails the cast and goes on to Go().
void TopHomeMenuCommand::OnSelection(const DeepLinkPtr& link) {
  if (dynamic_cast<ExitDeviceModeDeepLink*>(link.get())) {
    ChangeDeviceMode(SwingDeviceType::None);
  } else {
    Go(link);
  }
}
void TopHomeMenuCommand::Go(const DeepLinkPtr& link) {
  if (onButtonPushed) onButtonPushed(link);
}

// Stops the old animation first, so that a late OutAnimation() can't hide the panel after a quick
// return.
void TopHomeMenuCommand::Animate(Routine next) {
  if (movement) movement->Stop();
  movement = StartRoutine(std::move(next));
}

// Can run before the screen is built, hence the check for the panel.
void TopHomeMenuCommand::OnSuspend() {
  StopClickLoop();
  // Closes the question whether to quit: the player has followed a link.
  if (BaseCommand* question = FindCommand<QuitApplicationCommand>(gameObject)) question->Destroy();
  // The request for a rating is repeated at the next return.
  if (BaseCommand* question = FindCommand<RateAppCommand>(gameObject)) question->Destroy();
  if (panel) Animate(panel->OutAnimation());
  FadeOutAvatar();
  // Some of these may not exist: `messages` is set only after a finished game, and the cards only
  // once the news is loaded.
  SuspendMany({messages, footer, menuCards, versionCheck});
  // The pointer isn't suspended but removed. CheckForMandatoryFte() decides at the return whether
  // one is still needed.
  if (activeFteCommand) activeFteCommand->Destroy();
}
void TopHomeMenuCommand::OnResume() {
  ResumeMany({messages, footer, menuCards, versionCheck});
  if (!versionCheck) {
    const auto check = UpdateCommand::Create(this);
    check->importance = Importance::Decoration;  // a failed check is repeated on the next visit
    // Stored before the check runs, so that a suspension during the check reaches it too.
    versionCheck = check;
    check->RunAndDestroy();
  }
  // From here on panel, footer and navHandle exist, because RunHomeMenu() sets isLoaded after
  // creating them.
  if (!isLoaded) return;  // suspended before the screen was loaded
  Animate(panel->InAnimation());
  if (navHandle->mode == HeaderMode::Hide) {
    HeaderCommand::Create(nullptr)->HideHandle(navHandle, true, HeaderMode::Main);
  }
  StartRoutine(SetPlayerMobileProgressionCommand::TryPersistInSilence(Ref<BaseCommand>(this)));
  StartRoutine(LoadGoalsAchievementsStatus());
  // The device may have changed while a feature was open. This comes before the cards and clicks,
  // which depend on the layout.
  ChangeSwingPresentation();
  ShowMenuCards();
  ResetClickLoop();
  StartRoutine(LoadAvatar());
  if (RateAppCommand::CheckForReviewEligibility()) RateAppCommand::Create(this)->RunAndDestroy();
  StartRoutine(CheckLevelUp());
  CheckForMandatoryFte();
}
// Waits until the main menu has returned to the home screen.
Routine TopHomeMenuCommand::CheckLevelUp() {
  co_await NextFrame();
  // The player may have left again during the wait, and then the notice is kept for a later
  // return.
  if (const DeepLinkPtr levelUp = NextLevelUp(); levelUp && IsRunning()) Go(levelUp);
}
// Input can be locked before RunHomeMenu() has created the listener.
void TopHomeMenuCommand::SetLockInputInternal(bool isLocked) {
  if (clicks) clicks->EnableAllColliders(!isLocked);
}
// Null if no shootouts card is found below this screen.
ShootoutsModelPtr TopHomeMenuCommand::ShootoutsModel() const {
  const auto* card = FindCommand<ShootoutsMainMenuTestCommand>(gameObject);
  return card ? card->GetShootoutsModel() : nullptr;
}
void TopHomeMenuCommand::UpdateTurfWarEvent() {
  if (menuCards) menuCards->UpdateTurfWarEvent();
}
void TopHomeMenuCommand::Destroyed() {
  AvatarManager::Destroy();
  // Doesn't use HomeAvatarDisplay(), which returns null in device mode, since the avatar must go
  // in that case too.
  if (AvatarDisplayCommand* display = *AvatarDisplayCommand::instance) display->FadeOutImmediate();
}

// ---- Clicks. The loop stops when a feature opens, which then gets the back key, and restarts when the screen is back.
Routine TopHomeMenuCommand::ClickLoop() {
  while (!IsSuspended()) {
    // The name is copied, so the steps below don't depend on the clicked object. Names that match
    // no branch are ignored and the loop waits again.
    const std::string clicked = (co_await clicks->NextOrBack())->name;
    if (clicked == ApplicationEventManager::AndroidBackKeyName) {
      // The back key asks nothing while the screen is suspended or locked.
      if (!AppExitAlreadyShowing()) co_await QuitApplicationCommand::AskAndQuit(Ref<BaseCommand>(this));
    } else if (clicked == "ButtonPlay") {
      HandlePlay();
    } else if (clicked == "ButtonPlayMenu") {
      EventLogic::LogCoinsGameEvent("PlayMenuClicked", "");
      Go(std::make_shared<TopMenuPlayDeepLink>());
    }
  }
}
// The old loop stops before its listener is detached and replaced. A new listener is needed after
// a change of device, because the panel listens to different objects in each mode.
void TopHomeMenuCommand::ResetClickLoop() {
  StopClickLoop();
  if (clicks) clicks->DetachAll();
  clicks = panel->CreateClickListener();
  clickLoop = StartRoutine(ClickLoop());
}
void TopHomeMenuCommand::StopClickLoop() {
  if (clickLoop) clickLoop->Stop();
  if (clicks) clicks->DisableDeviceKeys();
}
void TopHomeMenuCommand::HandlePlay() {
  EventLogic::LogCoinsGameEvent("CoinPlayClicked", "");
  // The pointer would otherwise stay up while the game is being opened.
  if (activeFteCommand) activeFteCommand->Destroy();
  Go(FeatureEnds::FirstGameForCoins(CreateMPGameDeepLink::ExitLink::Home));
}

// ---- Levels, the tutorial, swing devices
DeepLinkPtr TopHomeMenuCommand::NextLevelUp() const {
  if (SwingDeviceManager::IsDeviceMode()) return nullptr;
  const auto notices = profile->GetLevelUpSequence();
  return notices.empty() ? nullptr : notices.front();
}

// Starts at most one tour, in the order goals, daily bonus, profile. If both goals and daily
// rewards are due, only the goals are pointed at.
void TopHomeMenuCommand::CheckForMandatoryFte() {
  if (SwingDeviceManager::IsDeviceMode()) return;
  if (FTELogic::ForceToGoals()) {
    StartTour(PointerTours::HomeMenuGoals());
  } else if (FTELogic::ShowDailyRewards() && BonusLogic::DailyRewardsAvailable()) {
    StartTour(PointerTours::HomeMenuDailyBonus(footer->DailyBonusFTESprite()));
  } else if (FTELogic::ShowApparelFte()) {
    StartTour(PointerTours::HomeMenuProfile());
  }
}
void TopHomeMenuCommand::StartTour(const FTEPointerCommand::Tour& tour) {
  if (activeFteCommand) activeFteCommand->Destroy();  // both ShowNews() and OnResume() can start the tour
  activeFteCommand = FTEPointerCommand::Create(this, tour);
  activeFteCommand->Run();
}

void TopHomeMenuCommand::ChangeDeviceMode(SwingDeviceType device) {
  // Selected first, because ChangeSwingPresentation() compares the manager's mode with the one the
  // screen was laid out for.
  SwingDeviceManager::SelectDevice(device);
  SwingDeviceLogic::SetStartupSwingDevice(device);
  ChangeSwingPresentation();
}
// Does nothing if the mode is unchanged, so OnResume() can call it at each return. Otherwise it
// rebuilds what depends on the mode; panel, footer and navHandle must exist.
void TopHomeMenuCommand::ChangeSwingPresentation() {
  if (swingDeviceMode == SwingDeviceManager::swingDeviceMode()) return;
  swingDeviceMode = SwingDeviceManager::swingDeviceMode();
  FadeInAvatar();
  // Must precede CreateHandle(), which overwrites the only reference kept here to the old entry.
  HeaderEntry::Remove(navHandle);
  CreateHandle();
  panel->CheckDevices();
  footer->CheckDevice();
  GearLogic::RefreshBlips();
  ShowMenuCards();
  ResetClickLoop();
}
