#include "social/blocking/BlockPlayerCommand.h"

#include "core/strings/StringTable.h"
#include "core/strings/ZuzuStrings.h"
#include "net/errors/ErrorDialogCommand.h"
#include "net/transport/Send.h"
#include "services/EventLogic.h"
#include "social/FriendsLogic.h"

Ref<BlockPlayerCommand> BlockPlayerCommand::CreateBlock(BaseCommand* parent, std::int32_t csUserId,
                                                        const std::string& userId, const std::string& userName) {
  const auto command = Create(parent);
  command->csUserId = csUserId;
  command->userId = userId;
  command->userName = userName;
  return command;
}
Ref<BlockPlayerCommand> BlockPlayerCommand::CreateUnblock(BaseCommand* parent, std::int32_t csUserId,
                                                          const std::string& userId, const std::string& userName) {
  const auto command = CreateBlock(parent, csUserId, userId, userName);
  command->blockType = Type::Unblock;
  return command;
}

Routine BlockPlayerCommand::RunInternal() {
  const auto request = New<BlockPlayerRequest>(blockType, csUserId);
  if (!co_await Send(this, request, StringTable::GetString("FriendsLoaderBlockStatus"))) {
    co_await ShowConnectionError(Ref<BaseCommand>(this));
    result = CommandResult::Error;
  } else if (blockType == Type::Block) {
    EventLogic::LogPlayerBlocked(userName, userId);
    FriendsLogic::AddBlockedPlayer(userId);
  } else {
    EventLogic::LogPlayerUnBlocked(userName, userId);
    FriendsLogic::RemoveBlockedPlayer(userId);
  }
}

Routine BlockPlayerCommand::ShowConnectionError(Ref<BaseCommand> parent) {
  co_await Call(
      ErrorDialogCommand::Create(parent, ZuzuStrings::Sorry(), StringTable::GetString("error.header.connectionError")));
}
