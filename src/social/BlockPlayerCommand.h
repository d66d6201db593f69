/*
 * A command that sends one block or unblock request and reports the outcome in `result`. The
 * caller picks the direction by the factory it uses.
 */
#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/players/BlockPlayerRequest.h"

// Blocks a player, or lets them in again.
class BlockPlayerCommand final : public TypedBaseCommand<BlockPlayerCommand> {
 public:
  enum class CommandResult { Success, Error };

  static Ref<BlockPlayerCommand> CreateBlock(BaseCommand* parent, std::int32_t csUserId, const std::string& userId);
  static Ref<BlockPlayerCommand> CreateUnblock(BaseCommand* parent, std::int32_t csUserId, const std::string& userId);

  // Starts as Success and changes only on failure, so read it after the command has ended.
  CommandResult result = CommandResult::Success;

 private:
  using Type = BlockPlayerRequest::Type;
  static Ref<BlockPlayerCommand> Create(BaseCommand* parent, Type type, std::int32_t csUserId,
                                        const std::string& userId);
  Routine RunInternal() override;

  Type blockType = Type::Block;
  // Goes into the server request.
  std::int32_t csUserId = 0;
  // Finds the player in the session's lists.
  std::string userId;
};
