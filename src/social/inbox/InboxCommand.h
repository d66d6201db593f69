#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "social/inbox/ItemInboxComponents.h"

class BonusMenuPanel;
class ClickListener;
class InboxEntry;
class InboxMessageEntry;
class ItemInboxMessageCommand;
struct InboxMessage;

// The section of the bonus menu that lists the player's messages and gifts. The open message has a command of its own.
class InboxCommand final : public TypedBaseCommand<InboxCommand>, private IItemInboxView {
 public:
  enum class CommandResult { None, DeepLink };

  static Ref<InboxCommand> Create(BaseCommand* parent, BonusMenuPanel* bonusMenuPanel);

  CommandResult result = CommandResult::None;
  DeepLinkPtr deepLinkTo;

 private:
  Routine RunInternal() override;
  Routine DownloadInboxMessages();
  Routine RunMessageList();
  void UpdateRows(ClickListener& clicks);
  Routine OpenInboxMessage(Ref<InboxMessageEntry> row);

  // Both return false and leave the pane unchanged if the message couldn't be loaded.
  RoutineOf<bool> OpenGlobalMessage(InboxMessage message);
  RoutineOf<bool> OpenOwnedMessage(InboxMessage message);
  void CreateSubCommand(const ItemInboxServerGameEntity& entity);
  void SetSubCommand(const Ref<ItemInboxMessageCommand>& command);
  void RunSubCommand(const Ref<ItemInboxMessageCommand>& command);

  void RenderAdminMessage(const ItemInboxServerGameEntity& entity) override;
  void RenderCountryClubMessage(const ItemInboxServerGameEntity& entity,
                                const ItemInboxCountryClubMessageData& message) override;
  void RenderItemContainer(const ItemInboxShootoutPrizeComponentData& prize) override;

  Weak<BonusMenuPanel> bonusMenuPanel;
  Ref<InboxEntry> inboxEntry;
  Ref<ItemInboxMessageCommand> activeSubCommand;
  bool hasNews = false;  // the server has sent changes that the list doesn't show yet
};
