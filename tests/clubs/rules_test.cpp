// Rules that the client applies itself: permissions, the order of members, and awards.
#include <gtest/gtest.h>

#include "clubs/CCInvitation.h"
#include "clubs/CCLogic.h"
#include "clubs/ClashAwards.h"
#include "clubs/CountryClubMemberSort.h"
#include "engine/object/World.h"
#include "net/api/clubs/GetCCEventBattleInfoRequest.h"
#include "net/transport/ClientSession.h"
#include "state/game/session/StrokePlayType.h"
#include "state/player/Player.h"

namespace {
// The player has a club name but no club id yet. Tests set the id where membership matters, and
// the player goes into the session because the static calls of CCLogic are not given one.
struct ClubRules : testing::Test {
  World world;
  std::shared_ptr<Player> player = std::make_shared<Player>();

  ClubRules() {
    player->countryClub = "Larkwater Links";
    ClientSession::Instance().activePlayer = player;
  }
};

TEST_F(ClubRules, AMembersRightsFollowFromTheClubAndTheTitle) {
  auto& permissions = ClientSession::Instance().clubPermissions;
  permissions = {{"Invite", true}, {"Message", false}};
  // Membership hangs on the club id, so the name set by the fixture is not shown either.
  EXPECT_FALSE(CCLogic::IsInClub());
  EXPECT_FALSE(CCLogic::CanInvitePlayers());  // the permissions are left over from a former club
  EXPECT_EQ(CCLogic::GetClubPublicName(), "");

  player->csCountryClubId = 301;
  EXPECT_TRUE(CCLogic::CanInvitePlayers());
  EXPECT_FALSE(CCLogic::CanUpdateMessage());
  EXPECT_TRUE(CCLogic::IsMemberOfClubWithClubId(301));
  EXPECT_EQ(CCLogic::GetEventClubData(),
            (std::map<std::string, std::string>{{"ClubId", "301"}, {"ClubName", "Larkwater Links"}}));
  for (const auto& [title, isAdministrator] :
       {std::pair(CountryClubTitle::Owner, true), std::pair(CountryClubTitle::Director, true),
        std::pair(CountryClubTitle::Veteran, false)}) {
    player->clubTitle = title;
    EXPECT_EQ(CCLogic::IsClubAdministrator(), isAdministrator);
  }
  // Level 5 is the first of the second tier, since 4 still gives Tier1.
  for (const auto& [level, tier] : {std::pair(4, "Tier1"), std::pair(5, "Tier2"), std::pair(10, "Tier3")}) {
    EXPECT_EQ(CCLogic::GetClubTier(level), tier);
  }
}

TEST_F(ClubRules, RemovingAnUnknownInvitationChangesNothing) {
  int changes = 0;
  // Nothing here keeps this first object after the statement, so the event has to cope with a
  // listener whose object may be gone. The second object is held in a local and counts until the
  // test ends.
  CCLogic::OnInvitationsAdded->Add(&*New<Object>(), [] {});
  const auto listener = New<Object>();
  CCLogic::OnInvitationsAdded->Add(&*listener, [&] { ++changes; });
  CountryClubInvitation invitation, request;
  ReadText("11111111-1111-1111-1111-111111111111", invitation.invitationCode);
  invitation.type = CountryClubInvitation::Type::Invitation;
  ReadText("22222222-2222-2222-2222-222222222222", request.invitationCode);
  request.type = CountryClubInvitation::Type::MemberRequest;

  // Both updates raise the event, which makes two changes, though the second brings nothing new.
  // The request was left out because the player is no administrator, so removing its code below
  // must not raise a third.
  CCLogic::UpdateCCInvitations({invitation, request});  // requests are only for administrators
  CCLogic::UpdateCCInvitations({invitation});
  EXPECT_EQ(CCLogic::CCInvitationsCount(), 1);
  EXPECT_EQ(changes, 2);
  CCLogic::RemoveCCInvite(request.invitationCode);
  EXPECT_EQ(changes, 2);
  CCLogic::RemoveCCInvite(invitation.invitationCode);
  EXPECT_EQ(CCLogic::CCInvitationsCount(), 0);
  EXPECT_EQ(changes, 3);
}

TEST_F(ClubRules, TournamentSettingsIgnoreUnknownValues) {
  EXPECT_EQ(CCLogic::CustomPurse("1500"), 1500);
  EXPECT_EQ(CCLogic::CustomPurse("many"), 0);
  const auto types = CCLogic::AvailableStrokePlayTypesForTournaments();
  EXPECT_EQ(types.size(), 7u);
  EXPECT_EQ(std::ranges::count(types, StrokePlayType::Random3), 0);
  EXPECT_EQ(CCLogic::StrokePlayImageUrl("nowhere", StrokePlayType::Front9), "");
  EXPECT_EQ(CCLogic::SkillChallengeImageUrl(3, "nowhere"), "");
}

TEST_F(ClubRules, AwardsShowDistancesAndRates) {
  ClubAwardsInfo club;
  club.longestPutt = 4210;
  club.longestPuttPlayerName = "Alex";
  club.numOfHoles = 18;
  club.totalGir = 6;
  const auto putt = CCLogic::GetAwardInfo(club, "LongestPutt");
  EXPECT_EQ(putt.name, "Alex");
  EXPECT_TRUE(putt.isSoloAward);
  EXPECT_NE(putt.valueString.find("42"), std::string::npos) << putt.valueString;
  // 6 of 18 holes is 33.3 %, shown without decimals. The sand rate has no attempts to divide by
  // and must still give a number.
  EXPECT_EQ(CCLogic::GetAwardInfo(club, "TotalGir").valueString, "33 %");
  EXPECT_EQ(CCLogic::GetAwardInfo(club, "TotalSandSave").valueString, "0 %");  // never in the sand
  EXPECT_EQ(CCLogic::GetAwardIconName("winner"), "cc_award_winner_icon");
  EXPECT_EQ(CCLogic::GetAwardIconName("Winner"), "");
}

CountryClubMemberData Member(const char* name, int level, CountryClubTitle title, float score = 0) {
  CountryClubMemberData member;
  member.username = name;
  member.level = level;
  member.countryClubTitle = title;
  member.avgScore = score;
  return member;
}

TEST(ClubMembers, EqualMembersAreAlwaysSortedByName) {
  using Key = CountryClubMemberSortType;
  // The lower-case a would sort last by character code, so aBCD shows that case is ignored. The
  // score of alice is NaN, which has no order of its own and needs a fixed place: first when
  // rising, last when falling.
  std::vector<CountryClubMemberData> members{
      Member("Bob", 7, CountryClubTitle::Owner, 71), Member("alice", 7, CountryClubTitle::Veteran, std::nanf("")),
      Member("Cleo", 3, CountryClubTitle::Member, 68), Member("Dan", 9, CountryClubTitle::None, 68)};
  const struct {
    Key key;
    bool ascending;
    const char* order;
  } cases[] = {
      {Key::Username, true, "aBCD"},  {Key::Username, false, "DCBa"},     {Key::Level, true, "CaBD"},
      {Key::Level, false, "DaBC"},    {Key::Officer, true, "DCaB"},       {Key::AvgScore, true, "aCDB"},
      {Key::AvgScore, false, "BCDa"}, {Key::TotalEarnings, true, "aBCD"},
  };
  for (const auto& [key, ascending, order] : cases) {
    // The vector keeps the order of the previous case, so ties must be settled by name and not by
    // where members stood. Bob and alice share level 7 and stay a, B even in falling order.
    SortMembers(members, key, ascending);
    std::string initials;
    for (const auto& member : members) initials += member.username[0];
    EXPECT_EQ(initials, order) << NameOf(key) << (ascending ? " up" : " down");
  }
}
}  // namespace
