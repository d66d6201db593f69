#pragma once
#include "core/commands/CommandHook.h"
#include "core/commands/TypedBaseCommand.h"

class MPChatPanel;
class ScreenGlowPanel;
struct BaseEvent;
struct InvitationEvent;
struct PropertyChangedEvent;

// The chat of a game with others. The command exits when it has started up, and listens on until the game destroys it.
// From then on suspending does nothing: only `KeepChatHidden` and `ShowPanels` hide and show it.
class MPChatCommand final : public TypedBaseCommand<MPChatCommand> {
 public:
  Event<void(bool wasOpen)> onActivity;  // its panel is about to open or close

  void OnPanelInteraction();  // opens a closed panel and closes an open one
  bool IsChatOpen() const;
  bool HandleChat() const;  // it takes the back key
  void KeepChatHidden(bool hidden);
  void ShowPanels();
  void PlaceForEndOfGame();
  void AllowBlocking();
  void DisallowBlocking();
  void AlertPlayerOfStartOfTurn();  // who may be reading instead of playing

  void AddVelMoraSystemMessage(const std::string& text);  // with colour marks
  void CreateLocalMessage(const std::string& text);       // Nobody else gets it.
  static bool ChatDisabledOrBlocked();

 private:
  void Created() override;
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override { ShowPanels(); }
  void SetLockInputInternal(bool isLocked) override;

  Routine ListenToButtons();
  void SwitchChat();
  Routine BlockPlayers();
  void SendInput();
  void RemoveGlow();

  void OnChatMessageAdded();
  void OnRavorerEventReceived(const BaseEvent& event);
  void OnPropertyChanged(const PropertyChangedEvent& event);
  void OnInvitation(const InvitationEvent& event);
  void TellOfExit(const std::string& userId);
  void OnMultiplayerTimerStart();
  void OnDebugCommand(const CommandHook::Words& words);

  Ref<MPChatPanel> chatPanel;
  Ref<ScreenGlowPanel> glowPanel;
  Ref<BaseCommand> blockChatPlayersCommand;
  bool playerLeft = false;  // Somebody has left the chat, and later ones aren't told of.
};
