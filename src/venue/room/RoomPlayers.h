#pragma once
#include <map>
#include <memory>
#include <set>

#include "engine/object/Component.h"
#include "engine/object/Event.h"
#include "venue/VelmoraEvents.h"

class BaseCommand;
struct Player;

// The others in a venue's room: asks who they are, and gives whoever plays a ball and their shots.
class RoomPlayers final : public Component {
 public:
  explicit RoomPlayers(BaseCommand* room) : room(room) {}

  Event<void(const Player&)> onArrival;  // It is known now who has come.
  Event<void()> onFailure;               // Who somebody is can't be learnt.

  void LoadAll();  // who is there already
  void SendGetProfile(const std::string& userId);
  static bool AllPlayersLoaded();
  static bool IsAnybodyThere();

  void BeginGame();  // without anybody yet
  void AddToGame(const std::string& userId, const VelmoraShotsSoFar& shots);

  void RemovePlayer(const std::string& userId);
  void RemoveButLeaveBall(const std::string& userId);
  void CancelInvites(const std::vector<std::string>& userIds);  // which nobody has accepted in time

 private:
  Routine LearnWhoIs(std::string userId);
  void AddPlayer(const std::shared_ptr<Player>& player);
  Routine KickWhoStaysAway(std::vector<std::string> userIds);

  const Weak<BaseCommand> room;
  std::set<std::string> requestedProfiles;
  std::map<std::string, VelmoraShotsSoFar> awaitedPlayers;  // who play already, but aren't known yet
};
