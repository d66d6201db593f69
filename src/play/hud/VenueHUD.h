#pragma once
#include <string>

#include "engine/data/TimeSpan.h"
#include "engine/object/Component.h"

class BaseCommand;
class HUDCommand;
class RoomManagementCommand;
class VelMoraScoreCardCommand;
class VenueBoard;
enum class VenueRoomNotification;

// The HUD's part in a venue's game: the room's timer, the host's controls, and the chat messages about good shots.
class VenueHUD final : public Component {
 public:
  void Begin(HUDCommand* command, VenueBoard* shownOn);
  bool HandleClick(const std::string& name);  // false if the click isn't for the venue
  void ShowPanels();

  void ShowVelMoraScorecard();
  bool IsManagingRoom() const { return bool(roomManagementCommand); }
  void UpdateGameTimer(TimeSpan remaining);
  void HideGameTimer();
  void VelmoraUpdateScores();
  void VelMoraClearLeaderboard();
  void OnGameOver();
  void CheckForSystemMessages(const std::string& userId);

 private:
  void VelmoraRoomNotification(VenueRoomNotification notice);
  void UpdateVelmoraHost();
  void ShowRoomManagement();
  void CloseScreens();

  Weak<HUDCommand> hud;
  Weak<VenueBoard> board;
  Ref<RoomManagementCommand> roomManagementCommand;
  Weak<VelMoraScoreCardCommand> scoreCard;
};
