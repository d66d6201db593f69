#pragma once
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "play/shot/messages/ShotMessage.h"

// Shows the banners that follow a shot, one after the other. Ends immediately if there are none.
class ShotMessageCommand final : public TypedBaseCommand<ShotMessageCommand> {
 public:
  static std::vector<ShotMessage> CollectMessages();  // of the active player's last shot, without empty messages

 private:
  Routine RunInternal() override;
};

// Says at the aimer that the ball is being tapped in.
class AutoTapMessageCommand final : public TypedBaseCommand<AutoTapMessageCommand> {
 private:
  Routine RunInternal() override;
  void Destroyed() override;
};
