#pragma once
#include "core/NotBuilt.h"
#include "engine/object/Component.h"

class HUDPanel;

// Who leads in a venue's room, at the right of the HUD.
class VelmoraLeaderboardDisplay final : public Component {
 public:
  void SetHudPanel(HUDPanel* /*panel*/) { NotBuilt("venue: the leaderboard in the HUD"); }
  void ToggleViewMode() { NotBuilt("venue: the views of the HUD's leaderboard"); }
  void UpdatePositions(bool /*animate*/) { NotBuilt("venue: the places on the HUD's leaderboard"); }
  void ClearDisplay() { NotBuilt("venue: emptying the HUD's leaderboard"); }
};
