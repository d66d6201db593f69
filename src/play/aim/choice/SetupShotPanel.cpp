#include "play/aim/choice/SetupShotPanel.h"

#include "core/settings/KeyBindingManager.h"
#include "core/strings/LocalizationLogic.h"
#include "core/strings/StringTable.h"
#include "engine/data/Text.h"
#include "engine/sound/SoundSource.h"
#include "engine/ui/Label.h"
#include "engine/ui/Screen.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/ProgressBar.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/touch/Collider.h"
#include "engine/ui/touch/PointerEvents.h"
#include "net/api/catalogue/GetAvailableInGameRequest.h"
#include "net/api/catalogue/GetItemReplacementRequest.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/aim/choice/BallDisplay.h"
#include "play/aim/choice/ClubDisplay.h"
#include "play/aim/choice/PuttingAids.h"
#include "play/aim/choice/ShotHints.h"
#include "play/aim/choice/WatchedPlayer.h"
#include "play/aim/meter/SwingMeterLogic.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/ShotParameters.h"
#include "play/shot/messages/ShotFeedbackEntry.h"
#include "play/shot/messages/ShotMessageLogic.h"
#include "play/texts/PanelLogicPlay.h"
#include "play/texts/UnitHelper.h"
#include "play/world/SurfaceDef.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/equipment/ClubDef.h"
#include "shop/equipment/ClubLogic.h"
#include "shop/equipment/EquipmentDefRepository.h"
#include "shop/equipment/balls/PurchaseBallPanel.h"
#include "shop/gear/boosts/PurchaseSlowBoostPanel.h"
#include "shop/store/TopShopLogic.h"
#include "state/devices/SwingDeviceManager.h"
#include "state/devices/SwingTraits.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"
#include "ui/UIHelper.h"

// Uses the same root as the meter's reference panel, so that its row ends where the meter does.
PANEL(CreateSetupShotPanel, SetupShotPanel, "SetupShotPanel", BaseWidth)
PANEL(CreatePhigolfSetupShotPanel, SetupShotPanel, "Phigolf/PhigolfSetupShotPanel", BaseWidth)

void SetupShotPanel::Started() {
  if (!GameLogic::HasGameSession()) return;  // as in a preview of the template
  shot = GameLogic::ActiveSession().shotParameters;
  meter = GameLogic::ActiveSession().swingMeterParameters;
  localPlayer = PlayerLogic::CurrentPlayer();

  if (GameLogic::IsMultiplayer() && !GameLogic::IsLocalPlayerActive()) {
    ShowWatchingView();
  } else {
    OnSwingMeterChange(OptionsLogic::Options().swingMeterOption.Get());
  }
  Subscribe();
  ball->ShowSpin(shot->spinY);
  Initialize();
  if (!CurrentSwing().hasMeter) AdjustToSwingDevice();
}

void SetupShotPanel::Subscribe() {
  if (localPlayer) localPlayer->onInventory.Add(this, &SetupShotPanel::OnInventory);
  shot->onUpdate.Add(this, &SetupShotPanel::OnShotParameterUpdate);
  OptionsLogic::OnSlowMeterChange->Add(this, &SetupShotPanel::UpdateSlowBoost);
  OptionsLogic::OnUnitMeasurementChange->Add(this, &SetupShotPanel::UpdateClubDistance);
  if (isWatching) return;
  OptionsLogic::OnSwingMeterChange->Add(this, &SetupShotPanel::OnSwingMeterChange);
  meter->onUpdate.Add(this, &SetupShotPanel::OnSwingMeterUpdate);
  PointerEvents::Of(spinControlButton->gameObject)->onDrag.Add(this, &SetupShotPanel::OnBallDrag);
  ball->ballPointSlider->onChange.Add(this, &SetupShotPanel::UpdateSpinOnDrag);
}
void SetupShotPanel::Destroyed() {
  if (shot) shot->onUpdate.RemoveAll(this);
  if (meter) meter->onUpdate.RemoveAll(this);
  allButtons = nullptr;
}

void SetupShotPanel::ShowWatchingView() {
  isWatching = true;
  aidsLeft->gameObject->SetActive(false);
  aidsRight->gameObject->SetActive(false);
  watchingTween->Play();
  const GameSession& game = GameLogic::Game();
  watched->Show(game, GameLogic::IsAlternateShot() &&
                          game.ActiveTeamSession() == game.FindTeamSessionByUserId(localPlayer->userId));
}

void SetupShotPanel::Initialize() {
  if (localPlayer && localPlayer->swingMeter != 0 && MayShowHint()) hints->ShowMeterMessage();
  UpdateClub();
  UpdateLie();
  swingTypeLabel->SetText(LocalizationLogic::GetLocalizedSwingType(shot->swingType));
  UpdateBall();
  CheckSpin();
  if (isWatching) {
    for (const auto* button : {&swingTypeButton, &clubSelectionButton, &putterSelectionButton, &spinControlButton}) {
      (*button)->gameObject->Find<Collider>()->SetEnabled(false);
    }
    HidePutterArrows();
  } else {
    EnableButtons(true);
  }
  UpdateSlowBoost();
  UpdateClubDistance();
  UpdatePreviewButtons();
  UpdateEffectDisplay();
  if (GameLogic::NextShotPotentialEnabled()) StartRoutine(DisplayFinalShotMessage());
}

void SetupShotPanel::AdjustToSwingDevice() {
  swingTypeButton->gameObject->SetActive(false);
  ball->ballPointSlider->gameObject->SetActive(false);
  if (!CurrentSwing().choosesClub) clubPanel->gameObject->SetActive(false);
  HidePutterArrows();
  spinControlButton->gameObject->Find<Collider>()->SetEnabled(false);
}
void SetupShotPanel::HidePutterArrows() {
  putterArrowLeftButton->gameObject->SetActive(false);
  putterArrowRightButton->gameObject->SetActive(false);
}

void SetupShotPanel::Update() {
  if (aids) aids->FollowGrid();
  if (!slowBoostTarget || !slowBoostTarget->IsActiveInTree()) return;  // the meter has no place yet
  const Vector2 target(UIHelper::NoneToNoneTransform(slowBoostTarget, buySlowBoostAnchor->gameObject->Parent()));
  const Vector2 aside = glm::round(target - buySlowBoostAnchor->Place());
  if (Vector2(buySlowBoostAnchor->gameObject->transform.LocalPosition()) != buySlowBoostAnchor->Place() + aside) {
    buySlowBoostAnchor->MoveFromPlace(aside);
  }
}

Ref<ClickListener> SetupShotPanel::CreateSetupShotListener(bool isRemotePlayer) {
  if (allButtons) allButtons->DetachAll();  // otherwise the controls keep the old listener, which still takes keys
  if (isRemotePlayer) return allButtons = ListenTo(watched->viewProfileButton);

  allButtons = ListenTo(purchasePremiumButton);
  const auto attach = [&](const auto&... buttons) { (allButtons->Attach(static_cast<Button*>(buttons)), ...); };
  if (CurrentSwing().choosesClub) attach(clubSelectionButton, putterSelectionButton);
  if (CurrentSwing().hasMeter) {
    using enum KeyBindingManager::Actions;
    attach(swingTypeButton, buyBoostButton, putterArrowLeftButton, putterArrowRightButton);
    if (!GameLogic::IsInPracticePutting()) attach(spinControlButton);
    allButtons->AttachKey(KeyBindingManager::GetKeyCodeString(ToggleShotType));
    allButtons->AttachKey(KeyBindingManager::GetKeyCodeString(ToggleClubSelection));
    allButtons->AttachKey(KeyBindingManager::GetKeyCodeString(ToggleAimerVisibility));
  }
  aidsLeft->AttachTo(*allButtons);
  aidsRight->AttachTo(*allButtons);
  UpdateButtons();
  return allButtons;
}

void SetupShotPanel::EnableButtons(bool enabled) {
  areButtonsEnabled = enabled;
  UpdateButtons();
}
void SetupShotPanel::HoldButtonsBack(bool isHeld) {
  areButtonsHeldBack = isHeld;
  UpdateButtons();
}

// The only place that enables or disables the buttons.
void SetupShotPanel::UpdateButtons() {
  if (!shot || isWatching) return;
  const bool isFree = !areButtonsHeldBack && (areButtonsEnabled || isFTE);
  if (allButtons) allButtons->EnableAllButtons(isFree);

  const bool setsStroke = isFree && !isFTE;  // in a tutorial only the club can be chosen
  swingTypeButton->SetEnabled(setsStroke);
  spinControlButton->SetEnabled(setsStroke);
  // As on the meter, more power lies to the left.
  putterArrowLeftButton->SetEnabled(setsStroke && shot->puttDefsIndex < int(shot->puttDefs.size()) - 1);
  putterArrowRightButton->SetEnabled(setsStroke && shot->puttDefsIndex > 0);
}

void SetupShotPanel::UpdateClub() {
  if (!CurrentSwing().choosesClub) return;
  const auto club = EquipmentDefRepository::Find<ClubDef>(shot->clubId);
  if (!club) return;
  const bool isPutter = club->type == "P";
  putterPanel->gameObject->SetActive(isPutter);
  clubPanel->gameObject->SetActive(!isPutter);
  (isPutter ? putterPanel : clubPanel)->ShowClub(*club);
  UpdateClubDistance();
  if (club->id.find("AltMeter") != std::string::npos && MayShowHint()) hints->ShowEasySwingMessage();
  if (aids && !shot->isPreviewShot && !GameLogic::IsInAdvancedPuttingView()) aids->ShowGreenViewButton(true);
  UpdatePreviewButtons();
  CheckSpin();
}

void SetupShotPanel::UpdateClubDistance() {
  if (!CurrentSwing().hasMeter || isWatching) {
    clubPanel->HideDistance();
    putterPanel->HideDistance();
    return;
  }
  const float distance = float(std::max(ClubLogic::ClubDistance(), 0));  // below 0 when the club can't play the stroke
  const float feet = ClubLogic::IsClubDistanceInFeet() ? distance : UnitHelper::YardsToFeet(distance);
  (putterPanel->gameObject->IsActive() ? putterPanel : clubPanel)->ShowDistance(feet, ClubLogic::DistanceUnit());
  UpdateButtons();
}

void SetupShotPanel::UpdateLie() {
  const bool hasLie = GameLogic::Round().hasLie;
  const std::string message = hasLie ? PanelLogic::LieMessage() : "";
  // The depth of the lie takes the second line, in place of the caption.
  const auto lines = Split(message, " | ");
  constexpr int largeText = 19, textOfTwoLines = 16;
  surfaceTypeLabel->SetFontSize(lines.size() > 1 ? textOfTwoLines : largeText);
  surfaceTypeLabel->SetText(lines.size() > 1 ? lines[0] + "\n" + lines[1] : message);
  surfaceTypeLabel->gameObject->Parent()->Find<Widget>()->SetAlpha(message.empty() ? 0 : 1);
  lieCaption->SetActive(lines.size() <= 1);
  const auto lie = SurfaceDefRepository::Find(shot->startSurfaceId);
  if (!hasLie || !lie) return ball->HideLie();
  ball->ShowLie(lie->surfaceGameParams.surfaceClass);
}

void SetupShotPanel::CheckSpin() {
  const bool mayChoose = !isFTE && !isWatching && CurrentSwing().hasMeter;
  ball->ballPointSlider->gameObject->SetActive(mayChoose && GameLogic::AllowSpin());
}
void SetupShotPanel::ActivateBallDimmer(bool isDimmed) { ball->Dim(isDimmed); }

void SetupShotPanel::OnBallDrag(GameObject* /*object*/, Vector2 delta) {
  constexpr float wholeRange = 0.2F;  // of the screen's height
  ProgressBar& indicator = *ball->ballPointSlider;
  if (!spinControlButton->IsEnabled() || !indicator.gameObject->IsActive()) return;
  indicator.SetValue(indicator.Value() + delta.y / (wholeRange * float(Screen::Height())));
}
void SetupShotPanel::UpdateSpinOnDrag(ProgressBar* indicator) {
  shot->SetSpinY(-indicator->Value());
  shot->NotifyChanges(ShotParameters::EventFlags::SpinY);
}

void SetupShotPanel::OnSwingMeterChange(OptionsLogic::SwingMeterOption option) {
  const bool isRight = option == OptionsLogic::SwingMeterOption::Right;
  aidsLeft->gameObject->SetActive(!isRight && !isFTE);
  aidsRight->gameObject->SetActive(isRight && !isFTE);
  aids = isRight ? aidsRight : aidsLeft;
  aids->ShowGreenViewButton(true);
  aids->FollowGrid();
}
void SetupShotPanel::HidePuttPreview(bool hide) {
  isPreviewHidden = hide;
  UpdatePreviewButtons();
}
void SetupShotPanel::UpdatePreviewButtons() {
  const bool isShown = !isPreviewHidden && GameLogic::PuttPreviewEnabled();
  aidsLeft->ShowPreviewButton(isShown);
  aidsRight->ShowPreviewButton(isShown);
}

void SetupShotPanel::OnShotParameterUpdate(const ShotParameters&, int flags) {
  using Flags = ShotParameters::EventFlags;
  if (flags & Flags::SpinY) ball->ShowSpin(shot->spinY);
  if (flags & Flags::ClubId) UpdateClub();
  if (flags & Flags::SwingType) swingTypeLabel->SetText(LocalizationLogic::GetLocalizedSwingType(shot->swingType));
  if (flags & (Flags::SwingType | Flags::PuttDefsIndexChange | Flags::PowerBandPuttDefsIndexChange)) {
    UpdateClubDistance();
  }
}

void SetupShotPanel::OnSwingMeterUpdate(SwingMeterParameters&, int flags) {
  switch (flags) {
    case SwingMeterParameters::Active: SetMeterActivity(true); break;
    case SwingMeterParameters::Inactive: SetMeterActivity(false); break;
    case SwingMeterParameters::PreviewStart:
      buyBoostButton->gameObject->SetActive(false);
      aids->ShowGreenViewButton(false);
      break;
    case SwingMeterParameters::PreviewComplete:
      EnableBuyBoost();
      aids->ShowGreenViewButton(true);
      break;
    case SwingMeterParameters::PuttViewStart: aids->ShowGreenViewOpen(true); break;
    case SwingMeterParameters::PuttViewEnd:
      aids->ShowGreenViewOpen(false);
      aids->ShowGreenViewButton(true);  // the club may have changed since the view opened
      break;
    default: break;
  }
}

void SetupShotPanel::SetMeterActivity(bool isSwinging) {
  if (SwingDeviceManager::swingDeviceMode() == SwingDeviceType::Phigolf) return;
  EnableButtons(!isSwinging);
  if (!CurrentSwing().hasMeter) return;
  if (!isSwinging) {
    CheckSpin();
    UpdateClubDistance();
  }
  hints->OnSwing(isSwinging);
  ball->FadeNewBallAlert();
}
bool SetupShotPanel::MayShowHint() const { return !isFTE && GameLogic::IsLocalPlayerActive(); }

// ---- Ball and offers

void SetupShotPanel::UpdateBall() {
  ball->ShowBall(GameLogic::ActiveSession().equippedBallSet, !isWatching);
  if (gameObject->IsActiveInTree() && GameLogic::CheckForPremiumPurchaseOption()) StartRoutine(CheckPremiumBall());
}
void SetupShotPanel::UpdateActiveBall() {
  RenderObjectController* world = RenderObjectController::Instance();
  if (world && gameObject->IsActiveInTree()) StartRoutine(world->UpdateActiveBall());
}
void SetupShotPanel::OnInventory() {
  UpdateBall();
  UpdateActiveBall();
}

void SetupShotPanel::UpdateEffectDisplay() {
  if (!GameLogic::CustomBallFXEnabled() || isFTE) return ball->HideEffect();
  UpdateActiveBall();
  ball->ShowEffect();
}

// Asks the store in the background whether the ball that the player began the round with is for sale.
Routine SetupShotPanel::CheckPremiumBall() {
  const PlayerGameSession& session = GameLogic::ActiveSession();
  Ref<GetItemReplacementRequest> replacement;
  if (GameLogic::LocalPlayerHasBallWithReplacement() && session.equippedBallSet.id == "Jex_Ball_Default") {
    replacement = New<GetItemReplacementRequest>(session.startingBallSetId);
  }
  const auto request =
      replacement ? Ref<Request>(replacement) : Ref<Request>(New<GetAvailableInGameRequest>(session.startingBallSetId));
  const auto runner =
      Own(ExecuteRequestCommand::Create(nullptr, request, StringTable::GetString("webrequest.gettingballinfo")));
  runner->showProgress = false;
  runner->shouldShowFailure = [](const Request&) { return false; };
  co_await Call(runner);

  bool isOffered = runner->result == ExecuteRequestCommand::Result::Success;
  if (isOffered && replacement) {
    const auto& item = replacement->response->item;
    isOffered = item && TopShopLogic::ItemWithinTierAndLevelLimits(*item);
  }
  purchasePremiumButton->gameObject->Parent()->SetActive(isOffered);
}

void SetupShotPanel::UpdateSlowBoost() {
  buySlowBoostAnchor->gameObject->SetActive(!isWatching && !isFTE && GameLogic::IsSlowBoostEnabled());
}
void SetupShotPanel::EnableBuyBoost() {
  const bool isBoosted = GameLogic::ActiveSession().swingMeterParameters->swingPowerFactor != 0;
  buyBoostButton->gameObject->SetActive(!isBoosted && GameLogic::Round().hasExtras);
}
void SetupShotPanel::SetSlowBoostAnchor(GameObject* container) { slowBoostTarget = container; }

void SetupShotPanel::ActivateVelmoraPromoGlow() { velmoraPromoGlow->SetActive(true); }

Routine SetupShotPanel::DisplayFinalShotMessage() {
  const auto entry = ShotMessageLogic::GetFinalShotMessage(finalHolePrefab, finalHoleMessageParent);
  if (entry) co_await entry->Show(secondsOnScreen);
}
