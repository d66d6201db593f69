#pragma once
#include <map>

#include "core/commands/TypedBaseCommand.h"
#include "net/api/players/GetMiniProfileRequest.h"
#include "social/Message.h"

class GiftReceivedPanel;
struct Item;

// Shows the session's gift notices. The player can dismiss them or send the same gift back.
// Nothing in the game uses it yet.
class GiftMessageCommand final : public TypedBaseCommand<GiftMessageCommand> {
 private:
  Routine RunInternal() override;

  Routine LoadGiver(std::string userId);
  Routine LoadItem(std::string code);
  void ShowGifts();
  RoutineOf<bool> Dismiss(std::string messageId);
  RoutineOf<bool> DismissAll();
  Routine Regift(OtherMessage gift);

  Ref<GiftReceivedPanel> giftPanel;
  std::map<std::string, GetMiniProfileResponse> userData;  // by user id
  std::map<std::string, std::shared_ptr<Item>> itemData;   // by code
};
