#pragma once
#include <algorithm>

#include "engine/input/Input.h"
#include "engine/object/Clock.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// Small text popup that closes after a few seconds or with the next press.
class ShootoutsPrizesInfoPopup final : public TemplateParts {
 public:
  void Init(const std::string& text) {
    nameLabel->SetText(text);
    startTime = Clock::Time();
    gameObject->SetActive(true);
  }

 private:
  void Update() override {
    const bool isPressed =
        std::ranges::any_of(Input::Touches(), [](const Touch& touch) { return touch.phase == Touch::Phase::Began; });
    const bool isNew = Clock::Time() == startTime;  // The tap that asked for it may have begun in this frame.
    if ((isPressed && !isNew) || Clock::Time() > startTime + elapseTime) gameObject->SetActive(false);
  }

  Value<int> elapseTime{this, "elapseTime", 4};  // seconds
  Part<Label> nameLabel{this, "nameLabel"};
  double startTime = 0;
};
