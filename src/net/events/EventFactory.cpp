/*
 * Turns the numeric event code from the server into an unfilled record of the matching class. A
 * constant table maps each supported code to a function that makes the record, and Create looks
 * the code up and calls that function. EventList then lets the record read its own fields from the
 * XML element, so this code needs to know nothing about the contents. The record comes back as a
 * BaseEvent pointer, and handlers recover its class with As.
 */
#include "net/events/EventFactory.h"

#include "net/events/ClubEvents.h"
#include "net/events/EventCode.h"
#include "net/events/GameEndEvents.h"
#include "net/events/GameEvents.h"
#include "net/events/PlayerEvents.h"
#include "net/events/SessionEvents.h"
#include "net/events/SocialEvents.h"
#include "net/events/StakeEvents.h"
#include "net/events/WatchedVideoAdEvent.h"
#include "tournaments/TournamentHitBallTimeoutEvent.h"
#include "tournaments/TournamentRoundClosedEvent.h"
#include "venue/VelmoraEvents.h"

// An event needs an entry here to be read by EventList; a code that is only in EventCode, such as
// TextMessage, gives no record. The class name doesn't always follow the code's name: BattleActive
// makes a ClubClashEvent. AchievementUpdateEvent and GoalUpdateEvent share one class, so As can't
// tell them apart and BaseEvent::Is has to be used. The entries are function pointers, so building
// the table creates no events. Keys must be unique, since a map keeps one entry per key.
static const std::map<EventCode, std::shared_ptr<BaseEvent> (*)()> events = {
    {EventCode::Activate, Make<BaseEvent, ActivateEvent>},
    {EventCode::Deactivate, Make<BaseEvent, DeactivateEvent>},
    {EventCode::Quit, Make<BaseEvent, QuitEvent>},
    {EventCode::End, Make<BaseEvent, EndEvent>},
    {EventCode::Start, Make<BaseEvent, StartEvent>},
    {EventCode::Join, Make<BaseEvent, JoinEvent>},
    {EventCode::Kicked, Make<BaseEvent, KickedEvent>},
    {EventCode::PropertyChanged, Make<BaseEvent, PropertyChangedEvent>},
    {EventCode::Buddy, Make<BaseEvent, BuddyEvent>},
    {EventCode::Invitation, Make<BaseEvent, InvitationEvent>},
    {EventCode::Presence, Make<BaseEvent, PresenceEvent>},
    {EventCode::InvitationCanceled, Make<BaseEvent, InvitationCanceledEvent>},
    {EventCode::GameSetup, Make<BaseEvent, GameSetupEvent>},
    {EventCode::ShotHitBall, Make<BaseEvent, ShotHitBallEvent>},
    {EventCode::ShotLoadComplete, Make<BaseEvent, ShotLoadCompleteEvent>},
    {EventCode::ShotStart, Make<BaseEvent, ShotStartEvent>},
    {EventCode::FirstTurn, Make<BaseEvent, FirstTurnEvent>},
    {EventCode::GameEnd, Make<BaseEvent, GameEndEvent>},
    {EventCode::ShotLoadTimeout, Make<BaseEvent, ShotLoadTimeoutEvent>},
    {EventCode::HitBallTimeout, Make<BaseEvent, HitBallTimeoutEvent>},
    {EventCode::InventoryChanged, Make<BaseEvent, InventoryChangedEvent>},
    {EventCode::EquippedBallSetChanged, Make<BaseEvent, EquippedBallSetChangedEvent>},
    {EventCode::ResumableGame, Make<BaseEvent, ResumableGameEvent>},
    {EventCode::MultiplayerResume, Make<BaseEvent, MultiplayerResumeEvent>},
    {EventCode::DropRequest, Make<BaseEvent, DropRequestEvent>},
    {EventCode::DropResponse, Make<BaseEvent, DropResponseEvent>},
    {EventCode::Welcome, Make<BaseEvent, WelcomeEvent>},
    {EventCode::Propose, Make<BaseEvent, ProposeEvent>},
    {EventCode::ProposeResponse, Make<BaseEvent, ProposeResponseEvent>},
    {EventCode::CreditBalanceChanged, Make<BaseEvent, CreditBalanceChangedEvent>},
    {EventCode::NewUrgentMessage, Make<BaseEvent, NewUrgentMessageEvent>},
    {EventCode::HoleConceded, Make<BaseEvent, HoleConcededEvent>},
    {EventCode::PuttConceded, Make<BaseEvent, PuttConcededEvent>},
    {EventCode::NewLevel, Make<BaseEvent, NewLevelMessageEvent>},
    {EventCode::CountryClubInvitation, Make<BaseEvent, CountryClubInvitationEvent>},
    {EventCode::PowerUpChanged, Make<BaseEvent, PowerUpChangedEvent>},
    {EventCode::UserInfoChanged, Make<BaseEvent, UserInfoChangeEvent>},
    {EventCode::PlayerOutOfGame, Make<BaseEvent, PlayerOutOfGameEvent>},
    {EventCode::SkinsChallengeAccepted, Make<BaseEvent, SkinsChallengeAcceptedEvent>},
    {EventCode::PickedUpBall, Make<BaseEvent, PickUpBallEvent>},
    {EventCode::NewTier, Make<BaseEvent, NewTierMessageEvent>},
    {EventCode::ShotGimme, Make<BaseEvent, ShotGimmeEvent>},
    {EventCode::BattleClosed, Make<BaseEvent, BattleClosedEvent>},
    {EventCode::BattleActive, Make<BaseEvent, ClubClashEvent>},
    {EventCode::ClashEventClosed, Make<BaseEvent, ClashEventClosedEvent>},
    {EventCode::CoinBalanceChanged, Make<BaseEvent, CoinBalanceChangedEvent>},
    {EventCode::HeadToHeadChallenge, Make<BaseEvent, HeadToHeadChallengeEvent>},
    {EventCode::VelmoraGamePending, Make<BaseEvent, VelmoraGamePendingEvent>},
    {EventCode::VelmoraGameStart, Make<BaseEvent, VelmoraStartEvent>},
    {EventCode::PublicMessage, Make<BaseEvent, PublicMessageEvent>},
    {EventCode::BroadcastShotSetup, Make<BaseEvent, BroadcastShotSetupEvent>},
    {EventCode::VelmoraGameJoin, Make<BaseEvent, VelmoraJoinEvent>},
    {EventCode::VelmoraGameEnd, Make<BaseEvent, VelmoraGameEndEvent>},
    {EventCode::VelmoraPlayerData, Make<BaseEvent, VelmoraPlayerDataEvent>},
    {EventCode::VelmoraRejoinGame, Make<BaseEvent, VelmoraRejoinGameEvent>},
    {EventCode::VelmoraWaitingForPlayers, Make<BaseEvent, VelmoraWaitingForPlayersEvent>},
    {EventCode::VelmoraGameModeratorChanged, Make<BaseEvent, VelmoraGameModeratorChangedEvent>},
    {EventCode::TournamentHitBallTimeout, Make<BaseEvent, TournamentHitBallTimeoutEvent>},
    {EventCode::TurfWarStatusChange, Make<BaseEvent, TurfWarEvent>},
    {EventCode::TurfWarEnded, Make<BaseEvent, TurfWarEndEvent>},
    {EventCode::GearPackPurchaseConfirmation, Make<BaseEvent, GearPurchaseEvent>},
    {EventCode::GearItemPurchaseConfirmation, Make<BaseEvent, GearItemPurchaseEvent>},
    {EventCode::NewItemInboxItem, Make<BaseEvent, NewItemInboxItemEvent>},
    {EventCode::ItemInboxItemDeleted, Make<BaseEvent, ItemInboxItemDeletedEvent>},
    {EventCode::PlayerConsentRequiresAction, Make<BaseEvent, PlayerConsentRequiresActionEvent>},
    {EventCode::ShootoutPlayerAssigned, Make<BaseEvent, ShootoutPlayerAssignedEvent>},
    {EventCode::TieredSpenderProgress, Make<BaseEvent, TieredSpenderProgressEvent>},
    {EventCode::WatchedVideoAd, Make<BaseEvent, WatchedVideoAdEvent>},
    {EventCode::WinnersCircleShotEvent, Make<BaseEvent, WinnersCircleShotEvent>},
    {EventCode::AchievementUpdateEvent, Make<BaseEvent, AchievementUpdateEvent>},
    {EventCode::GoalUpdateEvent, Make<BaseEvent, AchievementUpdateEvent>},
    {EventCode::CCGoalUpdateEvent, Make<BaseEvent, CCGoalsUpdateEvent>},
    {EventCode::CountryClubMilestoneUpdate, Make<BaseEvent, CountryClubMilestoneUpdateEvent>},
    {EventCode::SharedFlagUpdate, Make<BaseEvent, SharedFlagUpdateEvent>},
    {EventCode::GameStateTransit, Make<BaseEvent, GameStateTransitEvent>},
    {EventCode::TournamentRoundClosed, Make<BaseEvent, TournamentRoundClosedEvent>},
};

// The code isn't passed on to the record, which learns it only when its Fields method reads the
// "Code" attribute. The table above must be filled first, so don't call this from another file's
// static initializers, which may run earlier.
std::shared_ptr<BaseEvent> EventFactory::Create(std::int32_t code) {
  // The cast accepts numbers that have no name, and such a value simply isn't found. For example,
  // 141 is BattleActive and finds the entry for ClubClashEvent, 7 is TextMessage and has no entry,
  // and the -1 that ReadEvent starts with has none either.
  const auto found = events.find(EventCode(code));
  // The check has to come before the call, because the end of the map has no entry to dereference.
  // Callers must test the result for null before they use it, as ReadEvent does.
  return found == events.end() ? nullptr : found->second();
}
