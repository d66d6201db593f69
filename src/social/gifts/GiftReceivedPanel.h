#pragma once
#include "engine/ui/scrolling/ScrollView.h"
#include "social/gifts/OtherMessageEntry.h"
#include "ui/BasePanel.h"

class ClickListener;

// The notices of gifts, a card each.
class GiftReceivedPanel final : public BasePanel {
 public:
  void AddMessageEntry(const OtherMessage& notice, const GetMiniProfileResponse& giver, const Item& item);
  Routine RemoveMessageEntry(std::string messageId);
  Routine Refresh();  // call after removing a card
  bool HasEntries() const { return !messageEntry.empty(); }
  int GetMessageCount() const { return int(messageEntry.size()); }

  Ref<ClickListener> CreateClickListener() const;
  const OtherMessage* FindMessage(const GameObject* clicked) const;  // of the card that has this button

 private:
  Part<OtherMessageEntry> messageEntryTemplate{this, "messageEntryTemplate"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> messageGrid{this, "messageGrid"};
  Part<Button> backButton{this, "backButton"};
  Part<Button> closeAllButton{this, "closeAllButton"};

  std::vector<Ref<OtherMessageEntry>> messageEntry;
};

Ref<GiftReceivedPanel> CreateGiftReceivedPanel();
