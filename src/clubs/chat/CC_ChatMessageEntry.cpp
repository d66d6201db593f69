/*
 * Fills a chat row from a message and keeps its age text current. Init has to come first: it sets
 * the message's date and ends the infinite wait that holds Update back. From then on Update
 * rewrites the age once a minute.
 */
#include "clubs/chat/CC_ChatMessageEntry.h"

#include "clubs/ClubTitles.h"
#include "core/strings/StringTable.h"
#include "data/images/ImageLoader.h"
#include "net/api/clubs/GetCountryClubMessagesRequest.h"
#include "social/chat/ChatLogic.h"
#include "state/player/PlayerRules.h"

void CC_ChatMessageEntry::Init(const ClubMessage& message, const std::string& avatarUrl) {
  constexpr std::size_t longestText = 500, longestName = 40;
  userId = message.userId;
  timeStampDate = message.MessageDate();
  // Zero lets the next Update write the age without waiting a minute.
  nextTimeStamp = 0;
  chatMessage->SetText(ChatLogic::AsOneShortLine(message.messageText, longestText));
  playerName->SetText(ChatLogic::AsOneShortLine(message.userName, longestName));
  position->SetText(ClubTitles::NameFor(message.countryClubTitle));
  if (!avatarUrl.empty()) ImageLoader::Load(this, avatarUrl, profileImage);
}

void CC_ChatMessageEntry::Update() {
  if (Clock::RealTime() < nextTimeStamp) return;
  nextTimeStamp = Clock::RealTime() + 60;
  timeStamp->SetText(GetTimeStamp(PlayerLogic::ServerNow() - timeStampDate));
}

std::string CC_ChatMessageEntry::GetTimeStamp(TimeSpan age) {
  // Largest unit first, so the first count of at least 1 wins: 26 hours is 1.08 days and gives "1"
  // without the plural "S". Under a minute, or with a negative age, none matches.
  const std::pair<double, const char*> units[] = {{age.TotalDays(), "CC.ChatTimingDays"},
                                                  {age.TotalHours(), "CC.ChatTimingHours"},
                                                  {age.TotalMinutes(), "CC.ChatTimingMinutes"}};
  for (const auto& [count, key] : units) {
    if (count >= 1) return StringTable::GetFormattedString(key, ToText(int(count)), int(count) == 1 ? "" : "S");
  }
  return StringTable::GetString("CC.ChatTimingJustNow");
}
