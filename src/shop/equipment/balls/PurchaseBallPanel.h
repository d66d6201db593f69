#pragma once
#include "engine/data/Conversion.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/NewsPlace.h"
#include "engine/ui/motion/Tweens.h"
#include "ui/BasePanel.h"

class ClickListener;

// Offers balls and ball effects in the middle of a game. It is a part of the shot set-up panel.
class PurchaseBallPanel final : public BasePanel {
 public:
  enum class SubPanelScreen { LastBall, BallsLeft, BallTakenOut, LastOfType, Purchase, BallEffect };

  void EnablePurchasingPanel(SubPanelScreen screen, const std::string& title, const std::string& body);
  void ShowEffectPrice(std::int32_t credits) { effectPriceLabel->SetText(ToText(credits, "N0")); }
  void SetToPurchasing(bool isPurchasing);
  void PurchaseComplete() { ShowStatus("PurchasingComplete"); }
  void PurchaseFail() { ShowStatus("PurchasingFail"); }
  Routine Tell(std::string key);  // replaces the offer by a message for `statusSeconds`
  void ActivatePanel(bool active);
  void AllowCoveringBall() { makesWay = false; }                       // shows the offer even over the ball
  bool IsInUse() const { return alphaTween->gameObject->IsActive(); }  // also while an outcome is shown
  Ref<ClickListener> CreateClickListeners() const;

  std::string ballItemName;  // default body of an offer
  Part<Button> closeButton{this, "closeButton"};

 private:
  struct SubPanel final : TemplateParts {
    Part<Label> title{this, "title"}, body{this, "body", Optional};
    Part<Button> buyButton{this, "buyButton"};
  };

  void Created() override;
  void Update() override;
  bool CoversBall() const;
  void ShowStatus(std::string_view key);

  Part<NewsStand> place{this, "place"};
  Part<TweenAlpha> alphaTween{this, "alphaTween"};
  Part<GameObject> offer{this, "offer"}, purchaseParent{this, "purchaseParent"};
  Part<Label> purchasingStatusLabel{this, "purchasingStatusLabel"}, effectPriceLabel{this, "effectPriceLabel"};
  PartList<SubPanel> panels{this, "panels"};  // indexed by `SubPanelScreen`
  Value<float> statusSeconds{this, "statusSeconds", 2};
  Ref<SubPanel> currentPanel;
  bool isActive = false, makesWay = false;
};
