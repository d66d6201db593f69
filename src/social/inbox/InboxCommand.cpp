#include "social/inbox/InboxCommand.h"

#include "net/api/social/GetInboxMessageContentRequest.h"
#include "net/api/social/GetOwnedGameEntityRequest.h"
#include "net/transport/Send.h"
#include "services/ErrorTrackingManager.h"
#include "shop/promotions/bonus/BonusMenuPanel.h"
#include "social/inbox/InboxEntry.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "social/inbox/messages/ItemInboxAdminMessageCommand.h"
#include "social/inbox/messages/ItemInboxCountryClubMessageCommand.h"
#include "social/inbox/messages/ItemInboxDefaultCommand.h"
#include "social/inbox/messages/ItemInboxEmptyCommand.h"
#include "social/inbox/messages/ItemInboxGiftReceivedCommand.h"
#include "state/player/PlayerLogic.h"
#include "ui/ClickListener.h"

Ref<InboxCommand> InboxCommand::Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel) {
  const auto command = TypedBaseCommand::Create(parent);
  command->bonusMenuPanel = bonusMenuPanel;
  return command;
}

Routine InboxCommand::RunInternal() {
  inboxEntry = Own(bonusMenuPanel->CreateInboxEntry());
  bonusMenuPanel->SetHeaderLabels();
  PlayerLogic::CurrentPlayer()->onPlayerUpdate.Add(this, [this](Player&) {
    if (bonusMenuPanel) bonusMenuPanel->SetHeaderLabels();
  });
  ItemInboxRepositoryManager::CountUpdated->Add(this, [this](const std::string&, std::int32_t) {
    if (bonusMenuPanel) bonusMenuPanel->SetHeaderLabels();
    hasNews = true;
  });

  co_await DownloadInboxMessages();
  if (InboxMessageEntry* newest = inboxEntry->NewestMessage()) {
    co_await OpenInboxMessage(Ref<InboxMessageEntry>(newest));
  }
  // After a message was collected or deleted none is open: a second press must not do the same with the next one.
  for (;;) {
    co_await RunMessageList();
    if (activeSubCommand->result == ItemInboxMessageCommand::CommandResult::DeepLink) break;
    co_await DownloadInboxMessages();
  }
  result = CommandResult::DeepLink;
  deepLinkTo = activeSubCommand->deepLinkTo;
}

Routine InboxCommand::DownloadInboxMessages() {
  const bool isLoaded = co_await ItemInboxRepositoryManager::UpdateInbox(Ref<BaseCommand>(this));
  SetSubCommand(nullptr);
  inboxEntry->ApplyDownloadedInboxMessages();
  if (isLoaded && !inboxEntry->NewestMessage()) RunSubCommand(ItemInboxEmptyCommand::Create(this, inboxEntry));
}

Routine InboxCommand::RunMessageList() {
  const auto clicks = New<ClickListener>();
  inboxEntry->AttachRows(*clicks);
  const auto hasEnded = [&] { return activeSubCommand && activeSubCommand->GetState() == State::Exited; };
  for (;;) {
    co_await Until([&] { return hasEnded() || !clicks->IsEmpty() || hasNews; });
    if (hasEnded()) co_return clicks->DetachAll();  // the other rows would keep the handler
    if (std::exchange(hasNews, false)) UpdateRows(*clicks);
    if (clicks->IsEmpty()) continue;
    const Ref<InboxMessageEntry> row(clicks->Pop()->Find<InboxMessageEntry>());
    if (!row || row->gameObject->IsMarked() || row == inboxEntry->SelectedMessage()) continue;
    co_await OpenInboxMessage(row);
    hasNews = true;  // removes the previous message's row if the message was deleted
  }
}

void InboxCommand::UpdateRows(ClickListener& clicks) {
  const bool wasEmpty = !inboxEntry->NewestMessage();
  inboxEntry->ShowStoredMessages();
  inboxEntry->AttachRows(clicks);
  const bool isEmpty = !inboxEntry->NewestMessage();
  if (isEmpty && !wasEmpty) RunSubCommand(ItemInboxEmptyCommand::Create(this, inboxEntry));
  if (wasEmpty && !isEmpty) SetSubCommand(nullptr);  // closes the "no messages" notice
}

// The selected row is always that of the message in the pane.
Routine InboxCommand::OpenInboxMessage(Ref<InboxMessageEntry> row) {
  const Weak<InboxMessageEntry> shown = activeSubCommand ? inboxEntry->SelectedMessage() : nullptr;
  inboxEntry->SelectMessage(row);
  const InboxMessage message = row->GetMessage();
  const bool isOpen = co_await (message.IsGlobalMessage() ? OpenGlobalMessage(message) : OpenOwnedMessage(message));
  if (!isOpen) inboxEntry->SelectMessage(shown);
}

static RoutineOf<bool> FetchInboxMessage(Ref<BaseCommand> owner, Ref<RavorerRequest> request) {
  const std::string progress = StringTable::GetExpandedString("webrequest.getOwnedGameEntityRequest");
  if (co_await Send(owner, request, progress)) co_return true;
  ErrorTrackingManager::LeaveBreadcrumb("Error " + std::to_string(request->errorCode) + " " + request->debugMessage);
  co_return false;
}

RoutineOf<bool> InboxCommand::OpenGlobalMessage(InboxMessage message) {
  const auto request = New<GetInboxMessageContentRequest>(message.inboxMessageId);
  if (!co_await FetchInboxMessage(Ref<BaseCommand>(this), request)) co_return false;
  RunSubCommand(
      ItemInboxAdminMessageCommand::Create(this, inboxEntry, ItemInboxMessageData(request->response->content)));
  co_return true;
}

RoutineOf<bool> InboxCommand::OpenOwnedMessage(InboxMessage message) {
  const auto request = New<GetOwnedGameEntityRequest>(message.gameEntityId);
  if (!co_await FetchInboxMessage(Ref<BaseCommand>(this), request)) co_return false;
  const auto& entity = request->response->serverGameEntity;
  if (entity) CreateSubCommand(*entity);
  co_return entity.has_value();
}

// ---- Commands that show messages
void InboxCommand::CreateSubCommand(const ItemInboxServerGameEntity& entity) {
  if (entity.Find<ItemInboxGiftReceivedComponentData>()) {
    return RunSubCommand(ItemInboxGiftReceivedCommand::Create(this, inboxEntry, entity));
  }
  if (entity.Find<ItemInboxMessageComponentData>()) return RenderAdminMessage(entity);
  if (const auto* club = entity.Find<ItemInboxCountryClubMessageData>()) return RenderCountryClubMessage(entity, *club);

  SetSubCommand(ItemInboxDefaultCommand::Create(this, inboxEntry, entity));
  for (const auto& [name, component] : entity.components) {
    if (component->Render(*this, entity)) return;
  }
  activeSubCommand->Run();
}

void InboxCommand::SetSubCommand(const Ref<ItemInboxMessageCommand>& command) {
  if (activeSubCommand) activeSubCommand->Destroy();
  activeSubCommand = command;
}
void InboxCommand::RunSubCommand(const Ref<ItemInboxMessageCommand>& command) {
  SetSubCommand(command);
  command->Run();
}

void InboxCommand::RenderAdminMessage(const ItemInboxServerGameEntity& entity) {
  const ItemInboxMessageData data(*entity.Find<ItemInboxMessageComponentData>());
  RunSubCommand(ItemInboxAdminMessageCommand::Create(this, inboxEntry, data));
}
void InboxCommand::RenderCountryClubMessage(const ItemInboxServerGameEntity&,
                                            const ItemInboxCountryClubMessageData& message) {
  RunSubCommand(ItemInboxCountryClubMessageCommand::Create(this, inboxEntry, message));
}
void InboxCommand::RenderItemContainer(const ItemInboxShootoutPrizeComponentData& prize) {
  auto* command = dynamic_cast<ItemInboxDefaultCommand*>(static_cast<ItemInboxMessageCommand*>(activeSubCommand));
  if (!command) return;
  command->SetShowdownPrizes(prize);
  command->Run();
}
