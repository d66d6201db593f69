#pragma once
#include "core/commands/CommandHook.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/object/ProcessWide.h"

class MPChatPanel;
class ScreenGlowPanel;
struct BaseEvent;
struct InvitationEvent;
struct PropertyChangedEvent;

// The chat of a game with others. The command exits when it has started up, and listens on until the game destroys it.
// It has a place beside the HUD, and later beside the last scorecard: elsewhere it is out of sight, and closed.
class MPChatCommand final : public TypedBaseCommand<MPChatCommand> {
 public:
  static inline ProcessWide<Event<void(bool wasOpen)>> onActivity;  // the panel is about to open or close

  static MPChatCommand* Running();  // absent when the player wants none
  static bool CoversCourse() { return Running() && Running()->HandleChat(); }

  void OnPanelInteraction();  // opens a closed panel and closes an open one
  bool IsChatOpen() const;
  bool HandleChat() const;  // it is open over the course; that of a venue lies beside it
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
  void LateUpdate() override;
  void SetLockInputInternal(bool isLocked) override;

  void ShowOptions();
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
  bool isAtEndOfGame = false, isBehindSpinSettings = false;
  bool playerLeft = false;  // Somebody has left the chat, and later ones aren't told of.
};
