/*
 * Runs the friends screen: it opens the header and the tabs, then either the player's friends or a
 * promotion, and swaps pages as tabs are pressed. RunCommand is the one way to change pages; it
 * destroys the old page before creating the next. A page that completes ends the whole screen.
 * Choosing a friend to play with suspends the screen while the game is set up, and the outcome is
 * left in `result` for whoever ran the command. During a multiplayer game a countdown can end the
 * screen too.
 */
#include "social/friends/FriendsCommand.h"

#include "core/config/MobileConfigRepository.h"
#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "core/text/SteadyTime.h"
#include "menu/header/HeaderCommand.h"
#include "menu/header/HeaderEntry.h"
#include "multiplayer/match/CreateInviteMpGameCommand.h"
#include "multiplayer/match/MPGameSelectionCommand.h"
#include "multiplayer/match/panels/MPVersusPanel.h"
#include "net/errors/ErrorDialogCommand.h"
#include "play/hud/ScreensInFront.h"
#include "social/FriendsLogic.h"
#include "social/blocking/FriendsBlockedCommand.h"
#include "social/friends/EditFriendsCommand.h"
#include "social/friends/FriendAddSearchCommand.h"
#include "social/friends/FriendPromoPanel.h"
#include "social/friends/FriendRequestsCommand.h"
#include "social/friends/FriendsHomePanel.h"
#include "social/friends/MyFriendsCommand.h"
#include "social/referral/FriendsReferralCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/player/PlayerRules.h"
#include "state/session/SessionLogic.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/tours/FTEMessageCommand.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

Ref<FriendsCommand> FriendsCommand::CreateWithTimer(BaseCommand* parent) {
  const auto command = Create(parent);
  // Has to be set before the command runs, because OnRun reads it to choose between the countdown
  // and the tour.
  command->showMPTimer = true;
  return command;
}

void FriendsCommand::OnRun() {
  CreateHandle();
  friendsHomePanel = OwnPanel(this, CreateFriendsHomePanel());
  friendsHomePanel->Init();
  // The cast works only while Tab and the first values of NavState have the same order.
  friendsHomePanel->onTab.Add(this, [this](FriendsHomePanel::Tab tab) { RunCommand(NavState(tab)); });

  if (showMPTimer) {
    // With the timer requested but no multiplayer game running, neither the countdown nor the tour
    // starts.
    if (SessionLogic::IsMultiplayerGame()) StartRoutine(ResumeTimer());
  } else if (FTELogic::ShowFriends() && !SwingDeviceManager::IsDeviceMode() && !SessionLogic::InGame()) {
    FTEMessageCommand::Create(this, MessageTours::Friends)->RunAndDestroy();
  }

  // Checks both, since the profile may be out of date and the list of friends may not be loaded yet.
  if (PlayerLogic::HasFriends() || FriendsLogic::NumFriends() + FriendsLogic::NumPendingFriends() > 0) {
    RunCommand(NavState::MyFriends);
  } else {
    ShowPromotion();
  }
}

void FriendsCommand::CreateHandle() {
  const auto handle = HeaderCommand::TemplateProfileLevelTier();
  handle->Init("PlayMenu.Friends", HeaderMode::Sub, ColorLogic::JexGreen);
  handle->forceFullAnimation = true;
  handle->onBackButton.Add(this, [this] { Exit(); });
  HeaderEntry::Show(this, handle);
}

// The page is a command of its own, so suspending and resuming are passed on to it.
void FriendsCommand::OnSuspend() { SuspendMany({page}); }
void FriendsCommand::OnResume() { ResumeMany({page}); }

// Pages

void FriendsCommand::ShowPromotion() {
  friendPromoPanel = OwnPanel(this, CreateFriendPromoPanel());
  friendPromoPanel->Init();
  friendPromoPanel->startButton->onClick.Add(this, [this](GameObject*) { RunCommand(NavState::FindFriends); });
}

void FriendsCommand::RunCommand(NavState state) {
  // Pressing the current tab again keeps its page. The first call always passes, as currentState
  // starts as None.
  if (state == currentState) return;
  PanelLogic::DestroyPanel(friendPromoPanel);
  if (page) page->Destroy();
  currentState = state;
  // FindFriends is 1 and becomes the tab with index 1. EditPlayers is 5, beyond the tabs, so no
  // tab stays active and any of them can be pressed to leave that page.
  const bool hasTab = state < NavState::EditPlayers;
  friendsHomePanel->SetActiveButton(hasTab ? std::optional(FriendsHomePanel::Tab(state)) : std::nullopt);

  page = CreatePage(state);
  if (!page) return;
  // Connected before Run, so that a page which completes at once is noticed too.
  page->onComplete.Add(this, [this](BaseCommand*) { Exit(); });
  page->Run();
}

Ref<FriendsPageCommand> FriendsCommand::CreatePage(NavState state) {
  switch (state) {
    case NavState::MyFriends: {
      const auto myFriends = FriendsPageCommand::Create<MyFriendsCommand>(this);
      // Of the pages, only this one is connected to OnPlay here.
      myFriends->OnPlaySelect.Add(this, &FriendsCommand::OnPlay);
      return myFriends;
    }
    case NavState::FindFriends: return FriendsPageCommand::Create<FriendAddSearchCommand>(this);
    case NavState::FriendRequests: return FriendsPageCommand::Create<FriendRequestsCommand>(this);
    case NavState::ReferralBonus: return FriendsPageCommand::Create<FriendsReferralCommand>(this);
    case NavState::BlockedPlayers: return FriendsPageCommand::Create<FriendsBlockedCommand>(this);
    case NavState::EditPlayers: return FriendsPageCommand::Create<EditFriendsCommand>(this);
    case NavState::None: break;
  }
  return nullptr;
}

// Games

Routine FriendsCommand::PlayWith(std::string userId) {
  if (!MobileConfigRepository::Vars().multiplayer.isEnabled) {
    co_await Call(ErrorDialogCommand::Create(this, ZuzuStrings::oops(),
                                             StringTable::GetExpandedString("error.text.noMultiplayer")));
    co_return;
  }
  // The header and the screen resume only if the set-up is cancelled. On success the screen exits
  // instead.
  SuspendMany({HeaderCommand::Instance(), this});
  if (co_await SetUpGameWith(userId)) {
    Exit();
  } else {
    ResumeMany({HeaderCommand::Instance(), this});
  }
}

// Returns false if the player backs out of the game selection or the invitation. `result` is set
// only on success, so until then it stays Cancel.
RoutineOf<bool> FriendsCommand::SetUpGameWith(std::string userId) {
  using GameType = MPGameSelectionCommand::GameType;
  const GameType type = SwingDeviceManager::IsDeviceMode() ? GameType::SwingDeviceFriendPlay : GameType::FriendPlay;
  const auto selection = co_await Call(MPGameSelectionCommand::Create(this, type));
  if (selection->result == MPGameSelectionCommand::Result::NoSelection) co_return false;

  const auto invitation = CreateInviteMpGameCommand::Create(this, {userId});
  invitation->holeGroup = selection->holeGroup;
  co_await Call(invitation);
  if (invitation->result == CreateInviteMpGameCommand::Result::Cancel) co_return false;
  // Whatever is neither Cancel nor PlayGame counts as joining the invited game.
  const bool isOwnGame = invitation->result == CreateInviteMpGameCommand::Result::PlayGame;
  result = isOwnGame ? Result::PlayGame : Result::JoinInvitedGame;
  PanelLogic::DestroyPanel(invitation->versusPanel);
  co_return true;
}

Routine FriendsCommand::ResumeTimer() {
  const double seconds = ScreensInFront::SecondsForPage();
  // The deadline is fixed before the half-second wait, so that wait counts. With 10 seconds, the
  // timer appears with about 9.5 left.
  const SteadyTime resumeTimeout = SteadyNow() + TimeSpan::FromSeconds(seconds);
  const std::string header =
      StringTable::GetString(GameLogic::IsLocalPlayerActive() ? "multiplayer.autoresume.your"
                                                              : "multiplayer.autoresume.opponent") +
      StringTable::GetString("multiplayer.autoresume");
  co_await Seconds(0.5);
  friendsHomePanel->ShowTimer(header);
  // Computes the rest from the clock in each frame, so slow frames don't stretch the countdown. It
  // ends with less than one second left; if only 1.4 seconds were given, 0.9 remain after the wait
  // and the loop is skipped.
  for (TimeSpan left; (left = resumeTimeout - SteadyNow()).TotalSeconds() >= 1;) {
    friendsHomePanel->SetTimeLeft(left);
    co_await NextFrame();
  }
  // The screen exits only after this has finished.
  co_await ScreensInFront::FinishOrder();
  Exit();
}
