#pragma once
#include <deque>

#include "engine/object/ProcessWide.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/TextInput.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "social/chat/ChatSystemMessage.h"
#include "social/chat/MultiplayerChatEntry.h"
#include "ui/BasePanel.h"

class ClickListener;

// Base of the chat panels in games and lobbies: the rows, the input with its buttons, and the count of unread lines.
class BaseChatPanel : public BasePanel {
 public:
  static inline ProcessWide<Weak<BaseChatPanel>> latest;  // null if the player can't chat

  void Init();  // adds the session's lines that are unread or that no panel has shown yet
  virtual Ref<ClickListener> CreateClicklistener() const;

  void Add(const ChatMessagePtr& line);
  Ref<MultiplayerChatSystemMessage> AddSystemMessage(const std::string& text, const std::string& imageUrl);
  void AddChatEnabledMessage();
  void AddChatDisabledMessage();
  void AllowSendingMessages(bool isAllowed) { sendChatMessageButton->SetEnabled(isAllowed); }
  int UnreadMessageCount() const { return unreadMessageCount; }

  Part<TextInput> chatInput{this, "chatInput"};
  Part<Button> sendChatMessageButton{this, "sendChatMessageButton"};
  Part<Button> toggleChatButton{this, "toggleChatButton"};
  Part<Button> blockChatButton{this, "blockChatButton"};

 protected:
  void Created() override;
  void Update() override;

  virtual bool AreLinesShown() const = 0;
  virtual bool KeepsPlace() const { return true; }  // whether the view stays when scrolled back
  virtual void AlertNewMessage() { SetUnreadCount(unreadMessageCount + 1); }
  void SetUnreadCount(int count);
  void MarkAsRead();  // marks all lines in the panel

  bool HasRows() const { return currentMessageId > 0; }
  int HeightOfRows() const { return HasRows() ? entryTable->gameObject->Find<Widget>()->Height() : 0; }
  void ShowRows(bool isShown);  // rows of blocked players stay hidden
  Ref<MPChatInteractionEntry> AddInteractionEntry();
  void DisableButtons();
  void BeginTyping(GameObject* window);  // keeps the focus until a click outside `window`
  void ShowNewest();                     // in the next frame, when the rows have their sizes

 private:
  template <class Row>
  Ref<Row> AddRow(const Ref<Row>& rowTemplate);
  template <class Row>
  Ref<Row> AddSystemRow(const Ref<Row>& rowTemplate);
  void PlaceWaitingLines();
  void RemoveOldest();
  bool IsAtNewest() const;  // false: the player reads older lines, so the view stays

  Part<MultiplayerChatEntry> chatEntryTemplateLocal{this, "chatEntryTemplateLocal"};
  Part<MultiplayerChatEntry> chatEntryTemplateRemote{this, "chatEntryTemplateRemote"};
  Part<MultiplayerChatSystemMessage> chatEntrySystemMessage{this, "chatEntrySystemMessage"};
  Part<MPChatInteractionEntry> chatInteractionEntryTemplate{this, "chatInteractionEntryTemplate"};
  Part<ScrollView> scrollView{this, "scrollView"};
  Part<Table> entryTable{this, "entryTable"};
  Part<GameObject> chatDots{this, "chatDots", Optional};        // while nothing is unread
  Part<GameObject> unreadBadge{this, "unreadBadge", Optional};  // otherwise
  Part<Label> unreadLabel{this, "unreadLabel", Optional};
  Value<int> maxMessageCount{this, "maxMessageCount", 50};  // of players' lines; the others don't count

  // Rows are created once per frame, so that a flood of lines doesn't create rows that are removed at once.
  std::deque<ChatMessagePtr> waitingLines;
  std::deque<Ref<MultiplayerChatEntry>> allTextChatMessages;  // the oldest first
  std::vector<Ref<ChatSystemMessage>> allStaticChatMessages;
  int currentMessageId = 0, unreadMessageCount = 0;
  std::optional<std::int64_t> changedInFrame;
  double changedInputAt = 0;
};
