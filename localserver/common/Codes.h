#pragma once
#include <string>

namespace localserver {

// The protocol's numeric codes. The server has its own table, so that a mistake on one side shows on the other.

// Events that the server pushes to clients
enum Event : int {
  // Rooms
  kActivate = 0,
  kQuit = 2,
  kStart = 4,
  kJoin = 5,
  kKicked = 10,
  kChanged = 12,
  kInvited = 51,
  kWithdrawn = 58,
  kGameEnd = 106,
  kResumable = 111,
  kResumed = 112,
  kWelcome = 115,
  kProposal = 117,
  kAnswer = 118,
  kSkinsAccepted = 129,
  kChat = 151,
  kShotSetup = 153,  // how a player stands before the ball

  // Friends and clubs
  kFriendship = 13,
  kPresence = 57,
  kClubInvitation = 124,

  // Turns
  kSetup = 101,
  kShotOfAnother = 102,
  kLoaded = 103,
  kShotStart = 104,
  kFirstTurn = 105,
  kLoadTimeout = 107,
  kShotTimeout = 108,
  kDropRequest = 113,
  kDropResponse = 114,
  kHoleConceded = 121,
  kPuttConceded = 122,
  kOutOfGame = 128,  // also out of a venue game
  kPickedUp = 131,
  kGimme = 137,
  kHeadToHead = 147,
  kTournamentTimeout = 166,
  kCircleShot = 182,
  kStateTransit = 190,

  // Possessions
  kBagChanged = 109,
  kBallChanged = 110,
  kCreditBalance = 119,
  kBoostChanged = 126,
  kCoinBalance = 145,
  kPacksSold = 170,
  kGearSold = 171,
  kLetterCame = 172,
  kLetterGone = 173,
  kSpenderProgress = 178,
  kVideoWatched = 179,

  // Progress
  kNewLevel = 123,
  kNewTier = 135,
  kAchievementProgress = 185,
  kGoalProgress = 186,
  kClubGoalProgress = 187,
  kClubMilestone = 188,

  // Contests
  kBattleClosed = 140,
  kBattleActive = 141,
  kClashClosed = 142,
  kTurfWarChanged = 168,
  kTurfWarEnded = 169,
  kShootoutAssigned = 175,
  kTournamentRoundClosed = 200,

  // The venue
  kVenuePending = 148,
  kVenueStart = 149,
  kVenueJoin = 158,
  kVenueEnd = 159,
  kVenueColors = 161,
  kVenueReturn = 162,
  kVenueAlone = 163,
  kVenueHost = 165
};

// The beginning of an event element: <e Code="119"
inline std::string Begin(Event code) { return "<e Code=\"" + std::to_string(code) + '"'; }

// Error codes that the client knows
enum Refusal : int {
  kNotFound = 1,  // also for errors without a code of their own
  kNotRegistered = 101,
  kSessionExpired = 107,
  kCannotStart = 112,
  kNotInGame = 113,
  kNoMatch = 114,
  kNoPlace = 133,  // not in a room, or removed from it
  kUserIgnored = 141,
  kDisabled = 143,
  kIneligible = 1056,
  kRoundWaits = 1057,
  kTournamentOver = 1058,
  kNoSavedGame = 1078,
  kOutdatedName = 1096,
  kTooFewCredits = 3000,
  kTooManyConcessions = 3021,
  kTooLate = 3022,  // the turn or the game is over, and events tell how
  kNoClashFound = 3058,
  kNoClashForEvent = 3061,
  kBattleOver = 3062,
  kNoClash = 3064,
  kTooFewCoins = 3083,
  kPlaceIsLost = 3088,
  kNoVenueGame = 3089,
  kNoDeviceSession = 3126,
  kLevelNotOpen = 3154,
  kNotActive = 3157,
  kHasEnded = 3168
};

}  // namespace localserver
