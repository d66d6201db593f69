/*
 * Parses the records that describe games, players, shots, shootouts, statistics and clubs from
 * short XML samples, then checks both the stored fields and the values derived from them. The
 * samples concentrate on irregular input: differing spellings of true, empty attributes, packed
 * strings, nested escaped XML and alternative attribute names. Which of these a record accepts
 * varies by record and even by field, so a change to shared parsing can break one case while
 * satisfying another. The saved game also depends on the session's user id, which is set before
 * parsing.
 */
#include <gtest/gtest.h>

#include "clubs/CountryClubData.h"
#include "engine/object/World.h"
#include "net/records/ActorData.h"
#include "net/records/HitBallData.h"
#include "net/records/ResumeGameData.h"
#include "net/records/SavedGame.h"
#include "net/records/ShootoutData.h"
#include "net/records/ShootoutPlayerResults.h"
#include "net/records/StatsData.h"
#include "net/transport/ClientSession.h"
#include "shop/equipment/OwnedEquipmentData.h"

TEST(GameSetupData, TakesElementsAndTheirEscapedText) {
  // The TeeNodes attribute is escaped twice: the XML parser removes one layer, and a second
  // unescaping yields the tee element. The child element of the same name offers "red", yet the
  // result is the single tee "blue", so the attribute wins.
  const auto data = ParseXml<GameSetupData>(
      R"(<e UseRealisticTerrain="true" TournamentLeaderboardVersion="" PlayType="2"
            TeeNodes="&amp;lt;tee id=&amp;quot;blue&amp;quot; practice=&amp;quot;True&amp;quot;/&amp;gt;">
           <TeeNodes><tee id="red"/></TeeNodes><PowerUps><powerUpDef id="p" userId="u"/></PowerUps>
           <Course><course flagId="f"><assetOverride id="h"/></course></Course>
           <ClubIds><e UserId="u" ClubIds="a;;b"/></ClubIds>
           <Teams><GoldTeam><e attValue="u"/></GoldTeam></Teams></e>)");
  EXPECT_FALSE(data.useRealisticTerrain) << "only 1 and True should be read as true";
  // An empty version is read as absent, not as an empty or zero version.
  EXPECT_EQ(data.tournamentLeaderboardVersion, std::nullopt);
  EXPECT_EQ(data.tournamentRoundType, TournamentRoundType::Unlimited);
  ASSERT_EQ(data.teeNodes.size(), 1u);
  EXPECT_EQ(data.teeNodes[0].id, "blue");
  EXPECT_TRUE(data.teeNodes[0].practice);
  EXPECT_EQ(data.FindPowerUpItemsByPlayerId("u").size(), 1u);
  EXPECT_EQ(data.courseDef->assetOverrides.at(0).id, "h");
  // The empty slot between the semicolons is kept, giving three club ids.
  EXPECT_EQ(data.GetClubSetByPlayerId("u").clubIds.size(), 3u);
  // Asking for a player without a club set throws, so callers need an id that is in the data.
  EXPECT_THROW(data.GetClubSetByPlayerId("x"), std::invalid_argument);
  EXPECT_TRUE(data.teams->IsOnGoldTeam("u"));
}

TEST(GameSetupData, HoleInOneHolesAcceptBothAttributeSpellings) {
  // Lower-case "true" does enable a hole here, unlike UseRealisticTerrain above.
  for (const char* hole :
       {R"(<e holeNumber="3" odds="900" isEnabled="true"/>)", R"(<e HoleNumber="3" Odds="900" IsEnabled="true"/>)"}) {
    const auto data =
        ParseXml<GameSetupData>("<e><HioChallengeHoles>" + std::string(hole) + "</HioChallengeHoles></e>");
    const auto& read = data.hioChallengeData.hioHoles.at(0);
    EXPECT_TRUE(read.holeNumber == 3 && read.odds == 900 && read.isEnabled) << hole;
  }
}

TEST(ResumeGameData, ReadsEachDialectOfFlags) {
  // Two flags in one element follow different rules: UsePass takes lower-case "true", while
  // UseSuperPass does not take "TRUE". Merging their parsing would break one of them.
  const auto data = ParseXml<ResumeGameData>(
      R"(<e><GameData><e UserId="u" UsePass="true" UseSuperPass="TRUE" SurfaceDepth="" FinalPosition="1,2,-3" Type="3"
                         TournamentSubtype="9"/></GameData><Shootout><UserIds><e attValue="x"/></UserIds></Shootout></e>)");
  const auto& state = data.GetGameStateByUserId("u");
  EXPECT_TRUE(state.usePass);
  EXPECT_FALSE(state.useSuperPass);
  EXPECT_EQ(state.finalPosition, Vector3(1, 2, -3));
  // The empty depth must not fail the parse; value_or lets both an absent value and zero pass.
  EXPECT_EQ(state.surfaceDepth.value_or(0), 0);
  EXPECT_EQ(state.ActualGameType(), GameType::MatchPlay);
  EXPECT_EQ(data.shootout->userIds, std::vector<std::string>{"x"});
}

TEST(SavedMultiplayerGame, GivesEveryTeammateTheTeamsScore) {
  World world;
  // The local score and the opponent are worked out relative to this user, who belongs to the gold
  // team.
  ClientSession::Instance().userId = "g1";
  const auto game = ParseXml<SavedMultiplayerGame>(
      R"(<e Type="1" TournamentSubtype="8" PlayType="1" Datetime="86400000">
           <TotalScores><e TeamId="Gold" TotalScore="70"/><e TeamId="Green" TotalScore="72"/></TotalScores>
           <Teams><GreenTeam><e attValue="n1"/><e attValue="n2"/></GreenTeam>
             <GoldTeam><e attValue="g1"/><e attValue="g2"/></GoldTeam></Teams></e>)");
  EXPECT_EQ(game.ActualGameType(), GameType::AlternateShot);
  // The timestamp counts milliseconds from the Unix epoch: 86400000 is exactly one day, hence
  // January 2.
  EXPECT_EQ(ToText(game.savedOn, "yyyy-MM-dd"), "1970-01-02");
  // Two team totals spread over two members each make four entries, so g1 gets 70 from Gold.
  EXPECT_EQ(game.SelectAllTotalScores().size(), 4u);
  EXPECT_EQ(game.SingleLocalTotalScore()->totalScore, 70);
  EXPECT_EQ(game.FirstOpponentTotalScore()->userId, "n1") << "not the partner";
  // Gold's members come first although GreenTeam is listed first under Teams; the order agrees
  // with that of the total scores.
  EXPECT_EQ(game.SelectAllUserIds(), (std::vector<std::string>{"g1", "g2", "n1", "n2"}));
}

TEST(ActorData, UnpacksItsValues) {
  const auto read = [](const std::string& text) { return ParseXml<ActorData>("<e attValue=\"" + text + "\"/>"); };
  // Ten values are packed into one string with !#! between them. Empty slots still hold their
  // place, so a value's meaning depends on its position; the empty experience becomes -1.
  const ActorData actor = read("id!#!Robin!#!3!#!71.25!#!!#!TourPro!#!de!#!1!#!!#!3");
  EXPECT_EQ(actor.userId, "id");
  EXPECT_TRUE(actor.Has(ActorStatusFlags::Online));
  EXPECT_EQ(ToText(actor.averageScore), "71.25");
  EXPECT_EQ(actor.experience, -1);
  EXPECT_EQ(actor.tier, Tier::TourPro);
  EXPECT_TRUE(actor.hallOfFame);
  EXPECT_EQ(actor.userConditions,
            std::int32_t(UserConditions::IsVisible) | std::int32_t(UserConditions::IsFriendsVisible));
  EXPECT_THROW(read("id!#!Robin!#!3!#!71!#!!#!!#!de!#!1!#!"), XmlParseException)
      << "an actor with nine values should be rejected";

  // This record splits its text on spaces instead, and reads the equip state from a lower-case
  // word.
  const auto player = ParseXml<RavorerActorData>(R"(<e attValue="2 id Robin 1 1 7 started"/>)");
  EXPECT_EQ(player.state, RavorerActorState::Active);
  EXPECT_EQ(player.equipping, MpPlayerEquipState::Started);
}

TEST(HitBallData, ReadsDistancesPositionsAndAccuracy) {
  // Distance is in hundredths of a foot, so 250 gives 2.5. The region name matches regardless of
  // case, and AimXPos alone is enough to set the x of the aim position.
  const auto shot = ParseXml<RemoteHitBallData>(
      R"(<e Distance="250" EndPosition="1,2,3" AccuracyRegion="SWEETLEFT" AimXPos="5" ResultAction="Normal"/>)");
  EXPECT_FLOAT_EQ(shot.DistanceFeet(), 2.5f);
  EXPECT_EQ(shot.accuracyRegion, AccuracyRegion::SweetLeft);
  EXPECT_EQ(shot.aimPos.x, 5);
  // A space inside the name prevents the match and falls back to None, whereas a position with
  // only two coordinates is an error.
  EXPECT_EQ(ParseXml<RemoteHitBallData>(R"(<e AccuracyRegion="sweet left"/>)").accuracyRegion, AccuracyRegion::None);
  EXPECT_THROW(ParseXml<RemoteHitBallData>(R"(<e EndPosition="1,2"/>)"), XmlParseException);
}

TEST(ShootoutPlayerResults, NamesBlocksAndHoles) {
  // Each block number becomes one character: 1 stays "1", 10 becomes "A" and 18 becomes "I". The
  // empty entry, 19 and "x" yield nothing, which leaves "1AI".
  const auto results = ParseXml<ShootoutPlayerResults>(
      R"(<r><PlayerState Status="PendingRoundComplete" BlocksAvailable="1,10,,18,19,x"/>
           <Results><e RoundNumber="1" HolesPlayed="5"/><e RoundNumber="1" HolesPlayed="9" Qualified="TRUE">
             <Scores><e CourseCode="LARK" CourseHoleNumber="7"/></Scores></e></Results></r>)");
  EXPECT_EQ(results.playerState.ShootoutBlock(), "1AI");
  EXPECT_TRUE(results.playerState.HasPosted());
  // Both results are for round 1, and the one with 9 holes played is chosen over the one with 5. A
  // lookup without a match returns null, so check the pointer before using it.
  const auto* best = results.FindResult(1, 0);
  ASSERT_TRUE(best);
  EXPECT_TRUE(best->qualified);
  // The hole number is padded to two digits after the course code, so 7 becomes H07.
  EXPECT_EQ(best->scores.at(0).HoleId(), "LARK_H07");
  EXPECT_FALSE(results.FindResult(1, 1));
}

TEST(StatsResult, ReadsTierRecordsAsTheirOwnType) {
  // The i:type attribute selects the derived class, and its prefix needs the namespace declared on
  // the root. An element without it is an ordinary entry in the same list.
  const auto result = ParseXml<StatsResult>(
      R"(<r xmlns:i="http://www.w3.org/2001/XMLSchema-instance"><RC>0</RC><StatsDataArray><StatsData><Name>Rounds</Name><Value>3</Value></StatsData>
           <StatsData i:type="TierRecordStatsData"><Tier>Pro</Tier><WinValue>2</WinValue></StatsData></StatsDataArray></r>)");
  ASSERT_EQ(result.stats.size(), 2u);
  // The cast gives null if the entry was created as the base type, which would lose the win value.
  const auto* record = dynamic_cast<const TierRecordStatsData*>(result.stats[1].get());
  ASSERT_TRUE(record);
  EXPECT_EQ(record->winValue, 2);
}

TEST(ShootoutData, ListsWhenRoundsAndTheShootoutStartOrEnd) {
  // The phase contributes a start and an end, and the shootout's own UtcEnd adds the third event.
  // Times are in milliseconds: 3000 - 1000 is two seconds.
  const auto shootout = ParseXml<ShootoutData>(
      R"(<e UtcEnd="5000"><Phases><e RoundNumber="2" RoundCycle="1" UtcStart="1000" UtcEnd="3000"/></Phases></e>)");
  const auto events = shootout.GetTimerEvents();
  ASSERT_EQ(events.size(), 3u);
  EXPECT_EQ(events[0].kind, ShootoutsTimerEvent::Kind::StartRound);
  EXPECT_EQ(events[1].roundNumber, 2);
  EXPECT_EQ(events[1].time - events[0].time, TimeSpan::FromSeconds(2));
  EXPECT_EQ(events[2].kind, ShootoutsTimerEvent::Kind::EndShootout);
}

TEST(CountryClubData, ReadsClubEventsAndWhetherTheyAreActive) {
  // The text stops inside the timeToEnd attribute so that each case can supply its own value: 60
  // gives an active event, -60 one that is over.
  const std::string club =
      R"(<response ERR="0" IsCustomLogoImage="True"><CCEventSeasonStats><e Type="C" HighestFinish="2"/>)"
      R"(</CCEventSeasonStats><CountryClubEvent><e timeToEnd=")";
  const auto running = ParseXml<CountryClubData>(club + R"(60" battleOn="1"/></CountryClubEvent></response>)");
  EXPECT_TRUE(running.HasActiveClubEvent());
  EXPECT_TRUE(running.isCustomLogoImage);
  EXPECT_TRUE(running.clubEvents[0].battleOn);
  EXPECT_EQ(running.ccEventSeasonStats.at(0).type, Season::SeasonType::CountryClub);
  EXPECT_FALSE(ParseXml<CountryClubData>(club + "-60\"/></CountryClubEvent></response>").HasActiveClubEvent());
}

TEST(BallEffect, AcceptsBothAttributeSpellings) {
  for (const char* text : {R"(<e Code="Fire" SubCode="Red" Count="3"/>)",
                           R"(<e BallEffectCode="Fire" BallEffectSubCode="Red" BallEffectCount="3"/>)"}) {
    const auto effect = ParseXml<BallEffect>(text);
    // Joining the two strings checks both fields in one comparison.
    EXPECT_EQ(effect.code + effect.subCode, "FireRed");
    EXPECT_EQ(effect.count, 3);
  }
}
