#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/widgets/TimerLabel.h"

struct Item;

// The band that tells of a flash sale or of the discount on a rented club, and how long it lasts. Template:
// "TopShop/SaleAlert".
class SaleAlert final : public TemplateParts {
 public:
  void Init(const Item& item);
  void InitDiscountedItem(const Item& item, bool isDiscountedItem);
  void InitSaleOnly(const Item& item, bool isPurchasable);
  void InitWithoutSale(const Item& item);
  void InitRecommended() { SetRecommended(); }
  void StartTimer(const DateTime& endTimeUtc);
  void ClearSale();
  bool SetRentalDiscount(const Item& item);  // returns false and changes nothing if there is no discount

 private:
  void Created() override;
  bool SetFlashSale(const Item& item);
  void SetRecommended();
  void TurnOnAlert(const std::string& message);
  void SetDiscount(std::int32_t amount, const Color& color);

  Part<GameObject> alertSection{this, "alertSection"};
  Part<GameObject> timerSection{this, "timerSection", Optional};
  Part<Label> discount{this, "discount"};
  Part<Label> alertType{this, "alertType"};
  Part<Label> subMessage{this, "subMessage", Optional};
  Part<Sprite> banner{this, "banner", Optional};
  Part<TimerLabel> timerLabel{this, "timerLabel", Optional};
  Value<bool> useShortDiscount{this, "useShortDiscount", false};
};
