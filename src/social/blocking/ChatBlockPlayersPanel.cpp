#include "social/blocking/ChatBlockPlayersPanel.h"

#include "data/images/ImageLoader.h"
#include "engine/data/Conversion.h"
#include "social/FriendsLogic.h"

PANEL(CreateChatBlockPlayersPanel, ChatBlockPlayersPanel, "ChatBlockPlayersPanel", BaseWidth)

void ChatBlockPlayerEntry::Init(const BlockCandidate& player) {
  const bool isBlocked = FriendsLogic::IsPlayerBlocked(player.userId);
  selectionToggle->SetEnabled(!isBlocked);
  blockedMark->SetActive(isBlocked);
  playerName->SetText(player.username);
  if (!player.imageUrl.empty()) ImageLoader::Load(this, player.imageUrl, playerMughot);
}

void ChatBlockPlayersPanel::Init(const std::vector<BlockCandidate>& players) {
  confirmButton->SetEnabled(!players.empty());
  for (const BlockCandidate& player : players) {
    const auto entry = allEntries.emplace_back(Instantiate(playerEntryPrefab, entryGrid));
    entry->gameObject->name = "Player000" + ToText(player.index);
    entry->Init(player);
  }
}
