#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "social/blocking/ChatBlockPlayersPanel.h"

// The action of the block button in every chat.
class ChatBlockCommand final : public TypedBaseCommand<ChatBlockCommand> {
 public:
  enum class Result { Back, AutoBlock };  // AutoBlock: the only other player is blocked now.

  static Ref<ChatBlockCommand> CreateQuestion(BaseCommand* parent, BlockCandidate opponent);
  static Ref<ChatBlockCommand> CreateList(BaseCommand* parent, std::vector<BlockCandidate> players);

  Result result = Result::Back;

 private:
  Routine RunInternal() override { return isQuestion ? AskAboutOpponent() : OfferList(); }
  Routine AskAboutOpponent();
  Routine OfferList();
  RoutineOf<bool> FetchProfile(std::size_t position);  // does nothing if csUserId is known
  RoutineOf<bool> Block(std::size_t position);

  std::vector<BlockCandidate> players;
  bool isQuestion = false;
};
