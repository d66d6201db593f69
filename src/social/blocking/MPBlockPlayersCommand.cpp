#include "social/blocking/MPBlockPlayersCommand.h"

#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"

Routine MPBlockPlayersCommand::RunInternal() {
  if (!GameLogic::HasGameSession()) co_return;
  const auto sessions = GameLogic::ActiveGameSession()->playerGameSessions;
  std::vector<BlockCandidate> others;
  for (std::size_t index = 0; index < sessions.size(); ++index) {
    const Player& player = *sessions[index]->player;
    if (PlayerLogic::PlayerIsYou(player.userId)) continue;
    others.push_back({player.userId, player.username, player.imageUrl, player.csUserId, int(index)});
  }
  if (others.empty()) co_return;

  const bool hasOneOpponent = GameLogic::IsCoinGame() || sessions.size() <= 2;
  const auto flow = co_await Call(hasOneOpponent ? ChatBlockCommand::CreateQuestion(this, others.front())
                                                 : ChatBlockCommand::CreateList(this, others));
  result = flow->result;
}
