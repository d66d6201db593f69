#pragma once
#include "core/commands/TypedBaseCommand.h"

// Offers to post a birdie on a social network, in the words of the tournament's sponsor.
class TwitterTweetCommand final : public TypedBaseCommand<TwitterTweetCommand> {
 private:
  Routine RunInternal() override;
};

// Opens the network's page with a prepared post. Whether the player posts it is never learnt.
class SendTweetCommand final : public TypedBaseCommand<SendTweetCommand> {
 public:
  static Ref<SendTweetCommand> Create(BaseCommand* parent, std::string message);

 private:
  Routine RunInternal() override;

  std::string message;
};
