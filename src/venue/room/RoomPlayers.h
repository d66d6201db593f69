#pragma once
#include <map>
#include <memory>
#include <set>

#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "venue/VelmoraEvents.h"

class BaseCommand;
struct Player;

// Manages the other players in a venue's room: loads their profiles, and adds their balls and shots to a game.
class RoomPlayers final : public Component {
 public:
  explicit RoomPlayers(BaseCommand* room) : room(room) {}

  Event<void(const Player&)> onArrival;  // a player's profile has been loaded
  Event<void()> onFailure;               // a profile couldn't be loaded

  void LoadAll();  // players who are already in the room
  void SendGetProfile(const std::string& userId);
  static bool AllPlayersLoaded();
  static bool IsAnybodyThere();

  void BeginGame();
  void AddToGame(const std::string& userId, const VelmoraShotsSoFar& shots);

  void RemovePlayer(const std::string& userId);
  void RemoveButLeaveBall(const std::string& userId);
  void CancelInvites(const std::vector<std::string>& userIds);  // removes these players if they don't join in time

 private:
  Routine LoadProfileOf(std::string userId);
  void AddPlayer(const std::shared_ptr<Player>& player);
  Routine KickNoShows(std::vector<std::string> userIds);

  const Weak<BaseCommand> room;
  std::set<std::string> requestedProfiles;
  std::map<std::string, VelmoraShotsSoFar> awaitedPlayers;  // players of the current game without a loaded profile
};
