// The server itself checks the rights of a club's members, whatever their client shows.
#include <gtest/gtest.h>

#include "localserver/RawClient.h"

namespace {
struct ClubRights : testing::Test {
  LocalServer server;

  RawClient Member(const std::string& name, const std::string& password) {
    RawClient member(server);
    member.SignIn(name, password);
    member.token = member.Store("/auth/token", "id=").body;
    return member;
  }
};

TEST_F(ClubRights, OrdinaryMembersCannotManageTheClub) {
  RawClient percy = Member("Percy", "member7");
  const std::pair<const char*, const char*> changes[] = {
      {"/countryclub/301/message", "message=Mine"},
      {"/countryclub/301/settings/recruiting", "looking=None"},
      {"/countryclub/member/1276/update", "title=Director"},
      {"/countryclub/invitations/send", "inviteeCsUserIds=1001"},
      {"/images/countryclub/301/logo", "selectedLogo=owl.png&JexGenerated=0"}};
  for (const auto& [path, form] : changes) EXPECT_EQ(percy.Store(path, form).status, 400) << path;
}

// A client repeats a request if the first reply got lost.
TEST_F(ClubRights, RepeatedInvitationsAndJoinsSucceed) {
  RawClient fenna = Member("Fenna", "tulips6"), jordan = Member("Jordan", "returns8");
  for (int time = 0; time < 2; ++time) {
    EXPECT_EQ(fenna.Store("/countryclub/invitations/send", "inviteeCsUserIds=1272").status, 200);
    EXPECT_EQ(jordan.Store("/countryclub/302/join", "countryClubId=302").body, "AutoJoined");
  }
}

TEST_F(ClubRights, OnlyValidTitleChangesAreAccepted) {
  RawClient fenna = Member("Fenna", "tulips6");
  const auto give = [&](const char* csUserId, const char* title) {
    return fenna.Store("/countryclub/member/" + std::string(csUserId) + "/update", "title=" + std::string(title))
        .status;
  };
  EXPECT_EQ(give("1275", "Recruit"), 400) << "the owner should not be able to lower her own title";
  EXPECT_EQ(give("1329", "Owner"), 400) << "ownership should not be given away as a title";
  EXPECT_EQ(give("1329", "Baron"), 400);
  EXPECT_EQ(give("1329", "Director"), 200);
  EXPECT_EQ(give("1330", "Director"), 200);
  EXPECT_EQ(give("1332", "Director"), 400) << "a club should not have more directors than its limit";
  EXPECT_EQ(fenna.Store("/countryclub/quit", "ignore=").status, 400)
      << "the owner should not be able to leave without a successor";
}
}  // namespace
