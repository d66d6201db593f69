#pragma once
#include "engine/object/Clock.h"
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// A text that comes up beside what the player asked about.
class ShootoutsPrizesInfoPopup final : public TemplateParts {
 public:
  void Init(const std::string& text) {
    nameLabel->SetText(text);
    startTime = Clock::Time();
    gameObject->SetActive(true);
  }

 private:
  Part<Label> nameLabel{this, "nameLabel"};
  double startTime = 0;
};
