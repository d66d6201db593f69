/*
 * Runs a lobby's chat: it creates the panel, waits for its buttons in a loop, and passes on lines
 * from other players. Sending and receiving both stop while the chat is switched off here or
 * blocked in the options. The switch belongs to this command, whereas the block is read from the
 * options at each use. Suspending hides the panel but doesn't end the loop.
 */
#include "social/chat/GameModeChatCommand.h"

#include "net/transport/ClientSession.h"
#include "social/FriendsLogic.h"
#include "social/blocking/BlockRavorerPlayersCommand.h"
#include "social/chat/ChatLogic.h"
#include "social/chat/ChatPanel.h"
#include "state/options/OptionsLogic.h"
#include "state/session/PushedEvents.h"
#include "ui/ClickListener.h"
#include "ui/device/DeviceLogic.h"

Ref<GameModeChatCommand> GameModeChatCommand::Create(BaseCommand* lobby, std::shared_ptr<RavorerGame> game,
                                                     GameObject* parentForPanel) {
  const auto command = TypedBaseCommand::Create(lobby);
  command->ravorerGame = std::move(game);
  command->parentForPanel = parentForPanel;
  return command;
}

void GameModeChatCommand::OnRun() {
  SessionLogic::onChatMessageAdded->Add(this, &GameModeChatCommand::OnChatMessageAdded);
  chatPanel = Own(ChatPanel::Create());
  chatPanel->Init();
  if (parentForPanel && DeviceLogic::IsDesktopBuild()) StartRoutine(PlacePanel());
  chatPanel->chatInput->onSubmit.Add(this, [this](TextInput*) { SendInput(); });
  StartRoutine(ListenToButtons());
}

Routine GameModeChatCommand::PlacePanel() {
  co_await NextFrame();
  // The parent is held weakly and may have been destroyed during the wait, so it is tested again.
  if (parentForPanel) chatPanel->gameObject->SetParent(parentForPanel, GameObject::Placing::Reset);
}

void GameModeChatCommand::OnSuspend() { chatPanel->Activate(false); }

void GameModeChatCommand::OnResume() {
  chatPanel->Activate(true);
  // Players may have been blocked in the meantime, so the rows are shown anew.
  chatPanel->RefreshTable();
}

bool GameModeChatCommand::ChatDisabledOrBlocked() const {
  return !chatEnabled || OptionsLogic::Options().chatBlocked.Get();
}

Routine GameModeChatCommand::ListenToButtons() {
  const auto clicks = chatPanel->CreateClicklistener();
  for (;;) {
    // Drops clicks made while the last one was handled, such as those during the blocking command.
    clicks->PopAll();
    if (!chatPanel->IsOpen()) co_await clicks;  // while the chat is closed, the back key belongs to the lobby
    const auto clicked = co_await clicks->NextOrBack();
    if (clicked == chatPanel->toggleChatButton->gameObject) {
      chatEnabled = !chatEnabled;
      ChatLogic::AnnounceSwitch(*chatPanel, chatEnabled, "country club");
    } else if (clicked == chatPanel->blockChatButton->gameObject) {
      co_await Call(BlockRavorerPlayersCommand::CreateForGameModeLobby(this, ravorerGame));
      chatPanel->RefreshTable();  // hides the lines of blocked players at once
    } else if (clicked == chatPanel->sendChatMessageButton->gameObject) {
      SendInput();
    } else {
      // Reached by the visibility button and the back key; the latter can only close the chat, as
      // it isn't awaited while closed.
      chatPanel->TogglePanel();
    }
  }
}

void GameModeChatCommand::SendInput() {
  // While the chat is off, the text stays in the input.
  if (!ChatDisabledOrBlocked()) ChatLogic::SendInput(*chatPanel);
}

void GameModeChatCommand::CreateLocalMessage(const std::string& text) { ChatLogic::AddLocalLine(text); }

void GameModeChatCommand::OnChatMessageAdded(const ChatMessage& line) {
  const auto& lines = ClientSession::Instance().chatMessages;
  if (ChatDisabledOrBlocked() || lines.empty()) return;
  const std::string sender = ChatLogic::UserIdOfActor(line.actorNr);
  // The panel needs the shared pointer, so it takes the newest entry of the list. This requires
  // that the line is appended before the event is raised. A line whose sender isn't found in the
  // game is left out.
  if (!sender.empty() && !FriendsLogic::IsPlayerBlocked(sender)) chatPanel->Add(lines.back());
}
