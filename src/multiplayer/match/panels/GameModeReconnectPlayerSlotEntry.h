/*
 * Declares the entry for one awaited player, with an optional countdown that its owner starts
 * through SetTimeout and ends early through ShowForfeited.
 */
#pragma once
#include "core/text/SteadyTime.h"
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"

struct Player;

// A player who hasn't reconnected yet.
class GameModeReconnectPlayerSlotEntry final : public TemplateParts {
 public:
  void Init(const Player& player);
  void SetTimeout(int seconds);  // until the player forfeits
  void ShowForfeited();

 private:
  void Update() override;
  void Destroyed() override;
  void ShowStatus(const std::string& text);

  // A point in time, not a number of seconds, so the time left doesn't depend on how often Update
  // runs. Empty means no countdown, and Update then leaves the status alone.
  std::optional<SteadyTime> timeout;

  Part<Label> nameLabel{this, "nameLabel"};
  Part<Label> levelLabel{this, "levelLabel"};
  Part<Label> tierLabel{this, "tierLabel"};
  Part<Label> averageLabel{this, "averageLabel"};
  Part<GUIStreamedTexture> countryFlag{this, "countryFlag"};
  Part<GUIStreamedTexture> pictureTexture{this, "pictureTexture"};
  Part<GameObject> statusWrapper{this, "statusWrapper"};
  Part<Label> statusLabel{this, "statusLabel"};
};
