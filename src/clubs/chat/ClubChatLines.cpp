/*
 * Shows the chat's messages and on/off notices as rows in one scrolling table. New messages are
 * filtered, added as rows and trimmed to a limit; then the view either goes to the end or keeps
 * the reader's place. Going to the end is delayed: ResetScrollPos only notes the current frame,
 * and Update scrolls in a later one.
 */
#include "clubs/chat/ClubChatLines.h"

#include "clubs/CountryClubMemberData.h"
#include "core/config/MobileConfigRepository.h"
#include "engine/data/FindFirst.h"
#include "engine/ui/scrolling/ReadingPlace.h"
#include "engine/ui/templates/Template.h"
#include "social/FriendsLogic.h"
#include "state/player/PlayerLogic.h"

// Members can be blocked or unblocked while the chat is open.
void ClubChatLines::Created() {
  FriendsLogic::onTiesChanged->Add(this, [this] {
    for (const Ref<GameObject>& entry : messageEntries) {
      // Notices have no message part and are skipped. Rows are only hidden, so unblocking a member
      // brings them back.
      const auto* line = entry->Find<CC_ChatMessageEntry>();
      if (line) entry->SetActive(!FriendsLogic::IsPlayerBlocked(line->userId));
    }
  });
}

std::vector<ClubMessage> ClubChatLines::AddMessages(const std::vector<ClubMessage>& messages,
                                                    const std::vector<CountryClubMemberData>& members) {
  // The view and the reading place must be taken before rows are added, because new rows change
  // what is in view.
  const bool isReadingBack = !IsLastEntryInView();
  const ReadingPlace place(linesScrollView, linesTable->gameObject);
  std::vector<ClubMessage> added;
  for (const ClubMessage& message : messages) {
    // Accepted messages join chatMessages at once, so this also drops repeats within one batch.
    if (!VerifyMessage(message) || FriendsLogic::IsPlayerBlocked(message.userId)) continue;
    // Members are matched by user name; a sender who isn't in the list gets an empty picture
    // address.
    const auto member = std::ranges::find(members, message.userName, &CountryClubMemberData::username);
    AddMessage(message, member == members.end() ? "" : member->avatarImageUrl);
    added.push_back(message);
  }
  const int limit = MobileConfigRepository::Vars().settings.clubMessageMaxMessages;
  while (std::ssize(chatMessages) > limit) PopFirstMessage();
  emptyChat->SetActive(chatMessages.empty());
  if (added.empty()) return added;
  // The player's own message scrolls to the end even while older lines are being read.
  const bool hasOwn = FindFirst(added, &ClubMessage::userId, PlayerLogic::CurrentPlayer()->userId);
  if (hasOwn || !isReadingBack) {
    ResetScrollPos();
  } else {
    place.Keep();
  }
  return added;
}

bool ClubChatLines::VerifyMessage(const ClubMessage& message) const {
  return std::ranges::none_of(chatMessages, [&](const ClubMessage& known) {
    // Sender and posting time together identify a message; the text isn't compared. ClubChat asks
    // for overlapping periods, so repeats are normal.
    return known.userId == message.userId && known.postedAtInTicks == message.postedAtInTicks;
  });
}

void ClubChatLines::AddMessage(const ClubMessage& message, const std::string& imageUrl) {
  const auto& player = PlayerLogic::CurrentPlayer();
  const bool isOwn = message.userId == player->userId;
  const Ref<CC_ChatMessageEntry> line = Instantiate(isOwn ? ownLinePrefab : otherLinePrefab, linesTable->gameObject);
  line->Init(message, isOwn ? player->DisplayImageUrl() : imageUrl);
  messageEntries.emplace_back(line->gameObject);
  chatMessages.push_back(message);
}

void ClubChatLines::PopFirstMessage() {
  messageEntries.front()->DestroyNow();
  messageEntries.pop_front();
  chatMessages.pop_front();
}

// ---- Switching the chat on and off
Ref<MPChatInteractionEntry> ClubChatLines::AddNotice() {
  const auto notice = Instantiate(noticePrefab, linesTable->gameObject);
  // A notice doesn't enter chatMessages, so it has no effect on the empty-chat sign.
  messageEntries.emplace_back(notice->gameObject);
  ResetScrollPos();
  return notice;
}
void ClubChatLines::AddChatEnabledMessage() {
  messageButton->SetEnabled(true);
  AddNotice()->SetChatEnabled();
}
void ClubChatLines::AddChatDisabledMessage() {
  messageButton->SetEnabled(false);
  AddNotice()->SetChatDisabled();
}

// ---- Scrolling
bool ClubChatLines::IsLastEntryInView() const {
  // A scroll that is still due counts as being at the end. Otherwise rows added just before it
  // would look as if the player were reading back.
  return scrollsAfterFrame || messageEntries.empty() || linesScrollView->IsInView(messageEntries.back());
}
void ClubChatLines::ResetScrollPos() { scrollsAfterFrame = Clock::Frame(); }

// Waits for a frame, until the rows have their heights.
void ClubChatLines::Update() {
  // Another ResetScrollPos in the meantime restarts the wait from its own frame.
  if (!scrollsAfterFrame || *scrollsAfterFrame == Clock::Frame()) return;
  scrollsAfterFrame.reset();
  linesTable->Reposition();
  linesScrollView->ResetPosition();
  linesScrollView->SetDragAmount(0, 1);
}
