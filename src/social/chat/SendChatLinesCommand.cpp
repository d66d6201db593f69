/*
 * Queues chat lines and sends them to the server in order, one request at a time. While a command
 * is running, lineSender points to it and further lines join its queue; otherwise Send starts a
 * new one.
 */
#include "social/chat/SendChatLinesCommand.h"

#include "core/strings/StringTable.h"
#include "engine/object/ProcessWide.h"
#include "net/api/social/SendChatMessageRequest.h"
#include "net/transport/FailedWith.h"
#include "net/transport/Send.h"
#include "net/transport/ServerError.h"
#include "social/chat/ChatLogic.h"

static ProcessWide<Weak<SendChatLinesCommand>> lineSender;

void SendChatLinesCommand::Send(const std::string& line) {
  if (*lineSender) return (*lineSender)->lines.push_back(line);
  const auto sender = Create(nullptr);
  *lineSender = sender;
  // The line must be queued before the run starts, since RunInternal finishes at once when the
  // queue is empty.
  sender->lines.push_back(line);
  sender->RunAndDestroy();
}

void SendChatLinesCommand::CancelSending() {
  if (*lineSender) (*lineSender)->Destroy();
}

Routine SendChatLinesCommand::RunInternal() {
  constexpr double usualWait = 3;  // seconds; short waits shouldn't cover the other players' shots
  const SendOptions options{.message = StringTable::GetString("webrequest.sendingmessage"),
                            .minimumProgressPanelTime = usualWait,
                            // The flow that shows the chat returns to the game or the lobby by itself.
                            .shouldShowFailure = Except(ServerError::ActorSessionExpired)};
  // A line stays at the front until its answer has been handled. If B fails among A, B and C,
  // GiveBack therefore receives B and C; after full success it receives an empty list.
  for (; !lines.empty(); lines.erase(lines.begin())) {
    const auto request = New<SendChatMessageRequest>();
    request->chatMessage = lines.front();
    if (!co_await ::Send(this, request, options)) break;
    ChatLogic::AddLocalLine(request->response->filteredMessage);
  }
  ChatLogic::GiveBack(lines);
}
