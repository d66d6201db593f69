#pragma once
#include "engine/object/Component.h"

class BaseCommand;
class PurchaseBallCommand;
class SetupShotPanel;
enum class BallPurchaseNotification;

// What the player can buy while a shot is set up: more balls, and a slower swing meter.
class ShotOffers final : public Component {
 public:
  void Begin(BaseCommand* command, SetupShotPanel* shownOn);
  void OfferBalls(BallPurchaseNotification notification);
  void ShowBalls();
  void HideBalls();
  void RestoreBallOfferAfter(const Ref<BaseCommand>& chooser);
  void ToggleSlowBoost();
  void CloseSlowBoostPanel();

 private:
  void OnPurchaseBallComplete(BaseCommand* offer);
  Routine RestoreBallOffer(Ref<BaseCommand> chooser);

  Weak<BaseCommand> parent;
  Weak<SetupShotPanel> panel;
  Ref<PurchaseBallCommand> purchaseBallCommand;
  Ref<BaseCommand> slowBoostCommand;
  Ref<Run> returning;
};
