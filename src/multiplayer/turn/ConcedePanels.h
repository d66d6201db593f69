#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "ui/BasePanel.h"
#include "ui/widgets/ButtonWithLabel.h"
#include "ui/widgets/TimerLabel.h"

class ClickListener;

// Asks whether to concede the hole.
class ConcedeHolePanel final : public BasePanel {
 public:
  void Init(const std::string& question, const std::string& effect, const std::string& acceptText);
  Ref<ClickListener> CreateClickListener() const;

  Part<ButtonWithLabel> acceptButton{this, "acceptButton"};

 private:
  Part<Button> cancelButton{this, "cancelButton"};
  Part<Label> textLabel{this, "textLabel"}, effectLabel{this, "effectLabel"};
};

// Asks whether to concede the opponent's putt while the game continues. The offer ends after a countdown.
class ConcedePanel final : public BasePanel {
 public:
  // `onTimeOut` is called once, unless the panel is destroyed first.
  void Init(const std::string& question, Object* owner, std::function<void()> onTimeOut);
  Ref<ClickListener> CreateClickListener() const;

  Part<Button> yesButton{this, "yesButton"};
  Part<Button> noButton{this, "noButton"};

 private:
  Part<Label> concedeText{this, "concedeText"};
  Part<TimerLabel> concedeTimer{this, "concedeTimer", Optional};
  Value<float> countdownTime{this, "countdownTime", 30};  // seconds
};

Ref<ConcedeHolePanel> CreateConcedeHolePanel();
Ref<ConcedePanel> CreateConcedePanel();
