#pragma once
#include "core/commands/TypedBaseCommand.h"

class GameModePlayerSlotEntry;

// Asks the player in a lobby's slot to be friends.
class AddLobbyFriendCommand final : public TypedBaseCommand<AddLobbyFriendCommand> {
 public:
  static Ref<AddLobbyFriendCommand> Create(BaseCommand* parent, GameModePlayerSlotEntry* slotEntry,
                                           const std::string& userId);

 private:
  Routine RunInternal() override;

  Weak<GameModePlayerSlotEntry> slotEntry;
  std::string userId;
};
