#include <gtest/gtest.h>

#include "tournaments/TournamentData.h"
#include "tournaments/TournamentPrizes.h"
#include "tournaments/brackets/BracketScores.h"

TEST(PrizeWrapper, KnowsTheKindsOfPrizes) {
  const auto prizes = ParseXml<PrizeWrapper>(
      R"(<PrizeWrapper xmlns:i="http://www.w3.org/2001/XMLSchema-instance"><Tier>Pro</Tier>
         <Position><string>1</string><string>2-10</string></Position><Price>
         <TournamentPrizeData i:type="TournamentPhysicalGoodsPrizeData"><Name>Bag</Name></TournamentPrizeData>
         <TournamentPrizeData><DollarValue>5</DollarValue></TournamentPrizeData></Price></PrizeWrapper>)");
  ASSERT_EQ(prizes.prices.size(), 2u);
  const auto* goods = dynamic_cast<const TournamentPhysicalGoodsPrizeData*>(prizes.prices[0].get());
  ASSERT_TRUE(goods);
  EXPECT_EQ(goods->name, "Bag");
}

TEST(TournamentRecords, NameDevicesAndTiersInAnyCaseOrByNumber) {
  for (const char* text : {"PhiZuzu", "phizuzu", "2"}) {
    const auto record = ParseXml<TournamentData>("<r><SwingDeviceType>" + std::string(text) + "</SwingDeviceType></r>");
    EXPECT_EQ(record.swingDeviceType, SwingDeviceType::Phigolf) << text;
  }
  EXPECT_THROW(ParseXml<TournamentData>("<r><SwingDeviceType>Racket</SwingDeviceType></r>"), XmlParseException);
  for (const char* text : {"Pro", "pro", "2"}) {
    EXPECT_EQ(ParseXml<PrizeWrapper>("<r><Tier>" + std::string(text) + "</Tier></r>").tier, Tier::Pro) << text;
  }
}

TEST(BracketTournamentScoresResult, RejectsDuplicateAndMalformedRounds) {
  const auto roundOf = [](const std::string& key, const std::string& match) {
    return "<KeyValueOfintArrayOfBracketTournamentRoundScoreDataX1>" + key + "<Value><" + match +
           "><UserName1>Kim</UserName1></" + match +
           "></Value></KeyValueOfintArrayOfBracketTournamentRoundScoreDataX1>";
  };
  const std::string round = roundOf("<Key>1</Key>", "BracketTournamentRoundScoreData");
  const auto read = [](const std::string& rounds) {
    return ParseXml<BracketTournamentScoresResult>("<r><BracketTournamentScores>" + rounds +
                                                   "</BracketTournamentScores></r>");
  };
  EXPECT_EQ(read(round).bracketTournamentScores->at(1).front().username1, "Kim");
  EXPECT_THROW(read(round + round), XmlParseException);
  EXPECT_THROW(read("<Other/>"), XmlParseException);
  EXPECT_THROW(read(roundOf("", "BracketTournamentRoundScoreData")), XmlParseException);
  EXPECT_THROW(read(roundOf("<Key>1</Key>", "Other")), XmlParseException);
  EXPECT_TRUE(read("").bracketTournamentScores) << "an empty list of scores should differ from a missing list";
  EXPECT_FALSE(ParseXml<BracketTournamentScoresResult>("<r/>").bracketTournamentScores);
}
