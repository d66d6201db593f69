#pragma once
#include "data/images/GUIStreamedTexture.h"

// An icon in a strip of boosts.
class PowerEntry final : public TemplateParts {
 public:
  void Show(const std::string& iconUrl);
  void Clear();

 private:
  Part<GUIStreamedTexture> texture{this, "powerUpTexture"};
  std::string shownUrl;
};

namespace PanelLogic {
// Shows the player's XP boosts in the given icons. Returns false if there are none.
bool DisplayPowerUps(const std::vector<Ref<PowerEntry>>& powerUps);
void CleanTextures(const std::vector<Ref<PowerEntry>>& powerUps);
}  // namespace PanelLogic

// Removes expired power-ups from the player, except memberships, which can be renewed.
class ObjectTimer final : public Component {
  void Update() override;
};
