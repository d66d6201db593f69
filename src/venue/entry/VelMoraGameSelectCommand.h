#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "venue/VelMoraGameSettings.h"

class NavbarPanel;
class VelMoraGameSelectPanel;

// The venue's entrance, with a leaderboard and an explanation. To play, the player chooses a room.
class VelMoraGameSelectCommand final : public TypedBaseCommand<VelMoraGameSelectCommand> {
 public:
  enum class Result { Cancel, PlayVelMora };
  Result result = Result::Cancel;
  VelMoraGameSettings gameSettings;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  Routine RunGuide();
  RoutineOf<bool> ChooseRoom();
  Routine ShowLeaderboard();

  Ref<NavbarPanel> navPanel;
  Ref<VelMoraGameSelectPanel> selectionPanel;
};

// Lets the player choose an open room, or a private one with invited friends.
class VelMoraSelectRoomCommand final : public TypedBaseCommand<VelMoraSelectRoomCommand> {
 public:
  enum class Result { Cancel, RoomSelected };

  static Ref<VelMoraSelectRoomCommand> Create(BaseCommand* parent, NavbarPanel* navPanel);
  Result result = Result::Cancel;
  RoomType roomType = RoomType::None;
  std::vector<std::string> opponentList;

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  Weak<NavbarPanel> navPanel;
};

// Lets the player choose one of the four bays. The current rooms don't offer this choice. Nothing in the game
// uses it yet.
class VelMoraSelectBayCommand final : public TypedBaseCommand<VelMoraSelectBayCommand> {
 public:
  VelMoraGameSettings::Bay result = VelMoraGameSettings::Bay::None;

 private:
  Routine RunInternal() override;
};

// Lets the player choose friends for a private room. The caller sends the invitations.
class VelMoraRoomInviteCommand final : public TypedBaseCommand<VelMoraRoomInviteCommand> {
 public:
  enum class Result { None, Cancel, Invite };

  static Ref<VelMoraRoomInviteCommand> Create(BaseCommand* parent, NavbarPanel* navPanel = nullptr);
  Result result = Result::None;
  std::vector<std::string> opponentList;  // in the order of choosing

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  Weak<NavbarPanel> navPanel;
};

// Explains the venue at the player's first visit.
class FTEVelMoraCommand final : public TypedBaseCommand<FTEVelMoraCommand> {
  Routine RunInternal() override;
};

// Shows the venue's weekly leaderboard by coins.
class VelmoraLeaderboardCommand final : public TypedBaseCommand<VelmoraLeaderboardCommand> {
 public:
  Routine ShowPlayGameMessage();  // for players who aren't on the leaderboard yet

 private:
  Routine RunInternal() override;
};
