/*
 * Runs the footer of the home screen: it turns button clicks into links for the owner and keeps
 * the notification dots current. OnRun() builds the panel and its click listener, subscribes to
 * events, and then uses OnResume() to start the animation and the click loop. The loop hands at
 * most one link to onButtonPushed and then ends, so the next OnResume() has to start a new one.
 * Events about friends, invitations, clubs and bonuses lead to the Set...() methods, which
 * recompute their dot from the current global state instead of from the event's data.
 */
#include "menu/TopFooterNavCommand.h"

#include "clubs/CCLogic.h"
#include "clubs/CountryClubDeepLinks.h"
#include "core/app/QuitApplicationCommand.h"
#include "core/logging/DebugUtils.h"
#include "engine/files/Settings.h"
#include "menu/TopFooterNavPanel.h"
#include "net/api/clubs/GetCCLeaderboardResultsRequest.h"
#include "net/events/BaseEvent.h"
#include "net/transport/ClientSession.h"
#include "net/transport/game/RavorerRequestHandler.h"
#include "options/OptionsDeepLink.h"
#include "progression/goals/GoalsConfig.h"
#include "services/EventLogic.h"
#include "services/credits/EarnCreditsDeepLink.h"
#include "shop/StoreDeepLinks.h"
#include "shop/promotions/bonus/BonusLogic.h"
#include "shop/promotions/bonus/BonusMenuDeepLink.h"
#include "social/FriendsLogic.h"
#include "social/SocialDeepLinks.h"
#include "social/inbox/ItemInboxRepositoryManager.h"
#include "social/invitations/Invitation.h"
#include "social/invitations/InvitationManager.h"
#include "state/player/PlayerLogic.h"
#include "state/session/PushedEvents.h"
#include "tournaments/TournamentHomeDeepLink.h"
#include "tutorial/state/FTELogic.h"
#include "ui/ClickListener.h"

// The panel comes first, because the click listener is made from it and the event handlers write
// to it. OnResume() comes last, because its click loop uses `clicks`.
void TopFooterNavCommand::OnRun() {
  panel = Own(CreateFooterPanel());
  clicks = panel->CreateClickListener();
  ListenToEvents();
  OnResume();
}
// Called once, from OnRun(). Suspending doesn't unsubscribe, so the dots are also updated while
// the footer is hidden.
void TopFooterNavCommand::ListenToEvents() {
  SessionLogic::onFriendEvent->Add(this, &TopFooterNavCommand::OnFriendEvent);
  FriendsLogic::onTiesChanged->Add(this, &TopFooterNavCommand::SetFriendRequests);
  RavorerRequestHandler::Instance().onEventReceived.Add(this,
                                                        [this](const BaseEvent&) { SetCountryClubNotifications(); });
  PlayerLogic::OnTurfWarStateChange->Add(this, [this](const TurfWarData&) { SetCountryClubNotifications(); });
  InvitationManager::onInviteEvents->Add(this, [this](const std::shared_ptr<Invitation>&) { UpdateTabs(); });
  BonusLogic::onStatusLoaded->Add(this, &TopFooterNavCommand::SetDailyBonusNotification);
  CommandHook::onCommand->Add(this, &TopFooterNavCommand::OnDebugCommand);
  // There may be no current player. The dot then depends on the other events and on UpdateTabs().
  if (const auto player = PlayerLogic::CurrentPlayer()) {
    player->onPlayerUpdate.Add(this, [this](Player&) { SetDailyBonusNotification(); });
  }
}

// The loop is stopped here because it may still be waiting for a click, for example when the home
// screen left through a card and not through the footer.
void TopFooterNavCommand::OnSuspend() {
  if (clickLoop) clickLoop->Stop();
  Animate(panel->OutAnimation());
}
void TopFooterNavCommand::OnResume() {
  Animate(panel->InAnimation());
  clickLoop = StartRoutine(ClickLoop());
  // Catches up with changes that raised none of the observed events.
  UpdateTabs();
}
void TopFooterNavCommand::CheckDevice() { panel->InitButtons(); }
// At most one animation runs. Without the stop, an unfinished OutAnimation() could still
// deactivate the panel after InAnimation() has shown it again.
void TopFooterNavCommand::Animate(Routine next) {
  if (movement) movement->Stop();
  movement = StartRoutine(std::move(next));
}

Routine TopFooterNavCommand::ClickLoop() {
  clicks->PopAll();  // Clicks made before this loop are ignored.
  while (true) {
    // Each round handles one click. The question whether to quit doesn't end the loop, so the
    // buttons work again if the player stays.
    co_await clicks;
    const auto clicked = clicks->Pop();
    if (clicked == panel->buttonQuitApp->gameObject) {
      co_await QuitApplicationCommand::AskAndQuit(Ref<BaseCommand>(this));
    } else if (const auto link = LinkOf(clicked)) {
      // The loop ends even if no callback is set. Footer buttons then stay without effect until
      // OnResume().
      if (onButtonPushed) onButtonPushed(link);
      co_return;
    }
  }
}
// Returns null for an object that isn't one of the link buttons, and the loop then waits for the
// next click. The shop button also logs an event, so call this once per click.
DeepLinkPtr TopFooterNavCommand::LinkOf(const GameObject* clicked) const {
  if (clicked == panel->buttonZazUraz->gameObject) {
    EventLogic::LogTopShopNavigationEvent("ZazurazClicked", "MainMenuFooter");
    return std::make_shared<ZazUrazDeepLink>();
  }
  if (clicked == panel->buttonFriends->gameObject) {
    // Matches the label from SetFriendsLabel(): with 2 invitations the button reads as invites and
    // opens them, with 0 it opens the friends.
    if (InvitationManager::CountFromPlayers() > 0) return std::make_shared<InvitesDeepLink>();
    return std::make_shared<FriendsDeepLink>();
  }
  if (clicked == panel->buttonOptions->gameObject) return std::make_shared<OptionsDeepLink>();
  if (clicked == panel->buttonDailyBonus->gameObject) return std::make_shared<BonusMenuDeepLink>();
  if (clicked == panel->buttonCountryClubs->gameObject) return std::make_shared<CountryClubsDeepLink>();
  if (clicked == panel->buttonFreeCredits->gameObject) return std::make_shared<EarnCreditsDeepLink>();
  return nullptr;
}
void TopFooterNavCommand::OnFriendEvent(const BuddyItem& item) {
  // Other kinds of friend events don't change the number of requests.
  if (item.type == BuddyItem::Type::Requests) SetFriendRequests();
}
void TopFooterNavCommand::UpdateTabs() {
  SetFriendRequests();
  SetCountryClubNotifications();
  SetDailyBonusNotification();
}
// Invitations set both label and dot, pending friends only the dot. With 0 invitations and 2
// pending friends the label stays the plain one for friends, but the dot is on.
void TopFooterNavCommand::SetFriendRequests() {
  const int invites = InvitationManager::CountFromPlayers();
  panel->SetFriendsLabel(invites);
  panel->ToggleFriendNotification(invites + FriendsLogic::NumPendingFriends() > 0);
}
// The dot has three independent reasons: an invitation, a milestone to claim or a waiting weekly
// summary. An invitation counts for players without a club and for club administrators. An
// ordinary member with one invitation and neither of the other reasons sees no dot.
void TopFooterNavCommand::SetCountryClubNotifications() {
  const bool isInvited = !ClientSession::Instance().countryClubInvitations.empty() &&
                         (!PlayerLogic::InCountryClub() || CCLogic::IsClubAdministrator());
  panel->ToggleCountryClubNotification(isInvited || GoalsConfig::Instance().pendingClaimedCCMilestone ||
                                       *GetCCLeaderboardResultsRequest::pendingWeeklySummary);
}
// One reason is enough for the dot. Achievements count only once the tutorial state lets them be
// shown, and spins and scratchers only if there is a current player.
static bool ShowBlip() {
  const auto player = PlayerLogic::CurrentPlayer();
  return ItemInboxRepositoryManager::GetInboxMailCount() > 0 ||
         (*BonusLogic::isAchievementsReadyToClaim && FTELogic::ShowAchievements()) ||
         *BonusLogic::isGoalsReadyToClaim || BonusLogic::DisplayDailyRewardsBlip() ||
         BonusLogic::DisplayDailyXPBonusBlip() ||
         (player && (player->coinSpinCount > 0 || player->coinScratcherCount > 0));
}
void TopFooterNavCommand::SetDailyBonusNotification() { panel->ToggleDailyBonusNotification(ShowBlip()); }
GameObject* TopFooterNavCommand::DailyBonusFTESprite() const { return panel->fteDailyBonus; }

// Expects at least one word, since words[0] is read unchecked. Unknown commands are ignored.
void TopFooterNavCommand::OnDebugCommand(const CommandHook::Words& words) {
  static constexpr const char* fullscreenKey = "screen.customFullscreen";
  if (words[0] == "value") {
    for (const char* key : {fullscreenKey, "screen.customScreenWidth", "screen.customScreenHeight"}) {
      DebugUtils::Log(std::string(key) + ": " + std::to_string(Settings::Int(key)));
    }
  } else if (words[0] == "del") {
    // Width and height keep their stored values.
    Settings::Remove(fullscreenKey);
  } else if (words[0] == "private") {
    if (words.size() < 2) return DebugUtils::Log("usage: private CODE");
    const auto link = std::make_shared<PrivateTournamentDeepLink>();
    // The code is passed on as typed, without a check of its form.
    link->code = words[1];
    if (onButtonPushed) onButtonPushed(link);
    DebugUtils::Log("Asked for the private tournament " + link->code +
                    ". No screen answers to that yet: enter the code in the tournaments, under \"Mine\".");
  }
}
