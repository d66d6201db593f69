#pragma once
#include <map>

#include "engine/ui/motion/PlayTween.h"
#include "multiplayer/match/panels/GameModeReconnectPlayerSlotEntry.h"
#include "play/game/flow/IMPVersusPanel.h"

// The players of a saved game, while it waits for those who aren't back yet.
class GameModeReconnectionPanel final : public IMPVersusPanel {
 public:
  void SetTeamGame(bool isTeams, const std::optional<Teams>& rosters) override;
  void Init() override;
  std::string CourseId() const override { return {}; }  // this panel shows no course
  void SetCourse(const std::string&, MpGameIdentifier::HoleGroup) override {}
  bool HasOpponents() const override { return !players.empty(); }
  void SetOpponents(const Players& opponents) override;
  void SetTimeouts(const std::vector<TimeoutSeconds>& timeouts) override;
  void MarkOpponentForfeited(const PlayerGameSession& opponent) override;
  void ClosePanel(std::function<void()> onClosed) override;

 private:
  // The layout for a certain number of opponents.
  class OpponentSection final : public TemplateParts {
   public:
    Value<int> numOfOpponents{this, "numOfOpponents", 1};
    Value<int> tweenGroup{this, "tweenGroup", 0};
    Value<bool> forTeams{this, "forTeams", false};
    Part<GameObject> playerParent{this, "playerParent"};
    PartList<GameObject> opponentPool{this, "opponentPool"};  // as many as there are opponents
  };

  void AddSlot(GameObject* parent, const Player& player);
  void SetTimeout(const std::string& userId, int seconds);

  Players players;
  std::map<std::string, Ref<GameModeReconnectPlayerSlotEntry>> slots;  // by user id
  int animationGroup = 0;
  bool isTeamGame = false;
  std::optional<Teams> teams;

  PartList<OpponentSection> opponentSections{this, "opponentSections"};
  Part<GameModeReconnectPlayerSlotEntry> slotTemplate{this, "slotTemplate"};
  Part<GameObject> teamSection{this, "teamSection"};
  Part<PlayTween> playTween{this, "playTween"};
};

Ref<GameModeReconnectionPanel> CreateGameModeReconnectionPanel();
