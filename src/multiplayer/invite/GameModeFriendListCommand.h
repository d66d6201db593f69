#pragma once
#include <functional>

#include "core/commands/TypedBaseCommand.h"
#include "net/records/ActorData.h"

class GameModeInvitePlayersPanel;

// Lets the host choose a player for a slot: a friend who is online, or any player by name.
class GameModeFriendListCommand final : public TypedBaseCommand<GameModeFriendListCommand> {
 public:
  enum class CommandResult { Close, Selected };
  using IsUserActiveInGame = std::function<bool(const std::string& userId)>;

  static Ref<GameModeFriendListCommand> Create(BaseCommand* parent, IsUserActiveInGame isUserActiveInGame);

  CommandResult result = CommandResult::Close;
  std::optional<ActorData> selectedActor;

 private:
  Routine RunInternal() override;
  RoutineOf<bool> ShowFriends();
  void Select(const ActorData& actor);

  IsUserActiveInGame isUserActiveInGame;
  Ref<GameModeInvitePlayersPanel> invitePanel;
};
