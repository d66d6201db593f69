#pragma once
#include <memory>

#include "core/commands/TypedBaseCommand.h"

class ChatPanel;
struct ChatMessage;
struct RavorerGame;

// The chat of a lobby for a game with custom rules. It runs until the lobby ends it.
class GameModeChatCommand final : public TypedBaseCommand<GameModeChatCommand> {
 public:
  static Ref<GameModeChatCommand> Create(BaseCommand* lobby, std::shared_ptr<RavorerGame> game,
                                         GameObject* parentForPanel = nullptr);

  void CreateLocalMessage(const std::string& text);  // not sent to other players
  bool ChatDisabledOrBlocked() const;

 private:
  void OnRun() override;
  void OnSuspend() override;
  void OnResume() override;

  Routine PlacePanel();
  Routine ListenToButtons();
  void SendInput();
  void OnChatMessageAdded(const ChatMessage& line);

  Ref<ChatPanel> chatPanel;
  Weak<GameObject> parentForPanel;
  std::shared_ptr<RavorerGame> ravorerGame;
  bool chatEnabled = true;  // for this lobby alone
};
