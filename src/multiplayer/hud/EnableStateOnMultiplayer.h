#pragma once
#include "engine/ui/templates/TemplateParts.h"
#include "state/game/GameLogic.h"

// Shows an object of a template only in multiplayer games, or only in single-player games.
class EnableStateOnMultiplayer final : public TemplateParts {
  void Created() override {
    if (objectTarget && GameLogic::HasGameSession()) {
      objectTarget->SetActive(GameLogic::IsMultiplayer() == enabledIfMultiplayer);
    }
  }

  Part<GameObject> objectTarget{this, "objectTarget", Optional};
  Value<bool> enabledIfMultiplayer{this, "enabledIfMultiplayer", true};
};
