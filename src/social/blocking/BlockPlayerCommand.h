#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "net/api/players/BlockPlayerRequest.h"

// Blocks or unblocks a player.
class BlockPlayerCommand final : public TypedBaseCommand<BlockPlayerCommand> {
 public:
  enum class CommandResult { Success, Error };

  static Ref<BlockPlayerCommand> CreateBlock(BaseCommand* parent, std::int32_t csUserId, const std::string& userId,
                                             const std::string& userName);
  static Ref<BlockPlayerCommand> CreateUnblock(BaseCommand* parent, std::int32_t csUserId, const std::string& userId,
                                               const std::string& userName);

  // Shown after the request's own dialog when a step of blocking has failed.
  static Routine ShowConnectionError(Ref<BaseCommand> parent);

  CommandResult result = CommandResult::Success;

 private:
  using Type = BlockPlayerRequest::Type;
  Routine RunInternal() override;

  Type blockType = Type::Block;
  std::int32_t csUserId = 0;
  std::string userId, userName;
};
