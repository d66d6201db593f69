#pragma once
#include "core/commands/CommandHook.h"
#include "core/commands/TypedBaseCommand.h"
#include "engine/object/ProcessWide.h"

class MPChatPanel;
class ScreenGlowPanel;
struct BaseEvent;
struct InvitationEvent;
struct PropertyChangedEvent;

// The chat of a multiplayer game, which exits after starting up but keeps listening until the game destroys it. Outside
// the HUD and the final scorecard, the panel is closed and hidden.
class MPChatCommand final : public TypedBaseCommand<MPChatCommand> {
 public:
  static inline ProcessWide<Event<void(bool wasOpen)>> onActivity;  // the panel is about to open or close

  static MPChatCommand* Running();  // null if the player has turned the chat off
  static bool CoversCourse() { return Running() && Running()->HandleChat(); }

  void OnPanelInteraction();  // opens a closed panel and closes an open one
  bool IsChatOpen() const;
  bool HandleChat() const;  // whether the open chat covers the course; always false in a venue
  void PlaceForEndOfGame();
  void AllowBlocking();
  void DisallowBlocking();
  void AlertPlayerOfStartOfTurn();  // who may be reading instead of playing

  void AddVelMoraSystemMessage(const std::string& text);  // with colour marks
  void CreateLocalMessage(const std::string& text);       // not sent to other players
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
  void ShowExitMessage(const std::string& userId);
  void OnMultiplayerTimerStart();
  void OnDebugCommand(const CommandHook::Words& words);

  Ref<MPChatPanel> chatPanel;
  Ref<ScreenGlowPanel> glowPanel;
  Ref<BaseCommand> blockChatPlayersCommand;
  bool isAtEndOfGame = false, isBehindSpinSettings = false;
  bool playerLeft = false;  // a player has left the chat; later exits aren't announced
};
