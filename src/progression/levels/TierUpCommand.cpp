/*
 * Works through the session's queue of new tiers, oldest first. Each notice is taken off the
 * queue, applied to the current player, shown in a panel and then reported to the server as read.
 * The panel's click decides whether the loop goes on: a choice of the shop ends it and leaves
 * later notices queued.
 */
#include "progression/levels/TierUpCommand.h"

#include "core/strings/EnumConverter.h"
#include "data/MultiLoader.h"
#include "engine/files/Settings.h"
#include "net/api/social/MarkMessageAsReadRequest.h"
#include "net/transport/ClientSession.h"
#include "progression/levels/TierUpPanel.h"
#include "state/player/PlayerLogic.h"

static void PromotePlayer(Tier tier) {
  Player& player = *PlayerLogic::CurrentPlayer();
  player.tier = tier;
  player.PlayerUpdate();
  if (tier != Tier::Amateur) return;
  Settings::SetText("TierAmateurUsername", player.username);
  Settings::SetText("TierAmateurUtcReached", ToText(DateTime::UtcNow()));
}

Routine TierUpCommand::RunInternal() {
  const MultiLoader::Hidden behindTheNotices;
  auto& notices = ClientSession::Instance().newTierMessages;
  // With three notices and the shop chosen on the second, the third stays in the session for a
  // later run.
  while (!notices.empty() && result == Result::Close) {
    const NewTierMessage message = notices.front();
    notices.erase(notices.begin());
    PromotePlayer(EnumConverter::StringItemToTier(message.displayName));
    co_await ShowPanel(message);
    MarkMessageAsReadRequest::Send(MarkMessageAsReadRequest::MessageType::NewTier, message.messageId);
  }
}

Routine TierUpCommand::ShowPanel(NewTierMessage message) {
  const auto tierUpPanel = Own(CreateTierUpPanel());
  tierUpPanel->Init(message);
  const auto clicks = tierUpPanel->CreateClickListener();
  const auto clicked = co_await clicks->NextOrBack();
  result = clicked->name == "ButtonZazUraz" ? Result::ZazUraz : Result::Close;
  tierUpPanel->Destroy();
}
