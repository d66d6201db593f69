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
  Routine Tell(std::string key);  // in the place of the offer, until it can have been read
  void ActivatePanel(bool active);
  void ComeAtOnce() { makesWay = false; }                              // the player has asked for it
  bool IsInUse() const { return alphaTween->gameObject->IsActive(); }  // also while an outcome is to be read
  Ref<ClickListener> CreateClickListeners() const;

  std::string ballItemName;  // the body of an offer that has no other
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
  PartList<SubPanel> panels{this, "panels"};  // in the order of the screens
  Value<float> statusSeconds{this, "statusSeconds", 2};
  Ref<SubPanel> currentPanel;
  bool isActive = false, makesWay = false;
};
