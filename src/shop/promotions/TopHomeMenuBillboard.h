#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "ui/widgets/TimerLabel.h"

class DynamicColorTween;

// A card on the home screen. Each kind of card has its own template.
class TopHomeMenuBillboard : public TemplateParts {
 public:
  TopHomeMenuBillboard();
  ~TopHomeMenuBillboard() override;

  Part<Button> button{this, "button"};
  Part<Label> titleLabel{this, "titleLabel"};
  Part<Label> textLabel{this, "textLabel"};
  Part<Label> factLabel{this, "factLabel"};

  void SetPrice(std::int32_t price, bool isInCoins);
  void SetPicture(const std::string& url);
  void SetBackground(const Color& color);  // behind the picture, where the template allows it
  void CountDownTo(const DateTime& end);   // in UTC
  void HideTimer();
  Event<void()>& OnTimeOver() { return timerLabel->onTimerComplete; }

 private:
  Part<Sprite> priceIcon{this, "priceIcon", Optional};
  Part<DynamicColorTween> backgroundTween{this, "backgroundTween", Optional};
  Part<TextureWidget> image{this, "image", Optional};
  Part<GameObject> eventTimerParent{this, "eventTimerParent", Optional};
  Part<TimerLabel> timerLabel{this, "timerLabel", Optional};
};
