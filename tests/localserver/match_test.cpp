/*
 * Plays whole matches against the local server through the raw clients Robin and Alex and bots,
 * and checks scores, turns, timeouts and the coins and credits that change hands. Most tests set
 * the bots' behaviour with Mood, open a match with Begin, and then play it with PlayToEnd or
 * stroke by stroke with Strike, Listen and the load reports. The Game value carries what has been
 * heard so far, such as the hole, the turn and the end. A turn begins only when the awaited
 * clients have loaded it or their time is up, so the order of reports, polls and LetTimePass
 * matters. Balances are read before and after a match and compared as differences.
 */
#include <gmock/gmock.h>

#include "localserver/ServerMatchTest.h"
#include "net/events/GameEndEvents.h"

namespace {

// The leading semicolon lets this follow a type directly, and leaves room for more settings
// between them, as in "Type=1;CV2=100" + rest. The three holes of random_3 are the basis of the
// expected scores and skins.
const std::string rest = ";CourseId=LARK;NumOfHoles=random_3;Mode=1;MP=4;ShotTimeout=30";
const std::string pia = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2a72", okoro = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2c01";

// UserId has to stay the first entry: several tests copy this list and replace front().second to
// ask for the profile of Alex.
const RoomsTest::Settings profileOfRobin = {
    {"UserId", "Robin"}, {"FlashVersion", "1"}, {"IncludeMultiPlayerResults", "1"}, {"SwingDeviceType", "0"}};

// Gives one text per result row, in the order of the results. The suffix depends on whether
// skinsWon is set and not on its value, so a skins player without a skin yields "3/0", while other
// games yield a plain "3".
std::vector<std::string> ScoresOf(const GameEndEvent& end) {
  std::vector<std::string> scores;
  for (const auto& row : end.results) scores.push_back(row.score + (row.skinsWon ? "/" + ToText(*row.skinsWon) : ""));
  return scores;
}

// An expired rental doesn't delay the match, whoever has rented.
TEST_F(ServerMatchTest, AnExpiredRentalIsReplacedByThePreviousClub) {
  for (RawClient* player : {&robin, &alex}) {
    // The purchase requests need a token, so each player fetches one before renting.
    player->token = player->Store("/auth/token", "id=").body;
    player->Store("/zazuraz/item/JEX_12_01_Driver/rent",
                  "duration=Day1&promoType=None&currency=Credits&returnRecommendations=0");
    EXPECT_EQ(player->Store("/zazuraz/items/equip", "itemType=Club&gameObjectId=JEX_12_01_Driver").status, 200);
  }
  // One hour more than the rented day, so the rental has run out although the club is still the
  // one that was equipped last.
  server.LetTimePass(25 * 3600);
  const Game game = Begin("Type=1" + rest, {"Alex"});
  // ServerMatchTest starts this match with two human players, and both must get a club set;
  // otherwise the loop below could pass without checking one of them.
  EXPECT_EQ(game.setup.clubSets.size(), 2u);
  for (const auto& clubs : game.setup.clubSets) {
    EXPECT_THAT(clubs.clubIds, testing::Contains("Jex_08_01_Driver10.5"));
    EXPECT_THAT(clubs.clubIds, testing::Not(testing::Contains("JEX_12_01_Driver")));
  }
}

// Robin needs one stroke for each hole, and the bots as many as their mood says.
TEST_F(ServerMatchTest, EveryTypeOfGameIsPlayedToItsEnd) {
  struct Case {
    const char* title;
    std::string type;
    std::vector<std::string> bots;
    const char* mood;
    int winner;
    std::vector<std::string> scores;  // "3", or "3/1" with one skin
    std::size_t holes = 3;
    RoomsTest::Settings more;
  };
  // A bot that loses takes two strokes where Robin takes one, so three holes give 6 against 3. In
  // match play the scores are holes won, and 2 to 0 ends the match because the one hole left
  // cannot turn it. Level stroke and match play still name Robin as the winner, but level skins
  // have none, hence -1 and an empty name.
  const Case cases[] = {
      {"stroke play", "Type=1", {"Marlow", "Pia", "Okoro"}, "loses", 2, {"3", "6", "6", "6"}},
      {"level stroke play", "Type=1", {"Marlow"}, "ties", 2, {"3", "3"}},
      {"a coin game", "Type=1;CV2=100", {"Marlow"}, "loses", 2, {"3", "5"}},  // decided before the last tee shot
      {"a level coin game", "Type=1;CV2=100", {"Marlow"}, "ties", 2, {"4", "4"}, 4},
      {"match play", "Type=3", {"Marlow"}, "loses", 2, {"2", "0"}},
      {"level match play", "Type=3", {"Marlow"}, "ties", 2, {"0", "0"}},
      {"skins", "Type=9", {"Marlow", "Pia"}, "loses", 2, {"3/3", "6/0", "6/0"}},
      {"level skins", "Type=9", {"Marlow", "Pia"}, "ties", -1, {"3/0", "3/0", "3/0"}},
  };
  for (const Case& one : cases) {
    SCOPED_TRACE(one.title);
    Mood(std::string("mood=") + one.mood);
    Game game = Begin(one.type + rest, one.bots, one.more);
    PlayToEnd(game, [] { return "end=cup"; });
    EXPECT_EQ(game.end->winner, one.winner);
    EXPECT_EQ(game.end->winnerUsername, one.winner < 0 ? "" : "Robin");
    EXPECT_EQ(game.end->resultReason, GameResultReason::Regular);
    EXPECT_EQ(ScoresOf(*game.end), one.scores);
    EXPECT_EQ(game.setup.holeSessions.size(), one.holes);
    EXPECT_EQ(game.coins.has_value(), one.type.find("CV2") != one.type.npos);
    // Both coin cases stake 100 each and pay 180 out of the 200, whether the round or the
    // tie-break decided.
    if (game.coins) EXPECT_EQ(game.coins->coinsWon, 180);
    // Only the level coin game gets here: its three holes end 3 to 3, and the fourth is added to
    // part the players. Its stroke is part of the score, which is why that case expects 4 and 4.
    if (one.holes > 3) {
      const auto& added = game.setup.holeSessions.back();
      EXPECT_TRUE(added.isTieBreakHole);
      // The added hole is itself in the list, so its id must occur exactly once.
      EXPECT_EQ(std::ranges::count(game.setup.holeSessions, added.id, &HoleSession::id), 1)
          << "the tie-break should not repeat a hole of the round";
      EXPECT_FALSE(game.setup.holeSessions.back().tieBreakInfo.teeNode.id.empty());
      EXPECT_GT(game.holeScores.at(1).coinGameTieBreakData.distanceToPin, 1000);
    }
    // The match is over, so a late load report gets an error instead of opening another turn.
    EXPECT_EQ(ErrorOf(ReportLoaded(robin, game)), "3168");
    Send(robin, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
    // Dropping the session after Quit lets the next case begin without the state of this one.
    robin.actorSession.clear();
  }
}

// The client asks for the statistics when the last ball has stopped: then the player has seen the end.
TEST_F(ServerMatchTest, AnUnseenResultIsReportedAtTheNextSignIn) {
  // The unseen case runs first and deletes its saved result at the end, so that the second case
  // does not find a result left over from the first.
  for (const bool hasSeenIt : {false, true}) {
    SCOPED_TRACE(hasSeenIt);
    Mood("mood=loses");
    Game game = Begin("Type=1" + rest, {"Marlow"});
    PlayToEnd(game, [] { return "end=cup"; });
    if (hasSeenIt) robin.SignIn("Robin", "green18");  // as if the session had expired
    // This request is what marks the result as seen. Signing in just before it shows that the mark
    // does not depend on the session in which the match was played.
    if (hasSeenIt) Call(robin, game, "GetStatsInGame", {{"UseCoinGameEogFlow", "1"}});
    robin.actorSession.clear();
    robin.SignIn("Robin", "green18");
    const auto told = Saved(robin);
    EXPECT_EQ(told.has_value(), !hasSeenIt);
    // A seen result leaves nothing saved, and the optional must not be read then.
    if (!told) continue;
    EXPECT_EQ(told->winnerUsername, "Robin");
    EXPECT_EQ(told->resultReason, GameResultReason::Regular);
    Send(robin, "DeleteSavedGame", {{"GameStateId", game.id}, {"ReturnResult", "1"}});
  }
}

// The same game without the visor pays 180 coins, as the coin cases above expect, so the visor is
// worth 2 here. The CoinsEarned figure of the profile has to grow by the whole 182, the extra
// included.
TEST_F(ServerMatchTest, AVisorBringsMoreCoins) {
  const auto earned = [&] { return std::stoi(AttributeOf(Send(robin, "GetProfile", profileOfRobin), "CoinsEarned")); };
  Send(robin, "SetEquippedGear", {{"HeadwearCode", "MaxVisor"}, {"HeadwearAssetId", "zori_hat_visor_lemon"}});
  const int before = earned();
  Mood("mood=loses");
  Game game = Begin("Type=1;CV2=100" + rest, {"Marlow"});
  PlayToEnd(game, [] { return "end=cup"; });
  EXPECT_EQ(game.coins->coinsWon, 182);
  EXPECT_EQ(earned(), before + 182);
}

// Alex accepts a skins game without stakes, and each later step tries to add some. The host can
// still start after the refused value, but the name given at setup may not bring in a new stake:
// adding CV2=5000 is refused, while adding just the hole is accepted.
TEST_F(ServerMatchTest, StakesThatPlayersDidNotAcceptAreRejected) {
  const std::string name = "Type=9" + rest;
  Host(robin, name);
  Invite(robin, "Alex");
  Accept(alex);
  // The full product is 4294967298, which is 2 more than 2 to the power of 32. A total kept in 32
  // bits would look affordable, so the request has to fail outright.
  const char* const wrapsToTwo = "1431655766";  // three times this number is 2 in 32 bits
  EXPECT_EQ(Send(robin, "SetSkinValuePerHole", {{"Credits", wrapsToTwo}, {"GameId", "g"}}).status, 400);
  EXPECT_EQ(ErrorOf(Send(robin, "Start", {{"Data_String_GameKey", "k"}})), "0");
  EXPECT_NE(ErrorOf(Send(robin, "GameSetup", {{"Name", name + ";CV2=5000;Hole=1"}})), "0");
  EXPECT_EQ(ErrorOf(Send(robin, "GameSetup", {{"Name", name + ";Hole=1"}})), "0");
}

TEST_F(ServerMatchTest, TheHostCannotShortenTheShotTimeAtSetup) {
  Host(robin, "Type=1" + rest);
  Invite(robin, "Marlow");
  Hear<ActivateEvent>(robin);
  Send(robin, "Start", {{"Data_String_GameKey", "k"}});
  // The name now holds ShotTimeout twice, first 1 and then the 30 from the shared settings that
  // the players were invited with.
  const RawReply reply = Send(robin, "GameSetup", {{"Name", "Type=1;ShotTimeout=1" + rest + ";Hole=1"}});
  Hear<FirstTurnEvent>(robin);
  ReportLoaded(robin, {.id = AttributeOf(reply, "GameId")});
  Hear<ShotStartEvent>(robin);
  // Forty seconds are past the agreed 30, but less than the 61 with which another test covers the
  // shot's time and the grace. No timeout may come yet, as it would if the limit of one second
  // counted.
  server.LetTimePass(40);
  EXPECT_FALSE(Find<HitBallTimeoutEvent>(Poll(robin)));
}

TEST_F(ServerMatchTest, PartnersShareABallAndTiedTeamsPlayOn) {
  // Marlow and Okoro form the gold team, because Pia is named as Robin's partner. Both need the
  // same mood, since they take turns at one ball.
  const auto moodOfGold = [&](const std::string& mood) {
    for (const char* player : {"Marlow", "Okoro"}) Mood(std::string("player=") + player + "&mood=" + mood);
  };
  moodOfGold("ties");
  Game game =
      Begin("Type=8" + rest, {"Marlow", "Pia", "Okoro"}, {{"PartnerUserId", pia}, {"GoldTeamTeeOffUserId", okoro}});
  EXPECT_EQ(game.setup.teams.value().greenTeam.back(), pia);
  EXPECT_EQ(game.setup.teams->goldTeam.front(), okoro);
  game.partner = 4;
  PlayToEnd(game, [&] {
    // The hole index starts at 0, so 3 is the extra hole. The gold team ties the first three holes
    // and is told to lose only now; without the change the teams would stay level.
    if (game.hole == 3) moodOfGold("loses");
    return "end=cup";
  });
  ASSERT_EQ(game.setup.holeSessions.size(), 4u) << "tied teams should play an extra hole";
  EXPECT_TRUE(game.setup.holeSessions.back().isExtraHole);
  EXPECT_EQ(game.end->winner, 1);
  ASSERT_EQ(game.end->results.size(), 2u);
  EXPECT_EQ(game.end->results[0].teamId, "Green");
  // A team's row carries a team and no player. The scores are holes won: the three tied holes
  // count for nobody, and the extra hole makes it 1 to 0.
  EXPECT_TRUE(game.end->results[0].userId.empty());
  EXPECT_EQ(ScoresOf(*game.end), (std::vector<std::string>{"1", "0"}));
}

TEST_F(ServerMatchTest, StakesArePaidOutOrGivenBack) {
  // The argument names the profile attribute to read, so the same helper serves for the balance
  // and for the career earnings.
  const auto credits = [&](const char* count = "Credits") {
    return std::stoi(AttributeOf(Send(robin, "GetProfile", profileOfRobin), count));
  };
  const int before = credits(), wonBefore = credits("CareerEarnings");
  const std::string name = "Type=3;CourseId=LARK;NumOfHoles=random_1;Mode=1;MP=2;challenge=1";
  Game game = Begin(name, {"Marlow"}, {}, "50");
  // The stake is taken when the match begins, not when it ends, so each of the three matches below
  // starts from 50 less.
  EXPECT_EQ(credits(), before - 50);
  Call(robin, game, "DropRequest");
  // The opponent's answer arrives as an event, so the test polls for it; the limit of 20 keeps a
  // missing answer from blocking the run.
  for (int polls = 0; polls < 20 && !game.end; ++polls) Listen(game);
  EXPECT_EQ(credits(), before);
  Send(robin, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  robin.actorSession.clear();

  Mood("mood=ties");
  game = Begin(name, {"Marlow"}, {}, "50");
  const char* const strokes[] = {"feet=90", "feet=9", "end=cup"};  // an ace may bring a new level, which pays credits
  // The single hole takes three strokes: two that stop short and one that drops. The counter lives
  // in the lambda, which therefore has to be mutable.
  PlayToEnd(game, [&, next = 0]() mutable { return strokes[next++ % 3]; });
  EXPECT_EQ(game.end->purse, 0) << "a tied match should have no purse";
  EXPECT_EQ(credits(), before);
  Send(robin, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  robin.actorSession.clear();

  Mood("mood=leaves");
  game = Begin(name, {"Marlow"}, {}, "50");
  // This stroke never ends in the cup, so only Marlow's leaving can finish the match.
  PlayToEnd(game, [] { return "feet=3"; });
  EXPECT_EQ(game.end->stake, 50);
  EXPECT_EQ(game.end->purse, 80) << "the purse should be the stakes without the fee";
  // The balance was 50 lower during the match, so 90 are paid back: the own stake of 50 and 40 of
  // winnings. Career earnings grow by the 40 alone.
  EXPECT_EQ(credits(), before + 40) << "the winner should gain half the purse, as the screens say";
  EXPECT_EQ(credits("CareerEarnings"), wonBefore + 40) << "returned stakes should not count as won";
}

// Robin wears a complete gear set that sometimes refunds the stake.
TEST_F(ServerMatchTest, AGearSetRefundsTheStakeAtMostOnce) {
  const auto coins = [&] { return std::stoi(AttributeOf(Send(robin, "GetProfile", profileOfRobin), "Coins")); };
  const std::string name = "Type=3;CV2=100;CourseId=LARK;NumOfHoles=random_1;Mode=1;MP=2;ShotTimeout=30";
  const auto leave = [&] {
    Send(robin, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
    robin.actorSession.clear();
  };
  Mood("mood=loses");
  for (const bool isLucky : {false, true}) {
    Game game = Begin(name, {"Marlow"});
    PlayToEnd(game, [] { return "end=cup"; });
    // The balance is read after the match has paid out, so that what follows shows nothing but the
    // refund.
    const int before = coins();
    server.OrderLuck(isLucky);
    // Asking twice stands for a repeated request. The second reply must still name the refund, but
    // the balance stays at 100 above the earlier one and does not reach 200.
    for (int asked = 0; asked < 2; ++asked) {
      const RawReply reply = Send(robin, "CollectCoinGameEogRewards", {{"GameId", game.id}});
      EXPECT_EQ(reply.body.find("EntryFeeRefunded=\"100\"") != std::string::npos, isLucky);
      EXPECT_EQ(coins(), before + 100 * isLucky);
    }
    leave();
  }
  const int before = coins();
  Game dropped = Begin(name, {"Marlow"});
  EXPECT_EQ(coins(), before - 100);
  Call(robin, dropped, "DropRequest");
  for (int polls = 0; polls < 20 && !dropped.end; ++polls) Listen(dropped);
  // The end must have been heard first, or the refusal below could simply mean that the match was
  // still running.
  ASSERT_TRUE(dropped.end);
  EXPECT_NE(ErrorOf(Send(robin, "CollectCoinGameEogRewards", {{"GameId", dropped.id}})), "0");
  // The drop has already returned the 100 coins. A collected refund on top would leave Robin with
  // more than before the match.
  EXPECT_EQ(coins(), before);
}

TEST_F(ServerMatchTest, SkinsPayOutOrRefundTheirStakes) {
  const auto credits = [&] { return std::stoi(AttributeOf(Send(robin, "GetProfile", profileOfRobin), "Credits")); };
  // Skins stakes are set per hole, so 50 credits over three holes make 150, and the fee of 3 comes
  // on top. Robin has 153 less once the match has begun.
  constexpr int fee = 3, each = 3 * 50;  // three holes
  const std::tuple<const char*, std::vector<std::string>, int> cases[] = {
      {"loses", {"Marlow", "Pia"}, 2 * each},  // Robin takes all
      {"ties", {"Marlow", "Pia"}, 0},          // nobody wins a skin
      {"leaves", {"Marlow"}, each},            // the player who stays wins the rest
  };
  std::string last;
  for (const auto& [mood, bots, gain] : cases) {
    SCOPED_TRACE(mood);
    const int before = credits();
    Mood(std::string("mood=") + mood);
    Game game = Begin("Type=9;challenge=1" + rest, bots, {}, "50");
    EXPECT_EQ(credits(), before - each - fee);
    const char* const strokes[] = {"feet=90", "feet=9", "end=cup"};  // an ace may bring a new level, which pays credits
    PlayToEnd(game, [&, next = 0]() mutable { return strokes[next++ % 3]; });
    // The fee is kept in all three cases. Against two losing bots Robin ends 297 up, with level
    // bots 3 down because just the stakes come back, and against one bot that leaves 147 up.
    EXPECT_EQ(credits(), before + gain - fee);
    EXPECT_EQ(game.end->stake, 0) << "a rematch should have no stake";
    EXPECT_EQ(game.end->results.front().skinsWon, gain ? 3 : 0)
        << "the result should list the skins that were paid out";
    Send(robin, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
    robin.actorSession.clear();
    // The game is local to the loop, so its id is kept for the rematch, which refers to the last
    // match played.
    last = game.id;
  }
  Send(robin, "Rematch", {{"GameId", last}, {"Name", "ShotTimeout=30"}});
  // The match was created with challenge=1, so the invitation shows that the server itself
  // switched the stakes off.
  EXPECT_NE(Hear<InvitationEvent>(robin).name.find("challenge=0"), std::string::npos);
}

TEST_F(ServerMatchTest, ALateConcessionDoesNotCountForTheNextPutt) {
  Game game = Begin("Type=3;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2", {"Alex"});
  // The concession names just the hole and the receiver, not a putt. The server can thus tell an
  // old one from a new one only by whether the current turn has begun.
  const auto concede = [&] {
    return ErrorOf(Call(alex, game, "ConcedePutt", {{"HoleNumber", "1"}, {"ConcedeReceiverUserId", "Robin"}}));
  };
  LetAllLoad(game);
  Strike(robin, game, "feet=20");
  LetAllLoad(game);
  StrikeFromTee(alex, game, "feet=2");
  LetAllLoad(game);
  Strike(robin, game, "feet=10");
  // Robin stops 10 feet from the hole and Alex lies at 2, so Robin putts again. Without two turns
  // in a row for the same player there would be no previous putt to confuse with this one.
  ASSERT_EQ(game.turn, kRobin);
  EXPECT_EQ(concede(), "3022") << "a concession of the previous putt should be refused";
  LetAllLoad(game);
  EXPECT_EQ(concede(), "0");

  // Leaving a running match counts as a defeat, which gives Alex the loss that is looked up next.
  Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  RoomsTest::Settings profile = profileOfRobin;
  profile.front().second = "Alex";
  const std::string body = Send(robin, "GetProfile", profile).body;
  // The text is cut to the opening tag of this element, so that a Losses attribute elsewhere in
  // the profile cannot satisfy the check. If the element is missing, substr throws and the test
  // fails.
  const auto record = body.substr(body.find("<TotalHeadToHeadResults"));
  EXPECT_NE(record.substr(0, record.find('>')).find(R"(Losses="1")"), record.npos)
      << "Alex should have one loss in the record: " << record;
}

// A shot that was aimed in one turn must not be played in the next, unless the client knows of that turn.
TEST_F(ServerMatchTest, ATurnBeginsWhenAllClientsHaveLoadedIt) {
  Game game = Begin("Type=1" + rest, {"Marlow", "Alex"});
  EXPECT_EQ(ErrorOf(Strike(robin, game, "feet=20")), "3022") << "the turn should not begin before Alex has loaded";
  const std::string known = ToText(Hear<GameStateTransitEvent>(alex).stateId);
  // Robin reports as usual, while Alex names a state explicitly, so that a report can be sent for
  // a turn that is already over.
  const auto reportLoaded = [&](const std::string& state) {
    ReportLoaded(robin, game);
    Call(alex, game, "ShotLoadComplete", {{"GameStateId", state}});
  };
  reportLoaded(known);
  Call(robin, game, "HitBallClientTimeout");  // It is Robin's turn again.
  EXPECT_EQ(ErrorOf(Strike(robin, game, "feet=20")), "3022");
  reportLoaded(known);
  EXPECT_EQ(ErrorOf(Strike(robin, game, "feet=20")), "3022") << "a report about an earlier turn should not count";
  // Alex has now heard of the new turn and reports that very state, the only thing that differs
  // from the refused attempt before.
  reportLoaded(ToText(Hear<GameStateTransitEvent>(alex).stateId));
  EXPECT_EQ(ErrorOf(Strike(robin, game, "feet=20")), "0");
}

TEST_F(ServerMatchTest, BothPartnersEarnTheExperienceOfAShot) {
  const auto experience = [&](RawClient& client, const char* name) {
    RoomsTest::Settings profile = profileOfRobin;
    profile.front().second = name;
    return std::stoi(AttributeOf(Send(client, "GetProfile", profile), "Experience"));
  };
  Game game = Begin("Type=8" + rest, {"Alex", "Marlow", "Okoro"},
                    {{"PartnerUserId", "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b07"}, {"GoldTeamTeeOffUserId", okoro}});
  // Both values are read after the match has begun, so that only the stroke can raise them.
  const int before[] = {experience(robin, "Robin"), experience(alex, "Alex")};
  ASSERT_EQ(game.turn, kRobin);
  LetAllLoad(game);
  Strike(robin, game, "end=cup");
  const int earned = experience(robin, "Robin") - before[0];
  EXPECT_GT(earned, 0);
  // Alex may gain more than Robin but not less, since the two play one ball.
  EXPECT_GE(experience(alex, "Alex") - before[1], earned);
}

TEST_F(ServerMatchTest, RepeatedTimeoutsRemoveThePlayer) {
  Mood("player=Marlow&mood=stalls");
  Game game = Begin("Type=1;STC=2" + rest, {"Marlow"});
  while (!Listen(game)) continue;
  // Robin finishes the hole at once, so the turns that follow belong to Marlow, who lets each one
  // run out.
  Strike(robin, game, "end=cup");
  ReportLoaded(robin, game);
  for (int polls = 0; polls < 20 && !game.end; ++polls) {
    Listen(game);
    server.LetTimePass(61);  // the shot's time, and some grace
  }
  // With STC=2 the tries left count down 2, 1, 0, and the third timeout ends the match. The first
  // one is free and the second costs a stroke. The count is asserted because the lines below index
  // the list.
  ASSERT_EQ(game.timeouts.size(), 3u);
  for (int i = 0; i < 3; ++i) EXPECT_EQ(game.timeouts[i].remainingTries, 2 - i);
  EXPECT_EQ(game.timeouts[0].penaltyShot, 0);
  EXPECT_EQ(game.timeouts[1].penaltyShot, 1);
  EXPECT_EQ(game.end.value().resultReason, GameResultReason::HitBallTimeouts);
  EXPECT_EQ(ScoresOf(*game.end), (std::vector<std::string>{"1", "NE"}));
}

TEST_F(ServerMatchTest, MatchContinuesWithoutUnresponsivePlayers) {
  Game game = Begin("Type=1" + rest, {"Marlow", "Alex"});
  EXPECT_FALSE(Listen(game)) << "the turn should not begin before Alex has loaded";
  EXPECT_EQ(ErrorOf(Strike(alex, game, "")), "3022") << "a player should not be able to hit out of turn";
  // The wait for a client that has not loaded ends before 91 seconds; after that Alex is dropped
  // and the turn can begin without him.
  server.LetTimePass(91);
  // Marlow is a bot and Robin has reported, so Alex must be the only one listed as late.
  const auto late = Hear<ShotLoadTimeoutEvent>(robin);
  EXPECT_EQ(late.userIds.size(), 1u);
  EXPECT_EQ(Hear<PlayerOutOfGameEvent>(alex).nextUserActorNum, kRobin)
      << "it should be Robin's turn when Alex is out of the game";
  ReportLoaded(robin, game);
  EXPECT_TRUE(Listen(game));
  Strike(robin, game, "end=cup");
  ReportLoaded(robin, game);

  Mood("player=Marlow&mood=leaves");
  PlayToEnd(game, [] { return "end=cup"; });
  EXPECT_EQ(game.end->resultReason, GameResultReason::Forfeit);
  // Robin's 1 is the score of the one finished hole. Alex was removed and Marlow left, and both
  // are listed as NE instead of with a number.
  EXPECT_EQ(ScoresOf(*game.end), (std::vector<std::string>{"1", "NE", "NE"}));
}

// Alex puts the phone away after the tee shot, and comes back on the next tee.
TEST_F(ServerMatchTest, SilentPlayersStayInTheMatchAfterHolingOut) {
  Game game = Begin("Type=9" + rest, {"Alex"});
  // Alex holes the tee shot and then neither reports nor polls, while Robin still has a stroke to
  // play.
  const auto playHole = [&] {
    LetAllLoad(game);
    Strike(robin, game, "feet=9");
    LetAllLoad(game);
    StrikeFromTee(alex, game, "end=cup");
    ReportLoaded(robin, game);
  };
  playHole();
  EXPECT_FALSE(Listen(game)) << "the match should wait a moment for Alex, who is still loading";
  // A player who has holed out and sends nothing holds up the others for about ten seconds, far
  // less than the 91 that an ordinary missing load report takes.
  server.LetTimePass(11);
  EXPECT_TRUE(Listen(game)) << "the match should not wait longer for a silent player who has holed out";
  Strike(robin, game, "feet=1");
  ReportLoaded(robin, game);
  EXPECT_TRUE(Listen(game));
  Strike(robin, game, "end=cup");
  EXPECT_EQ(game.hole, 1u);
  ReportLoaded(robin, game);
  // Alex won the hole and has the next stroke, so the short wait does not apply, and 60 seconds
  // are still too few for a load timeout.
  server.LetTimePass(60);
  EXPECT_FALSE(Listen(game)) << "the match should wait for Alex, who tees off first";
  EXPECT_FALSE(Find<ShotLoadTimeoutEvent>(Poll(alex)));
  ReportLoaded(alex, game);
  Hear<ShotStartEvent>(robin);
  Strike(alex, game, "feet=9");
  LetAllLoad(game);
  StrikeFromTee(robin, game, "end=cup");

  // Now Robin has holed out, and polls, but never reports the shot as loaded.
  ReportLoaded(alex, game);
  Poll(alex);
  // Polling every 5 seconds keeps Robin from counting as silent, so the long wait applies: nothing
  // may start during these 85 seconds, and the turn begins after 9 more, at 94.
  for (int seconds = 0; seconds < 85; seconds += 5) {
    server.LetTimePass(5);
    Poll(robin);
    EXPECT_FALSE(Find<ShotStartEvent>(Poll(alex)));
  }
  server.LetTimePass(9);
  Poll(robin);
  Hear<ShotStartEvent>(alex);
  EXPECT_EQ(ErrorOf(Strike(alex, game, "end=cup")), "0");
  EXPECT_EQ(game.hole, 2u) << "the match should continue on the next hole";
}

TEST_F(ServerMatchTest, BotsDoNotWaitForAFinishedPlayer) {
  Mood("mood=loses");
  Game game = Begin("Type=1" + rest, {"Marlow"});
  Strike(robin, game, "end=cup");
  bool isShot = false;
  for (int polls = 0; polls < 100 && game.hole == 0; ++polls) {
    // Time moves on only between shots. It passes the limit for loading, to show that Robin's
    // missing report causes no timeout, but it must not run out while a bot has a shot to play.
    if (!isShot) server.LetTimePass(91);
    for (const auto& event : Poll(robin)) {
      EXPECT_FALSE(event->As<ShotLoadTimeoutEvent>());
      if (event->As<ShotStartEvent>()) isShot = true;
      if (const auto* hit = event->As<ShotHitBallEvent>()) {
        isShot = false;
        // The flag adds 1 only for the stroke that completes the hole, which ends the loop.
        game.hole += hit->data.isHoleComplete;
      }
    }
  }
  EXPECT_EQ(game.hole, 1u);
}

// "Cancel" was pressed just when the game had begun.
TEST_F(ServerMatchTest, CancellingAtTheStartRefundsAllStakes) {
  RoomsTest::Settings profileOfAlex = profileOfRobin;
  profileOfAlex.front().second = "Alex";
  // All four balances go into one text, so a single comparison covers both players and both
  // currencies.
  const auto balances = [&] {
    std::string text;
    for (const char* balance : {"Coins", "Credits"}) {
      text += AttributeOf(Send(robin, "GetProfile", profileOfRobin), balance) + ' ' +
              AttributeOf(Send(alex, "GetProfile", profileOfAlex), balance) + ' ';
    }
    return text;
  };
  const std::string before = balances();
  const std::tuple<std::string, const char*> cases[] = {
      {"Type=1;CV2=100", nullptr}, {"Type=3;challenge=1", "50"}, {"Type=9;challenge=1", "50"}};
  for (const auto& [type, stake] : cases) {
    SCOPED_TRACE(type);
    Game game = Begin(type + rest, {"Alex"}, {}, stake);
    // Something must have been taken first, or the equality after Quit would prove nothing. That
    // equality includes the skins fee, which a match played to its end does not give back.
    EXPECT_NE(balances(), before);
    Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
    EXPECT_EQ(balances(), before);
    while (!game.end) Listen(game);
    EXPECT_EQ(game.end->resultReason, GameResultReason::Drop);
    EXPECT_EQ(game.end->winnerUsername, "");
    Send(robin, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
    for (RawClient* client : {&robin, &alex}) client->actorSession.clear();
  }
  Game game = Begin("Type=1;CV2=100" + rest, {"Alex"});
  // This report is the only difference from the loop above, where nobody had loaded the first tee:
  // it turns a cancelled game into a lost one.
  ReportLoaded(alex, game);
  Send(alex, "Quit", {{"Data_String_Reason", ""}, {"Filter", "1"}});
  while (!game.end) Listen(game);
  EXPECT_EQ(game.end->winnerUsername, "Robin") << "a player who leaves after the first tee has loaded should lose";
}

// A client that had to sign in again has lost its place, and looks for another game.
TEST_F(ServerMatchTest, AnUnseenGameIsLostOnlyByForfeiting) {
  // With ReturnResult 0 the saved game is dropped and nobody wins; with 1 Alex gives it up and
  // Robin is the winner.
  for (const auto& [returnResult, winner] : {std::pair("0", ""), {"1", "Robin"}}) {
    Game game = Begin("Type=1;CV2=100" + rest, {"Alex"});
    alex.actorSession.clear();
    alex.SignIn("Alex", "larkclub5");
    Send(alex, "DeleteSavedGame", {{"GameStateId", game.id}, {"ReturnResult", returnResult}});
    while (!game.end) Listen(game);
    EXPECT_EQ(game.end->winnerUsername, winner);
    robin.actorSession.clear();
  }
}

// Alex has loaded the first tee, so leaving would now cost the match. When both players miss the
// next shot, however, neither is to blame, and Robin gets the full 100 back.
TEST_F(ServerMatchTest, CoinsAreRefundedWhenNobodyLoadsTheNextShot) {
  const auto coins = [&] { return std::stoi(AttributeOf(Send(robin, "GetProfile", profileOfRobin), "Coins")); };
  const int before = coins();
  Game game = Begin("Type=1;CV2=100" + rest, {"Alex"});
  ReportLoaded(alex, game);
  Strike(robin, game, "feet=9");
  EXPECT_EQ(coins(), before - 100);
  server.LetTimePass(91);  // neither player loads the next shot in this time
  Poll(robin);
  EXPECT_EQ(coins(), before);
}

TEST_F(ServerMatchTest, ADecidedHoleEndsAndItsWinnerTeesOffNext) {
  Mood("mood=loses");
  Game game = Begin("Type=3;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2", {"Pia"});
  while (!Listen(game) || game.turn != kRobin) continue;
  Strike(robin, game, "end=cup");
  ReportLoaded(robin, game);
  while (game.hole == 0) Listen(game);
  // Robin needed one stroke, and Pia's first one did not drop, so her second is never played.
  EXPECT_EQ(game.holeScores.at(1).holeScore, 1) << "the hole should end as soon as Pia can no longer halve it";
  EXPECT_EQ(game.turn, kRobin);

  while (!Listen(game)) continue;
  Call(robin, game, "ConcedeHole", {{"HoleNumber", "2"}, {"ConcedeReceiverUserId", "Pia"}});
  while (game.hole == 1) Listen(game);
  // Robin gave up the second hole, so the right to tee off first passes to Pia, which shows that
  // it follows the winner and is not fixed.
  EXPECT_NE(game.turn, kRobin);
}

TEST_F(ServerMatchTest, AConcededHoleIsNoEagle) {
  const auto eagles = [&] {
    pugi::xml_document answer;
    answer.load_string(robin.Router("GetPlayerStats", "csUserId=1001&category=Scoring&filter=Career").body.c_str());
    return answer.select_node("//StatsData[Name='SP_EagleCount']/Value").node().text().as_int();
  };
  const int before = eagles();
  Mood("mood=loses");
  Game game = Begin("Type=3" + rest, {"Marlow"});
  while (!Listen(game) || game.turn != kRobin) continue;
  EXPECT_EQ(ErrorOf(Call(robin, game, "ConcedeHole", {{"HoleNumber", "1"}, {"ConcedeReceiverUserId", "Marlow"}})), "0");
  PlayToEnd(game, [] { return "end=cup"; });
  // The conceded hole counts for Marlow, and the two that Robin holed in one stroke give 2 to 1.
  EXPECT_EQ(ScoresOf(*game.end), (std::vector<std::string>{"2", "1"}));
  EXPECT_EQ(eagles(), before + 2) << "only the two holes that were played should count as eagles";
}

TEST_F(ServerMatchTest, CoinGamesCountInTheProfileStatistics) {
  // The text is copied into a string before the parsed document goes out of scope. A path without
  // a match gives an empty string, on which stoi in the helper below throws, so a missing figure
  // cannot pass as 0.
  const auto ask = [&](const char* method, const char* more, const char* path) {
    pugi::xml_document answer;
    answer.load_string(robin.Router(method, std::string("csUserId=1001&") + more).body.c_str());
    return std::string(answer.select_node(path).node().text().get());
  };
  const auto count = [&](const std::string& figure) {
    const std::string path = "//StatsData[Name='" + figure + "']/Value";
    return std::stoi(ask("GetPlayerStats", "category=Scoring&filter=Career", path.c_str()));
  };
  const int eagles = count("SP_EagleCount"), rounds = count("SP_RoundsPlayed");
  Mood("mood=ties");
  Game game = Begin("Type=1;CV2=100;CourseId=LARK;NumOfHoles=random_3;Mode=2;MP=2", {"Marlow"});
  PlayToEnd(game, [] { return "end=cup"; });
  EXPECT_EQ(game.setup.holeSessions.size(), 4u);
  EXPECT_EQ(count("SP_EagleCount"), eagles + 3) << "the tie-break shot should not count as a hole";
  EXPECT_EQ(count("SP_RoundsPlayed"), rounds + 1);
  // The history shows 3 for the three holes of the round, although four strokes were played with
  // the tie-break.
  EXPECT_EQ(ask("GetScoreHistory", "numberOfItems=1", "//Score"), "3");
  EXPECT_EQ(ask("GetScoreHistory", "numberOfItems=1", "//CourseMode"), "Random");
}

TEST_F(ServerMatchTest, MonthlyWinsResetButTotalWinsStay) {
  Mood("mood=loses");
  Game game = Begin("Type=1" + rest, {"Marlow"});
  PlayToEnd(game, [] { return "end=cup"; });
  const std::string marlow = "6f1c2a52-0b1d-4f6e-9c3b-5a7d1e8f2b03";
  const auto wins = [&](const char* operation, const Settings& settings, const char* path) {
    pugi::xml_document answer;
    answer.load_string(Send(robin, operation, settings).body.c_str());
    // A missing attribute gives -1, so the expected 0 after a month means a reported zero and not
    // an absent record.
    return answer.select_node(path).attribute().as_int(-1);
  };
  const auto thisMonth = [&] { return wins("GetMultiPlayerResults", {{"UserIds", marlow}}, "//e/@Wins"); };
  EXPECT_EQ(thisMonth(), 1);
  // No month has 32 days, so the calendar month changes whatever the starting date.
  server.LetTimePass(32 * 24 * 3600);
  robin.SignIn("Robin", "green18");
  EXPECT_EQ(thisMonth(), 0);
  EXPECT_EQ(wins("GetProfile", profileOfRobin, "//MultiPlayerResultsPlayerTotals/@Wins"), 1);
}

TEST_F(ServerMatchTest, ConcedingAndDroppingWorkOnlyInMatchPlay) {
  const auto concede = [&](Game& game) {
    // The game counts holes from 0, but the request numbers them from 1.
    const std::string hole = std::to_string(game.hole + 1);
    return ErrorOf(Call(robin, game, "ConcedeHole", {{"HoleNumber", hole}, {"ConcedeReceiverUserId", "Marlow"}}));
  };
  Game game = Begin("Type=1" + rest, {"Marlow"});
  EXPECT_EQ(concede(game), "1");
  EXPECT_EQ(ErrorOf(Call(robin, game, "DropRequest")), "1");
  EXPECT_EQ(ErrorOf(Call(robin, game, "PickUpBall", {{"HoleNumber", "1"}})), "1");
  const auto raise = [&](const std::string& code) {
    return robin.Game(
        kGenericRouter, "RaiseChannelEventInGame",
        R"("Channel":"#5","Count":"0","Filter":"0","LeaseTime":"0","SuppressEvent":"0","Code":")" + code + '"');
  };
  EXPECT_EQ(raise("106").status, 400) << "only the server ends games";
  // This leaves an event with Credits waiting for the client. The reply to the next raised event
  // must not carry it, since it would be lost together with that reply.
  server.Post(server.Http() + "/control/event", R"(<e Code="119" Credits="5"/>)");
  EXPECT_THAT(raise("153").body, testing::Not(testing::HasSubstr("Credits")))
      << "this reply should contain no events, because the client does not repeat the request";

  game = Begin("Type=3;CourseId=LARK;NumOfHoles=front_9;Mode=1;MP=2", {"Pia"});
  // Three holes may be given up, and the fourth attempt is refused. Each one waits for Robin's own
  // turn to begin.
  for (const char* error : {"0", "0", "0", "3021"}) {
    while (!Listen(game) || game.turn != kRobin) continue;
    EXPECT_EQ(concede(game), error);
  }
  EXPECT_EQ(game.totalScores.at(1).totalScore, 3) << "a conceded hole should count as won by the opponent";
  Mood("mood=refusesToDrop");
  Call(robin, game, "DropRequest");
  EXPECT_FALSE(Hear<DropResponseEvent>(robin).isAccepted);
  // The refusal does not end the match or bar a second request: once the bot is willing again, the
  // same call ends the game without a winner.
  Mood("mood=usual");
  Call(robin, game, "DropRequest");
  for (int polls = 0; polls < 20 && !game.end; ++polls) Listen(game);
  EXPECT_EQ(game.end->resultReason, GameResultReason::Drop);
  EXPECT_TRUE(game.end->winnerUsername.empty());
}

}  // namespace
