/*
 * Checks the game server's requests from two sides. The plain tests need no server: they flatten a
 * request into text with ParametersOf, or parse a reply written in the test. The tests with the
 * GameServerCalls fixture sign in and send real requests to the local server, mostly through Done,
 * which hands back the request with its typed reply. Within such a test the steps build on each
 * other, because the server remembers what earlier calls have changed, even after another player
 * has signed in.
 */
#include <algorithm>
#include <gtest/gtest.h>

#include "net/OnlineTest.h"
#include "net/api/clubs/CCAutoJoinCountryClubRequest.h"
#include "net/api/clubs/CCCourseCreateRequest.h"
#include "net/api/clubs/CCGetVirtualCoursesRequest.h"
#include "net/api/clubs/CancelCountryClubPendingInvite.h"
#include "net/api/clubs/GetCCGoalLeaderboardRequest.h"
#include "net/api/clubs/GetCCGoalMilestonesRequest.h"
#include "net/api/clubs/GetCCGoalsRequest.h"
#include "net/api/clubs/GetCCLatestMilestoneRequest.h"
#include "net/api/clubs/GetCCLeaderboardOverviewRequest.h"
#include "net/api/clubs/GetCCLeaderboardResultsRequest.h"
#include "net/api/clubs/GetCCXPLeaderboardRequest.h"
#include "net/api/clubs/GetClubPermissions.h"
#include "net/api/clubs/GetCountryClubInfoRequest.h"
#include "net/api/clubs/GetCountryClubInvitationsRequest.h"
#include "net/api/clubs/GetCountryClubLeaderboardRequest.h"
#include "net/api/clubs/GetCountryClubLookingForMembersRequest.h"
#include "net/api/clubs/GetCountryClubMembersRequest.h"
#include "net/api/clubs/GetCountryClubMessagesRequest.h"
#include "net/api/clubs/GetCountryClubPlayerPendingInvitationsRequest.h"
#include "net/api/clubs/GetCountryClubsLookingForPlayersRequest.h"
#include "net/api/clubs/JoinCountryClubRequest.h"
#include "net/api/clubs/PostCountryClubMessageRequest.h"
#include "net/api/clubs/QuitCountryClubRequest.h"
#include "net/api/clubs/SendCountryClubInviteRequest.h"
#include "net/api/clubs/TurfWarStatusRequest.h"
#include "net/api/equipment/ActivateSponsorshipRequest.h"
#include "net/api/equipment/EquipBagRequest.h"
#include "net/api/equipment/GetAvailableShopGearRequest.h"
#include "net/api/equipment/GetBallEffectsRequest.h"
#include "net/api/equipment/GetGearProgressRequest.h"
#include "net/api/equipment/GetInventoryRequest.h"
#include "net/api/equipment/PurchaseApparelAppearanceRequest.h"
#include "net/api/equipment/PurchaseShopGearRequest.h"
#include "net/api/equipment/SetEquippedBallEffectRequest.h"
#include "net/api/equipment/SetPlayerAvatarRequest.h"
#include "net/api/equipment/SetPlayerEquippedGearRequest.h"
#include "net/api/equipment/UpgradeGearRequest.h"
#include "net/api/events/GetCoinsLeaderboardRequest.h"
#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/api/events/GetShootoutLeaderboardRequest.h"
#include "net/api/events/GetShootoutListRequest.h"
#include "net/api/events/GetShootoutPrizesRequest.h"
#include "net/api/events/GetShootoutRequest.h"
#include "net/api/events/GetTieredSpenderProgressRequest.h"
#include "net/api/events/GetWinnersCircleEventsRequest.h"
#include "net/api/game/EncryptedHitBallRequest.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/game/GetClubsForGameRequest.h"
#include "net/api/game/GetCourseListRequest.h"
#include "net/api/game/GetNotesRequest.h"
#include "net/api/inventory/GiftCCPassToClub.h"
#include "net/api/multiplayer/GetChallengeValuesRequest.h"
#include "net/api/multiplayer/GetInviteInfoRequest.h"
#include "net/api/multiplayer/GetMultiPlayerResultsRequest.h"
#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/api/players/GetMiniProfileRequest.h"
#include "net/api/players/GetProfileRequest.h"
#include "net/api/players/SetPlayerPreferences.h"
#include "net/api/progression/GetPlayerAchievementProgressRequest.h"
#include "net/api/progression/GetPlayerBadgesRequest.h"
#include "net/api/progression/GetPlayerGoalAchievementNotificationReqeust.h"
#include "net/api/progression/GetPlayerGoalMilestonesRequest.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"
#include "net/api/progression/ScratchOpRequest.h"
#include "net/api/progression/SpinOpRequest.h"
#include "net/api/session/GetAdminConfigurationRequest.h"
#include "net/api/session/GetPlayerConsentRequest.h"
#include "net/api/session/GetSharedFlagsRequest.h"
#include "net/api/social/GetBuddyListRequest.h"
#include "net/api/social/GetFriendRecommendationsRequest.h"
#include "net/api/social/GetInvitationsRequest.h"
#include "net/api/social/GetItemInboxContentRequest.h"
#include "net/api/social/SearchUserRequest.h"
#include "net/api/tournaments/GetActiveCountryClubTournamentsRequest.h"
#include "net/api/tournaments/GetHiddenTournamentRequest.h"
#include "net/api/tournaments/GetMyActiveTounamentsRequest.h"
#include "net/api/tournaments/GetTournamentCalendarRequest.h"
#include "net/api/tournaments/GetTournamentDetailsExtRequest.h"
#include "net/api/tournaments/GetTournamentLeaderboardRequest.h"
#include "net/api/tournaments/GetTournamentListRequest.h"
#include "net/api/tournaments/GetTournamentPagedLeaderboardPlayerPageRequest.h"
#include "net/api/tournaments/GetTournamentPagedLeaderboardRequest.h"
#include "net/api/tournaments/JoinTournamentRequest.h"
#include "net/api/tournaments/ValidateTournamentCodeRequest.h"
#include "net/transport/game/RavorerRequestQueueCommand.h"

// Writes each parameter as "name=value|", in the order in which the request added it. Nothing is
// escaped, so the separators inside a value stay visible: a game setup reads
// "Name=Type=1;CourseId=KIOC;...|", where the first "=" belongs to the parameter and the others to
// its value.
static std::string ParametersOf(const RavorerRequest& request) {
  RequestParameters parameters;
  request.AddRequestParameters(parameters);
  std::string text;
  for (const auto& [name, value] : parameters.Pairs()) text += name + "=" + value + "|";
  return text;
}

TEST(GameOperations, GameSetupIsWrittenIntoTheNameParameter) {
  GameSetupRequest setup;
  // The reference sees the changes made to the setup below, and ParametersOf collects the
  // parameters anew at each call, so one object serves both expectations.
  const RavorerRequest& request = setup;
  EXPECT_EQ(ParametersOf(request),
            "Name=Type=1;CourseId=KIOC;NumOfHoles=front_9;Mode=1;MP=1;SwingDeviceType=0;ShotTimeout=90;Hole=0|");

  // Unset and empty are different things here. The untouched setup above has no TournamentId at
  // all, but an empty one is written as "TournamentId=;". In the same way STC and AB appear only
  // after they have been set, and a false AB is written as 0 and not left out.
  setup.tournamentId = "";
  setup.shotTimeoutCount = 3;
  setup.apparelBonusEnabled = false;
  setup.shootoutBlocks = "001";
  // Two entries for the same player: the first one wins, so "a" is sent and "b" is dropped. The
  // blocks in `shootoutBlocks` go inside the Name value, while this list becomes a parameter of
  // its own whose name ends with the player's key.
  setup.shootoutPlayersBlock = {{"u1", "a"}, {"u1", "b"}};
  EXPECT_EQ(ParametersOf(request),
            "Name=Type=1;CourseId=KIOC;NumOfHoles=front_9;Mode=1;MP=1;TournamentId=;SwingDeviceType=0;ShotTimeout=90;"
            "STC=3;AB=0;Hole=0;ShootoutPlayers=001|ShootoutPlayersBlock_String_u1=a|");

  // Practice adds parameters for the course setup after the Name value. The search text begins
  // with "|" so that it matches whole parameters and not the tail of a longer name. The tee is
  // sent although it is empty.
  GameSetupRequest practice;
  practice.gameMode = GameMode::Practice;
  EXPECT_NE(ParametersOf(practice).find("|CourseSetup_String_Tee=|CourseSetup_String_PinConfig=Easy|"),
            std::string::npos);
  // A battle id replaces everything else: the course, the mode and even the practice parameters
  // disappear, and the Name value holds the id alone.
  practice.countryClubBattleId = "b7";
  EXPECT_EQ(ParametersOf(practice), "Name=CountryClubBattleId=b7|");
}

// The plain swing is a list of values joined by "&" without names, so the position of a value is
// its meaning. Fields that are empty must keep their place, as in "0&&0&&&0", or all later values
// would shift.
TEST(GameOperations, SwingIsEncryptedWithTheGameId) {
  EncryptedHitBallRequest shot;
  shot.clubId = "SW";
  shot.aimPos = {10.5F, -3, 0};
  shot.power = 0.85F;
  shot.accuracy = 1;
  shot.accuracyRegion = "Center";
  shot.swingType = "Full";
  shot.holeNumber = 3;
  shot.gameId = "G1";
  EXPECT_EQ(shot.GetPlainSwingParams(), "0&0&0&10.5&-3&0&SW&0.85&1&Center&Full&0&0&0&&0&&&0&0&3&0&0&Normal&0&0&0&0&0");
  const std::string first = shot.GetEncryptedSwingParams();
  // Two characters for each character of the plain text: the encrypted form has the same length in
  // bytes and is written with two digits per byte, without padding or a header.
  EXPECT_EQ(first.size(), 2 * shot.GetPlainSwingParams().size());
  // The game id doesn't occur in the plain text, so a different result for the same swing can only
  // come from its part in the encryption.
  shot.gameId = "G2";
  EXPECT_NE(shot.GetEncryptedSwingParams(), first);
  EXPECT_EQ(New<EncryptedHitBallRequest>(EncryptedHitBallRequest::ShotType::Preview)->operationName, "ShotPreview");
}

TEST(GameOperations, WriteListsInsideOneValue) {
  const auto join = New<JoinTournamentRequest>();
  join->tournamentId = "T";
  // Both codes are sent under the same name, TournamentCode, the entry code first. The parameters
  // therefore have to be a list of pairs; a map would lose one of them. The opt-in decision
  // becomes a small JSON object inside a single value, and its empty second member is written as
  // "0".
  join->tournamentCode = "entry";
  join->hiddenTournamentCode = "hidden";
  join->optInDecision = OptInDecision{PlayerOptInDecisionType::USGAContact, {}};
  EXPECT_EQ(ParametersOf(*join),
            "OptInDecisions={\"USGAContact\":\"0\"}|TournamentId=T|TournamentCode=entry|TournamentCode=hidden|");

  using Property = SetPropertyRequest;
  // The name of a property carries its type, so the string "a" travels as Properties_String_a.
  // Replace is written as IsDiff=0, and the final `true` as RaiseEvent=1.
  EXPECT_EQ(
      ParametersOf(*New<Property>(Property::Target::Game, Property::Action::Replace, NamedValues{{"a", "1"}}, true)),
      "Channel=#5|IsDiff=0|Properties_String_a=1|RaiseEvent=1|Type=2|");
}

TEST(GameOperations, InvitationsAndHoleOptionsAreParsed) {
  const auto invitations = ParseXml<GetInvitationsResponse>(
      R"(<response ERR="0"><ActorSessions><e attValue="7!#!jex://x!#!u9"/></ActorSessions></response>)");
  EXPECT_EQ(invitations.actorSessions.at(0).userId, "u9");
  EXPECT_THROW(ParseXml<GetInvitationsResponse>(
                   R"(<response ERR="0"><ActorSessions><e attValue="7!#!x"/></ActorSessions></response>)"),
               XmlParseException);

  // A pool has a hole count only if its options agree on it. front_9 and back_9 both give 9;
  // random_3 and random_9 differ, so there is no count. The last row has a single option and still
  // no count, with the tie-break element present beside it.
  const std::pair<const char*, std::optional<std::int32_t>> pools[] = {
      {R"(<HoleOptions><e attValue="front_9"/><e attValue="back_9"/></HoleOptions>)", 9},
      {R"(<HoleOptions><e attValue="random_3"/><e attValue="random_9"/></HoleOptions>)", std::nullopt},
      {R"(<HoleOptions><e attValue="random_1"/></HoleOptions><HoleOptionsWithTieBreakEnabled/>)", std::nullopt}};
  for (const auto& [options, count] : pools) {
    const auto reply = ParseXml<GetRiskPoolsResponse>("<response ERR=\"0\"><RiskPools><e>" + std::string(options) +
                                                      "</e></RiskPools></response>");
    // The options are added to the message because all rows share this line, and a failure would
    // otherwise not tell which row it was.
    EXPECT_EQ(reply.riskPools.at(0).HoleCount(), count) << options;
  }
}

class GameServerCalls : public OnlineTest {
 protected:
  // Runs after the constructor of OnlineTest has prepared the world, and before a test signs in,
  // so the queue is there for the first request.
  GameServerCalls() { RavorerRequestQueueCommand::Init(); }

  static constexpr const char* kHarbourOpen = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6101";
  static constexpr const char* kShootout = "3d9a7c10-44b2-4c8e-9b1f-6e2d5a7c8101";
  static constexpr const char* kForMasters = "5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6104";

  // For requests that should succeed. It uses EXPECT because ASSERT works only in functions that
  // return nothing, and this one returns the request so that a call and a look at its reply fit
  // into one expression. A request that should be refused goes through Send directly.
  template <class T, class... Args>
  Ref<T> Done(Args&&... args) {
    const auto request = New<T>(std::forward<Args>(args)...);
    Send(request);
    EXPECT_EQ(request->state, Request::State::Ok) << request->debugMessage;
    return request;
  }
};

TEST_F(GameServerCalls, AreUnderstood) {
  SignIn("Alex", "larkclub5");
  // The requests that get a variable are those with fields to fill in after construction or with a
  // reply that is looked at below. The others are created in place, many with their default
  // fields, because the list checks whether both sides understand the names and not what the
  // server decides.
  const auto details = New<GetTournamentDetailsExtRequest>();
  const auto leaderboard = New<GetTournamentLeaderboardRequest>();
  details->tournamentId = leaderboard->tournamentId = kHarbourOpen;
  const auto upgrade = New<UpgradeGearRequest>();
  upgrade->gearCode = "VelmoraShirt";
  const auto purchase = New<PurchaseShopGearRequest>();
  purchase->gearCode = "FoxwindCap";
  const auto sponsorship = New<ActivateSponsorshipRequest>();
  sponsorship->sponsorCode = "Velmora";
  ExpectUnderstood({
      New<GetProfileRequest>("Alex"),
      New<GetMiniProfileRequest>("Marlow"),
      New<GetSharedFlagsRequest>(),
      New<GetAdminConfigurationRequest>(),
      New<GetPlayerConsentRequest>(),
      New<GetCourseListRequest>(),
      New<GetClubsForGameRequest>("G"),
      New<GetNotesRequest>(),
      New<SetPlayerPreferences>(),

      New<GetInventoryRequest>(),
      New<EquipBagRequest>(),
      New<GetGearProgressRequest>(),
      New<GetBallEffectsRequest>(),
      New<SetEquippedBallEffectRequest>("Sparks"),
      New<SetPlayerEquippedGearRequest>(),
      New<SetPlayerAvatarRequest>(),
      New<PurchaseApparelAppearanceRequest>(),
      New<GetAvailableShopGearRequest>(),
      upgrade,
      purchase,
      sponsorship,

      New<GetPlayerGoalsRequest>(),
      New<GetPlayerGoalMilestonesRequest>(),
      New<GetPlayerGoalAchievementNotificationReqeust>(),
      New<GetPlayerAchievementProgressRequest>(),
      New<GetPlayerBadgesRequest>("Alex"),
      New<SpinOpRequest>(),
      New<ScratchOpRequest>(),

      New<GetBuddyListRequest>(),
      New<SearchUserRequest>(),
      New<GetFriendRecommendationsRequest>(),
      New<GetItemInboxContentRequest>(),
      New<GetInviteInfoRequest>(),

      New<GetShootoutListRequest>(),
      New<GetShootoutRequest>(kShootout),
      New<GetShootoutLeaderboardRequest>(kShootout),
      New<GetShootoutPrizesRequest>(kShootout, "orchard"),
      New<GetRiskPoolsRequest>(),
      New<GetCoinsLeaderboardRequest>(),
      New<GetWinnersCircleEventsRequest>(),
      New<GetTieredSpenderProgressRequest>(),
      New<GetChallengeValuesRequest>(),
      New<GetMultiPlayerResultsRequest>(std::vector<std::string>{"Alex"}),

      details,
      leaderboard,
      New<GetTournamentListRequest>(),
      New<GetTournamentPagedLeaderboardRequest>(kHarbourOpen, 0),
      New<GetTournamentPagedLeaderboardPlayerPageRequest>(kHarbourOpen, "Marlow"),
      New<ValidateTournamentCodeRequest>(),

      New<GetCountryClubInfoRequest>(301),
      New<GetCountryClubMembersRequest>(301),
      New<GetCountryClubMessagesRequest>(),
      New<GetCountryClubInvitationsRequest>(),
      New<GetCountryClubLeaderboardRequest>(),
      New<GetCountryClubLookingForMembersRequest>(301),
      New<GetCountryClubsLookingForPlayersRequest>(),
      New<GetCCGoalsRequest>(),
      New<GetCCGoalMilestonesRequest>(),
      New<GetCCLatestMilestoneRequest>(),
      New<GetCCGoalLeaderboardRequest>(0, true),
      New<GetCCXPLeaderboardRequest>(0, true, 0),
      New<GetCCLeaderboardOverviewRequest>(),
      New<GetCCLeaderboardResultsRequest>(),
      New<TurfWarStatusRequest>(),
  });
  // The upgrade and the purchase change the server's data, and these numbers are what is left
  // afterwards: the shirt at level 2 and two caps still for sale. They hold however often the test
  // runs, because each test has a server of its own.
  EXPECT_EQ(upgrade->response->gearLevel, 2);
  EXPECT_EQ(purchase->response->gearShopItems.at(0).itemsRemaining, 2);
  EXPECT_EQ(details->response->tournament->EntryFee(), 0);
  EXPECT_EQ(leaderboard->response->leaderboard.tiers.at(0).scores.at(0).username, "Okoro");
}

TEST_F(GameServerCalls, EnterATournament) {
  SignIn();
  // Returns the error code and doesn't expect success, because a refusal is one of the results
  // that this test wants to see. Zero means that the player has entered.
  const auto join = [&](const char* tournament) {
    const auto request = New<JoinTournamentRequest>();
    request->tournamentId = tournament;
    Send(request);
    return request->errorCode;
  };
  // Asks the server again at each call, so that it can be used before and after joining. The
  // calendar below is fetched once and keeps showing the state before the first join.
  const auto entered = [&] { return Done<GetMyActiveTounamentsRequest>(1001)->response->tournamentData; };
  const auto calendar = Done<GetTournamentCalendarRequest>(TournamentType::StrokePlay, 1001, 20);
  const auto statusOf = [&](const std::string& id) {
    const auto& listed = calendar->response->tournamentData;
    const auto found = std::ranges::find(listed, id, [](const auto& tournament) { return tournament->id; });
    // Guest stands for "not in the list" here. That is how the hidden tournament is checked
    // further down: it must be missing from the calendar, not listed with some status.
    return found == listed.end() ? PlayerTournamentStatus::Guest : (*found)->status;
  };
  EXPECT_EQ(statusOf(kHarbourOpen), PlayerTournamentStatus::NotEntered);
  EXPECT_EQ(statusOf(kForMasters), PlayerTournamentStatus::NotEligible);
  EXPECT_EQ(statusOf("5a0c1f6e-3d52-4c1b-9f5e-7c2a8d4b6105"), PlayerTournamentStatus::Guest)
      << "hidden tournaments should not be listed";
  // The player may already be in some tournaments, so the test compares with this number. After
  // one accepted and one refused attempt the list must be longer by exactly one, which also shows
  // that the refused one left no entry.
  const std::size_t before = entered().size();
  EXPECT_EQ(join(kHarbourOpen), 0);
  EXPECT_EQ(join(kForMasters), JoinTournamentRequest::INELIGIBLE_ERROR);
  const auto now = entered();
  ASSERT_EQ(now.size(), before + 1);
  const auto joined = std::ranges::find(now, kHarbourOpen, [](const auto& tournament) { return tournament->id; });
  // Has to stop the test, because the next line would otherwise dereference the end of the list.
  ASSERT_NE(joined, now.end());
  EXPECT_EQ((*joined)->status, PlayerTournamentStatus::NeedsToPlay);
  // The calendar keeps silent about hidden tournaments, but a player who knows a code gets the id.
  EXPECT_TRUE(Done<GetHiddenTournamentRequest>("LANTERN")->response->tournamentId);
}

TEST_F(GameServerCalls, ClubMembersCanChatInviteJoinAndQuit) {
  SignIn("Alex", "larkclub5");
  const auto club = Done<GetCountryClubInfoRequest>(301)->response;
  EXPECT_EQ(club->name, "Larkwater Links");
  // Kept for two comparisons: with the club's own count in the next line, and with the list after
  // the invitation, which must be longer by one.
  const std::size_t members = Done<GetCountryClubMembersRequest>(301)->response->countryClubMembers.size();
  EXPECT_EQ(std::size_t(club->currentMemberCount), members);
  Done<PostCountryClubMessageRequest>("Hello");
  const auto messages = Done<GetCountryClubMessagesRequest>()->response->countryClubChatMessages;
  // Three with the message just posted. The test stops here if there are fewer, because the next
  // line reads index 2.
  ASSERT_EQ(messages.size(), 3u);
  EXPECT_EQ(messages[2].countryClubTitle, CountryClubTitle::Director);

  const auto may = Done<GetClubPermissions>(std::vector<std::string>{"Invite", "Email"})->response;
  EXPECT_TRUE(may->at("Invite"));
  // A permission that the member lacks comes back as an entry with the value false; it isn't left
  // out of the reply.
  EXPECT_FALSE(may->at("Email"));
  EXPECT_EQ(Done<GiftCCPassToClub>("1 pass")->response->successUsers.size(), 2u)
      << "only members who played today should get a pass";
  CountryClubCreateCourseData course;
  course.course.name = "Best of Larkwater";
  // Fills nine holes in reverse: index 0 gets LARK-18, index 1 LARK-17, and index 8 LARK-10. The
  // par 5 at index 1 of the reply therefore belongs to LARK-17, and a server that sorted the holes
  // or ignored the choice would be noticed. The other holes stay unset.
  for (int i = 0; i < 9; ++i) course.holes[i].emplace().hole.holeGuid = "LARK-" + std::to_string(18 - i);
  EXPECT_EQ(Done<CCCourseCreateRequest>(course)->response->holes.at(1).par, 5);
  EXPECT_EQ(Done<CCGetVirtualCoursesRequest>()->response->size(), 1u);
  EXPECT_EQ(Done<GetActiveCountryClubTournamentsRequest>(1007)->response->countryClubTournamentData.size(), 1u);

  Done<SendCountryClubInviteRequest>("1013");
  // The invited player shows up in the member list at once, without having answered.
  EXPECT_EQ(Done<GetCountryClubMembersRequest>(301)->response->countryClubMembers.size(), members + 1);

  // Another player on the same server, which keeps the club as Alex left it. This club doesn't let
  // players in by itself, so joining leaves a pending request; its id from the list is what
  // cancels it.
  SignIn();
  EXPECT_FALSE(Done<JoinCountryClubRequest>(301)->isAutoJoined);
  const auto asked = Done<GetCountryClubPlayerPendingInvitationsRequest>()->response->requests;
  ASSERT_EQ(asked.size(), 1u);
  Done<CancelCountryClubPendingInvite>(ToText(asked[0].inviteId));
  EXPECT_TRUE(Done<GetCountryClubPlayerPendingInvitationsRequest>()->response->requests.empty());

  SignIn("Alex", "larkclub5");
  // Alex leaves the first club before joining another. Club 302 admits at once, and the profile is
  // fetched again to show that the server has stored the new club. The second quit leaves Alex
  // without a club, so that the automatic join has one to find.
  Done<QuitCountryClubRequest>();
  EXPECT_TRUE(Done<JoinCountryClubRequest>(302)->isAutoJoined);
  EXPECT_EQ(Done<GetProfileRequest>("Alex")->response->csCountryClubId, 302);
  Done<QuitCountryClubRequest>();
  EXPECT_EQ(Done<CCAutoJoinCountryClubRequest>()->response->name, "Gullhaven Society");
}
