#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "venue/VelMoraGameSettings.h"

class NavbarPanel;
class VelMoraGameSelectPanel;

// The venue's entrance: play, its leaderboard, and how it works. Who plays chooses a room.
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

// An open room, or a private one for the friends who are chosen now.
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

// One of the four bays. The rooms of today have no choice of them.
class VelMoraSelectBayCommand final : public TypedBaseCommand<VelMoraSelectBayCommand> {
 public:
  VelMoraGameSettings::Bay result = VelMoraGameSettings::Bay::None;

 private:
  Routine RunInternal() override;
};

// Lets the player choose friends for a private room. Whoever runs it invites them.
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

// Explains the venue to who is there for the first time.
class FTEVelMoraCommand final : public TypedBaseCommand<FTEVelMoraCommand> {
  Routine RunInternal() override;
};

// The week's coins of everybody who plays there.
class VelmoraLeaderboardCommand final : public TypedBaseCommand<VelmoraLeaderboardCommand> {
 public:
  Routine ShowPlayGameMessage();  // Only who has played there is on it.

 private:
  Routine RunInternal() override;
};
