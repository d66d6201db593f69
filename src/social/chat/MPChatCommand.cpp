/*
 * Connects the chat panel of a multiplayer game with the network, the options and the state of the
 * game. RunInternal registers the listeners, creates the panel and starts the button loop; from
 * then on the work is done in callbacks and in LateUpdate. The options for switching off and
 * blocking the chat stop lines in both directions. Clicks on the panel arrive in
 * OnPanelInteraction, which opens or closes it, and LateUpdate uses the same path when the panel
 * has to give way.
 */
#include "social/chat/MPChatCommand.h"

#include "core/events/ApplicationEventManager.h"
#include "engine/data/Text.h"
#include "multiplayer/match/identifier/MpGameIdentifier.h"
#include "net/events/SessionEvents.h"
#include "net/events/SocialEvents.h"
#include "net/records/ActorData.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerGame.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "play/aim/choice/SpinSettingsCommand.h"
#include "play/hud/HUDCommand.h"
#include "services/ErrorTrackingManager.h"
#include "social/FriendsLogic.h"
#include "social/blocking/BlockRavorerPlayersCommand.h"
#include "social/blocking/MPBlockPlayersCommand.h"
#include "social/chat/ChatLogic.h"
#include "social/chat/MPChatPanel.h"
#include "social/invitations/Invitation.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/GameEventHandlers.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/options/OptionsLogic.h"
#include "state/player/Player.h"
#include "state/player/PlayerRules.h"
#include "state/session/PushedEvents.h"
#include "tutorial/state/FTELogic.h"
#include "tutorial/state/SetFteCheckpointCommand.h"
#include "ui/ClickListener.h"
#include "ui/PanelVeil.h"
#include "ui/look/OverlayPanels.h"

static ProcessWide<Weak<MPChatCommand>> latestChat;

MPChatCommand* MPChatCommand::Running() { return *latestChat; }

// Registered before the panel exists, which is why OnDebugCommand tests for it.
void MPChatCommand::Created() { CommandHook::onCommand->Add(this, &MPChatCommand::OnDebugCommand); }

Routine MPChatCommand::RunInternal() {
  *latestChat = this;
  RavorerRequestHandler::Instance().onEventReceived.Add(this, &MPChatCommand::OnRavorerEventReceived);
  SessionLogic::onChatMessageAdded->Add(this, [this](const ChatMessage&) { OnChatMessageAdded(); });
  // LateUpdate reads this flag in each frame, so the panel gives way without further calls.
  SpinSettingsCommand::OnOpen->Add(this, [this](bool isOpen) { isBehindSpinSettings = isOpen; });

  chatPanel = Own(GameLogic::IsVelMoraGame() ? CreateVelmoraChatPanel() : CreateMPChatPanel());
  chatPanel->OnPanelInteraction.Add(this, &MPChatCommand::OnPanelInteraction);
  chatPanel->Init();
  ShowOptions();
  LateUpdate();  // hides the panel in this frame if necessary
  co_await EndOfFrame();

  // The timer, the input and the buttons are connected after the first frame has ended, when the
  // panel has its initial state.
  GameLogic::OnMultiplayerTimerStart->Add(this, &MPChatCommand::OnMultiplayerTimerStart);
  chatPanel->chatInput->onSubmit.Add(this, [this](TextInput*) { SendInput(); });
  StartRoutine(ListenToButtons());
}

// Needed if the chat replaces another one in the middle of a game.
void MPChatCommand::ShowOptions() {
  const auto& options = OptionsLogic::Options();
  // Blocking comes first: if the chat is both blocked and switched off, just the row about
  // blocking is added.
  if (options.chatBlocked.Get()) {
    chatPanel->BlockChat();
  } else if (!options.chatInGameEnabled.Get()) {
    chatPanel->AddChatDisabledMessage();
  }
}

bool MPChatCommand::ChatDisabledOrBlocked() {
  const auto& options = OptionsLogic::Options();
  return !options.chatInGameEnabled.Get() || options.chatBlocked.Get();
}

// ---- Player input

Routine MPChatCommand::ListenToButtons() {
  const auto clicks = chatPanel->CreateClicklistener();
  for (;;) {
    // Clicks made while the last one was handled, for instance during BlockPlayers, are dropped
    // instead of being carried out late.
    clicks->PopAll();
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (clicked == chatPanel->toggleChatButton->gameObject) {
      SwitchChat();
    } else if (clicked == chatPanel->blockChatButton->gameObject) {
      co_await BlockPlayers();
    } else {
      SendInput();
    }
  }
}

void MPChatCommand::SwitchChat() {
  auto& isOn = OptionsLogic::Options().chatInGameEnabled;
  isOn.Toggle();
  // Reads the option after the toggle, so the row and the log tell the new state.
  ChatLogic::AnnounceSwitch(*chatPanel, isOn.Get(), GameLogic::IsVelMoraGame() ? "Velmora" : "in game");
}

// Runs the blocking command that fits the game and waits for its result. The two commands have
// separate result types, so each branch reduces its own to `blocksChat`. Meanwhile
// blockChatPlayersCommand holds the running step, so that OnPanelInteraction can end it.
Routine MPChatCommand::BlockPlayers() {
  bool blocksChat = false;
  if (GameLogic::IsVelMoraGame()) {
    const auto step = BlockRavorerPlayersCommand::Create(this, ClientSession::Instance().activeRavorerGame);
    blockChatPlayersCommand = step;
    co_await Call(step);
    blocksChat = step->result == BlockRavorerPlayersCommand::CommandResult::AutoBlock;
  } else {
    const auto step = MPBlockPlayersCommand::Create(this);
    blockChatPlayersCommand = step;
    co_await Call(step);
    blocksChat = step->result == MPBlockPlayersCommand::CommandResult::AutoBlock;
  }
  // If this stayed set, the next click on the chat would try to exit a finished command instead of
  // toggling the panel.
  blockChatPlayersCommand = nullptr;
  chatPanel->UpdateVisuals();  // hides the lines of blocked players at once
  if (!blocksChat) co_return;
  chatPanel->BlockChat();
  // BlockChat changes just the panel; the option is what ChatDisabledOrBlocked tests and what
  // ShowOptions reads for a later panel.
  OptionsLogic::Options().chatBlocked.Set(true);
}

void MPChatCommand::SendInput() {
  if (!ChatDisabledOrBlocked()) ChatLogic::SendInput(*chatPanel);
}

void MPChatCommand::CreateLocalMessage(const std::string& text) { ChatLogic::AddLocalLine(text); }

void MPChatCommand::OnPanelInteraction() {
  // Read before toggling, because listeners are told the old state.
  const bool wasOpen = IsChatOpen();
  onActivity->Raise(wasOpen);
  if (wasOpen) RemoveGlow();
  // In a venue the panel isn't toggled; the click counts as activity and removes the glow.
  if (GameLogic::IsVelMoraGame()) return;
  // The first click ends the blocking command and leaves the chat open; another click is needed to
  // close the chat.
  if (blockChatPlayersCommand) return blockChatPlayersCommand->Exit();

  chatPanel->TogglePanel();
  // Only the newest listener gets wheel events: the view must not zoom while the lines scroll.
  if (IsChatOpen()) {
    ApplicationEventManager::onScrollWheel->Add(this, [](ApplicationEventManager::ScrollWheelDirection) {});
  } else {
    // Gives the wheel back to the listener that was there before.
    ApplicationEventManager::onScrollWheel->RemoveAll(this);
  }
}

// ---- Calls from the game

bool MPChatCommand::IsChatOpen() const { return chatPanel && chatPanel->IsPanelOpen(); }
bool MPChatCommand::HandleChat() const { return !GameLogic::IsVelMoraGame() && IsChatOpen(); }
// This and the next two calls need the panel, so they must come after RunInternal has created it.
void MPChatCommand::AllowBlocking() { chatPanel->AllowBlocking(); }
void MPChatCommand::DisallowBlocking() { chatPanel->DisallowBlocking(); }
void MPChatCommand::AddVelMoraSystemMessage(const std::string& text) { chatPanel->AddSystemMessage(text, ""); }

void MPChatCommand::LateUpdate() {
  if (!chatPanel) return;
  // At the end of the game the panel has its place beside the scorecard, so the HUD and the spin
  // settings no longer matter.
  const bool hasPlace = isAtEndOfGame || (HUDCommand::HasScreen() && !isBehindSpinSettings);
  // Closing goes through OnPanelInteraction, so that the glow and the wheel listener are removed
  // too. If a blocking command is running, this call just exits that one, and a later frame closes
  // the chat, since HandleChat is still true then.
  if (!hasPlace && HandleChat()) OnPanelInteraction();
  chatPanel->Hide(!hasPlace);
}

void MPChatCommand::PlaceForEndOfGame() {
  isAtEndOfGame = true;
  if (chatPanel) chatPanel->PlaceForEndOfGame();
}

void MPChatCommand::SetLockInputInternal(bool isLocked) {
  if (chatPanel) chatPanel->LockPanel(isLocked);
}

void MPChatCommand::AlertPlayerOfStartOfTurn() {
  if (chatPanel) chatPanel->ShowChatTip(false);
  if (!IsChatOpen()) return;
  // A glow that has run to its end is replaced, so that it plays again for the new turn; one still
  // running is kept.
  if (glowPanel && glowPanel->IsComplete()) RemoveGlow();
  if (!glowPanel) glowPanel = Own(CreateScreenGlowPanel());
}

void MPChatCommand::RemoveGlow() {
  if (!glowPanel) return;
  glowPanel->Stop();
  glowPanel->Destroy();
  // Cleared so that the next turn creates a new glow.
  glowPanel = nullptr;
}

void MPChatCommand::OnMultiplayerTimerStart() {
  // The tip is for a player who is waiting while somebody else plays.
  if (GameLogic::IsLocalPlayerActive() || !FTELogic::ShowOpponentChat()) return;
  SetFteCheckpointCommand::CreateForModular(nullptr, FTELogic::Module::OpponentChat)->RunAndDestroy();
  chatPanel->ShowChatTip(true);
}

void MPChatCommand::OnDebugCommand(const CommandHook::Words& words) {
  if (!chatPanel || words.size() < 2 || ToLower(words[0]) != "chat") return;
  const std::string action = ToLower(words[1]);
  // Case doesn't matter: "Chat HIDE" sets the debug veil and "chat show" lifts it. Any other
  // second word does nothing.
  if (action == "hide" || action == "show") PanelVeil::Set(chatPanel, PanelVeil::Debug, action == "hide");
}

// ---- Events from other players

void MPChatCommand::OnChatMessageAdded() {
  const auto& lines = ClientSession::Instance().chatMessages;
  // Testing for an empty list comes before back(), which has no valid result on one. The newest
  // entry is taken in place of the event's argument, so the line must be in the list before the
  // event is raised.
  if (ChatDisabledOrBlocked() || lines.empty() || FriendsLogic::IsPlayerBlocked(lines.back()->userId)) return;
  chatPanel->Add(lines.back());
}

void MPChatCommand::OnRavorerEventReceived(const BaseEvent& event) {
  if (event.As<QuitEvent>() || event.As<InvitationEvent>()) {
    ErrorTrackingManager::LeaveEventBreadcrumb("MPChatCommand.OnRavorerEventReceivedList", event);
  }
  if (event.As<QuitEvent>()) ShowExitMessage(ChatLogic::UserIdOfActor(event.sourceActorNum));
  if (const auto* change = event.As<PropertyChangedEvent>()) OnPropertyChanged(*change);
  if (const auto* invitation = event.As<InvitationEvent>()) OnInvitation(*invitation);
}

void MPChatCommand::OnPropertyChanged(const PropertyChangedEvent& event) {
  const auto state = event.data.find(RavorerActor::kPropertyChatSession);
  // The property is decoded only if the event contains it; changes of other properties end here.
  if (playerLeft || state == event.data.end()) return;
  if (MpPlayerChatStateHelper::Decode(state->second) != MpPlayerChatState::Exited) return;
  const std::string userId = ChatLogic::UserIdOfActor(event.sourceActorNum);
  if (userId.empty() || PlayerLogic::PlayerIsYou(userId)) return;
  // Set after the checks, so that an unknown sender or the player's own exit doesn't use up the
  // one announcement made from this event.
  playerLeft = true;
  ShowExitMessage(userId);
}

// During the game, players who leave are announced by the game itself.
void MPChatCommand::ShowExitMessage(const std::string& userId) {
  // The session is tested before Game() is called. Before the game is complete, nothing is added
  // here.
  if (GameLogic::IsVelMoraGame() || !GameLogic::HasGameSession() || !GameLogic::Game().isComplete) return;
  chatPanel->AddExitMessage(userId);
}

void MPChatCommand::OnInvitation(const InvitationEvent& event) {
  if (GameLogic::IsVelMoraGame() || !Invitation(event).isRematch) return;
  const std::string inviter = MpGameIdentifier::CreateFromDataString(event.data).userId;
  const auto opponent = GameLogic::FindRemoteSession();
  // A rematch offered by somebody other than the opponent of this game adds no row. Without a
  // remote session there is no opponent to compare with.
  const bool isFromOpponent = opponent && opponent->player->userId == inviter;
  if (isFromOpponent && !FriendsLogic::IsPlayerBlocked(inviter)) chatPanel->AddRematchMessage(inviter);
}
