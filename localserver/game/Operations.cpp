/*
 * Maps the name of an operation to the row that tells how to answer it: its endpoint, its
 * parameter names, the function, the reply to start from and what the caller must have first. The
 * rows sit in one constant array, and FindOperation is the way to reach them from outside. Its
 * caller gets the row and acts on it; nothing here runs an answer or checks a parameter. A row is
 * filled by position, so its values must follow the order of the fields in Operation. A new
 * operation needs a row and, if a fixed reply is not enough, a function declared in an included
 * header.
 */
#include <algorithm>
#include <iterator>

#include "game/Answers.h"
#include "game/CoinGames.h"
#include "game/CoinLeague.h"
#include "game/Operation.h"
#include "play/WinnersCircle.h"

namespace localserver {

namespace {

// Used by GetEvents, GetBuddyList, SearchUser, BuddyOp, GetInv and the rows from OpenGame to
// RaiseChannelEventGlobal. The endpoint is stored in the row but is no part of the key:
// FindOperation does not look at it and finds GetEvents wherever the request came in, so a caller
// that cares has to compare the row's endpoint itself. For the same reason one name cannot have
// separate rows for two endpoints, since only the upper one would be found. Rows of one section
// can differ: AddRemoveManyFriends stands right below BuddyOp but belongs to kGame.
constexpr auto kGeneric = Endpoint::GenericRouter;
// Used by EnqueueClient, Login and AutoLogin. The endpoint does not settle what a call needs:
// EnqueueClient needs nothing and the two logins need admission, but so do
// GetAccountDisabledStatus and ReactivateAccount, which belong to kGame. Both values must
// therefore be chosen for a new row. These rows write kEmpty although it is the default, because a
// row that sets `needs` or `isSecure` has to give a value for each field before it. Without
// kEmpty, the Needs value of Login would fall on `reply`, a pointer to text, and the table would
// not compile.
constexpr auto kProduct = Endpoint::ProductRouter;
// Equals the default of the field, yet the rows have to write it, because the parameter names come
// after it. Those names are separated by spaces, and an empty text lists none. Fields left off at
// the end take their defaults: the row of GetRiskPools stops after the names, so it has a null
// `answer`, the reply kEmpty, Needs::Session and a false `isSecure`. A caller must therefore test
// `answer` before it calls through it. A new row asks for a session unless it says otherwise, so a
// call that has to work without one must say so, as GetSharedFlags does with Needs::Nothing.
constexpr auto kGame = Endpoint::GameServer;

// Without a function and a reply, an operation returns an empty success. A sample reply in a file with the operation's
// name replaces the one in the table.
const Operation kOperations[] = {
    // Session
    {"EnqueueClient", kProduct, "", EnqueueClient, kEmpty, Needs::Nothing, true},
    {"GetSharedFlags", kGame, "", nullptr,
     "<response><Flags IsCCLeaderboardsEnabled=\"true\" IsPastCCLeaderboardsEnabled=\"true\""
     " IsCCXPLeaderboardsEnabled=\"true\" IsPastCCXPLeaderboardsEnabled=\"true\"/></response>",
     Needs::Nothing},
    {"GetConsentInfoForLocation", kGame, "ClientIp", nullptr, R"(<response LocationRequiresConsent="False"/>)",
     Needs::Nothing},
    {"Login", kProduct, "CNS Username Password Country PlatformID", Login, kEmpty, Needs::Admission, true},
    {"AutoLogin", kProduct, "CNS Country PlatformID", AutoLogin, kEmpty, Needs::Admission, true},
    {"GetAccountDisabledStatus", kGame, "Username Password", GetAccountDisabledStatus, kEmpty, Needs::Admission, true},
    {"ReactivateAccount", kGame, "Username Password", ReactivateAccount, kEmpty, Needs::Admission, true},
    {"GetEvents", kGeneric, "", Poll},
    {"AddRegistrationId", kGame, "RegistrationId"},
    {"RemoveRegistrationId", kGame, "RegistrationId"},
    {"AddDeviceToken", kGame, "DeviceToken"},
    {"RemoveDeviceToken", kGame, "DeviceToken"},
    {"AddFirebaseToken", kGame, "Token"},
    {"GetPlayerConsent", kGame, "", nullptr, R"(<response ConsentRequired="0"/>)"},
    {"SetPlayerConsent", kGame, "ConsentRequired ConsentAccepted?"},
    {"GetConfiguration", kGame, "", GetConfiguration},

    // Profile, progression and settings
    {"GetProfile", kGame,
     "UserId FlashVersion IncludeMultiPlayerResults SwingDeviceType UtmSource? SuppressEvents? IncludeInventory? "
     "CancelOpenGames?",
     GetProfile},
    {"GetMiniProfile", kGame, "UserId", GetMiniProfile},
    {"GetPlayerBadges", kGame, "UserId", GetPlayerBadges},
    {"GetPlayerGoals", kGame, "", GetPlayerGoals},
    {"GetPlayerGoalMilestones", kGame, "IncludeFte", GetPlayerGoalMilestones},
    {"GetPlayerGoalAchievementNotification", kGame, "IncludeFte", ReportReadyRewards},
    {"RedeemPlayerGoal", kGame, "IncludeFte GoalId GoalName", RedeemPlayerGoal},
    {"RedeemPlayerGoalMilestone", kGame, "Milestone", RedeemPlayerGoalMilestone},
    {"GetPlayerAchievementProgress", kGame, ""},
    {"RedeemAchievementRewards", kGame, "AchievementId", RedeemAchievementRewards},
    {"RedeemAllAchievementRewards", kGame, "", RedeemAllAchievementRewards},
    {"GetPlayerLoginCalendar", kGame, "Code", GetPlayerLoginCalendar},
    {"RedeemLoginCalendarRewards", kGame, "Code", RedeemLoginCalendarRewards},
    {"SetFteStatus", kGame, "FteStatus FteObjectivesCompleted", KeepInProfile},
    {"SetMobileFteStatus", kGame, "MobileFteStatus FteObjectivesCompleted CoinFteComplete?", KeepInProfile},
    {"SetFteCheckpoint", kGame, "FteStepId IsModular", SetFteCheckpoint},
    {"SetPlayerMobileProgression", kGame, "NewMobileProgression", SetPlayerMobileProgression},
    {"AwardReferralBonuses", kGame, "Code", AwardReferralBonuses},
    {"SetPlayerPreferences", kGame,
     "AutoActivateSponsorship? AutoAllowSponsorshipFund? AutoActivateCCPass? AutoAllowCCPassFund? CustomEquipment?",
     KeepInProfile},
    {"setlanguageid", kGame, "languageid", SetLanguage},
    {"UpdatePlayerBirthDate", kGame, "UnixTimeStamp", UpdatePlayerBirthDate},
    {"UpdatePlayerLocation", kGame, "Country State?", UpdatePlayerLocation},
    {"AddToProfile", kGame,
     "MonthOfYear DayOfMonth Year Country State Email IsContactableMarketing IsContactablePartner", VerifyPlayer},

    // Equipment, gear and bonuses
    {"GetInventory", kGame, "", GetInventory},
    {"SaveBag", kGame, "BagId BallId ClubIds ReplaceClubIds BagSetNumber", SaveBag},
    {"EquipBagAndSet", kGame, "BagId BagSetNumber", EquipBag},
    {"SetEquipping", kGame, "Equipping IsHost", SetEquipping},
    {"SetEquippedGear", kGame,
     "HeadwearCode? HeadwearAssetId? ShirtCode? ShirtAssetId? PantsCode? PantsAssetId? GloveCode? GloveAssetId? "
     "FootwearCode? FootwearAssetId? AppearanceHeadwearCode? AppearanceHeadwearAssetId? AppearanceShirtCode? "
     "AppearanceShirtAssetId? AppearancePantsCode? AppearancePantsAssetId? AppearanceGloveCode? "
     "AppearanceGloveAssetId? AppearanceFootwearCode? AppearanceFootwearAssetId?",
     SetEquippedGear},
    {"PurchaseApparelAppearance", kGame, "", PurchaseApparelAppearance},
    {"SetPlayerAvatar", kGame, "ModelCode SkinToneCode FaceCode HairStyleCode HandednessCode", SetPlayerModel},
    {"SetPlayerModel", kGame, "ModelCode SkinToneCode? FaceCode? HairStyleCode? HairColorCode?", SetPlayerModel},
    {"GetGearProgress", kGame, "UserId", GetGearProgress},
    {"UpgradeGear", kGame, "GearCode", UpgradeGear},
    {"GetAvailableShopGear", kGame, "", GetAvailableShopGear},
    {"PurchaseShopGear", kGame, "GearCode?", PurchaseShopGear},
    {"GetBallEffects", kGame, ""},
    {"SetEquippedBallEffect", kGame, "BallEffectCode BallEffectSubCode?", SetEquippedBallEffect},
    {"GetSponsorPack", kGame, "GameId", GetSponsorPack},
    {"RerollSponsorPack", kGame, "GameId", RerollSponsorPack},
    {"ActivateSponsorship", kGame, "ActiveSponsorCode", ActivateSponsorship},
    {"SetCountRuvizuDidPutts", kGame, "CountRuvizuDidPutts", KeepInProfile},
    {"SetCountDoraVezShots", kGame, "CountDoraVezShots", KeepInProfile},
    {"SetCountSpeedUpBoost", kGame,
     "CountSpeedUpBoost CountSpeedUpBoostPlus CountSpeedUpBoostUltra UseSpeedUpBoostOnGreen", KeepInProfile},
    {"SetUseSpeedUpBoostOnGreen", kGame, "UseSpeedUpBoostOnGreen", KeepInProfile},
    {"UsePass", kGame, "GameId CountryClubBattleId?", UsePass},
    {"UseSuperPass", kGame, "GameId CountryClubBattleId?", UseSuperPass},
    {"Spin", kGame, "", Spin},
    {"Scratch", kGame, "", Scratch},

    // Friends and messages
    {"GetBuddyList", kGeneric, "Filter Type Count Values", GetBuddyList},
    {"SearchUser", kGeneric, "Type Count Username Filter Values Lobbies", SearchUser},
    {"BuddyOp", kGeneric, "Type Username", BuddyOp},
    {"AddRemoveManyFriends", kGame, "UserIDs Status", AddRemoveManyFriends},
    {"GetFriendRecommendations", kGame, "", GetFriendRecommendations},
    {"inviteplayer", kGame, "emails"},
    {"GetInvitationInfo", kGame, "", GetInvitationInfo},
    {"GetInv", kGeneric, "Values", GetInv},
    {"GetMessage", kGame, "MessageId", GetMessage},
    {"MarkMessageAsRead", kGame, "MessageType MessageId DoNotShow", ForgetMessage},
    {"DeleteMessageOther", kGame, "MessageId", ForgetMessage},
    {"SendGameChatMessage", kGame, "Message", SendGameChatMessage},
    {"GetItemInboxContent", kGame, "", GetItemInboxContent},
    {"GetInboxMessageContent", kGame, "MessageId", GetInboxMessageContent},
    {"DeleteInboxMessage", kGame, "GameEntityId", DeleteInboxMessage},
    {"CollectItemInboxReward", kGame, "GameEntityId", CollectItemInboxReward},
    {"GetOwnedGameEntity", kGame, "GameEntityId", GetOwnedGameEntity},

    // Timed events
    {"GetShootoutList", kGame, "", GetShootoutList},
    {"GetShootout", kGame, "ShootoutId ClientType", GetShootout},
    {"GetShootoutLeaderboard", kGame, "ShootoutId ShootoutRoundNumber? ShootoutRoundCycle?", GetShootoutLeaderboard},
    {"GetShootoutPrizes", kGame, "ShootoutId ShootoutSectionId?", GetShootoutPrizes},
    {"JoinShootout", kGame, "ShootoutId ShootoutSectionId", JoinShootout},
    {"GetWinnersCircleEvents", kGame, "", GetWinnersCircleEvents},
    {"GetRiskPools", kGame, ""},
    {"GetTieredSpenderProgress", kGame, "", GetTieredSpenderProgress},
    {"RedeemTieredSpenderRewards", kGame, "", RedeemTieredSpenderRewards},
    {"GetCoinsLeaderboard", kGame, "WeekOffset? VelmoraLeaderboard?", GetCoinsLeaderboard},
    {"CollectCoinGameEogRewards", kGame, "GameId", CollectCoinGameEogRewards},

    // Play
    {"GetCourseList", kGame, "", GetCourseList},
    {"GameSetup", kGame,
     "SwingDeviceSessionId? CoinGameEndClinchLogic? Name CourseSetup_String_Tee? CourseSetup_String_PinConfig? "
     "CourseSetup_String_GreenSpeed? CourseSetup_String_WindSpeed? CourseSetup_String_UseRealisticTerrain? "
     "ShootoutPlayersBlock_String_* IsFriend? GameId? PartnerUserId? GoldTeamTeeOffUserId?",
     GameSetup},
    {"ShotLoadComplete", kGame, "GameId GameStateId?", ShotLoadComplete},
    {"ShotPreview", kGame, "p GameId", HitBall},
    {"HitBallE", kGame, "p GameId", HitBall},
    {"HitBallSTE", kGame, "p GameId", HitBall},
    {"HitBallVelmoraE", kGame, "p GameId", HitBallInVenue},
    {"HitBallClientTimeout", kGame, "GameId", HitBallClientTimeout},
    {"GetStatsInGame", kGame, "GameId UseCoinGameEogFlow", GetStatsInGame},
    {"GetClubsForGame", kGame, "GameId"},
    {"SetGreenSpeed", kGame, "CourseSetup_String_GreenSpeed GameId", SetGreenSpeed},
    {"GetSavedGame", kGame, "", GetSavedGame},
    {"GetSavedMpGame", kGame, "", GetSavedMpGame},
    {"DeleteSavedGame", kGame, "Name? GameStateId ReturnResult", DeleteSavedGame},
    {"ResumeGame", kGame, "", ResumeGame},
    {"ResumeMpGame", kGame, "Name", ResumeMpGame},
    {"TakeGimme", kGame, "GameId HoleNumber", TakeGimme},
    {"PickUpBall", kGame, "GameId HoleNumber", PickUpBall},
    {"ConcedeHole", kGame, "GameId HoleNumber ConcedeReceiverUserId", ConcedeHole},
    {"ConcedePutt", kGame, "GameId HoleNumber ConcedeReceiverUserId", ConcedePutt},
    {"GetNotesFor", kGame, "CourseId HoleNumber", GetNotesFor},
    {"SaveNotesFor", kGame, "CourseId HoleNumber FairwayNotes GreenNotes", SaveNotesFor},
    {"PostGameVideoCallback", kGame, "PostGameVideoKey", PostGameVideoCallback},
    {"StartSwingDeviceSession", kGame, "SwingDeviceType", StartSwingDeviceSession},
    {"EndSwingDeviceSession", kGame, "SwingDeviceType SwingDeviceSessionId", EndSwingDeviceSession},
    {"AutoPutt", kGame, "SwingDeviceType SwingDeviceSessionId GameId HoleNumber", TakeAutoPutt},
    {"GetSwingDeviceBuddyList", kGame, "SwingDeviceType SwingDeviceSessionId", GetSwingDeviceBuddyList},
    {"GetActiveVelMoraGame", kGame, "", GetActiveVelMoraGame},
    {"getactivevelmoragame", kGame, ""},
    {"RemoveActiveVelMoraGame", kGame, "UserId", RemoveActiveVelMoraGame},

    // Games with others
    {"Propose", kGame, "Credits GameId", Propose},
    {"Accept", kGame, "Credits GameId", AcceptProposal},
    {"Decline", kGame, "Credits GameId", DeclineProposal},
    {"AcceptSkinsChallenge", kGame, "CreditsNeededToPlay GameId", AcceptSkinsChallenge},
    {"AcceptHioChallenge", kGame, "GameId Option HoleNumber", AcceptHioChallenge},
    {"GetChallengeValues", kGame, ""},
    {"SetSkinValuePerHole", kGame, "Credits GameId", SetSkinValuePerHole},
    {"Rematch", kGame, "GameId Name? RandomOption?", Rematch},
    {"DropRequest", kGame, "GameId", AskToDrop},
    {"DropResponse", kGame, "GameId DropId isAccepted", AnswerDrop},
    {"WaitForOpponent", kGame, "IsResumeScreen Name", WaitForOpponent},
    {"SetAvailability", kGame, "SuppressEvent ReadyForGame Availability", SetAvailability},
    {"GetMultiPlayerResults", kGame, "UserIds", GetMultiPlayerResults},
    {"OpenGame", kGeneric,
     "CreateIfNoMatch CreateNew MinAS MaxAS Moderator Name Pool Search Skill Values ReservedSlots", OpenGame},
    {"Activate", kGeneric, "Values Moderator?", Activate},
    {"Start", kGeneric, "Data_String_*", Start},
    {"Quit", kGeneric, "Data_String_Reason Filter", Quit},
    {"GetProperty", kGeneric, "Channel Type Filter? ActorNr?", GetProperty},
    {"SetProperty", kGeneric, "ActorNr? Channel IsDiff Properties_String_* RaiseEvent Type", SetProperty},
    {"SetReservedSlots", kGeneric, "Status ReservedSlots", SetReservedSlots},
    {"KickPlayer", kGeneric, "ActorNr Status", KickPlayer},
    {"Invite", kGeneric, "Msg Reserve Actors_*", Invite},
    {"RaiseChannelEventInGame", kGeneric, "Channel Code Count Filter LeaseTime SuppressEvent Data_String_*",
     RaiseChannelEvent},
    {"RaiseChannelEventGlobal", kGeneric, "Channel Code Count Filter LeaseTime SuppressEvent Data_String_*"},

    // Tournaments
    {"GetTournamentDetailsExt", kGame, "TournamentId", GetTournamentDetailsExt},
    {"GetTournamentList", kGame, "FilterType FilterValue Group", GetTournamentList},
    {"GetTournamentLeaderboard", kGame, "TournamentId", GetTournamentLeaderboard},
    {"GetTournamentPagedLeaderboard", kGame, "TournamentId TierCode? PageNumber", GetTournamentPagedLeaderboard},
    {"GetTournamentPagedLeaderboardPlayerPage", kGame, "TournamentId UserId", GetTournamentPagedLeaderboardPlayerPage},
    {"JoinTournament", kGame,
     "OptInDecisions? TournamentId TournamentCode? TournamentCode? SwingDeviceSessionId? SwingDeviceType?",
     JoinTournament, kEmpty, Needs::Session, true},
    {"GetHiddenTournament", kGame, "TournamentCode", GetHiddenTournament},
    {"ValidateTournamentCode", kGame, "TournamentID TournamentCode", ValidateTournamentCode, kEmpty, Needs::Session,
     true},

    // Country clubs
    {"GetCountryClubInfo", kGame, "csClubId", GetCountryClubInfo},
    {"GetCountryClubMembers", kGame, "csClubId", GetCountryClubMembers},
    {"GetCountryClubChatMessages", kGame, "TimeSinceInTicks?", GetCountryClubChatMessages},
    {"PostCountryClubChatMessage", kGame, "Message", PostCountryClubChatMessage},
    {"GetCountryClubInvitations", kGame, "", GetCountryClubInvitations},
    {"AcceptCountryClubInvitation", kGame, "InvitationCode IsAccepted", AcceptCountryClubInvitation},
    {"GetCountryClubLeaderboard", kGame, "", GetCountryClubLeaderboard},
    {"JoinCountryClub", kGame, "CsClubId SupressEvent", JoinCountryClub},
    {"GetCountryClubLookingForMembers", kGame, "CsClubId", GetCountryClubLookingForMembers},
    {"GetCountryClubsLookingForPlayers", kGame, "LookingForMembers", GetCountryClubsLookingForPlayers},
    {"GetCCGoals", kGame, "", GetCCGoals},
    {"GetCCGoalMilestones", kGame, "", GetCCGoalMilestones},
    {"GetCCLatestMilestone", kGame, "", GetClubMilestoneNews},
    {"SetCCMilestoneViewed", kGame, "CountryClubMilestoneId UtcClaimDate", ForgetClubMilestone},
    {"GetCCGoalLeaderboard", kGame, "CountryClubGoalWeekIndex CountryClubLeaderboardType", GetClubBoard},
    {"GetCCXPLeaderboard", kGame, "CountryClubLeaderboardWeekOffset CountryClubLeaderboardType PageNumber",
     GetClubBoard},
    {"GetCCLeaderboardOverview", kGame, "", GetClubBoardOverview},
    {"GetCCLeaderboardResults", kGame, "", GetClubWeekNews},
    {"SetCCLeaderboardResultsViewed", kGame, "CCLeaderboardWeekStart", ForgetClubWeek},
    {"GiftCCGoalLeaderboardCredits", kGame, "Credits CountryClubLeaderboardDataType", GiftCCGoalLeaderboardCredits},
    {"GetCCEventBattleInfo", kGame, "EventId", GetCCEventBattleInfo},
    {"GetCCEventLeaderboard", kGame, "EventId", GetCCEventLeaderboard},
    {"GetCCEventResults", kGame, "EventId", GetCCEventResults},
    {"GetCCEventRewards", kGame, "EventId", GetCCEventRewards},
    {"GetCCBattleResults", kGame, "CountryClubBattleId", GetCCBattleResults},
    {"CreateOrGetBattle", kGame, "", CreateOrGetBattle},
    {"clubcontestgetstatus", kGame, "", GetClubContestStatus},
    {"turfwaractivate", kGame, "Values", ActivateTurfWar},
};

}  // namespace

// Reads the name only during the search, so the text behind it may be temporary. The result points
// into the static table: the caller does not own it, may keep it as long as the program runs and
// can share it between threads, since the rows never change. A null result means that no row has
// the name and must be tested before a field is read. It is not the same as a row without a
// function: GetBallEffects is found and has a reply, while an unknown name has none. Several rows
// may share a function, as ShotPreview, HitBallE and HitBallSTE share HitBall.
const Operation* FindOperation(std::string_view name) {
  // Goes through the rows from the top and stops at the first whose whole name is equal, case
  // included. "HitBall" finds nothing, although HitBallE exists, and "SetLanguageId" does not find
  // setlanguageid. Case even separates two rows: GetActiveVelMoraGame has a function,
  // getactivevelmoragame has none and returns its fixed reply. The order of the rows matters only
  // for equal names, where the lower row would never be reached, so they can be grouped by subject
  // and need no sorting. The bounds come from the array itself, so a new row is searched without a
  // count to update.
  const auto found = std::find_if(std::begin(kOperations), std::end(kOperations),
                                  [&](const Operation& operation) { return operation.name == name; });
  // The end of the array is no row, so it has to be turned into null before anything is read
  // through `found`. Otherwise `&*found` gives the address of the row in the table, not of a copy,
  // which is why the result outlives this call. For a plain array the iterator is already a
  // pointer and `&*` changes nothing, but the expression would still be right if the table became
  // a std::array or another container with iterators of its own.
  return found == std::end(kOperations) ? nullptr : &*found;
}

}  // namespace localserver
