#include "play/hud/HUDCommand.h"

#include "core/settings/KeyBindingManager.h"
#include "core/strings/StringTable.h"
#include "engine/object/Waits.h"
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
#include "play/world/HoleSession.h"
#include "play/world/objects/RenderObjectController.h"
#include "player/profile/ProfileButtonInfo.h"
#include "player/profile/ShowProfileCommand.h"
#include "shop/gear/boosts/BoostRemainingTimePanel.h"
#include "social/Message.h"
#include "social/chat/MPChatCommand.h"
#include "social/friends/FriendsCommand.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerHoleSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"

bool HUDCommand::IsInSubView() {
  const HUDCommand* hud = *instance;
  return hud && (hud->menu->IsOpen() || hud->showProfileCommand);
}

void HUDCommand::Created() {
  click = New<ClickListener>();
  menu = gameObject->Add<HUDMenu>();
}

Routine HUDCommand::RunInternal() {
  *instance = this;
  Subscribe();
  CreatePanels();
  if (GameLogic::IsSkins()) SkinsPreHoleCommand::Create(this)->RunAndDestroy();

  for (;;) {
    co_await click;
    const Ref<GameObject> clicked = click->Pop();
    if (!IsInputLocked()) co_await HandleClick(clicked);
  }
}

void HUDCommand::Subscribe() {
  PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(this, [this](Player&) {
    if (mpHudPanel) mpHudPanel->SetupNotebook();
  });
  OptionsLogic::OnShotDisplayOptionChange->Add(
      this, [this] { shotPanel->Activate(OptionsLogic::Options().shotDisplayEnabled.Get()); });
}

void HUDCommand::CreatePanels() {
  hudPanel = Own(CreateHUDPanel());
  hudPanel->Init();
  hudPanel->ShowFullHud(GameLogic::IsMultiplayer());
  click->Append(hudPanel->CreateClickListener());
  hudPanel->ShareBuffsWith(click);
  menu->Begin(this, hudPanel);
  invitations = gameObject->Add<HUDInvitations>();
  invitations->Begin(this, hudPanel->invitationNotice);
  if (GameLogic::IsVelMoraGame()) {
    venue = gameObject->Add<VenueHUD>();
    venue->Begin(this, hudPanel->venue);
  }

  shotPanel = Own(CreateShotDisplayPanel());
  click->Append(shotPanel->CreateClickListener());
  if (chatCommand) shotPanel->OffsetAnchorForChat();

  if (!GameLogic::IsMultiplayer()) return;
  mpHudPanel = GameLogic::IsCoinGame() ? Ref<MPHUDPanel>(Own(CreateMPCoinGameHUDPanel()))
                                       : Ref<MPHUDPanel>(Own(CreateGameModeHUDPanel()));
  mpHudPanel->Init();
  click->Append(mpHudPanel->CreateClickListener());
}

// ---- Its panels

bool HUDCommand::ShowsShotPanel() const {
  const GameSession& game = GameLogic::Game();
  return shotPanel && GameLogic::ShouldDisplayShotPanel() && !game.ActiveHoleSession()->isComplete &&
         game.ActivePlayerHoleSession().GetLastShotResult();
}

void HUDCommand::SetPanelsVisible(bool isVisible) {
  PanelLogic::SetPanelVisibility(hudPanel, isVisible);
  PanelLogic::SetPanelVisibility(mpHudPanel, isVisible);
  if (ShowsShotPanel()) shotPanel->HideShotPanel(!isVisible);
  if (hudPanel && GameLogic::Round().hasPutter) hudPanel->SetGreenSpeed(isVisible);
}

void HUDCommand::HidePanels() { SetPanelsVisible(false); }

void HUDCommand::ShowPanels() {
  SetPanelsVisible(true);
  if (venue) venue->ShowPanels();
}

Routine HUDCommand::ShowPanelsAtEndOfFrame() {
  co_await EndOfFrame();
  if (!keepHidden) ShowPanels();
}

void HUDCommand::OnSuspend() { StartRoutine(HideForSuspension()); }

Routine HUDCommand::HideForSuspension() {
  co_await EndOfFrame();
  HidePanels();
  invitations->HoldBanner(true);
}

void HUDCommand::OnResume() { StartRoutine(ShowAfterSuspension()); }

Routine HUDCommand::ShowAfterSuspension() {
  co_await ShowPanelsAtEndOfFrame();
  invitations->HoldBanner(false);
}

void HUDCommand::ApplicationPaused(bool) { OnResume(); }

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
}

void HUDCommand::EndShotSetup() {
  if (GameLogic::HasShotTimer()) MultiplayerClockActive(false);
  if (hudPanel) hudPanel->EndShotSetup();
  if (mpHudPanel) mpHudPanel->EndShotSetup();
}

void HUDCommand::MultiplayerClockActive(bool active) {
  if (GameLogic::HasShotTimer() && hudPanel) {
    active ? hudPanel->notices->BeginShotTimer() : hudPanel->notices->EndShotTimer();
  } else if (mpHudPanel) {
    mpHudPanel->MultiplayerClockActive(active);
  }
  if (!active) ClearPreviewPuttMessage();
}

void HUDCommand::StartCCEventTimer() { hudPanel->notices->BeginCCEventTimer(); }

void HUDCommand::DisplayPreviewPuttMessage() {
  ClearPreviewPuttMessage();
  puttMessagePanel = Own(CreatePuttPreviewMessagePanel());
  if (hudPanel->ShouldHideWhiteBanner()) puttMessagePanel->ShiftUp();
}

void HUDCommand::ClearPreviewPuttMessage() { PanelLogic::DestroyPanel(std::exchange(puttMessagePanel, nullptr)); }

void HUDCommand::AssignSwingMeterButtonToPuttPreview(GameObject* swingButton) {
  if (!puttMessagePanel) return;
  puttMessagePanel->SetPointerObjects(RenderObjectController::Instance()->aimPanel->gameObject, swingButton);
}

// ---- Clicks and keys

Routine HUDCommand::HandleClick(Ref<GameObject> clicked) {
  const std::string name = clicked->name;
  if (name == "ButtonMenu") {
    co_await OpenLeftMenu();
  } else if (name == "NotebookButton") {
    co_await RunInPlaceOfPanels(NotebookCommand::Create(this));
  } else if (name == "ButtonFlagstick") {
    ToggleFlagstick();
  } else if (name == "FriendsButton") {
    if (!friendsCommand) RunSubCommand(friendsCommand = FriendsCommand::Create(this));
  } else if (name == "InvitesButton") {
    invitations->OpenList();
  } else if (name == "MPNotification_Button_Close") {
    invitations->DismissNotice();
  } else if (name == "ButtonPowerUp") {
    Own(CreateBoostRemainingTimePanel())->Init();
  } else if (name == "Button_CloseShotPanel") {
    CloseShotPanel();
  } else if (const auto* profile = clicked->Find<ProfileButtonInfo>(); profile && !profile->userId.empty()) {
    ShowProfile(profile->userId);
  } else if (!venue || !venue->HandleClick(name)) {
    HandleKey(name);
  }
}

void HUDCommand::HandleKey(const std::string& key) {
  using namespace KeyBindingManager;
  if (key == GetKeyCodeString(Actions::ToggleFlagStick)) ToggleFlagstick();
  if (key == GetKeyCodeString(Actions::OpenChat)) OpenChat();
}

bool HUDCommand::TakesKeys() const {
  return !menu->IsOpen() && !IsInputLocked() && !(chatCommand && chatCommand->IsChatOpen());
}

void HUDCommand::ToggleFlagstick() {
  if (!GameLogic::IsLocalPlayerActive() || !TakesKeys()) return;
  ShotParameters& shot = GameLogic::ActiveShot();
  shot.isFlagstickVisible = !shot.isFlagstickVisible;
  shot.NotifyChanges(ShotParameters::EventFlags::FlagToggle);
}

void HUDCommand::CloseShotPanel() {
  shotPanel->HideShotPanel(true);
  OptionsLogic::Options().shotDisplayEnabled.Set(false);
  Message(StringTable::GetString("Hud.FiguresOff"));
}

void HUDCommand::SetChatCommand(MPChatCommand* chat) {
  if (OptionsLogic::Options().chatEnabled.Get()) {
    chatCommand = chat;
    click->AttachKey(KeyBindingManager::GetKeyCodeString(KeyBindingManager::Actions::OpenChat));
  }
  if (chatCommand && shotPanel) shotPanel->OffsetAnchorForChat();
}

void HUDCommand::OpenChat() {
  if (chatCommand && TakesKeys()) chatCommand->OnPanelInteraction();
}

bool HUDCommand::OnDeviceBack() {
  if (menu->IsAsking() || menu->IsOpen() || IsSuspended()) return true;
  if (chatCommand && chatCommand->HandleChat()) {
    chatCommand->OnPanelInteraction();
  } else {
    StartRoutine(OpenLeftMenu());
  }
  return false;
}

// ---- Other screens

Routine HUDCommand::OpenLeftMenu() {
  if (menu->IsOpen()) {
    menu->Close();
    co_return;
  }
  if (ShowsShotPanel()) shotPanel->HideShotPanel(true);
  invitations->DropBanner();
  co_await menu->Open();
}

void HUDCommand::TakeScreen() {
  if (!menu->MakeWay()) onNotify.Raise(Notification::Activated);
}

void HUDCommand::GiveScreenBack() {
  onNotify.Raise(Notification::Deactivated);
  StartRoutine(ShowPanelsAtEndOfFrame());
}

void HUDCommand::DisablePanels(bool showsLeft, bool showsRight) {
  hudPanel->ToggleSpecificPanelSection(showsLeft, showsRight);
}

void HUDCommand::RunSubCommand(BaseCommand* command) {
  TakeScreen();
  CourseCoverPanel::ShowBehind(*command);
  command->onComplete.Add(this, &HUDCommand::OnSubCommandComplete);
  command->Run();
}

void HUDCommand::OnSubCommandComplete(BaseCommand* command) {
  ShowPanels();
  command->Destroy();
  onNotify.Raise(Notification::Deactivated);
}

void HUDCommand::ShowProfile(const std::string& userId) {
  if (showProfileCommand) return;
  HidePanels();
  showProfileCommand = ShowProfileCommand::Create(this, userId);
  showProfileCommand->showResumeTimer = true;
  RunSubCommand(showProfileCommand);
}

void HUDCommand::ShowNotebook() { StartRoutine(RunInPlaceOfPanels(NotebookCommand::Create(this))); }

Routine HUDCommand::RunInPlaceOfPanels(Ref<BaseCommand> screen) {
  HidePanels();
  onNotify.Raise(Notification::Activated);
  co_await Call(screen);
  onNotify.Raise(Notification::Deactivated);
  ShowPanels();
}

void HUDCommand::CloseInvitationNotification() { invitations->CloseNotice(); }

MPChatCommand* HUDCommand::Chat() const { return chatCommand; }
