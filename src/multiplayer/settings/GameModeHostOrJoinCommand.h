/*
 * Pairs a panel that offers to join, create or close with the command that runs it. The command
 * compares the clicked object with the panel's public buttons, so these have to stay accessible,
 * while the labels and the picture are set only through Init.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "engine/ui/Label.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/controls/Button.h"
#include "multiplayer/settings/GameModeData.h"
#include "ui/BasePanel.h"
#include "ui/ClickListener.h"

class GameModeHostOrJoinPanel final : public BasePanel {
 public:
  void Init(GameType gameType);
  Ref<ClickListener> CreateClickListener() const { return ListenTo(closeButton, joinButton, createButton); }

  Part<Button> closeButton{this, "closeButton"};
  Part<Button> joinButton{this, "joinButton"};
  Part<Button> createButton{this, "createButton"};

 private:
  void Destroyed() override;

  Part<TextureWidget> gameTexture{this, "gameTexture"};
  Part<Label> header{this, "header"};
  Part<Label> description{this, "description"};
};
Ref<GameModeHostOrJoinPanel> CreateGameModeHostOrJoinPanel();

// Asks whether to set up a game or to look for one.
class GameModeHostOrJoinCommand final : public TypedBaseCommand<GameModeHostOrJoinCommand> {
 public:
  enum class CommandResult { Back, Settings };

  static Ref<GameModeHostOrJoinCommand> Create(BaseCommand* parent, std::shared_ptr<GameModeData> data);

  // Read this after the command has run. It starts as `Back`, so only a click on join or create
  // changes it.
  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;

  // Shared with the caller, who finds the chosen `playerMode` in it afterwards.
  std::shared_ptr<GameModeData> gameModeData;
};
