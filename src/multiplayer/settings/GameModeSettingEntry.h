#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"

// A value in the list of a game setting. Nothing in the game uses it yet.
class GameModeSettingEntry final : public TemplateParts {
 public:
  int index = 0;

  void Init(int place, const std::string& setting) {
    index = place;
    settingName->SetText(setting);
  }

 private:
  Part<Label> settingName{this, "settingName"};
};
