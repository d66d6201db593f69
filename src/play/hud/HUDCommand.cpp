/*
 * Runs the display around a hole as one long command: RunInternal subscribes, builds the panels,
 * then takes clicks and attached keys from a single queue, one at a time. HasScreen is the gate
 * for nearly all input: it fails while the HUD is suspended, leaving or behind another screen.
 * Notebook, friends and profile go through RunInFront, which covers the panels for as long as the
 * screen runs. The shot methods pass their calls on to the panels, and mpHudPanel exists only in
 * multiplayer.
 */
#include "play/hud/HUDCommand.h"

#include "core/settings/KeyBindingManager.h"
#include "core/strings/StringTable.h"
#include "engine/ui/touch/UiFocus.h"
#include "engine/ui/touch/UiInput.h"
#include "events/coins/MPCoinGameHUDPanel.h"
#include "multiplayer/end/SkinsPreHoleCommand.h"
#include "multiplayer/hud/GameModeHUDPanel.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/putt/PuttPreviewMessagePanel.h"
#include "play/hud/CourseCoverPanel.h"
#include "play/hud/HUDInvitations.h"
#include "play/hud/HUDMenu.h"
#include "play/hud/HUDPanel.h"
#include "play/hud/VenueHUD.h"
#include "play/hud/notebook/NotebookCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/flight/ShotDisplayPanel.h"
#include "play/world/camera/CameraPan.h"
#include "play/world/objects/RenderObjectController.h"
#include "player/profile/ProfileButtonInfo.h"
#include "player/profile/ShowProfileCommand.h"
#include "shop/gear/boosts/BoostRemainingTimePanel.h"
#include "social/chat/MPChatCommand.h"
#include "social/friends/FriendsCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/BackKey.h"
#include "ui/ClickListener.h"
#include "ui/Covered.h"
#include "ui/OwnPanel.h"
#include "ui/PanelLogic.h"

// Without a HUD the answer is false, so callers need no check of their own.
bool HUDCommand::IsInSubView() {
  const HUDCommand* hud = *instance;
  return hud && (hud->menu->IsOpen() || hud->showProfileCommand);
}

// Once Leave has run this stays false, because isLeaving is not reset.
bool HUDCommand::HasScreen() {
  const HUDCommand* hud = *instance;
  return hud && !hud->IsSuspended() && !hud->isLeaving && hud->inFront->IsEmpty();
}

// These parts have to exist before RunInternal: CreatePanels appends to click and begins the menu,
// and HasScreen reads inFront.
void HUDCommand::Created() {
  click = New<ClickListener>();
  inFront = gameObject->Add<ScreensInFront>(this);
  menu = gameObject->Add<HUDMenu>();
}

Routine HUDCommand::RunInternal() {
  *instance = this;
  Subscribe();
  CreatePanels();
  if (GameLogic::IsSkins()) SkinsPreHoleCommand::Create(this)->RunAndDestroy();

  for (;;) {
    co_await click;
    // The click is popped before the check, so one that arrives under an input lock or behind
    // another screen is dropped instead of acting later. While HandleClick waits for a screen, the
    // loop takes no further click.
    const Ref<GameObject> clicked = click->Pop();
    if (!IsInputLocked() && HasScreen()) co_await HandleClick(clicked);
  }
}

// Runs before CreatePanels, and mpHudPanel stays null outside multiplayer, so the player handler
// has to test the pointer.
void HUDCommand::Subscribe() {
  PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(this, [this](Player&) {
    if (mpHudPanel) mpHudPanel->SetupNotebook();
  });
  OptionsLogic::OnShotDisplayOptionChange->Add(
      this, [this] { shotPanel->Activate(OptionsLogic::Options().shotDisplayEnabled.Get()); });
}

// The order matters: hudPanel comes first because the menu, the invitations and the venue are all
// handed the panel or a part of it.
void HUDCommand::CreatePanels() {
  hudPanel = OwnPanel(this, CreateHUDPanel());
  hudPanel->Init();
  hudPanel->ShowFullHud(GameLogic::IsMultiplayer());
  click->Append(hudPanel->CreateClickListener());
  hudPanel->ShareBuffsWith(click);
  // The back key doesn't pass through the click queue, so its handler has to ask HasScreen itself.
  OnBackKey(hudPanel->MenuButton(), this, [this] {
    if (HasScreen()) StartRoutine(menu->Open());
  });
  UiFocus::OnKey().Add(this, [this](KeyCode key) {  // keys that the game uses don't also move the focus
    // While a UI element is selected, a panning key is claimed only if it is also bound to an
    // action.
    const bool pansView = !UiInput::Selected() && CameraPan::TakesKey(key);
    return (pansView || KeyBindingManager::IsKeyCodeInUse(key)) && hudPanel && IsInReach(*hudPanel->gameObject);
  });
  menu->Begin(this, hudPanel);
  invitations = gameObject->Add<HUDInvitations>();
  invitations->Begin(this, hudPanel->invitationNotice);
  if (GameLogic::IsVelMoraGame()) {
    venue = gameObject->Add<VenueHUD>();
    venue->Begin(this, hudPanel->venue);
  }

  shotPanel = OwnPanel(this, CreateShotDisplayPanel());
  click->Append(shotPanel->CreateClickListener());

  // The rest is for multiplayer only, including the chat key.
  if (!GameLogic::IsMultiplayer()) return;
  mpHudPanel = OwnPanel(this, GameLogic::IsCoinGame() ? Ref<MPHUDPanel>(CreateMPCoinGameHUDPanel())
                                                      : Ref<MPHUDPanel>(CreateGameModeHUDPanel()));
  mpHudPanel->Init();
  click->Append(mpHudPanel->CreateClickListener());
  click->AttachKey(KeyBindingManager::GetKeyCodeString(KeyBindingManager::Actions::OpenChat));
}

// ---- Panels

void HUDCommand::SetPanelsVisible(bool isVisible) {
  PanelLogic::SetPanelVisibility(hudPanel, isVisible);
  PanelLogic::SetPanelVisibility(mpHudPanel, isVisible);
  PanelLogic::SetPanelVisibility(shotPanel, isVisible);
  // Hiding and showing carry the green speed along only in a round that has a putter.
  if (hudPanel && GameLogic::Round().hasPutter) hudPanel->SetGreenSpeed(isVisible);
}

void HUDCommand::HidePanels() { SetPanelsVisible(false); }

void HUDCommand::ShowPanels() {
  SetPanelsVisible(true);
  if (venue) venue->ShowPanels();
}

void HUDCommand::OnSuspend() { invitations->HoldBanner(true); }
void HUDCommand::OnResume() {
  ApplicationPaused(false);
  invitations->HoldBanner(false);
}
// The argument is ignored: pausing, unpausing and OnResume all lead to the same step, which shows
// the panels unless something is in front or the HUD is leaving.
void HUDCommand::ApplicationPaused(bool) {
  if (HasScreen()) ShowPanels();
}

void HUDCommand::SetLockInputInternal(bool isLocked) { click->EnableAllButtons(!isLocked); }

void HUDCommand::Refresh() {
  if (hudPanel) hudPanel->Refresh();
  if (mpHudPanel) mpHudPanel->Refresh();
}

void HUDCommand::UpdateGreenSpeed() { hudPanel->SetGreenSpeed(true); }

void HUDCommand::Message(const std::string& text) { hudPanel->notices->Message(text); }

// ---- The shot

void HUDCommand::BeginShotSetup() {
  hudPanel->BeginShotSetup();
  if (mpHudPanel) mpHudPanel->BeginShotSetup();
  shotPanel->BeginShotSetup();
  if (MPChatCommand::Running()) shotPanel->OffsetAnchorForChat();
}

// With a shot timer, ending the setup also stops the clock and thereby removes the putt preview
// message. Without one, both are left alone here.
void HUDCommand::EndShotSetup() {
  if (GameLogic::HasShotTimer()) MultiplayerClockActive(false);
  if (hudPanel) hudPanel->EndShotSetup();
  if (mpHudPanel) mpHudPanel->EndShotSetup();
}

void HUDCommand::OnBallAtRest() {
  if (hudPanel) hudPanel->OnBallAtRest();
}

// A game with a shot timer counts in hudPanel's notices, other multiplayer games in mpHudPanel.
// Stopping clears the putt preview message whichever branch ran.
void HUDCommand::MultiplayerClockActive(bool active) {
  if (GameLogic::HasShotTimer() && hudPanel) {
    if (active) {
      hudPanel->notices->BeginShotTimer();
    } else {
      hudPanel->notices->EndShotTimer();
    }
  } else if (mpHudPanel) {
    mpHudPanel->MultiplayerClockActive(active);
  }
  if (!active) ClearPreviewPuttMessage();
}

void HUDCommand::StartCCEventTimer() { hudPanel->notices->BeginCCEventTimer(); }

// The old message is cleared first, so a repeated call replaces the panel instead of stacking a
// second one.
void HUDCommand::DisplayPreviewPuttMessage() {
  ClearPreviewPuttMessage();
  puttMessagePanel = OwnPanel(this, CreatePuttPreviewMessagePanel());
}

// The member is set to null before the panel is destroyed, so nothing that runs during the
// destruction finds the old panel through it.
void HUDCommand::ClearPreviewPuttMessage() { PanelLogic::DestroyPanel(std::exchange(puttMessagePanel, nullptr)); }

void HUDCommand::AssignSwingMeterButtonToPuttPreview(GameObject* swingButton) {
  if (!puttMessagePanel) return;
  puttMessagePanel->SetPointerObjects(RenderObjectController::Instance()->aimPanel->gameObject, swingButton);
}

// ---- Clicks and keys

Routine HUDCommand::HandleClick(Ref<GameObject> clicked) {
  // Fixed names are matched first. A profile button is known by its ProfileButtonInfo, and one
  // with an empty userId falls through. Then the venue may claim the name, and what is left is
  // treated as a key, since attached keys arrive in the same queue as clicks.
  const std::string name = clicked->name;
  if (name == "ButtonMenu") {
    co_await menu->Open();
  } else if (name == "NotebookButton") {
    co_await RunInFront(NotebookCommand::Create(this));
  } else if (name == "ButtonFlagstick") {
    ToggleFlagstick();
  } else if (name == "FriendsButton") {
    const auto friends = FriendsCommand::Create(this);
    CourseCoverPanel::ShowBehind(*friends);
    co_await RunInFront(friends);
  } else if (name == "InvitesButton") {
    co_await invitations->OpenList(nullptr);
  } else if (name == "MPNotification_Button_Close") {
    invitations->DismissNotice();
  } else if (name == "ButtonPowerUp") {
    ShowBoosts();
  } else if (name == "Button_CloseShotPanel") {
    CloseShotPanel();
  } else if (const auto* profile = clicked->Find<ProfileButtonInfo>(); profile && !profile->userId.empty()) {
    ShowProfile(ShowProfileCommand::Create(this, profile->userId));
  } else if (!venue || !venue->HandleClick(name)) {
    HandleKey(name);
  }
}

void HUDCommand::HandleKey(const std::string& key) {
  using namespace KeyBindingManager;
  // Two separate tests: if both actions share a key, both are carried out.
  if (key == GetKeyCodeString(Actions::ToggleFlagStick)) ToggleFlagstick();
  if (key == GetKeyCodeString(Actions::OpenChat)) OpenChat();
}

// An open chat blocks the keys, so that typing a message doesn't move the flagstick.
bool HUDCommand::TakesKeys() const {
  const MPChatCommand* chat = MPChatCommand::Running();
  return HasScreen() && !IsInputLocked() && !(chat && chat->IsChatOpen());
}

void HUDCommand::ToggleFlagstick() {
  if (!hudPanel->FollowsShot() || !GameLogic::IsLocalPlayerActive() || !TakesKeys()) return;
  // The flag is flipped before NotifyChanges, so that listeners read the new value.
  ShotParameters& shot = GameLogic::ActiveShot();
  shot.isFlagstickVisible = !shot.isFlagstickVisible;
  shot.NotifyChanges(ShotParameters::EventFlags::FlagToggle);
}

void HUDCommand::ShowBoosts() {
  if (boostPanel || !BoostRemainingTimePanel::HasEntries()) return;  // two touches at once would open two panels
  boostPanel = Own(CreateBoostRemainingTimePanel());
  boostPanel->Init();
}

// The option goes off together with the panel, so this is a lasting choice and not a single close.
void HUDCommand::CloseShotPanel() {
  shotPanel->Activate(false);
  OptionsLogic::Options().shotDisplayEnabled.Set(false);
  Message(StringTable::GetString("Hud.FiguresOff"));
}

// TakesKeys is false while the chat is open, so this key can open the chat but not close it.
void HUDCommand::OpenChat() {
  if (MPChatCommand* chat = MPChatCommand::Running(); chat && TakesKeys()) chat->OnPanelInteraction();
}

// ---- Other screens

Routine HUDCommand::RunInFront(Ref<BaseCommand> screen, InFront::Takes takes) {
  // The caller hands over a screen that is already created, so a refused screen has to be
  // destroyed here. Only screens that take everything need the time check.
  if (takes == InFront::Takes::All && !ScreensInFront::HasTimeForPage()) {
    screen->Destroy();
    co_return Message(StringTable::GetString("Hud.ShotFirst"));
  }
  // place and below act through their lifetime: both last until the screen has finished, then
  // below is destroyed first and place after it.
  const InFront place(this, screen, takes);
  // With Takes::Play the two HUD panels become null in the list and stay uncovered; the shot panel
  // and the putt message are covered either way.
  const auto board = [takes](BasePanel* panel) { return takes == InFront::Takes::Play ? nullptr : panel; };
  const Covered below{shotPanel, puttMessagePanel, board(hudPanel), board(mpHudPanel)};
  co_await Call(screen);
}

void HUDCommand::OnScreenOpened() { invitations->DropBanner(); }
void HUDCommand::OnScreensClosed() {
  click->PopAll();  // keys that were meant for the screen in front
  ShowPanels();
}

// isLeaving is set first, so HasScreen is already false for whoever reacts: waiting clicks are
// dropped and a resume no longer shows the panels. The notification comes last, because the parent
// may end the HUD in answer.
void HUDCommand::Leave(Notification how) {
  isLeaving = true;
  HidePanels();
  onNotify.Raise(how);
}

void HUDCommand::DisablePanels(bool showsLeft, bool showsRight) {
  hudPanel->ToggleSpecificPanelSection(showsLeft, showsRight);
}

// Takes over the profile even when it can't be shown, and then destroys it. Otherwise the screen
// runs in a routine of its own, so the caller doesn't wait.
void HUDCommand::ShowProfile(Ref<ShowProfileCommand> profile) {
  if (!HasScreen()) return profile->Destroy();
  showProfileCommand = profile;
  profile->showResumeTimer = true;
  CourseCoverPanel::ShowBehind(*profile);
  StartRoutine(RunInFront(profile));
}

void HUDCommand::ShowNotebook() { StartRoutine(RunInFront(NotebookCommand::Create(this))); }

void HUDCommand::CloseInvitationNotification() { invitations->CloseNotice(); }
