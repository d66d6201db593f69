// Tests how bots play.
#include <gmock/gmock.h>

#include "Paths.h"
#include "common/Xml.h"
#include "game/Answers.h"
#include "match/BotSwing.h"
#include "match/Bots.h"
#include "match/Gimmes.h"
#include "match/Matches.h"
#include "match/Records.h"
#include "match/Turns.h"
#include "match/rules/Rules.h"
#include "play/Shots.h"
#include "rooms/Bots.h"
#include "rooms/MatchFile.h"
#include "rooms/Seats.h"

namespace localserver {

namespace {

struct Rivals : testing::Test {
  static constexpr std::int64_t kStart = 1'767'610'800'000;  // a Monday in January 2026, at eleven

  World world{sourceFolder / "sample"};
  Courses courses{sourceFolder / "sample/server/courses", {}};
  Player& bot = *world.FindByName("Tamsin");
  const Fields none;
  GameCall call{.world = world, .courses = courses, .player = &bot, .parameters = none};

  // The hour determines winds and errors.
  Round& Begin(int hour) {
    const TimeOf now(kStart + hour * 3'600'000);
    world.isLasting = true;
    CallAs(world, courses, bot, "", GameSetup, {{"Name", "Type=1;Mode=1;CourseId=LARK;NumOfHoles=full_18"}});
    return *bot.round;
  }
  const Round& Play(int hour) {
    Round& round = Begin(hour);
    pugi::xml_document answers;
    while (!round.IsComplete()) {
      PlayStroke(call, round, ChooseSwing(call, round, SkillOf(bot)), answers.append_child("e"));
    }
    return round;
  }
};

// A player with the skill of a bot, in games for coins.
struct GamesForCoins : Rivals {
  Player& player = *world.FindByName("Casey");
  int hour = 0;

  GamesForCoins() {
    Set(player.profile.first_child(), "TierName", "Amateur");
    Set(player.profile.first_child(), "AverageScore", 82);
    Set(player.profile.first_child(), "Coins", 100'000);
  }

  std::shared_ptr<Match> Begin(const std::string& fee) {
    const std::string name = "Type=1;Mode=1;CourseId=LARK;NumOfHoles=random_1;MP=2;CV2=" + fee;
    Room& room = AddRoom(world, name, RandomId());
    room.leastActors = 3;
    const std::string session = AddActor(room, player, ActorState::Active).session;
    AddActor(room, *PartnersFor(world, player, "").front(), ActorState::Active);
    CallAs(world, courses, player, session, Start, {});
    CallAs(world, courses, player, session, GameSetup, {{"Name", name}, {"CoinGameEndClinchLogic", "1"}});
    return FindMatch(world, room.gameId);
  }

  std::shared_ptr<Match> Play(const std::string& fee) {
    const double skill = SkillOf(player);           // before holes change the average
    const TimeOf now(kStart + ++hour * 3'600'001);  // another hour, so another hole
    world.isLasting = true;
    const auto match = Begin(fee);
    Seat& seat = *match->FindSeat(player);
    const Round& round = *seat.round;
    GameCall own{.world = world, .courses = courses, .player = &player, .parameters = none};
    pugi::xml_document answers;
    while (match->phase != MatchPhase::Over) {
      player.events.clear();  // bots wait until all events are read
      if (match->phase == MatchPhase::Loading) ReportLoaded(own, *match, seat);
      if (match->next != round.actor) {
        AdvanceMatches(world, courses);
        continue;
      }
      const double feet = Length(OnMap(round.lie.ball) - PinOf(HoleOf(own, round), round.cards[round.current].pinId));
      if (round.lie.surface == Surface::Green && feet <= GimmeFeet(world, *match, player)) {
        TakeGimme(own, answers.append_child("e"));
      } else {
        PlayStroke(own, *seat.round, ChooseSwing(own, round, skill), answers.append_child("e"));
      }
    }
    std::erase_if(world.rooms, [&](const auto& room) { return room->gameId == match->gameId; });
    return match;
  }
};

}  // namespace

TEST_F(GamesForCoins, OfferDifferentRivalsOfEqualSkill) {
  constexpr int kGames = 80;
  const auto coins = player.profile.first_child().attribute("Coins");
  std::set<const Player*> met;
  const Player* last = nullptr;
  int won = 0;
  for (int game = 0; game < kGames; ++game) {
    Set(player.profile.first_child(), "AverageScore", 82);
    const auto match = Play("100");
    const Player* rival = match->seats.back().player;
    EXPECT_NE(rival, last);
    met.insert(last = rival);
    won += RulesOf(*match).leaders(*match) == std::vector{match->FindSeat(player)->side};
  }
  EXPECT_GT(met.size(), 3u);
  EXPECT_NEAR(won, kGames / 2, kGames / 8);
  EXPECT_GT(coins.as_int(), 100'000) << "coins from new levels should outweigh the losses";
}

TEST_F(GamesForCoins, OfferEnoughRivalsToTheBestPlayers) {
  constexpr int kGames = 600;
  world.isLasting = true;
  for (const double average : {66.0, 70.0, 75.0}) {
    Set(player.profile.first_child(), "AverageScore", average);
    std::map<std::string, int> met;
    for (int game = 0; game < kGames; ++game) {
      const TimeOf now((game + 1) * 720'001LL);  // random choices depend on the clock
      Player* rival = PartnersFor(world, player, "").front();
      ++met[rival->username];
      NoteResult(world, {.seats = {{.player = &player}, {.player = rival, .side = 1}}}, {0});
    }
    for (const auto& [rival, games] : met) EXPECT_LT(games, kGames / 3) << rival << " at " << average;
  }
}

TEST_F(GamesForCoins, AllInIsPlayedByTheRulesOfTheTier) {
  const auto match = Play("-1");
  EXPECT_EQ(match->entryFee, 100'000);
  EXPECT_EQ(match->seats.front().round->teeId, "Tee_3") << "amateurs should play from their own tee";
  EXPECT_EQ(GimmeFeet(world, *match, player), 3);
}

TEST_F(GamesForCoins, AllInKeepsItsRulesAfterAServerRestart) {
  Begin("-1");
  pugi::xml_document saved;
  WriteMatches(world, saved.append_child("world"));
  World anew(sourceFolder / "sample");
  ReadMatches(anew, saved.first_child());
  ASSERT_EQ(anew.matches.size(), 1u);
  EXPECT_EQ(anew.matches[0]->entryFee, 100'000);
  EXPECT_EQ(GimmeFeet(anew, *anew.matches[0], player), 3);
}

TEST_F(Rivals, PlayAsWellAsTheirAverageSays) {
  constexpr int kRounds = 6, kPar = 72;
  struct Case {
    double average;
    const char* tier;  // determines tees, pins, greens and winds
  };
  for (const auto& [average, tier] :
       {Case{66, "Master"}, {74, "Pro"}, {82, "Amateur"}, {90, "Amateur"}, {99, "Hack"}}) {
    SCOPED_TRACE(average);
    Set(bot.profile.first_child(), "TierName", tier);
    Set(bot.profile.first_child(), "AverageScore", average);
    int overPar = 0, mostStrokes = 0, missedFromSixFeet = 0;
    for (int hour = 0; hour < kRounds; ++hour) {
      for (const HoleCard& card : Play(hour).cards) {
        overPar += card.strokes - card.par;
        mostStrokes = std::max(mostStrokes, card.strokes);
        for (std::size_t i = 1; i < card.shots.size(); ++i) {
          missedFromSixFeet += card.shots[i].IsPutt() && !card.shots[i].isHoled && card.shots[i - 1].toPin < 6;
        }
      }
    }
    EXPECT_NEAR(kPar + 1.0 * overPar / kRounds, average, 3);
    EXPECT_LT(mostStrokes, 12);
    EXPECT_GT(missedFromSixFeet, 0);
  }
}

// Compares the best possible swings from the same places.
TEST_F(Rivals, FindSandHarderThanGrass) {
  Round& round = Begin(0);
  const auto missFrom = [&](Surface ground) {
    double sum = 0;
    for (int spot = 0; spot < 90; ++spot) {
      round.current = static_cast<std::size_t>(spot % 3);
      const Hole& hole = HoleOf(call, round);
      const Vec2 pin = PinOf(hole, round.Card().pinId), ball = pin + DirectionOf(spot * 2.4) * (40 + spot);
      round.lie = {OnGround(hole, ball), ground};
      const Strike strike = StrikeOf(SwingTowards(call, round, pin), "", {}, round.lie, world.data);
      sum += std::abs(std::remainder(strike.heading - HeadingOf(pin - ball), 2 * M_PI));
    }
    return sum;
  };
  EXPECT_GT(missFrom(Surface::Sand), 2 * missFrom(Surface::Fairway));
}

}  // namespace localserver
