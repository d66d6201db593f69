/*
 * Turns clicks, keys and the scroll wheel into actions while a shot is set up. NextClick waits for
 * one name, and HandleClick routes it to a chooser, an offer or a putting aid. One chooser at a
 * time is kept in `chooser`: OpenChooser disables the panel's buttons and makes the swing source
 * give way, and OnChooserComplete undoes both. The offers for balls and for the slow boost have
 * members of their own, since they can be open without a chooser.
 */
#include <algorithm>

#include "core/settings/KeyBindingManager.h"
#include "engine/data/Text.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/controls/Button.h"
#include "play/aim/SwingSource.h"
#include "play/aim/aimer/AimGridController.h"
#include "play/aim/choice/ClubSelectionCommand.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/choice/SpinSettingsCommand.h"
#include "play/aim/choice/SwingTypeCommand.h"
#include "play/aim/green/PuttViewCommand.h"
#include "play/aim/meter/PuttGuide.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/putt/PreviewShotCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/shot/offers/MulliganCommand.h"
#include "play/shot/setup/SetupShotCommand.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/balls/PurchaseBallCommand.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"
#include "shop/gear/boosts/PurchaseSlowBoostCommand.h"
#include "shop/gear/boosts/PurchaseSlowBoostPanel.h"
#include "social/chat/MPChatCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/rules/ShotDefaults.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTEMode.h"
#include "tutorial/training/tips/FTEReverseCamCommand.h"
#include "ui/ClickListener.h"
#include "venue/VelMoraLogic.h"

namespace {
// The putting aids have a button for either side of the screen.
bool IsOnEitherSide(const std::string& name, const std::string& button) {
  return name == button + "Left" || name == button + "Right";
}
// Keys arrive through the same listener as buttons, named by their key code, so the name is
// compared with the code bound to the action.
bool IsKeyOf(const std::string& name, KeyBindingManager::Actions action) {
  return name == KeyBindingManager::GetKeyCodeString(action);
}
// A null command casts to null, so having no chooser counts as not showing the spin settings.
bool IsSpinSettings(BaseCommand* command) { return dynamic_cast<SpinSettingsCommand*>(command); }
}  // namespace

RoutineOf<std::string> SetupShotCommand::NextClick() {
  Listen();
  if (AreButtonsHeldBack()) {
    setupShotPanel->HoldButtonsBack(true);
    while (AreButtonsHeldBack()) co_await NextFrame();
    setupShotPanel->HoldButtonsBack(false);
    setupShotPanel->EnableBuyBoost();
    // Drops what was clicked during the hold; otherwise it would be handled as soon as the buttons
    // return.
    clickListener->PopAll();
  }
  co_await clickListener;
  co_return clickListener->Pop()->name;
}

// A fresh listener for each click, so that those which came while the last was handled don't count.
void SetupShotCommand::Listen() {
  if (clickListener) clickListener->DetachAll();
  clickListener = setupShotPanel->CreateSetupShotListener(false);
}

// A tip during a round changes the tutorial's mode too, but makes no lesson of it.
bool SetupShotCommand::AreButtonsHeldBack() const {
  return IsInputLocked() || (setupShotPanel->isFTE && *GameLogic::fteStarterClubs);
}

// Clicks count in the Normal state; in Phigolf mode they also count in SwingMeterActive.
// PracticeSwing is refused in both cases, and an input lock or the wait for a VelMora game
// overrules everything.
bool SetupShotCommand::TakesClicks() const {
  const bool isSensorArmed = state == State::SwingMeterActive && SwingDeviceManager::IsPhigolfMode();
  return !IsInputLocked() && !VelMoraLogic::IsWaitingForGame() && (state == State::Normal || isSensorArmed);
}

// Takes the name by value because this is a coroutine: its frame keeps its own copy while it waits
// for the putt preview, where a reference could be left dangling.
Routine SetupShotCommand::HandleClick(std::string name) {
  using KeyBindingManager::Actions;
  // The offer's own button is exempt: closing the offer here would make ToggleSlowBoost find none
  // and open it again instead of closing it.
  if (name != "BuySlowBoostButton") CloseSlowBoostPanel();
  if (name == "ButtonClubSelection" || name == "ButtonPutterSelection" || IsKeyOf(name, Actions::ToggleClubSelection)) {
    ToggleChooser<ClubSelectionCommand>();
  } else if (setupShotPanel->isFTE) {
    co_return;  // a lesson lets the player choose the club, and nothing else
  } else if (name == "ButtonSwingType" || IsKeyOf(name, Actions::ToggleShotType)) {
    ToggleChooser<SwingTypeCommand>();
  } else if (name == "ButtonSpinControl") {
    OpenSpinSettings();
  } else if (IsOnEitherSide(name, "ButtonPuttPreview")) {
    co_await PreviewPutt();
  } else if (name == "BuyAgainButton") {
    // An offer that OpenChooser has hidden still exists and is only shown again; a new one is
    // created only if there is none.
    purchaseBallCommand ? purchaseBallCommand->SetVisible(true) : OfferBalls(BallPurchaseNotification::Purchase);
  } else if (name == "BuySlowBoostButton") {
    ToggleSlowBoost();
  } else {
    HandleAidClick(name);
  }
}

void SetupShotCommand::OfferBalls(BallPurchaseNotification notification) {
  purchaseBallCommand = PurchaseBallCommand::Create(this, notification, setupShotPanel->purchaseBallPanel);
  purchaseBallCommand->onComplete.Add(this, &SetupShotCommand::OnPurchaseBallComplete);
  purchaseBallCommand->Run();
}

void SetupShotCommand::OnPurchaseBallComplete(BaseCommand*) {
  setupShotPanel->purchasePremiumButton->gameObject->Parent()->SetActive(false);
  std::exchange(purchaseBallCommand, nullptr)->Destroy();
}

void SetupShotCommand::HandleAidClick(const std::string& name) {
  if (IsOnEitherSide(name, "ButtonArrow")) {
    ClubLogic::PuttStrength(name == "ButtonArrowRight");
  } else if (IsOnEitherSide(name, "ButtonPuttGreenPreview")) {
    ToggleGreenView();
  } else if (IsOnEitherSide(name, "ButtonPause")) {
    SwingMeterLogic::SwingMeterPuttViewTogglePause();
  } else if (IsOnEitherSide(name, "ButtonPipsHorizontal") || IsOnEitherSide(name, "ButtonPipsVertical")) {
    TogglePips(name);
  }
}

// The button that was pressed makes way for the one of the other direction, on the same side.
void SetupShotCommand::TogglePips(const std::string& pressed) {
  const bool wasHorizontal = pressed.starts_with("ButtonPipsHorizontal");
  // Only the direction is replaced, so the side survives: ButtonPipsHorizontalLeft gives
  // ButtonPipsVerticalLeft.
  const std::string other =
      wasHorizontal ? ReplaceAll(pressed, "Horizontal", "Vertical") : ReplaceAll(pressed, "Vertical", "Horizontal");
  setupShotPanel->gameObject->FindByName(pressed)->SetActive(false);
  setupShotPanel->gameObject->FindByName(other)->SetActive(true);
  ShotScene::Objects().aimGridController->TogglePipDirection();
}

Routine SetupShotCommand::PreviewPutt() {
  setupShotPanel->HidePuttPreview(true);
  previewShotCommand = PreviewShotCommand::Create(this);
  co_await Call(previewShotCommand);
}

void SetupShotCommand::ToggleGreenView() {
  if (previewPuttCommand) return SwingMeterLogic::SwingMeterPuttViewTerminate();
  previewPuttCommand = PuttViewCommand::Create(this);
  previewPuttCommand->minimapCommand = miniMapCommand;
  previewPuttCommand->RunAndDestroy();
}

void SetupShotCommand::ToggleSlowBoost() {
  if (state != State::Normal) return;
  if (slowBoostCommand) {
    setupShotPanel->closeSound->Play();
    return CloseSlowBoostPanel();
  }
  CompleteChooser();
  setupShotPanel->openSound->Play();
  const auto offer = PurchaseSlowBoostCommand::Create(this);
  offer->slowBoostPanel = setupShotPanel->purchaseSlowBoostPanel;
  offer->onComplete.Add(this, [this](BaseCommand*) { CloseSlowBoostPanel(); });
  // Stored before Run, so that a completion during Run already finds the offer to close.
  slowBoostCommand = offer;
  offer->Run();
}

// Does nothing without an open offer. The member is emptied before Destroy, so a nested call from
// the offer's completion finds null and doesn't destroy it twice.
void SetupShotCommand::CloseSlowBoostPanel() {
  if (const Ref<BaseCommand> offer = std::exchange(slowBoostCommand, nullptr)) offer->Destroy();
}

void SetupShotCommand::ScrollThroughClubs(ApplicationEventManager::ScrollWheelDirection direction) {
  if (!GameLogic::HasGameSession() || !GetShotPanelVisibility() || state != State::Normal) return;
  const int step = int(direction);
  ShotParameters& shot = GameLogic::ActiveShot();
  if (shot.swingType == SwingType::Putt) return ClubLogic::PuttStrength(step > 0);

  std::vector<ClubItem> clubs = ClubLogic::FilterClubsBasedOnSwingType();
  if (clubs.empty()) return;
  const auto reach = [&](const ClubItem& club) {
    const auto def = EquipmentDefRepository::Find<ClubDef>(club.id);
    // Clubs without a definition have no distance; an empty optional compares less than any value,
    // so they end up last in the descending order.
    return def ? def->clubDistances.GetMaxDistance(NameOf(shot.swingType)) : std::nullopt;
  };
  std::ranges::sort(clubs, std::greater(), reach);
  const auto current = std::ranges::find(clubs, shot.clubId, &ClubItem::id);
  // Wraps around at both ends. With 5 clubs, index 4 and a step of 1 give 5, which selects the
  // front; index 0 and a step of -1 give -1, which selects the back. A current club that isn't in
  // the list counts as -1, so a step of 1 selects the front, the club with the longest reach.
  const auto next = (current == clubs.end() ? -1 : current - clubs.begin()) + step;
  shot.clubId = (next < 0 ? clubs.back() : next >= std::ssize(clubs) ? clubs.front() : clubs[next]).id;
  shot.NotifyChanges(ShotParameters::EventFlags::ClubId);
}

void SetupShotCommand::DisablePowerbandTip() {
  if (!swingMeterCommand || !PlayerLogic::ShouldDisplayPuttingTooltip()) return;
  if (reverseCamCommand) reverseCamCommand->SetFteComplete();
  swingMeterCommand->swingMeterPanel->putts->CalculatePuttPowerBand(true);
}

template <class Chooser>
void SetupShotCommand::ToggleChooser() {
  if (chatCommand && chatCommand->IsChatOpen()) return;
  if (dynamic_cast<Chooser*>(static_cast<BaseCommand*>(chooser))) return CompleteChooser();
  DisablePowerbandTip();
  OpenChooser(Chooser::Create(this));
}

void SetupShotCommand::OpenSpinSettings() {
  if (IsSpinSettings(chooser)) return;
  setupShotPanel->ActivateBallDimmer(true);
  // Locking before OpenChooser works because the check above rules out open spin settings: the
  // DestroyChooser call in OpenChooser can then only meet another type, and doesn't unlock the
  // mulligan again.
  if (mulliganCommand) mulliganCommand->LockInput();
  OpenChooser(SpinSettingsCommand::Create(this, setupShotPanel->purchaseBallPanel));
}

// Replaces the current chooser without completing it, so OnChooserComplete doesn't enable the
// buttons between the two.
void SetupShotCommand::OpenChooser(const Ref<BaseCommand>& command) {
  DestroyChooser();
  setupShotPanel->EnableButtons(false);
  if (purchaseBallCommand) purchaseBallCommand->SetVisible(false);
  swingSource->MakeWay(true);
  chooser = command;
  command->onComplete.Add(this, &SetupShotCommand::OnChooserComplete);
  command->Run();
}

void SetupShotCommand::CompleteChooser() {
  // Only asks for the exit; the clean-up follows in OnChooserComplete.
  if (chooser) chooser->Exit();
}

void SetupShotCommand::OnChooserComplete(BaseCommand*) {
  swingSource->MakeWay(false);
  DestroyChooser();
  setupShotPanel->EnableBuyBoost();
  setupShotPanel->EnableButtons(true);
}

// However the spin settings end, what they have dimmed and locked comes back.
void SetupShotCommand::DestroyChooser() {
  const Ref<BaseCommand> command = std::exchange(chooser, nullptr);
  if (!command) return;
  if (IsSpinSettings(command)) {
    setupShotPanel->ActivateBallDimmer(false);
    setupShotPanel->UpdateEffectDisplay();
    if (mulliganCommand) mulliganCommand->UnlockInput();
  }
  // Unsubscribes first, so that destroying the command can't call OnChooserComplete while
  // OpenChooser is putting another one in its place.
  command->onComplete.RemoveAll(this);
  command->Destroy();
}
