#include <gtest/gtest.h>

#include "net/api/events/GetRiskPoolsRequest.h"
#include "net/api/game/EncryptedHitBallRequest.h"
#include "net/api/game/GameSetupRequest.h"
#include "net/api/multiplayer/SetPropertyRequest.h"
#include "net/api/social/GetInvitationsRequest.h"
#include "net/api/tournaments/JoinTournamentRequest.h"

static std::string ParametersOf(const RavorerRequest& request) {
  RequestParameters parameters;
  request.AddRequestParameters(parameters);
  std::string text;
  for (const auto& [name, value] : parameters.Pairs()) text += name + "=" + value + "|";
  return text;
}

TEST(GameOperations, NameTheGameInOneText) {
  GameSetupRequest setup;
  const RavorerRequest& request = setup;
  EXPECT_EQ(ParametersOf(request),
            "Name=Type=1;CourseId=KIOC;NumOfHoles=front_9;Mode=1;MP=1;SwingDeviceType=0;ShotTimeout=90;Hole=0|");

  setup.tournamentId = "";
  setup.shotTimeoutCount = 3;
  setup.apparelBonusEnabled = false;
  setup.shootoutBlocks = "001";
  setup.shootoutPlayersBlock = {{"u1", "a"}, {"u1", "b"}};
  EXPECT_EQ(ParametersOf(request),
            "Name=Type=1;CourseId=KIOC;NumOfHoles=front_9;Mode=1;MP=1;TournamentId=;SwingDeviceType=0;ShotTimeout=90;"
            "STC=3;AB=0;Hole=0;ShootoutPlayers=001|ShootoutPlayersBlock_String_u1=a|");

  GameSetupRequest practice;
  practice.gameMode = GameMode::Practice;
  EXPECT_NE(ParametersOf(practice).find("|CourseSetup_String_Tee=|CourseSetup_String_PinConfig=Easy|"),
            std::string::npos);
  practice.countryClubBattleId = "b7";
  EXPECT_EQ(ParametersOf(practice), "Name=CountryClubBattleId=b7|");
}

TEST(GameOperations, SendASwingUnderTheKeyOfItsGame) {
  EncryptedHitBallRequest shot;
  shot.clubId = "SW";
  shot.aimPos = {10.5F, -3, 0};
  shot.power = 0.85F;
  shot.accuracy = 1;
  shot.accuracyRegion = "Center";
  shot.swingType = "Full";
  shot.holeNumber = 3;
  shot.gameId = "G1";
  EXPECT_EQ(shot.GetPlainSwingParams(),
            "0&0&0&10.5&-3&0&SW&0.85&1&Center&Full&0&0&0&&0&&&0&0&3&0&0&Normal&0&0&0&0&0");
  const std::string first = shot.GetEncryptedSwingParams();
  EXPECT_EQ(first.size(), 2 * shot.GetPlainSwingParams().size());
  shot.gameId = "G2";
  EXPECT_NE(shot.GetEncryptedSwingParams(), first);
  EXPECT_EQ(New<EncryptedHitBallRequest>(EncryptedHitBallRequest::ShotType::Preview)->operationName, "ShotPreview");
}

TEST(GameOperations, WriteListsInsideOneValue) {
  const auto join = New<JoinTournamentRequest>();
  join->tournamentId = "T";
  join->tournamentCode = "entry";
  join->hiddenTournamentCode = "hidden";
  join->optInDecision = OptInDecision{PlayerOptInDecisionType::USGAContact, {}};
  EXPECT_EQ(ParametersOf(*join),
            "OptInDecisions={\"USGAContact\":\"0\"}|TournamentId=T|TournamentCode=entry|TournamentCode=hidden|");

  using Property = SetPropertyRequest;
  EXPECT_EQ(ParametersOf(*New<Property>(Property::Target::Game, Property::Action::Replace,
                                        std::map<std::string, std::string>{{"a", "1"}}, true)),
            "Channel=#5|IsDiff=0|Properties_String_a=1|RaiseEvent=1|Type=2|");
}

TEST(GameOperations, ReadWhatTheServerJoins) {
  const auto invitations = ParseXml<GetInvitationsResponse>(
      R"(<response ERR="0"><ActorSessions><e attValue="7!#!jex://x!#!u9"/></ActorSessions></response>)");
  EXPECT_EQ(invitations.actorSessions.at(0).userId, "u9");
  EXPECT_THROW(ParseXml<GetInvitationsResponse>(
                   R"(<response ERR="0"><ActorSessions><e attValue="7!#!x"/></ActorSessions></response>)"),
               XmlParseException);

  const std::pair<const char*, std::optional<std::int32_t>> pools[] = {
      {R"(<HoleOptions><e attValue="front_9"/><e attValue="back_9"/></HoleOptions>)", 9},
      {R"(<HoleOptions><e attValue="random_3"/><e attValue="random_9"/></HoleOptions>)", std::nullopt},
      {R"(<HoleOptions><e attValue="random_1"/></HoleOptions><HoleOptionsWithTieBreakEnabled/>)", std::nullopt}};
  for (const auto& [options, count] : pools) {
    const auto reply = ParseXml<GetRiskPoolsResponse>("<response ERR=\"0\"><RiskPools><e>" + std::string(options) +
                                                      "</e></RiskPools></response>");
    EXPECT_EQ(reply.riskPools.at(0).HoleCount(), count) << options;
  }
}
