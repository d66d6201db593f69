/*
 * Declares the flow and the commands for its screens, which share one pattern. The caller creates
 * a command, fills its public fields, runs it and then reads result. Each result starts with the
 * value for leaving, so a screen that is ended from outside needs no special handling. Settings
 * travel by value: every command works on its own copy, and the caller decides whether to take it
 * over.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "multiplayer/desktop/TopMultiplayerDesktopGameSettings.h"

// Sets up a live game on desktops: course, joining or creating, settings, lobby. Mobile devices have their own
// screens. Nothing in the game uses it yet.
class TopMultiplayerDesktopCommand final : public TypedBaseCommand<TopMultiplayerDesktopCommand> {
 public:
  enum class CommandResult { Back, StartGame };

  static Ref<TopMultiplayerDesktopCommand> Create(BaseCommand* parent, TopMenuPlayEntryMode playEntry);

  CommandResult result = CommandResult::Back;

 private:
  Routine RunInternal() override;
  // The visible screen is a child of this command, so suspending and resuming must be passed on to
  // reach it.
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }

  // Kept besides the mode in gameSettings because the room screen needs the original entry for its
  // heading.
  TopMenuPlayEntryMode playEntry = TopMenuPlayEntryMode::None;
  TopMultiplayerDesktopGameSettings gameSettings;
};

// The screens of this flow. Those with a header end with its back button.
class TopMultiplayerDesktopCourseSelectCommand final
    : public TypedBaseCommand<TopMultiplayerDesktopCourseSelectCommand> {
 public:
  enum class CommandResult { Back, Settings };
  CommandResult result = CommandResult::Back;
  // Input and output: the caller sets it before the run, and the chosen course is in it if the
  // result is Settings.
  TopMultiplayerDesktopGameSettings gameSettings;

 private:
  Routine RunInternal() override;
};

// Has no settings of its own. The caller turns Join or Create into the player mode.
class TopMultiplayerDesktopRoomSelectCommand final : public TypedBaseCommand<TopMultiplayerDesktopRoomSelectCommand> {
 public:
  enum class CommandResult { Back, Join, Create };
  CommandResult result = CommandResult::Back;
  TopMenuPlayEntryMode gameModeEntry = TopMenuPlayEntryMode::None;

 private:
  Routine RunInternal() override;
};

// Its settings count only if the result isn't Back; otherwise the flow drops this copy and starts
// again with the course.
class TopMultiPlayerDesktopGameSettingsCommand final
    : public TypedBaseCommand<TopMultiPlayerDesktopGameSettingsCommand> {
 public:
  enum class CommandResult { Back, CreateGame };
  CommandResult result = CommandResult::Back;
  TopMultiplayerDesktopGameSettings gameSettings;

 private:
  void OnRun() override;
};

class TopMultiplayerDesktopLobbyCommand final : public TypedBaseCommand<TopMultiplayerDesktopLobbyCommand> {
 public:
  enum class CommandResult { StartOver, StartGame };
  CommandResult result = CommandResult::StartOver;
  TopMultiplayerDesktopGameSettings gameSettings;

 private:
  void OnRun() override;
};

// Asks the host for the stake.
class TopMultiplayerDesktopWagerCommand final : public TypedBaseCommand<TopMultiplayerDesktopWagerCommand> {
 public:
  enum class CommandResult { Cancel, Submitted };

  static Ref<TopMultiplayerDesktopWagerCommand> Create(BaseCommand* parent,
                                                       const TopMultiplayerDesktopGameSettings& settings);

  CommandResult result = CommandResult::Cancel;
  // The stake is written here only with the result Submitted. After Cancel the settings are those
  // passed to Create.
  TopMultiplayerDesktopGameSettings gameSettings;

 private:
  Routine RunInternal() override;
};
