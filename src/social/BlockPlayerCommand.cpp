/*
 * Blocks or unblocks a player on the server, then brings the session's own lists in line. Both
 * public factories go through Create, which stores what RunInternal needs. The request uses
 * csUserId while the session's lists go by userId, so both ids must belong to the same player.
 */
#include "social/BlockPlayerCommand.h"

#include "core/strings/StringTable.h"
#include "net/transport/ExecuteRequestCommand.h"
#include "social/FriendsLogic.h"

Ref<BlockPlayerCommand> BlockPlayerCommand::Create(BaseCommand* parent, Type type, std::int32_t csUserId,
                                                   const std::string& userId) {
  const auto command = TypedBaseCommand::Create(parent);
  command->blockType = type;
  command->csUserId = csUserId;
  command->userId = userId;
  return command;
}
Ref<BlockPlayerCommand> BlockPlayerCommand::CreateBlock(BaseCommand* parent, std::int32_t csUserId,
                                                        const std::string& userId) {
  return Create(parent, Type::Block, csUserId, userId);
}
Ref<BlockPlayerCommand> BlockPlayerCommand::CreateUnblock(BaseCommand* parent, std::int32_t csUserId,
                                                          const std::string& userId) {
  return Create(parent, Type::Unblock, csUserId, userId);
}

Routine BlockPlayerCommand::RunInternal() {
  const auto request = New<BlockPlayerRequest>(blockType, csUserId);
  const auto runner = co_await Call(
      ExecuteRequestCommand::Create(this, request, StringTable::GetString("FriendsLoaderBlockStatus")));
  // A failed request leaves the session's lists untouched.
  if (runner->result != ExecuteRequestCommand::Result::Success) {
    result = CommandResult::Error;
  } else if (blockType == Type::Block) {
    // This also takes the player out of the friends and the friend requests.
    FriendsLogic::AddBlockedPlayer(userId);
  } else {
    FriendsLogic::RemoveBlockedPlayer(userId);
  }
}
