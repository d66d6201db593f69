#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/templates/TemplateParts.h"
#include "ui/widgets/TimerLabel.h"

struct Item;

// Counts down to new stock, or to the end of a sale. Template: "TopShop/TimerBar".
class TopShopTimerEntry final : public TemplateParts {
 public:
  void Init(const Item& item);
  void Init(const DateTime& endTimeUtc);
  void SetApparelTimer(const Item& item);
  void SetSaleTimer(const Item& item);

  Part<TimerLabel> timerLabel{this, "timerLabel"};

 private:
  Part<Label> saleDiscount{this, "saleDiscount"};
  Part<Sprite> bannerColor{this, "bannerColor"};
  Part<Sprite> bannerIcon{this, "bannerIcon"};
};
