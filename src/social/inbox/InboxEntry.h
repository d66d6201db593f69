#pragma once
#include "engine/ui/scrolling/ScrollView.h"
#include "engine/ui/templates/Template.h"
#include "social/inbox/InboxMessageEntry.h"

class ClickListener;

// The inbox's view in the bonus menu: the list of messages, and the open message beside it.
class InboxEntry final : public TemplateParts {
 public:
  void ApplyDownloadedInboxMessages();  // none is selected then
  void ShowStoredMessages();            // keeps the open message, even if the server has deleted it
  void AttachRows(ClickListener& clicks) const;

  InboxMessageEntry* NewestMessage() const { return inboxMessageList.empty() ? nullptr : &*inboxMessageList.front(); }
  InboxMessageEntry* SelectedMessage() const { return selectedMessage; }
  void SelectMessage(InboxMessageEntry* row);  // or none

  // Creates the view of an open message. The caller owns the view.
  template <class View>
  Ref<View> CreateEntry() {
    return Instantiate<View>(View::templateName, entryLocator);
  }

 private:
  Routine ShowTopOfList();

  Part<GameObject> messageColumn{this, "messageColumn"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<GameObject> grid{this, "grid"};
  Part<InboxMessageEntry> messageEntryTemplate{this, "messageEntryTemplate"};
  Part<GameObject> entryLocator{this, "entryLocator"};
  Part<GameObject> chooseHint{this, "chooseHint"};

  std::vector<Ref<InboxMessageEntry>> inboxMessageList;
  Weak<InboxMessageEntry> selectedMessage;
};
