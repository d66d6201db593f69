#pragma once
#include <deque>

#include "clubs/chat/CC_ChatMessageEntry.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/layout/Table.h"
#include "engine/ui/scrolling/ScrollView.h"
#include "net/api/clubs/GetCountryClubMessagesRequest.h"
#include "social/chat/ChatSystemMessage.h"

struct CountryClubMemberData;

// The lines of a club's chat, with the buttons to write one and to switch the chat on and off: the template
// "CountryClubs/ChatLines".
class ClubChatLines final : public TemplateParts {
 public:
  // Adds the new messages and returns them. `members` provides the senders' pictures.
  std::vector<ClubMessage> AddMessages(const std::vector<ClubMessage>& messages,
                                       const std::vector<CountryClubMemberData>& members);
  void AddChatEnabledMessage();
  void AddChatDisabledMessage();
  void ResetScrollPos();  // to the last line

  Part<Button> messageButton{this, "messageButton"};
  Part<Button> toggleChatButton{this, "toggleChatButton"};

 private:
  void Created() override;
  void Update() override;
  bool VerifyMessage(const ClubMessage& message) const;
  bool IsLastEntryInView() const;
  void AddMessage(const ClubMessage& message, const std::string& imageUrl);
  Ref<MPChatInteractionEntry> AddNotice();
  void PopFirstMessage();

  Part<CC_ChatMessageEntry> ownLinePrefab{this, "ownLinePrefab"};
  Part<CC_ChatMessageEntry> otherLinePrefab{this, "otherLinePrefab"};
  Part<MPChatInteractionEntry> noticePrefab{this, "noticePrefab"};
  Part<GameObject> emptyChat{this, "emptyChat"};
  Part<Table> linesTable{this, "linesTable"};
  Part<ScrollView> linesScrollView{this, "linesScrollView"};

  std::deque<ClubMessage> chatMessages;
  std::deque<Ref<GameObject>> messageEntries;  // messages and notices
  std::optional<std::int64_t> scrollsAfterFrame;
};
