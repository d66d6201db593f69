#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

class HUDPanel;
enum class VenueRoomNotification;
struct VelmoraShotSession;

// A player on the HUD's leaderboard, in the colour of their balls.
class VelmoraHUDEntry final : public TemplateParts {
 public:
  void Show(const VelmoraShotSession* shots, int place);  // none: the place is empty

 private:
  Part<Label> playerName{this, "playerName"}, playerScore{this, "playerScore"}, shotCount{this, "shotCount"};
  Part<Label> rank{this, "rank"};
  Part<TextureWidget> profileImage{this, "profileImage"}, flagTexture{this, "flagTexture"};
  PartList<Widget> colorSprite{this, "colorSprite"};
  Part<GameObject> ownRow{this, "ownRow"};
  std::string userId;
};

// The room's leaderboard in the HUD: the player and the best of the others, or everybody. It is out of sight during a
// swing.
class VelmoraLeaderboardDisplay final : public TemplateParts {
 public:
  enum class ViewMode { Normal, ViewAll };

  void SetHudPanel(HUDPanel* panel);
  void ToggleViewMode();
  void UpdatePositions();
  void ClearDisplay();

 private:
  void Started() override;
  void Destroyed() override;
  void HideDisplay(bool hide);
  void OnRoomNotify(VenueRoomNotification notification);

  Part<Widget> rows{this, "rows"};
  PartList<VelmoraHUDEntry> hudEntries{this, "hudEntries"};  // from the best to the last
  Weak<HUDPanel> hudPanel;
  ViewMode currentViewMode = ViewMode::Normal;
};
