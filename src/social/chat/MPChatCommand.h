#pragma once
#include "core/NotBuilt.h"
#include "core/commands/TypedBaseCommand.h"

// The chat of a game with others. It lasts as long as the game.
class MPChatCommand final : public TypedBaseCommand<MPChatCommand> {
 public:
  Event<void(bool wasOpen)> onActivity;  // its panel is about to open or close

  void KeepChatHidden(bool hidden) { isKeptHidden = hidden; }
  void ShowPanels() { NotBuilt("chat: its panels"); }
  bool IsChatOpen() const { return isOpen; }
  bool HandleChat() const { return isOpen; }  // it takes the back key
  void OnPanelInteraction(bool /*isOpen*/) { NotBuilt("chat: opening and closing it"); }
  void PlaceForEndOfGame() { NotBuilt("chat: its place beside the last card"); }
  void AlertPlayerOfStartOfTurn() { NotBuilt("chat: telling of the player's turn"); }
  void AddVelMoraSystemMessage(const std::string& /*text*/) { NotBuilt("chat: a venue's messages"); }

  bool isKeptHidden = false, isOpen = false;

 private:
  void OnRun() override { NotBuilt("chat: in a game"); }
};
