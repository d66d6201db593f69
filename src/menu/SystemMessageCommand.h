#pragma once
#include "core/commands/TypedBaseCommand.h"
#include "core/events/DeepLink.h"
#include "engine/data/Guid.h"
#include "social/Message.h"

class LoginLoaderPanel;

// Shows the operators' next unread message and then follows its link. Urgent messages come first; others appear at most
// every few hours.
class SystemMessageCommand final : public TypedBaseCommand<SystemMessageCommand> {
 public:
  static bool HasUrgentMessage();  // that waits for the player

  bool urgentMessagesOnly = false;
  bool wasRead = false;
  DeepLinkPtr deepLink;  // where the player wants to go next

  Event<void()> OnShowMessage, OnSystemMessageComplete;
  Event<void()> OnSkipMessage;  // there was nothing to show

 private:
  Routine RunInternal() override;
  void OnSuspend() override;
  void OnResume() override;
  std::string SystemMessageToDisplay() const;  // its id; empty: none
  Routine ShowMessage(Message message);
  Routine Follow(Message message);
  Routine FollowPayload(std::string payload);
  Routine Show(Ref<BaseCommand> screen);
  Routine ShowItem(Guid id);
  Routine ShowTournament(std::string id);

  Ref<LoginLoaderPanel> panel;
};
