#include "social/chat/BaseChatPanel.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/ui/scrolling/ReadingPlace.h"
#include "engine/ui/touch/UiFocus.h"
#include "net/transport/ClientSession.h"
#include "social/chat/ChatLogic.h"
#include "ui/ClickListener.h"

void BaseChatPanel::Created() {
  *latest = this;
  chatInput->limit = MultiplayerChatEntry::longestText;
  chatInput->SetPlaceholder(StringTable::GetExpandedString("CC_InfoPanel.TypeMessageHere"));
  chatInput->SetValue(*ChatLogic::unsentLine);
  chatInput->onChange.Add(this, [this](TextInput* input) {
    *ChatLogic::unsentLine = input->Value();
    changedInputAt = Clock::UnscaledTime();
  });
  ChatLogic::OfferFailedLine(*this);
  SetUnreadCount(0);
}

void BaseChatPanel::BeginTyping(GameObject* window) {
  ChatLogic::OfferFailedLine(*this);
  chatInput->Select();
  UiFocus::StayIn(window);
}

void BaseChatPanel::Init() {
  for (const ChatMessagePtr& line : ClientSession::Instance().chatMessages) {
    if (!line->hasBeenSeen) line->addedToDisplay = false;  // the earlier panel with this line is gone
    Add(line);
  }
}

Ref<ClickListener> BaseChatPanel::CreateClicklistener() const {
  return ListenTo(toggleChatButton, blockChatButton, sendChatMessageButton);
}

void BaseChatPanel::Update() {
  PlaceWaitingLines();
  constexpr double pause = 2;  // seconds in which the player can start a new line
  if (Clock::UnscaledTime() - changedInputAt >= pause) ChatLogic::OfferFailedLine(*this);
  if (!changedInFrame || *changedInFrame == Clock::Frame()) return;
  changedInFrame.reset();
  entryTable->Reposition();
  scrollView->ResetPosition();
  scrollView->SetDragAmount(0, 1);
}

void BaseChatPanel::ShowNewest() { changedInFrame = Clock::Frame(); }
bool BaseChatPanel::IsAtNewest() const {
  return changedInFrame || !HasRows() || !KeepsPlace() || scrollView->IsAtEnd();
}

// ---- Players' messages

void BaseChatPanel::Add(const ChatMessagePtr& line) {
  if (std::exchange(line->addedToDisplay, true)) return;
  waitingLines.push_back(line);
  if (std::ssize(waitingLines) > *maxMessageCount) waitingLines.pop_front();
  if (line->hasBeenSeen || line->UpdateBlockedStatus()) return;
  line->hasBeenSeen = AreLinesShown();
  if (!line->hasBeenSeen) AlertNewMessage();
}

template <class Row>
Ref<Row> BaseChatPanel::AddRow(const Ref<Row>& rowTemplate) {
  if (IsAtNewest()) ShowNewest();
  const Ref<Row> row = Instantiate(rowTemplate, entryTable->gameObject);
  row->gameObject->name = Format("Message{0:D4}", {currentMessageId});
  ++currentMessageId;
  return row;
}

void BaseChatPanel::PlaceWaitingLines() {
  for (; !waitingLines.empty(); waitingLines.pop_front()) {
    if (std::ssize(allTextChatMessages) >= *maxMessageCount) RemoveOldest();
    const ChatMessagePtr& line = waitingLines.front();
    if (line->isLocal) ShowNewest();
    const auto row = AddRow<MultiplayerChatEntry>(line->isLocal ? chatEntryTemplateLocal : chatEntryTemplateRemote);
    row->Init(line);
    allTextChatMessages.push_back(row);
  }
}

void BaseChatPanel::RemoveOldest() {
  const bool isReadingBack = !IsAtNewest();
  const ReadingPlace place(scrollView, entryTable->gameObject);
  allTextChatMessages.front()->gameObject->DestroyNow();
  allTextChatMessages.pop_front();
  if (isReadingBack) place.Keep();
}

void BaseChatPanel::ShowRows(bool isShown) {
  const bool isReadingBack = !IsAtNewest();
  const ReadingPlace place(scrollView, entryTable->gameObject);
  for (const auto& row : allTextChatMessages) row->UpdateVisuals(isShown);
  for (const auto& row : allStaticChatMessages) row->UpdateVisuals(isShown);
  if (AreLinesShown()) MarkAsRead();
  if (isReadingBack) {
    place.Keep();
  } else {
    ShowNewest();
  }
}

void BaseChatPanel::MarkAsRead() {
  SetUnreadCount(0);
  for (const ChatMessagePtr& line : ClientSession::Instance().chatMessages) line->hasBeenSeen |= line->addedToDisplay;
}

void BaseChatPanel::SetUnreadCount(int count) {
  unreadMessageCount = count;
  if (chatDots) chatDots->SetActive(count < 1);
  if (unreadBadge) unreadBadge->SetActive(count >= 1);
  if (unreadLabel) unreadLabel->SetText(count < 1 ? "" : ToText(count));
}

// ---- System messages

template <class Row>
Ref<Row> BaseChatPanel::AddSystemRow(const Ref<Row>& rowTemplate) {
  PlaceWaitingLines();  // these lines arrived earlier
  const Ref<Row> row = AddRow(rowTemplate);
  allStaticChatMessages.push_back(row);
  return row;
}

Ref<MultiplayerChatSystemMessage> BaseChatPanel::AddSystemMessage(const std::string& text,
                                                                  const std::string& imageUrl) {
  const auto row = AddSystemRow(chatEntrySystemMessage);
  row->Init(text, imageUrl);
  return row;
}

Ref<MPChatInteractionEntry> BaseChatPanel::AddInteractionEntry() { return AddSystemRow(chatInteractionEntryTemplate); }

void BaseChatPanel::AddChatEnabledMessage() {
  AllowSendingMessages(true);
  AddInteractionEntry()->SetChatEnabled();
}

void BaseChatPanel::AddChatDisabledMessage() {
  AllowSendingMessages(false);
  AddInteractionEntry()->SetChatDisabled();
}

void BaseChatPanel::DisableButtons() {
  ClickListener::EnableButtonsInList({sendChatMessageButton, toggleChatButton, blockChatButton}, false);
}
