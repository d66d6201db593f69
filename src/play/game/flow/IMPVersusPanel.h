#pragma once
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/records/Teams.h"
#include "play/game/flow/ILoadGamePanel.h"

struct Player;
struct PlayerGameSession;
struct TimeoutSeconds;

// The screen shown while the players of a multiplayer game come together: the opponents, and how long the game waits
// for absent ones. It stays until the game has loaded.
class IMPVersusPanel : public ILoadGamePanel {
 public:
  using Players = std::vector<std::shared_ptr<Player>>;

  virtual void SetTeamGame(bool isTeamGame, const std::optional<Teams>& teams) = 0;  // before `Init`
  virtual void Init() = 0;
  virtual std::string CourseId() const = 0;  // empty until it is set
  virtual void SetCourse(const std::string& courseId, MpGameIdentifier::HoleGroup holeGroup) = 0;
  virtual bool HasOpponents() const = 0;
  virtual void SetOpponents(const Players& opponents) = 0;
  virtual void SetTimeouts(const std::vector<TimeoutSeconds>& timeouts) = 0;  // time until an absent player forfeits
  virtual void MarkOpponentForfeited(const PlayerGameSession& opponent) = 0;
};
