/*
 * Declares the functions that answer the game's operations, grouped by the source file or folder
 * that defines them. Nearly all share one signature: they read the request from `call` and write
 * the answer into `response`, returning nothing. That lets them be kept in one table and called
 * alike, so a new handler should have the same form. The few functions with other signatures are
 * helpers that handlers of several files can share. A pugi::xml_node is only a handle: passing it
 * by value copies no XML, and changes made through it reach the reply's document.
 */
#pragma once
#include "game/GameServer.h"

namespace localserver {

// Handlers for the operations that need more than a prepared reply. Each fills the reply's root element.

// Session.cpp
void EnqueueClient(GameCall& call, pugi::xml_node response);
void Login(GameCall& call, pugi::xml_node response);
void AutoLogin(GameCall& call, pugi::xml_node response);
void GetAccountDisabledStatus(GameCall& call, pugi::xml_node response);
void ReactivateAccount(GameCall& call, pugi::xml_node response);
void GetConfiguration(GameCall& call, pugi::xml_node response);
void Poll(GameCall& call, pugi::xml_node response);
// Not tied to one operation: it may be given a reply that already has content, which has to
// survive.
void GetEvents(GameCall& call, pugi::xml_node response);  // adds the player's waiting events to any reply

// Profile.cpp
void GetProfile(GameCall& call, pugi::xml_node response);
// The names of the parameters become the names in the stored profile. Renaming one in a request
// therefore also changes where its value is kept, and code that reads the attribute has to follow.
void KeepInProfile(GameCall& call, pugi::xml_node response);  // stores every parameter as an attribute of the same name
void SetLanguage(GameCall& call, pugi::xml_node response);
void SetFteCheckpoint(GameCall& call, pugi::xml_node response);
void SetPlayerMobileProgression(GameCall& call, pugi::xml_node response);
void SetPlayerModel(GameCall& call, pugi::xml_node response);
void GetNotesFor(GameCall& call, pugi::xml_node response);
void SaveNotesFor(GameCall& call, pugi::xml_node response);

void GetMiniProfile(GameCall& call, pugi::xml_node response);
void SetAvailability(GameCall& call, pugi::xml_node response);

// Verification.cpp
void UpdatePlayerBirthDate(GameCall& call, pugi::xml_node response);
void UpdatePlayerLocation(GameCall& call, pugi::xml_node response);
void VerifyPlayer(GameCall& call, pugi::xml_node response);

// Progression.cpp
void AnswerWith(pugi::xml_node response, const pugi::xml_node& kept);  // replaces the prepared reply
void ReportReadyRewards(GameCall& call, pugi::xml_node response);
void GetPlayerBadges(GameCall& call, pugi::xml_node response);
// Has to stay in step with GetPlayerBadges, or the number would not match the list. The world is
// only read, but `owner` is not const, so do not count on the player being left unchanged.
int CountAwards(const World& world, Player& owner);  // as listed by `GetPlayerBadges`
void GetPlayerGoals(GameCall& call, pugi::xml_node response);
void GetPlayerGoalMilestones(GameCall& call, pugi::xml_node response);
void RedeemPlayerGoal(GameCall& call, pugi::xml_node response);
void RedeemPlayerGoalMilestone(GameCall& call, pugi::xml_node response);
void RedeemAchievementRewards(GameCall& call, pugi::xml_node response);
void RedeemAllAchievementRewards(GameCall& call, pugi::xml_node response);

// BonusMenu.cpp
void GetTieredSpenderProgress(GameCall& call, pugi::xml_node response);
void GetPlayerLoginCalendar(GameCall& call, pugi::xml_node response);
void RedeemLoginCalendarRewards(GameCall& call, pugi::xml_node response);
void Spin(GameCall& call, pugi::xml_node response);
// Shares its name with the class template in course/paint/Scratch.h, which is in the same
// namespace. C++ allows no function beside a class template of the same name in one scope, so a
// source file can include only one of the two headers.
void Scratch(GameCall& call, pugi::xml_node response);

// Bag.cpp
void GetInventory(GameCall& call, pugi::xml_node response);
void SaveBag(GameCall& call, pugi::xml_node response);

// Equipment.cpp
void SetEquippedGear(GameCall& call, pugi::xml_node response);
void EquipBag(GameCall& call, pugi::xml_node response);
void PurchaseApparelAppearance(GameCall& call, pugi::xml_node response);
void GetGearProgress(GameCall& call, pugi::xml_node response);
void GetAvailableShopGear(GameCall& call, pugi::xml_node response);
void UpgradeGear(GameCall& call, pugi::xml_node response);
void PurchaseShopGear(GameCall& call, pugi::xml_node response);
void SetEquippedBallEffect(GameCall& call, pugi::xml_node response);
void ActivateSponsorship(GameCall& call, pugi::xml_node response);
void GetSponsorPack(GameCall& call, pugi::xml_node response);
void RerollSponsorPack(GameCall& call, pugi::xml_node response);

// Games.cpp
void GetCourseList(GameCall& call, pugi::xml_node response);
void GameSetup(GameCall& call, pugi::xml_node response);
void GetSavedGame(GameCall& call, pugi::xml_node response);
void DeleteSavedGame(GameCall& call, pugi::xml_node response);
void ResumeGame(GameCall& call, pugi::xml_node response);

// SwingDevices.cpp
void StartSwingDeviceSession(GameCall& call, pugi::xml_node response);
void EndSwingDeviceSession(GameCall& call, pugi::xml_node response);

// Shots.cpp
void HitBall(GameCall& call, pugi::xml_node response);
void TakeGimme(GameCall& call, pugi::xml_node response);
void TakeAutoPutt(GameCall& call, pugi::xml_node response);
void PickUpBall(GameCall& call, pugi::xml_node response);
void SetGreenSpeed(GameCall& call, pugi::xml_node response);
void AcceptHioChallenge(GameCall& call, pugi::xml_node response);
void PostGameVideoCallback(GameCall& call, pugi::xml_node response);
void GetStatsInGame(GameCall& call, pugi::xml_node response);

// match/
void ShotLoadComplete(GameCall& call, pugi::xml_node response);
void HitBallClientTimeout(GameCall& call, pugi::xml_node response);
void ConcedeHole(GameCall& call, pugi::xml_node response);
void ConcedePutt(GameCall& call, pugi::xml_node response);
void AskToDrop(GameCall& call, pugi::xml_node response);
void AnswerDrop(GameCall& call, pugi::xml_node response);
void GetMultiPlayerResults(GameCall& call, pugi::xml_node response);

// Talk.cpp
void SendGameChatMessage(GameCall& call, pugi::xml_node response);

// rooms/
void OpenGame(GameCall& call, pugi::xml_node response);
void Activate(GameCall& call, pugi::xml_node response);
void Start(GameCall& call, pugi::xml_node response);
void Quit(GameCall& call, pugi::xml_node response);
void GetProperty(GameCall& call, pugi::xml_node response);
void SetProperty(GameCall& call, pugi::xml_node response);
void SetEquipping(GameCall& call, pugi::xml_node response);
void SetReservedSlots(GameCall& call, pugi::xml_node response);
void KickPlayer(GameCall& call, pugi::xml_node response);
void Invite(GameCall& call, pugi::xml_node response);
void GetInv(GameCall& call, pugi::xml_node response);
void RaiseChannelEvent(GameCall& call, pugi::xml_node response);
void Propose(GameCall& call, pugi::xml_node response);
void AcceptProposal(GameCall& call, pugi::xml_node response);
void DeclineProposal(GameCall& call, pugi::xml_node response);
void SetSkinValuePerHole(GameCall& call, pugi::xml_node response);
void AcceptSkinsChallenge(GameCall& call, pugi::xml_node response);
void GetSavedMpGame(GameCall& call, pugi::xml_node response);
void WaitForOpponent(GameCall& call, pugi::xml_node response);
void ResumeMpGame(GameCall& call, pugi::xml_node response);
void Rematch(GameCall& call, pugi::xml_node response);
void GetActiveVelMoraGame(GameCall& call, pugi::xml_node response);
void RemoveActiveVelMoraGame(GameCall& call, pugi::xml_node response);
void HitBallInVenue(GameCall& call, pugi::xml_node response);

// Tournaments.cpp
void GetTournamentList(GameCall& call, pugi::xml_node response);
void GetTournamentDetailsExt(GameCall& call, pugi::xml_node response);
void GetTournamentLeaderboard(GameCall& call, pugi::xml_node response);
void GetTournamentPagedLeaderboard(GameCall& call, pugi::xml_node response);
void GetTournamentPagedLeaderboardPlayerPage(GameCall& call, pugi::xml_node response);
void JoinTournament(GameCall& call, pugi::xml_node response);
void GetHiddenTournament(GameCall& call, pugi::xml_node response);
void ValidateTournamentCode(GameCall& call, pugi::xml_node response);

// Clubs.cpp
pugi::xml_node OwnClub(const GameCall& call);  // throws if the player is in no club
void GetCountryClubInfo(GameCall& call, pugi::xml_node response);
void GetCountryClubMembers(GameCall& call, pugi::xml_node response);
void GetCountryClubLeaderboard(GameCall& call, pugi::xml_node response);
void GetCountryClubChatMessages(GameCall& call, pugi::xml_node response);
void PostCountryClubChatMessage(GameCall& call, pugi::xml_node response);
void GetCountryClubInvitations(GameCall& call, pugi::xml_node response);
void AcceptCountryClubInvitation(GameCall& call, pugi::xml_node response);
void JoinCountryClub(GameCall& call, pugi::xml_node response);
void GetCountryClubLookingForMembers(GameCall& call, pugi::xml_node response);
void GetCountryClubsLookingForPlayers(GameCall& call, pugi::xml_node response);
void GetClubContestStatus(GameCall& call, pugi::xml_node response);
void ActivateTurfWar(GameCall& call, pugi::xml_node response);

// Clashes.cpp
void DescribeClash(const World& world, const pugi::xml_node& club, pugi::xml_node response);  // if one is on
void GetCCEventBattleInfo(GameCall& call, pugi::xml_node response);
void GetCCEventResults(GameCall& call, pugi::xml_node response);
void GetCCBattleResults(GameCall& call, pugi::xml_node response);
void GetCCEventRewards(GameCall& call, pugi::xml_node response);
void GetCCEventLeaderboard(GameCall& call, pugi::xml_node response);
void CreateOrGetBattle(GameCall& call, pugi::xml_node response);

// ClubBoards.cpp
void GetClubBoard(GameCall& call, pugi::xml_node response);
void GetClubBoardOverview(GameCall& call, pugi::xml_node response);
void GetClubWeekNews(GameCall& call, pugi::xml_node response);
void ForgetClubWeek(GameCall& call, pugi::xml_node response);
void GiftCCGoalLeaderboardCredits(GameCall& call, pugi::xml_node response);

// ClubGoals.cpp
void GetCCGoals(GameCall& call, pugi::xml_node response);
void GetCCGoalMilestones(GameCall& call, pugi::xml_node response);
void GetClubMilestoneNews(GameCall& call, pugi::xml_node response);
void ForgetClubMilestone(GameCall& call, pugi::xml_node response);
void UsePass(GameCall& call, pugi::xml_node response);
void UseSuperPass(GameCall& call, pugi::xml_node response);

// Shootouts.cpp
void GetShootoutList(GameCall& call, pugi::xml_node response);
void GetShootout(GameCall& call, pugi::xml_node response);
void GetShootoutLeaderboard(GameCall& call, pugi::xml_node response);
void GetShootoutPrizes(GameCall& call, pugi::xml_node response);
void JoinShootout(GameCall& call, pugi::xml_node response);

// Events.cpp
void RedeemTieredSpenderRewards(GameCall& call, pugi::xml_node response);

// Friends.cpp
void GetBuddyList(GameCall& call, pugi::xml_node response);
void SearchUser(GameCall& call, pugi::xml_node response);
void BuddyOp(GameCall& call, pugi::xml_node response);
void AddRemoveManyFriends(GameCall& call, pugi::xml_node response);
void GetFriendRecommendations(GameCall& call, pugi::xml_node response);
void GetSwingDeviceBuddyList(GameCall& call, pugi::xml_node response);

// Referrals.cpp
void AwardReferralBonuses(GameCall& call, pugi::xml_node response);
void GetInvitationInfo(GameCall& call, pugi::xml_node response);

// Messages.cpp
void GetMessage(GameCall& call, pugi::xml_node response);
void ForgetMessage(GameCall& call, pugi::xml_node response);

// InboxAnswers.cpp
void GetItemInboxContent(GameCall& call, pugi::xml_node response);
void GetOwnedGameEntity(GameCall& call, pugi::xml_node response);
void GetInboxMessageContent(GameCall& call, pugi::xml_node response);
void DeleteInboxMessage(GameCall& call, pugi::xml_node response);
void CollectItemInboxReward(GameCall& call, pugi::xml_node response);

}  // namespace localserver
