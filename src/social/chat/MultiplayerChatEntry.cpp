/*
 * Fills one chat row from a message and decides whether the row is seen. Init keeps the message,
 * writes the texts and ends in UpdateVisuals, which hides the row while the panel is closed or the
 * sender is blocked. In a Vel Mora game the sender's name and colour go into the same label as the
 * text.
 */
#include "social/chat/MultiplayerChatEntry.h"

#include "core/config/MobileConfigRepository.h"
#include "data/images/ImageLoader.h"
#include "engine/data/Format.h"
#include "engine/draw/Marks.h"
#include "services/ErrorTrackingManager.h"
#include "social/chat/ChatLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "venue/VelMoraLogic.h"

// The colour mark of the sender's bay in a venue; empty if the sender has none.
static std::string VenueColorMark(const ChatMessage& line) {
  const std::string userId = line.isLocal ? line.userId : ChatLogic::UserIdOfActor(line.actorNr);
  if (!line.isLocal) {
    ErrorTrackingManager::LeaveBreadcrumb(
        Format("ChatMessage (Actor) : {0} + {1}", {line.actorNr, userId.empty() ? "True" : "False"}));
  }
  // Without a user id the index is -1, and any negative index leads to an empty mark, so the name
  // keeps the label's own colour.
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
  const std::string name = ChatLogic::AsOneShortLine(shown.userName, longestName);
  const std::string written = ChatLogic::AsOneShortLine(shown.message, longestText);
  // WithoutMarks keeps a name or message from bringing its own colour marks into the shared label.
  // [FFFFFF] ends the sender's colour before the message begins.
  text->SetText(GameLogic::IsActiveVelMoraGame()
                    ? VenueColorMark(shown) + WithoutMarks(name) + "[FFFFFF]: " + WithoutMarks(written)
                    : written);
  if (playerNameText) playerNameText->SetText(name);
  UpdateVisuals(true);
}

void MultiplayerChatEntry::UpdateVisuals(bool isPanelOpen) {
  // The blocked status is asked first so that it is updated even while the panel is closed; with
  // the operands swapped, a closed panel would skip it.
  gameObject->SetActive(!UpdateBlockedStatus() && isPanelOpen);
}

bool MultiplayerChatEntry::UpdateBlockedStatus() { return messageReference && messageReference->UpdateBlockedStatus(); }
