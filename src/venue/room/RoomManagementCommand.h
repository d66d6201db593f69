/*
 * Declares the command that is created with a list of players and gathers the ids of those invited
 * and removed until it exits.
 */
#pragma once
#include <memory>
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "engine/object/ProcessWide.h"

class RoomManagementPanel;
struct Player;

// Lets the host of a private room invite and remove players.
class RoomManagementCommand final : public TypedBaseCommand<RoomManagementCommand> {
 public:
  // Process-wide, so listeners need no instance of the command.
  static inline ProcessWide<Event<void(const std::vector<std::string>& userIds)>> OnInvitationSent;

  static Ref<RoomManagementCommand> Create(BaseCommand* parent, const std::vector<std::shared_ptr<Player>>& players);
  // Static, so RoomPlayers can also remove no-shows without a panel.
  static Routine KickPlayer(Ref<BaseCommand> flow, std::int32_t actorNum);

 private:
  Routine RunInternal() override;
  void OnSuspend() override { SuspendChildCommands(); }
  void OnResume() override { ResumeChildCommands(); }
  void OnExit() override;  // logs the changes for the analytics
  void RemovePlayer(const std::string& userId);
  RoutineOf<bool> ChooseFriends();
  Routine SendInvites(std::vector<std::string> userIds);

  Ref<RoomManagementPanel> panel;
  std::vector<std::shared_ptr<Player>> players;
  // Ids whose invitation or removal was requested, whatever the reply.
  std::vector<std::string> playersAdded, playersRemoved;
};
