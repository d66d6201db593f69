#pragma once
#include <memory>

#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/TemplateParts.h"

class HUDPanel;
enum class VenueRoomNotification;
struct Player;
struct VelmoraShotSession;

// A player on the HUD's leaderboard, in the colour of their balls.
class VelmoraHUDEntry final : public TemplateParts {
 public:
  void SetPlayerSession(const std::shared_ptr<const VelmoraShotSession>& session);
  void SetPlayer(const std::shared_ptr<const Player>& shown);  // for a player who waits for the next game
  const Player& ShownPlayer() const { return *player; }
  int GetPlayerScore() const { return score; }  // as shown; -1: waiting
  void LoadImages();

  void ReadScore();
  void UpdateData(int place);
  void MoveTo(int slot, bool immediately);
  void Hide(bool isHidden);

 private:
  std::shared_ptr<const Player> player;
  std::shared_ptr<const VelmoraShotSession> shotSession;
  int score = -1, shots = 0;
  Part<Label> playerName{this, "playerName"}, playerScore{this, "playerScore"}, shotCount{this, "shotCount"};
  Part<Label> rank{this, "rank"};
  Part<TextureWidget> profileImage{this, "profileImage"}, flagTexture{this, "flagTexture"};
  PartList<Widget> colorSprite{this, "colorSprite"};
  Part<GameObject> ownRow{this, "ownRow"}, waitingParent{this, "waitingParent"}, scoreParent{this, "scoreParent"};
};

// The room's leaderboard in the HUD, with the player and the best opponent, or with all players. A ball counts on the
// board once it has landed. The board is hidden during a swing.
class VelmoraLeaderboardDisplay final : public TemplateParts {
 public:
  enum class ViewMode { Normal, ViewAll };

  void SetHudPanel(HUDPanel* panel);
  void ToggleViewMode();
  void UpdatePositions();
  void ClearDisplay();

 private:
  void Created() override;  // must run before the room's first notification
  void Destroyed() override;
  void HideDisplay(bool hide);
  void OnRoomNotify(VenueRoomNotification notification);
  void Arrange(bool immediately = false);
  void UpdatePlayers(bool immediately);
  void RemoveUpdatePlayerEntries();
  void AddPlayerShotSession(const std::shared_ptr<const VelmoraShotSession>& session);
  void AddWaitingPlayer(const std::shared_ptr<const Player>& player);
  bool PanelContainsPlayer(const std::string& userId) const;
  void ShowPlayerCount();

  Part<GameObject> grid{this, "grid"};
  Part<VelmoraHUDEntry> entryPrefab{this, "entryPrefab"};
  std::vector<Ref<VelmoraHUDEntry>> hudEntries;  // the leader comes first
  Weak<HUDPanel> hudPanel;
  ViewMode currentViewMode = ViewMode::Normal;
};
