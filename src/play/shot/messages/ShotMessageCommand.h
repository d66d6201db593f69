#pragma once
#include <vector>

#include "core/commands/TypedBaseCommand.h"
#include "play/shot/messages/ShotMessage.h"

// Shows the banners that follow a shot, one after the other. Without any it ends at once.
class ShotMessageCommand final : public TypedBaseCommand<ShotMessageCommand> {
 public:
  static std::vector<ShotMessage> CollectMessages();  // of the active player's last shot; none of them is empty

 private:
  Routine RunInternal() override;
};

// Says at the aimer that the ball is being tapped in.
class AutoTapMessageCommand final : public TypedBaseCommand<AutoTapMessageCommand> {
 private:
  Routine RunInternal() override;
  void Destroyed() override;
};
