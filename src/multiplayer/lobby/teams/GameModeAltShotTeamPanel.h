#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/Sprite.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/motion/PlayTween.h"
#include "net/transport/game/RavorerGame.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"
#include "ui/widgets/TimerLabel.h"

// A player who can be chosen for a team.
class GameModeTeamSelectPlayerEntry final : public TemplateParts {
 public:
  std::shared_ptr<RavorerActor> actor;

  void Init(const std::shared_ptr<RavorerActor>& player);
  void Select(const Color& color);
  void Deselect();

 private:
  void Play(int group);

  Part<Label> playerName{this, "playerName"};
  Part<Sprite> highlight{this, "highlight"};
  Part<PlayTween> playTween{this, "playTween"};
  Value<int> selectTweenGroup{this, "selectTweenGroup", 1};
  Value<int> unselectTweenGroup{this, "unselectTweenGroup", -1};
};

// Lets the player choose one of several players for a team, with a time limit.
class GameModeAltShotTeamPanel final : public BasePanel {
 public:
  void Init(const std::vector<std::shared_ptr<RavorerActor>>& actors, const Color& color);
  void Select(GameObject* clicked);  // ignores objects that aren't players
  std::shared_ptr<RavorerActor> SelectedActor() const { return selectedPlayer ? selectedPlayer->actor : nullptr; }
  bool IsTimeUp() const { return timer->HasTimerExpired(); }
  Ref<ClickListener> CreateClickListener() const;

  Part<Button> submitButton{this, "submitButton"};

 private:
  Part<GameModeTeamSelectPlayerEntry> playerEntryPrefab{this, "playerEntryPrefab"};
  Part<GameObject> playerTable{this, "playerTable"};
  Part<TimerLabel> timer{this, "timer"};
  Value<int> timerSeconds{this, "timerSeconds", 20};

  std::vector<Ref<GameModeTeamSelectPlayerEntry>> playerEntries;
  Ref<GameModeTeamSelectPlayerEntry> selectedPlayer;
  Color teamColor;
};

Ref<GameModeAltShotTeamPanel> CreateGameModeAltShotGreenTeamPanel();
Ref<GameModeAltShotTeamPanel> CreateGameModeAltShotGoldTeamPanel();

// The two teams, while everybody waits for the tee-off.
class GameModeAltShotTeamResultEntry final : public TemplateParts {
 public:
  void Init(const RavorerGame& game);

 private:
  Part<Label> greenPlayer1{this, "greenPlayer1"};
  Part<Label> greenPlayer2{this, "greenPlayer2"};
  Part<Label> goldPlayer1{this, "goldPlayer1"};
  Part<Label> goldPlayer2{this, "goldPlayer2"};
};
