/*
 * Declares the entries from which the standings table is built: a player, a team, and a player
 * within a team. Each Part is declared with its owner and a name, and that name may differ from
 * the field, as with the team's nameLabel. An entry is instantiated first and filled by Init
 * afterwards.
 */
#pragma once
#include "engine/ui/TextureWidget.h"
#include "engine/ui/motion/Tweens.h"
#include "engine/ui/templates/Template.h"
#include "events/SpoilsEntry.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "player/profile/ProfileImageAndBadgesEntry.h"

struct Player;
struct PlayerGameSession;
struct TeamGameSession;

// One player in the final standings.
class GameModeEndGamePlayerEntry final : public TemplateParts {
 public:
  // The session must have its player set, because the pointer is dereferenced. The position is
  // shown as given, so it should already count from 1.
  void Init(int position, const PlayerGameSession& player, const std::string& score);
  // Adds lines without removing earlier ones, so a second call would repeat the prizes.
  void InitSpoils(const MPEndGameResult& result, const MPEndGameResult::Row& row);

 private:
  // The new line has no content until the caller runs one of its Init methods.
  Ref<SpoilsEntry> AddSpoils() { return Instantiate(spoilsTemplate, spoilsTable); }

  Part<Label> playerPosition{this, "playerPosition"};
  Part<Label> playerName{this, "playerName"};
  Part<Label> playerLevel{this, "playerLevel"};
  Part<Label> playerTier{this, "playerTier"};
  Part<Label> playerScore{this, "playerScore"};
  Part<Label> tiebreaker{this, "tiebreaker"};
  Part<GameObject> playerProfileLocator{this, "playerProfileLocator"};
  Part<ProfileImageAndBadgesEntry> playerProfileTemplate{this, "playerProfileTemplate"};
  Part<GameObject> spoilsTable{this, "spoilsTable"};
  Part<SpoilsEntry> spoilsTemplate{this, "spoilsTemplate"};
};

class GameModeEndGameTeamPlayerEntry final : public TemplateParts {
 public:
  void Init(const Player& player);

 private:
  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<TextureWidget> flagTexture{this, "flagTexture"};
};

// One team, with both its players.
class GameModeEndGameTeamEntry final : public TemplateParts {
 public:
  void Init(const TeamGameSession& team, const std::string& score);

 private:
  Part<Label> nameLabel{this, "teamNameLabel"};
  Part<Label> scoreLabel{this, "scoreLabel"};
  Part<GameModeEndGameTeamPlayerEntry> player1Entry{this, "player1Entry"};
  Part<GameModeEndGameTeamPlayerEntry> player2Entry{this, "player2Entry"};
  Part<TweenColor> colorTween{this, "colorTween"};  // to the colour of the gold team
};
