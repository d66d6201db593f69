#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "state/game/GameLogic.h"

// Shows a part of a template only in games with others, or only in those without.
class EnableStateOnMultiplayer final : public TemplateParts {
  void Created() override {
    if (objectTarget && GameLogic::HasGameSession()) {
      objectTarget->SetActive(GameLogic::IsMultiplayer() == enabledIfMultiplayer);
    }
  }

  Part<GameObject> objectTarget{this, "objectTarget", Optional};
  Value<bool> enabledIfMultiplayer{this, "enabledIfMultiplayer", true};
};
