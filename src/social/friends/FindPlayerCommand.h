#pragma once
#include "core/commands/TypedBaseCommand.h"

class FindPlayerPanel;
class TopShopCheckoutGiftEntry;

// Lets the player choose who gets a gift, among their friends or by name. It destroys itself when it has ended.
class FindPlayerCommand final : public TypedBaseCommand<FindPlayerCommand> {
 public:
  static Ref<FindPlayerCommand> Create(BaseCommand* parent, TopShopCheckoutGiftEntry* giftEntry, bool friendMode);

 private:
  Routine RunInternal() override;
  void CreateHandle();
  Routine Search();
  void ShowAllFriends();

  Weak<TopShopCheckoutGiftEntry> giftEntry;
  bool friendMode = false;
  Ref<FindPlayerPanel> findPlayerPanel;
};
