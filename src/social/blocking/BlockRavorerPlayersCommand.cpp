#include "social/blocking/BlockRavorerPlayersCommand.h"

#include "net/transport/game/RavorerGame.h"
#include "state/player/PlayerRules.h"

static constexpr const char* kZaraRUName = "ZaraRU";  // the server's own actor

Ref<BlockRavorerPlayersCommand> BlockRavorerPlayersCommand::Create(BaseCommand* parent,
                                                                   std::shared_ptr<const RavorerGame> game) {
  const auto command = TypedBaseCommand::Create(parent);
  command->ravorerGame = std::move(game);
  return command;
}
Ref<BlockRavorerPlayersCommand> BlockRavorerPlayersCommand::CreateForGameModeLobby(
    BaseCommand* parent, std::shared_ptr<const RavorerGame> game) {
  const auto command = Create(parent, std::move(game));
  command->allowAutoBlock = false;
  return command;
}

Routine BlockRavorerPlayersCommand::RunInternal() {
  if (!ravorerGame) co_return;
  std::vector<BlockCandidate> others;
  for (const auto& actor : ravorerGame->actors) {
    if (actor->username == kZaraRUName || PlayerLogic::PlayerIsYou(actor->userId)) continue;
    others.push_back({.userId = actor->userId, .username = actor->username, .index = int(others.size())});
  }

  const bool hasOneOpponent = allowAutoBlock && others.size() == 1;
  const auto flow = co_await Call(hasOneOpponent ? ChatBlockCommand::CreateQuestion(this, others.front())
                                                 : ChatBlockCommand::CreateList(this, others));
  result = flow->result;
}
