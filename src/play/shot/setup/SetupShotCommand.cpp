/*
 * Runs the set-up of one shot, from creating the swing source and the panel until the swing has
 * been taken. RunInternal builds these in order and then handles clicks in a loop that it doesn't
 * leave by itself; OnSwingTaken stops the loop and leads to Exit. Updates of the swing meter drive
 * `state`, on which clicks, the wheel and the aimer depend. Offers, choosers and green aids are
 * components of their own, to which HandleClick passes what concerns them. OnSuspend and OnResume
 * hide and restore the panels while another screen is in front.
 */
#include "play/shot/setup/SetupShotCommand.h"

#include <algorithm>

#include "core/app/ApplicationLogic.h"
#include "core/settings/KeyBindingManager.h"
#include "debug/panels/ShotDebug.h"
#include "engine/ui/Sprite.h"
#include "play/aim/SwingSource.h"
#include "play/aim/aimer/AimPanel.h"
#include "play/aim/choice/ClubSelectionCommand.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/choice/ShotHints.h"
#include "play/aim/choice/SwingTypeCommand.h"
#include "play/aim/meter/PuttGuide.h"
#include "play/aim/meter/SwingMeterCommand.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/aim/putt/PuttVisualizationCommand.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/ShotScene.h"
#include "play/shot/setup/GreenAids.h"
#include "play/shot/setup/ShotChoosers.h"
#include "play/shot/setup/ShotDefaults.h"
#include "play/shot/setup/ShotOffers.h"
#include "play/world/minimap/MinimapCommand.h"
#include "play/world/objects/ArrowGUI.h"
#include "play/world/objects/CourseTargets.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/balls/BallPurchaseNotification.h"
#include "shop/gear/boosts/PurchaseSlowBoostPanel.h"
#include "social/chat/MPChatCommand.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/game/GameLogic.h"
#include "state/game/session/GameSessionLogic.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerRules.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/FTEMode.h"
#include "tutorial/training/tips/FTEReverseCamCommand.h"
#include "ui/ClickListener.h"
#include "ui/PanelLogic.h"
#include "venue/VelMoraLogic.h"
#include "venue/play/VelmoraBallPromoCommand.h"
#include "venue/room/VenueRoom.h"

namespace {
bool IsKeyOf(const std::string& name, KeyBindingManager::Actions action) {
  return name == KeyBindingManager::GetKeyCodeString(action);
}

void ShowAimedTarget(bool isShown) {
  if (CourseTargets* targets = ShotScene::Objects().targets) targets->ShowAim(isShown);
}
}  // namespace

// The choosers need only the command and begin here. The offers and green aids also need the
// panel, so CreatePanel begins them.
void SetupShotCommand::Created() {
  offers = gameObject->Add<ShotOffers>();
  greenAids = gameObject->Add<GreenAids>();
  choosers = gameObject->Add<ShotChoosers>();
  choosers->Begin(this);
}

Routine SetupShotCommand::RunInternal() {
  *latest = this;
  // Comes first because CreatePanel anchors the slow boost to the swing meter and StartAids passes
  // the meter on.
  StartSwingSource();
  ShotScene::FindAimPanel()->onPressed.Add(this, &SetupShotCommand::OnAimerPressed);
  if constexpr (ApplicationLogic::isDebugClient) ShotDebug::AddTo(*this);
  CreatePanel();
  StartAids();
  GameLogic::ActiveSession().swingMeterParameters->onUpdate.Add(this, &SetupShotCommand::OnSwingMeterUpdate);
  ApplicationEventManager::onScrollWheel->Add(this, &SetupShotCommand::ScrollThroughClubs);

  for (;;) {
    const std::string clicked = co_await NextClick();
    // Checked only now, because the state or the lock may have changed during the wait; a refused
    // click is dropped.
    if (TakesClicks()) HandleClick(clicked);
  }
}

void SetupShotCommand::StartSwingSource() {
  swingSource = SwingSource::CreateForDevice(this);
  // Null unless the source is a swing meter, so code that also runs with a measuring device has to
  // check it.
  swingMeterCommand = Ref<SwingMeterCommand>(dynamic_cast<SwingMeterCommand*>(&*swingSource));
  swingSource->onComplete.Add(this, &SetupShotCommand::OnSwingTaken);
  swingSource->Run();
}

void SetupShotCommand::CreatePanel() {
  setupShotPanel = Own(SwingDeviceManager::IsPhigolfMode() ? CreatePhigolfSetupShotPanel() : CreateSetupShotPanel());
  setupShotPanel->isFTE = FTEStatusManager::IsFTE();
  if (swingMeterCommand) {
    setupShotPanel->SetSlowBoostAnchor(swingMeterCommand->swingMeterPanel->display->centerline->gameObject);
  }
  offers->Begin(this, setupShotPanel);
  greenAids->Begin(this, setupShotPanel, miniMapCommand);
  const auto due = GameLogic::ShouldShowPurchaseBall();
  if (due != BallPurchaseNotification::None) offers->OfferBalls(due);
  if (FTEStatusManager::IsFTE()) setupShotPanel->purchaseSlowBoostPanel->Activate(false);
}

void SetupShotCommand::StartAids() {
  if (GameLogic::IsVelMoraGame()) {
    VenueRoom::onRoomNotify->Add(this, &SetupShotCommand::VelmoraRoomNotification);
    VelmoraRoomNotification(VelMoraLogic::IsGameActive() ? VenueRoomNotification::Active
                                                         : VenueRoomNotification::Pending);
    if (VelMoraLogic::IsOn15thShot()) {
      const auto promotion = VelmoraBallPromoCommand::Create(this);
      promotion->OnAnimationComplete.Add(this, [this] { setupShotPanel->ActivateVelmoraPromoGlow(); });
      promotion->Run();
    }
  }
  UpdateAimer();
  if (GameSessionLogic::ActiveHoleIsOnGreen() && FTELogic::ShowPuttTips() && !FTEStatusManager::IsFTE()) {
    reverseCamCommand =
        FTEReverseCamCommand::Create(this, miniMapCommand, swingMeterCommand, ShotScene::FindAimPanel());
    reverseCamCommand->Run();
  }
  if (GameLogic::PuttVisualizationEnabled()) {
    puttVisualizationCommand =
        PuttVisualizationCommand::Create(this, GameLogic::ActiveGameSession(), GameLogic::Game().ActiveHoleSession(),
                                         GameLogic::ActiveSession().shotParameters);
    puttVisualizationCommand->Run();
  }
}

// Pending and Active keep the panel and switch it between hidden and shown, while UpdateAimer asks
// VelMoraLogic whether aiming is allowed. After the game the panel and the aimer are deactivated
// altogether. Other notices change nothing.
void SetupShotCommand::VelmoraRoomNotification(VenueRoomNotification notice) {
  using enum VenueRoomNotification;
  if (notice == Pending || notice == Active) {
    UpdateAimer();
    setupShotPanel->Hide(notice == Pending);
  } else if (notice == GameComplete || notice == WaitingForNextGame) {
    ShowAimedTarget(false);
    SetupShotPanelVisibility(false);
    AimerVisibility(false);
  }
}

// Follows the panel's visibility each frame, so whoever hides or shows the panel needn't tell the
// arrow.
void SetupShotCommand::Update() {
  const RenderObjectController* objects = RenderObjectController::Instance();
  if (objects && objects->arrowGui) objects->arrowGui->shouldUseAlternateMargin = !GetShotPanelVisibility();
}

// One update can carry several flags. They are tested in this order, so a later one wins: Active
// together with Inactive leaves the state at Normal. The aimer is updated after the state, because
// UpdateAimer reads it.
void SetupShotCommand::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  if (flags & SwingMeterParameters::Active) state = State::SwingMeterActive;
  if (flags & SwingMeterParameters::PracticeSwingStart) state = State::PracticeSwing;
  if (flags & SwingMeterParameters::PracticeSwingComplete) {
    state = State::Normal;
    CountPracticeSwing();
  }
  if (flags & SwingMeterParameters::Inactive) state = State::Normal;
  if (flags & (SwingMeterParameters::Active | SwingMeterParameters::Inactive)) UpdateAimer();
  if (flags & SwingMeterParameters::SwingFactor) setupShotPanel->EnableBuyBoost();
  offers->CloseSlowBoostPanel();
}

// When the meter has run out twice, a hint says that it has to be tapped.
void SetupShotCommand::CountPracticeSwing() {
  // The counter starts at 1: the first run-out makes it 2, the second shows the hint. It then
  // stays at 2, so each later run-out shows the hint again. In a lesson it counts on to 3 and
  // beyond, past the value that shows the hint.
  if (practiceSwingCounter == 2 && !FTEStatusManager::IsFTE()) {
    setupShotPanel->hints->ActivateTapHere(swingMeterCommand->swingMeterPanel);
  } else {
    ++practiceSwingCounter;
  }
}

void SetupShotCommand::OnAimerPressed(bool isPressed) {
  onAimer.Raise(isPressed);
  // Locks the swing meter only while the aimer is held. `aiming` is separate from `sourceLock`, so
  // the two reasons for locking are kept apart.
  LockWhile(isPressed, aiming, {swingMeterCommand});
}

// The only place that decides whether the player can aim: not during a swing, nor while the input is locked.
void SetupShotCommand::UpdateAimer() {
  const bool answers = state == State::Normal && !IsInputLocked() && !VelMoraLogic::IsWaitingForGame();
  if (AimPanel* aimer = ShotScene::FindAimPanel()) aimer->EnableAimer(answers);
  ShowAimedTarget(answers);
}

// Locks the source of the swing, be it a meter or a device. The aimer is updated on locking and on
// unlocking, because its answer depends on the lock.
void SetupShotCommand::SetLockInputInternal(bool isLocked) {
  LockWhile(isLocked, sourceLock, {swingSource});
  UpdateAimer();
}

void SetupShotCommand::OnSwingTaken(BaseCommand*) {
  offers->HideBalls();
  // Ends the click loop of RunInternal. This must happen before the next StartRoutine, or the wait
  // started there would be stopped as well.
  StopRoutines();
  if (clickListener) clickListener->DetachAll();
  StartRoutine(WaitForPuttingViewToComplete());
}

Routine SetupShotCommand::WaitForPuttingViewToComplete() {
  // Terminating only requests the end of the view, so the loop below polls each frame until it has
  // closed; only then does the command exit. Without the view, Exit follows at once.
  if (GameLogic::IsInAdvancedPuttingView()) SwingMeterLogic::SwingMeterPuttViewTerminate();
  while (GameLogic::IsInAdvancedPuttingView()) co_await NextFrame();
  Exit();
}

void SetupShotCommand::OnExit() {
  ApplicationEventManager::onScrollWheel->RemoveAll(this);  // the wheel must not change the club after the swing
  if (puttVisualizationCommand && puttVisualizationCommand->IsRunning()) puttVisualizationCommand->Exit();
}

bool SetupShotCommand::GetShotPanelVisibility() const {
  // Also false as long as there is no panel, so callers such as Update needn't check for it.
  return setupShotPanel && setupShotPanel->gameObject->IsActive();
}

void SetupShotCommand::SetupShotPanelVisibility(bool isVisible) {
  if (setupShotPanel) setupShotPanel->Activate(isVisible);
}

void SetupShotCommand::AimerVisibility(bool isVisible) {
  if (AimPanel* aimer = ShotScene::FindAimPanel()) aimer->Activate(isVisible);
}

void SetupShotCommand::EnableCameraZoom() {
  if (setupShotPanel) setupShotPanel->EnableButtons(true);
}

void SetupShotCommand::UpdateSwingPanel() {
  offers->CloseSlowBoostPanel();
  if (!swingMeterCommand) return;
  if (OptionsLogic::Options().puttingPowerEnabled.Get()) {
    swingMeterCommand->swingMeterPanel->putts->CalculatePuttPowerBand(false);
  } else {
    DisablePowerbandTip();
  }
}

// Changes only what is shown; the member `state` keeps following the swing meter. The other three
// values are ignored. Needs the panel and the swing source, so it must not be called before
// RunInternal has created them.
void SetupShotCommand::SetState(State newState) {
  if (newState != State::ResolvingShot && newState != State::WaitingForResolveShot) return;
  SetupShotPanelVisibility(newState == State::ResolvingShot);
  swingSource->SetVisible(newState == State::ResolvingShot);
  setupShotPanel->purchaseSlowBoostPanel->Activate(false);
  offers->CloseSlowBoostPanel();
}

// Both fades run side by side: the source's routine is started without waiting for it, and the
// method ends after the same duration.
Routine SetupShotCommand::HidePanel(float duration) {
  PanelLogic::FadeOut(*setupShotPanel, duration);
  StartRoutine(swingSource->HidePanel(duration));
  co_await Seconds(duration);
}

void SetupShotCommand::OnSuspend() {
  // While a VelMora game is awaited, the room notifications decide what is shown. The same test in
  // OnResume keeps it from bringing back what they have hidden.
  if (VelMoraLogic::IsWaitingForGame()) return;
  ShowAimedTarget(false);
  SetupShotPanelVisibility(false);
  AimerVisibility(false);
  SuspendMany({swingSource});
  greenAids->Suspend();
  choosers->Drop();
  offers->CloseSlowBoostPanel();
}

void SetupShotCommand::OnResume() {
  if (VelMoraLogic::IsWaitingForGame()) return;
  ShowAimedTarget(true);
  SetupShotPanelVisibility(true);
  AimerVisibility(true);
  ResumeMany({swingSource});
  if (swingMeterCommand) swingMeterCommand->SwingMeterLock(false);
  setupShotPanel->purchaseSlowBoostPanel->Reset();
  if (FTEStatusManager::CurrentMode() != FTEStatusManager::FTEMode::Driving) setupShotPanel->EnableButtons(true);
  greenAids->Resume();
  if (clickListener) clickListener->PopAll();  // keys that were meant for the screen in front
}

void SetupShotCommand::Destroyed() {
  if (clickListener) clickListener->DetachAll();
  // After a mulligan the next set-up may already exist, and then owns the aimer.
  const bool hasSuccessor = *latest && *latest != this;
  if (hasSuccessor || GameLogic::IsVelMoraGame()) return;
  if (AimPanel* aimer = ShotScene::FindAimPanel()) aimer->EnableAimer(false);
}

// ---- Buttons and keys

template <class Chooser>
void SetupShotCommand::ToggleChooser() {
  if (MPChatCommand::CoversCourse()) return;
  if (choosers->Shows<Chooser>()) return choosers->Complete();
  DisablePowerbandTip();
  choosers->Open(Chooser::Create(this));
}

// Waits first until the buttons are released, then for a click, and returns the name of the button
// or key. The listener is created before the hold, so PopAll can drop what came in meanwhile.
RoutineOf<std::string> SetupShotCommand::NextClick() {
  Listen();
  if (AreButtonsHeldBack()) {
    setupShotPanel->HoldButtonsBack(true);
    while (AreButtonsHeldBack()) co_await NextFrame();
    setupShotPanel->HoldButtonsBack(false);
    setupShotPanel->EnableBuyBoost();
    clickListener->PopAll();
  }
  co_await clickListener;
  co_return clickListener->Pop()->name;
}

// Creates a new listener for each click, to ignore clicks that came while the last one was handled.
void SetupShotCommand::Listen() {
  if (clickListener) clickListener->DetachAll();
  clickListener = setupShotPanel->CreateSetupShotListener(false);
}

// Uses the panel's `isFTE`, because tips during a round change the tutorial's current mode, too.
bool SetupShotCommand::AreButtonsHeldBack() const {
  return IsInputLocked() || (setupShotPanel->isFTE && *GameLogic::fteStarterClubs);
}

// A device that measures the swing is armed while the meter is active, so in Phigolf mode clicks
// count then too. In other modes only Normal passes.
bool SetupShotCommand::TakesClicks() const {
  const bool isSensorArmed = state == State::SwingMeterActive && SwingDeviceManager::IsPhigolfMode();
  return !IsInputLocked() && !VelMoraLogic::IsWaitingForGame() && (state == State::Normal || isSensorArmed);
}

void SetupShotCommand::HandleClick(const std::string& name) {
  using KeyBindingManager::Actions;
  if (name != "BuySlowBoostButton") offers->CloseSlowBoostPanel();
  if (name == "ButtonClubSelection" || name == "ButtonPutterSelection" || IsKeyOf(name, Actions::ToggleClubSelection)) {
    ToggleChooser<ClubSelectionCommand>();
  } else if (setupShotPanel->isFTE) {
    return;  // a lesson lets the player choose the club, and nothing else
  } else if (name == "ButtonSwingType" || IsKeyOf(name, Actions::ToggleShotType)) {
    ToggleChooser<SwingTypeCommand>();
  } else if (name == "ButtonSpinControl") {
    choosers->OpenSpinSettings();
  } else if (IsKeyOf(name, Actions::ToggleAimerVisibility)) {
    const AimPanel* aimer = ShotScene::FindAimPanel();
    AimerVisibility(aimer && !aimer->gameObject->IsActive());
  } else if (name == "BuyAgainButton") {
    offers->ShowBalls();
  } else if (name == "BuySlowBoostButton") {
    if (state != State::Normal) return;
    choosers->Complete();
    offers->ToggleSlowBoost();
  } else if (name == "ButtonArrowLeft" || name == "ButtonArrowRight") {
    ClubLogic::PuttStrength(name == "ButtonArrowRight");
  } else {
    // Takes whatever is left; GreenAids ignores names that it doesn't know.
    greenAids->HandleClick(name);
  }
}

// The wheel doesn't pass through NextClick and TakesClicks, so it needs its own checks. For a putt
// it changes the strength, otherwise it steps through the clubs that fit the swing type, sorted by
// their reach.
void SetupShotCommand::ScrollThroughClubs(ApplicationEventManager::ScrollWheelDirection direction) {
  if (!GameLogic::HasGameSession() || !GetShotPanelVisibility() || state != State::Normal) return;
  const int step = int(direction);
  ShotParameters& shot = GameLogic::ActiveShot();
  if (shot.swingType == SwingType::Putt) return ClubLogic::PuttStrength(step > 0);

  std::vector<ClubItem> clubs = ClubLogic::FilterClubsBasedOnSwingType();
  if (clubs.empty()) return;
  const auto reach = [&](const ClubItem& club) {
    const auto def = EquipmentDefRepository::Find<ClubDef>(club.id);
    return def ? def->clubDistances.GetMaxDistance(NameOf(shot.swingType)) : std::nullopt;
  };
  std::ranges::sort(clubs, std::greater(), reach);
  const auto current = std::ranges::find(clubs, shot.clubId, &ClubItem::id);
  // The index is signed, so it can run past either end, where the next line wraps it. Of 3 clubs,
  // index 2 with a step of 1 gives 3 and selects the first. A club missing from the list counts as
  // -1: a step of -1 then gives -2 and selects the last.
  const auto next = (current == clubs.end() ? -1 : current - clubs.begin()) + step;
  shot.clubId = (next < 0 ? clubs.back() : next >= std::ssize(clubs) ? clubs.front() : clubs[next]).id;
  shot.NotifyChanges(ShotParameters::EventFlags::ClubId);
}

void SetupShotCommand::DisablePowerbandTip() {
  if (!swingMeterCommand || !PlayerLogic::ShouldDisplayPuttingTooltip()) return;
  if (reverseCamCommand) reverseCamCommand->SetFteComplete();
  swingMeterCommand->swingMeterPanel->putts->CalculatePuttPowerBand(true);
}
