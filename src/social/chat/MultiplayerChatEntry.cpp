#include "social/chat/MultiplayerChatEntry.h"

#include "core/config/MobileConfigRepository.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/data/Utf8.h"
#include "engine/draw/Marks.h"
#include "services/ErrorTrackingManager.h"
#include "social/chat/ChatLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "venue/VelMoraLogic.h"

// Others can send anything. Without breaks a line can't pose as a second one, and a short one is laid out at once.
static std::string AsOneShortLine(std::string_view written, std::size_t longest) {
  constexpr std::size_t mostBytesOfCharacter = 4;
  std::u32string characters = FromUtf8(written.substr(0, (longest + 1) * mostBytesOfCharacter));
  if (characters.size() > longest) characters = characters.substr(0, longest) + U'…';
  const auto isControl = [](char32_t c) { return c < 0x20 || (c >= 0x7F && c < 0xA0) || c == 0x2028 || c == 0x2029; };
  std::ranges::replace_if(characters, isControl, U' ');
  return ToUtf8(characters);
}

// Each bay of a venue has its colour. A sender who is in none gets no mark.
static std::string VenueColorMark(const ChatMessage& line) {
  const std::string userId = line.isLocal ? line.userId : ChatLogic::UserIdOfActor(line.actorNr);
  if (!line.isLocal) {
    ErrorTrackingManager::LeaveBreadcrumb(
        Format("ChatMessage (Actor) : {0} + {1}", {line.actorNr, userId.empty() ? "True" : "False"}));
  }
  const int index = userId.empty() ? -1 : GameLogic::Game().FindPlayerIndexByPlayerId(userId);
  if (!line.isLocal) ErrorTrackingManager::LeaveBreadcrumb(Format("ChatMessage (PlayerIndex) : {0}", {index}));
  const auto* colors = index < 0 ? nullptr : VelMoraLogic::FindPlayerIndexColor(index);
  return colors ? "[" + colors->textLabelColor + "]" : "";
}

void MultiplayerChatEntry::Init(ChatMessagePtr line) {
  ErrorTrackingManager::LeaveBreadcrumb(std::string("ChatMessage (Data != null) : ") + (line ? "True" : "False"));
  messageReference = std::move(line);
  if (!messageReference) return;
  const ChatMessage& shown = *messageReference;
  if (playerImage && !shown.imageUrl.empty()) ImageLoader::Load(this, shown.imageUrl, playerImage);

  constexpr std::size_t longestName = 40;
  const std::string name = AsOneShortLine(shown.userName, longestName);
  const std::string written = AsOneShortLine(shown.message, longestText);
  text->SetText(GameLogic::IsVelMoraGame()
                    ? VenueColorMark(shown) + WithoutMarks(name) + "[FFFFFF]: " + WithoutMarks(written)
                    : written);
  if (playerNameText) playerNameText->SetText(name);
  UpdateVisuals(true);
}

void MultiplayerChatEntry::UpdateVisuals(bool isPanelOpen) {
  gameObject->SetActive(!UpdateBlockedStatus() && isPanelOpen);
}

bool MultiplayerChatEntry::UpdateBlockedStatus() { return messageReference && messageReference->UpdateBlockedStatus(); }
