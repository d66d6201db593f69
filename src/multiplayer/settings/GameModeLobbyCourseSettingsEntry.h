#pragma once
#include "engine/ui/Label.h"
#include "engine/ui/templates/TemplateParts.h"
#include "multiplayer/settings/IGameModeData.h"

// A setting of the game, as its lobby shows it.
class GameModeLobbySettingViewEntry final : public TemplateParts {
 public:
  void Init(const std::string& name, const std::string& setting) {
    valueName->SetText(name);
    value->SetText(setting);
  }
  void UpdateValue(int amount);

 private:
  Part<Label> valueName{this, "valueName"};
  Part<Label> value{this, "value"};
};

// All settings of the game, for everybody in its lobby to read.
class GameModeLobbyCourseSettingsEntry final : public TemplateParts {
 public:
  // An automatic lobby's game has no host who chose the conditions. The identifier is absent before there is a game.
  void Init(const IGameModeData& gameModeData, bool autoLobby, const std::optional<MpGameIdentifier>& gameIdentifier);
  void SetMatchPlayChallengeValue(int value);
  void SetSkinsChallengeValues(int wager, int fee, int total);

 private:
  Ref<GameModeLobbySettingViewEntry> AddRow(const std::string& name, const std::string& value);
  void AddCourse(const std::string& courseId);
  void AddConditions(const IGameModeData& game);
  void AddStake(const IGameModeData& game);

  Part<GameModeLobbySettingViewEntry> viewEntry{this, "viewEntry"};
  Part<Label> gameTypeHeader{this, "gameTypeHeader"};
  Part<GameObject> viewTable{this, "viewTable"};

  int nextRow = 11;  // the table sorts its rows by name
  Ref<GameModeLobbySettingViewEntry> matchPlayChallengeSettings, skinsPerHole, skinsFee, skinsTotalChallenge;
};
