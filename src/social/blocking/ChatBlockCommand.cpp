#include "social/blocking/ChatBlockCommand.h"

#include "core/strings/StringTable.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/transport/Send.h"
#include "social/blocking/BlockPlayerCommand.h"
#include "ui/ClickListener.h"
#include "ui/dialogs/ConfirmDialogCommand.h"

Ref<ChatBlockCommand> ChatBlockCommand::CreateList(BaseCommand* parent, std::vector<BlockCandidate> players) {
  const auto command = Create(parent);
  command->players = std::move(players);
  return command;
}
Ref<ChatBlockCommand> ChatBlockCommand::CreateQuestion(BaseCommand* parent, BlockCandidate opponent) {
  const auto command = CreateList(parent, {std::move(opponent)});
  command->isQuestion = true;
  return command;
}

Routine ChatBlockCommand::AskAboutOpponent() {
  using StringTable::GetExpandedString, StringTable::GetString;
  const auto dialog = ConfirmDialogCommand::Create(this, GetExpandedString("MPChatPanel.BlockThisPlayer") + "?",
                                                   GetExpandedString("MPChatPanel.ConfirmBlockingPlayer"),
                                                   GetString("button.yes"), GetString("button.cancel"));
  dialog->displayType = DialogDisplayType::ChatBlock;
  co_await Call(dialog);
  if (dialog->result == ConfirmDialogAction::Confirm && co_await Block(0)) result = Result::AutoBlock;
}

Routine ChatBlockCommand::OfferList() {
  for (std::size_t position = 0; position < players.size(); ++position) co_await FetchProfile(position);
  const auto panel = Own(CreateChatBlockPlayersPanel());
  panel->Init(players);
  const auto clicks = ListenTo(panel->cancelButton, panel->confirmButton);
  if (co_await clicks->NextOrBack() != panel->confirmButton->gameObject) co_return;
  for (std::size_t position = 0; position < players.size(); ++position) {
    if (panel->IsSelected(position)) co_await Block(position);
  }
}

RoutineOf<bool> ChatBlockCommand::FetchProfile(std::size_t position) {
  BlockCandidate& player = players[position];
  if (player.csUserId) co_return true;
  const auto request = New<GetProfileRequest>(player.userId);
  if (!co_await Send(this, request)) {
    co_await BlockPlayerCommand::ShowConnectionError(Ref<BaseCommand>(this));
    co_return false;
  }
  player.csUserId = request->response->csUserId;
  player.imageUrl = request->response->imageUrl;
  co_return true;
}

RoutineOf<bool> ChatBlockCommand::Block(std::size_t position) {
  if (!co_await FetchProfile(position)) co_return false;
  const BlockCandidate& player = players[position];
  const auto block =
      co_await Call(BlockPlayerCommand::CreateBlock(this, *player.csUserId, player.userId, player.username));
  co_return block->result == BlockPlayerCommand::CommandResult::Success;
}
