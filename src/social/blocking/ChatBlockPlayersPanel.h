#pragma once
#include "data/images/GUIStreamedTexture.h"
#include "engine/ui/Label.h"
#include "engine/ui/controls/Button.h"
#include "engine/ui/controls/Toggle.h"
#include "ui/BasePanel.h"

// Another player of a game or a lobby.
struct BlockCandidate {
  std::string userId, username, imageUrl;
  std::optional<std::int32_t> csUserId;  // needed for a block; loaded from the player's profile
  int index = 0;                         // numbers the row
};

class ChatBlockPlayerEntry final : public TemplateParts {
 public:
  void Init(const BlockCandidate& player);  // a blocked player can't be selected
  bool IsSelected() const { return selectionToggle->Value(); }

 private:
  Part<Toggle> selectionToggle{this, "selectionToggle"};
  Part<Label> playerName{this, "playerName"};
  Part<GUIStreamedTexture> playerMughot{this, "playerMughot"};
  Part<GameObject> blockedMark{this, "blockedMark"};
};

// The players of a chat, of whom any number can be selected for a block.
class ChatBlockPlayersPanel final : public BasePanel {
 public:
  void Init(const std::vector<BlockCandidate>& players);
  bool IsSelected(std::size_t position) const { return allEntries[position]->IsSelected(); }

  Part<Button> cancelButton{this, "cancelButton"};
  Part<Button> confirmButton{this, "confirmButton"};

 private:
  Part<ChatBlockPlayerEntry> playerEntryPrefab{this, "playerEntryPrefab"};
  Part<GameObject> entryGrid{this, "entryGrid"};
  std::vector<Ref<ChatBlockPlayerEntry>> allEntries;
};

Ref<ChatBlockPlayersPanel> CreateChatBlockPlayersPanel();
