#pragma once
#include "data/images/GUIStreamedTexture.h"

// One place in a strip of boosts.
class PowerEntry final : public TemplateParts {
 public:
  void Show(const std::string& iconUrl);
  void Clear();

 private:
  Part<GUIStreamedTexture> texture{this, "powerUpTexture"};
  std::string shownUrl;
};

namespace PanelLogic {
// Shows the player's boosts of experience in as many places as there are. False: the player has none.
bool DisplayPowerUps(const std::vector<Ref<PowerEntry>>& powerUps);
void CleanTextures(const std::vector<Ref<PowerEntry>>& powerUps);
}  // namespace PanelLogic

// Takes the power-ups from the player that have run out. A membership stays, to be renewed.
class ObjectTimer final : public Component {
  void Update() override;
};
