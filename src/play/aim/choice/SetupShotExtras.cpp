#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "engine/ui/motion/Tweens.h"
#include "multiplayer/game/TeamGameSession.h"
#include "net/api/catalogue/GetAvailableInGameRequest.h"
#include "net/api/catalogue/GetItemReplacementRequest.h"
#include "net/transport/ClientSession.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "play/aim/choice/BallDisplay.h"
#include "play/aim/choice/PuttingAids.h"
#include "play/aim/choice/SetupShotPanel.h"
#include "play/aim/meter/SwingMeterDisplay.h"
#include "play/aim/meter/SwingMeterPanel.h"
#include "play/aim/meter/SwingMeterParameters.h"
#include "play/shot/messages/ShotFeedbackEntry.h"
#include "play/shot/messages/ShotMessageLogic.h"
#include "play/world/objects/RenderObjectController.h"
#include "shop/catalogue/Item.h"
#include "shop/store/TopShopLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/RoundTraits.h"
#include "state/game/rules/BallEffects.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "ui/UIHelper.h"

// The shot set-up panel's ball with its offers, its hints, and its view of another player's turn.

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

// Asks the store, without the player noticing, whether it would sell them the ball that they began the round with.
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

bool SetupShotPanel::MayShowHint(bool wasShown) const {
  return !wasShown && !isFTE && GameLogic::IsLocalPlayerActive();
}
// They are shown once in a session, until the first swing.
void SetupShotPanel::DismissHints() {
  ClientSession& session = ClientSession::Instance();
  session.ezSwingWarning |= ezSwingMessage->IsActive();
  session.originalSwingMeterWarning |= swingMeterMessage->IsActive();
  ezSwingMessage->SetActive(false);
  swingMeterMessage->SetActive(false);
}

void SetupShotPanel::ActivateTapHere(SwingMeterPanel* meterPanel) {
  constexpr float above = 30;
  const Vector3 center =
      UIHelper::NoneToNoneTransform(meterPanel->display->centerRegion->gameObject, tapHere->gameObject->Parent());
  tapHere->MakePlacing().byCode = true;
  tapHere->MoveFromPlace({center.x, center.y + above});
  tapHere->gameObject->SetActive(true);
}

// The hint covers the club's button. Between two swings it therefore stays only for as long as it takes to read it.
void SetupShotPanel::LetTapHereFade() {
  if (!tapHere->gameObject->IsActive()) return;
  TweenAlpha* fade = tapHere->gameObject->Find<TweenAlpha>();
  fade->ResetToBeginning();
  fade->PlayForward();
}
void SetupShotPanel::RecallTapHere() {
  tapHere->gameObject->Find<TweenAlpha>()->SetEnabled(false);
  tapHere->SetAlpha(1);
}

void SetupShotPanel::PalActive(const std::string& type) {
  ruvizuDidSprite->SetActive(type == "Putter");
  doraVezSprite->SetActive(type == "Shot");
  palPanel->SetActive(type == "Putter" || type == "Shot");
}
void SetupShotPanel::ActivateVelmoraPromoGlow() { velmoraPromoGlow->SetActive(true); }

Routine SetupShotPanel::DisplayFinalShotMessage() {
  const auto entry = ShotMessageLogic::GetFinalShotMessage(finalHolePrefab, finalHoleMessageParent);
  if (entry) co_await entry->Show(secondsOnScreen);
}

void SetupShotPanel::ShowWatchingView() {
  isWatching = true;
  const GameSession& game = GameLogic::Game();
  ImageLoader::Load(this, game.ActivePlayer()->DisplayImageUrl(), opponentProfileTexture);
  aidsLeft->gameObject->SetActive(false);
  aidsRight->gameObject->SetActive(false);
  watchingTween->Play();
  viewProfileButton->gameObject->SetActive(true);
  const bool isTeammate =
      GameLogic::IsAlternateShot() && game.ActiveTeamSession() == game.FindTeamSessionByUserId(localPlayer->userId);
  multiplayerViewMessageLabel->SetText(
      StringTable::GetString(isTeammate ? "SetupShotPanel.WatchingTeammate" : "SetupShotPanel.WatchingOpponent"));
}

void SetupShotPanel::DisplayProfileTip() {
  playerProfileMessage->SetActive(true);
  opponentProfileTween->Play();
}
void SetupShotPanel::OnShowProfile() {
  if (!playerProfileMessage->IsActive()) return;
  opponentProfileTween->OnceFinished(this, [this] { playerProfileMessage->SetActive(false); });
  opponentProfileTween->Play(false);
}
