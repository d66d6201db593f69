// Tests the server's contests without a connection, with a clock that the tests set.
#include "contests/Contests.h"

#include <fstream>
#include <gmock/gmock.h>
#include <random>
#include <unistd.h>

#include "Paths.h"
#include "common/Xml.h"
#include "contests/ContestFile.h"
#include "play/Career.h"
#include "world/ClubGrowth.h"
#include "world/ClubRecords.h"
#include "world/ClubWeek.h"
#include "world/Inbox.h"
#include "world/ShootoutRecords.h"
#include "world/TournamentRecords.h"
#include "world/WorldFile.h"

namespace localserver {

namespace {

constexpr std::int64_t kHour = 3'600'000, kDay = 24 * kHour;
constexpr std::int64_t kStart = 1'767'610'800'000;  // a Monday in January 2026, at eleven

struct Season {
  World world{sourceFolder / "sample"};
  std::set<std::string> settled;  // over and checked, so they don't change

  void At(std::int64_t time, const std::function<void()>& act = [] {}) {
    const TimeOf now(time);
    AdvanceContests(world);
    act();
  }
  Player& Named(const std::string& name) { return *world.FindByName(name); }
  const Contest& Running(const std::string& name) {
    for (const auto& contest : world.contests) {
      if (contest->name == name && contest->IsOn()) return *contest;
    }
    throw std::runtime_error("no " + name);
  }

  // Everything that the server saves, except for the random ids of messages.
  std::string State() {
    pugi::xml_document document;
    auto root = document.append_child("state");
    std::map<std::string, const Contest*> contests;
    for (const auto& contest : world.contests) contests.emplace(contest->id, contest.get());
    for (const auto& [id, contest] : contests) WriteContest(*contest, root.append_child("contest"));
    for (Player* player : world.Everybody()) {
      if (player->IsBot()) continue;
      root.append_copy(player->profile.first_child());
      for (auto entry : root.append_copy(InboxOf(world, *player)).children()) entry.remove_attribute("gameEntityId");
    }
    return ToText(document);
  }
};

// ---- Invariants
void CheckRanking(const Contest& contest, const std::vector<Standing>& ranking) {
  for (std::size_t i = 0; i < ranking.size(); ++i) {
    const int place = ranking[i].place, before = i ? ranking[i - 1].place : 0;
    const bool isInOrder =
        place == int(i) + 1 || (place && place == before) || (!place && (!i || ranking[i - 1].place >= 0));
    ASSERT_TRUE(isInOrder) << contest.name << ": place " << place << " in row " << i;
    ASSERT_FALSE(i && place && !before) << contest.name << ": players without a result should be last";
  }
}

void CheckContest(const Contest& contest) {
  std::set<std::string> ids;
  for (const Entrant& entrant : contest.entrants) {
    ASSERT_TRUE(ids.insert(entrant.id).second) << contest.name << ": " << entrant.id << " is listed twice";
  }
  const auto winners = Winners(contest);
  long long given = 0, promised = 0;
  for (const std::string& group : contest.Groups()) {
    const auto ranking = Ranking(contest, group);
    CheckRanking(contest, ranking);
    const auto placed = std::ranges::count_if(ranking, [](const Standing& standing) { return standing.place > 0; });
    for (const Prize& prize : contest.prizes) {
      if (!prize.group.empty() && prize.group != group) continue;
      promised += prize.quantity * std::clamp<long long>(placed - prize.first + 1, 0, prize.last - prize.first + 1);
    }
  }
  for (const Winner& winner : winners) {
    for (const Prize& prize : winner.prizes) given += prize.quantity;
  }
  ASSERT_EQ(given, promised) << contest.name;
}

void CheckWorld(Season& season) {
  std::map<std::string, std::set<Stage>> stages;
  for (const auto& contest : season.world.contests) {
    if (!season.settled.contains(contest->id)) CheckContest(*contest);
    if (contest->IsOver()) season.settled.insert(contest->id);
    stages[contest->kind].insert(StageOf(*contest));
  }
  for (const auto& [kind, seen] : stages)
    ASSERT_EQ(seen.size(), 3u) << kind << " should have upcoming, running and finished contests";
}

// A player's credits and coins, including uncollected rewards.
long long WealthOf(Season& season, const std::string& name) {
  Player& player = season.Named(name);
  const auto profile = player.profile.first_child();
  long long sum = profile.attribute("Credits").as_llong() + profile.attribute("Coins").as_llong() +
                  profile.child("SoftCurrencyMessage").attribute("Coins").as_llong();
  for (const auto& reward : InboxOf(season.world, player).select_nodes("GameEntity//Attachments/e")) {
    if (std::string(reward.node().attribute("Type").value()).starts_with("AddC")) {
      sum += reward.node().attribute("Quantity").as_llong();
    }
  }
  return sum;
}

// ---- A simulated year
struct Deed {
  std::int64_t time;
  std::string player, contest;
  int score;
};

// Four players play every few days, and Jordan stays away from spring to autumn.
std::vector<Deed> Year(std::int64_t days) {
  std::mt19937 random(7);
  const std::vector<std::string> players = {"Robin", "Alex", "Jordan", "Casey"};
  const std::vector<std::string> contests = {"Harbour Open",     "Pin Hunters", "Quick Nine", "Larkwater Duels",
                                             "Gull Bay Classic", "One Try",     "league"};
  std::vector<Deed> deeds;
  for (std::int64_t time = kStart + kHour; time < kStart + days * kDay;
       time += std::int64_t(random() % (40 * kHour)) + 1) {
    const Deed deed{time, players[random() % 4], contests[random() % 7], int(random() % 20) - 6};
    const std::int64_t day = (time - kStart) / kDay;
    if (deed.player != "Jordan" || day < 60 || day > 250) deeds.push_back(deed);
  }
  return deeds;
}

struct Ledger {
  std::map<std::string, long long> wealth;  // that each player should have
  std::set<std::string> counted;
};

void Do(Season& season, const Deed& deed, Ledger& ledger) {
  Player& player = season.Named(deed.player);
  if (deed.contest == "league") {
    const int division = std::max(player.profile.first_child().attribute("Division").as_int(-1), 0);
    const std::string id = season
                               .Running([&] {
                                 for (const auto& contest : season.world.contests) {
                                   if (contest->kind == "league" &&
                                       contest->record.first_child().attribute("division").as_int() == division)
                                     return contest->name;
                                 }
                                 return std::string();
                               }())
                               .id;
    AddEntrant(season.world, id, player.userId);
    PostResult(season.world, id, player.userId, 100 * (deed.score + 7));
    return;
  }
  for (const auto& contest : std::vector(season.world.contests)) {
    if (contest->name != deed.contest || !contest->IsOn()) continue;
    if (EnterContest(season.world, contest->id, player) == Entry::Done && !contest->fees.empty()) {
      ledger.wealth[deed.player] -= contest->fees.front().amount;
    }
    PostResult(season.world, contest->id, player.userId, deed.score, std::to_string(36 + deed.score));
  }
}

// Adds the prizes of contests that have ended since the last call.
void CountWinnings(Season& season, Ledger& ledger) {
  for (const auto& contest : season.world.contests) {
    if (!contest->IsOver() || !ledger.counted.insert(contest->id).second || contest->End() < season.world.began)
      continue;
    for (const Winner& winner : Winners(*contest)) {
      for (const Prize& prize : winner.prizes) {
        ledger.wealth[season.world.FindByName(winner.standing.entrant->id)->username] += prize.quantity;
      }
    }
  }
}

TEST(Contests, PrizesAddUpAndResultsDoNotDependOnTimeSteps) {
  constexpr std::int64_t kDays = 400;
  const auto deeds = Year(kDays - 90);  // nobody plays in the last 90 days
  const TimeOf beginning(kStart);
  Season often, seldom;
  Ledger ledger, unused;
  for (Season* season : {&often, &seldom}) season->At(kStart, [&] { season->State(); });  // creates the inboxes
  for (const char* name : {"Robin", "Alex", "Jordan", "Casey"}) ledger.wealth[name] = WealthOf(often, name);
  CountWinnings(often, ledger);
  std::mt19937 random(11);
  std::int64_t now = kStart;
  const auto checkAll = [&] {
    CheckWorld(often);
    CountWinnings(often, ledger);
    for (const char* name : {"Robin", "Alex", "Jordan", "Casey"}) {
      ASSERT_EQ(WealthOf(often, name), ledger.wealth[name]) << name << " on day " << (now - kStart) / kDay;
    }
  };
  const auto passTo = [&](std::int64_t end) {
    while (now < end) {  // in steps of at most three days, after which the server deletes some contests
      now = std::min(end, now + 1 + std::int64_t(random() % (3 * kDay)));
      often.At(now, checkAll);
      if (testing::Test::HasFatalFailure()) return;
    }
  };
  for (const Deed& deed : deeds) {
    passTo(deed.time);
    ASSERT_FALSE(HasFatalFailure()) << "day " << (now - kStart) / kDay;
    often.At(deed.time, [&] { Do(often, deed, ledger); });
    seldom.At(deed.time, [&] { Do(seldom, deed, unused); });
  }
  passTo(kStart + kDays * kDay);
  ASSERT_FALSE(HasFatalFailure());
  seldom.At(kStart + kDays * kDay);
  EXPECT_TRUE(often.State() == seldom.State());
}

// A player who joins on a Monday morning must find others on the boards.
TEST(Contests, WeeklyBoardsHavePlayersWithinMinutes) {
  const std::int64_t begins = kStart - 5 * kHour;
  const TimeOf beginning(begins);
  Season season;
  const auto expect = [&](std::int64_t after, int least) {
    season.At(begins + after, [&] {
      for (const char* kind : {"league", "venueWeek"}) {
        const auto contests = ContestsOf(season.world, kind);
        const Contest& week = **std::ranges::find_if(contests, &Contest::IsOn);
        EXPECT_EQ(week.starts.front(), begins) << week.name;
        EXPECT_GE(std::ranges::count_if(Ranking(week), [](const Standing& row) { return row.place > 0; }), least)
            << week.name << " after " << after / kHour << " h";
      }
    });
  };
  expect(kHour / 12, 3);
  expect(2 * kHour, 8);
  expect(kDay, 18);
}

// Players on a club's board must have played for the club, and the club's totals must match its members'.
TEST(Contests, ClubTotalsMatchItsMembersAndBoards) {
  const TimeOf beginning(kStart);
  Season season;
  for (int day = 0; day < 30; day += 3) {
    season.At(kStart + day * kDay, [&] {
      for (const auto& club : AllClubs(season.world)) {
        const std::string id = club.attribute("id").value();
        int rounds = 0;
        long long experience = 0;
        for (const auto member : club.children("member")) {
          rounds += member.attribute("rounds").as_int();
          experience += member.attribute("experience").as_llong();
          const Player& player = season.Named(member.attribute("player").value());
          EXPECT_GE(CareerOf(season.world, player).rounds, member.attribute("rounds").as_int()) << player.username;
        }
        EXPECT_LT(club.attribute("credits").as_int(), 25 * rounds)
            << id << " on day " << day << ": the club should not earn credits so fast";
        EXPECT_EQ(club.attribute("rounds").as_int(), rounds) << id << " on day " << day;
        EXPECT_GE(club.attribute("experience").as_llong(), experience) << id << " on day " << day;
        std::map<std::string, long long> points;  // in two weeks
        for (const int week : {0, 1}) {
          for (const ClubRow& row :
               RankMembers(season.world, *FindClubWeek(season.world, ClubBoard::Experience, week), id))
            points[row.name] += row.score;
        }
        EXPECT_FALSE(points.empty());
        for (const auto& [name, score] : points) {
          const auto member = MemberOf(club, season.Named(name));
          EXPECT_GE(member.attribute("experience").as_llong(), score) << name << " on day " << day;
          EXPECT_GT(member.attribute("rounds").as_int(), 0) << name << " on day " << day;
          EXPECT_GE(LastPlayed(member, season.Named(name)), kStart + (day - 14) * kDay) << name << " on day " << day;
        }
      }
    });
  }
}

// Players who tie get the same number of items, give or take one, since an item can't be divided.
TEST(Contests, TiedPlayersShareIndivisiblePrizesEvenly) {
  const auto share = [](const std::vector<int>& scores) {
    Contest contest{.kind = "shootout", .phases = {{.name = "final", .takesResults = true}}, .phase = 1};
    for (const int score : scores) {
      const std::string id(1, static_cast<char>('a' + contest.entrants.size()));
      contest.entrants.push_back({.id = id, .results = {{.count = 3, .score = score}}});
    }
    contest.prizes = {{1, 1, "", "AddApparelPack", "GOLD", 1},
                      {2, 3, "", "AddApparelPack", "SILVER", 1},
                      {1, 1, "", "AddCoins", "", 4001},
                      {2, 2, "", "AddCoins", "", 2000},
                      {1, 1, "", "AddItem", "Driver", 1}};
    std::vector<std::string> won;
    for (const Winner& winner : Winners(contest)) {
      std::string& things = won.emplace_back();
      for (const Prize& prize : winner.prizes) things += prize.code + std::to_string(prize.quantity) + ' ';
    }
    return won;
  };
  EXPECT_THAT(share({0, 0, 1}), testing::ElementsAre("GOLD1 3001 Driver1 ", "SILVER1 3000 ", "SILVER1 "));
  EXPECT_THAT(share({0, 0, 0, 0}),
              testing::ElementsAre("GOLD1 1501 ", "SILVER1 1500 ", "SILVER1 1500 ", "1500 Driver1 "))
      << "a leftover coin should not count as an indivisible prize";
}

// The players above the cut on a round's board, for all levels.
std::set<std::string> ThroughOnBoard(Season& season, const Contest& shootout, int phase) {
  std::set<std::string> through;
  for (const std::string& level : shootout.Groups()) {
    const auto member = std::ranges::find(shootout.entrants, level, &Entrant::group);
    pugi::xml_document document;
    auto board = document.append_child("board");
    DescribeShootoutBoard(season.world, shootout, *season.world.FindByName(member->id),
                          ShootoutRoundOf(shootout, phase), board);
    for (const auto row : board.child("Results").children()) {
      const bool isThrough = row.attribute("Ranking").as_int() <= board.attribute("CutoffRank").as_int();
      if (isThrough) through.insert(row.attribute("UserId").value());
    }
  }
  return through;
}

// The cut on the board must hold, even if players give up. The final has no cut.
TEST(Contests, ShootoutCutMatchesItsBoard) {
  constexpr int kShootouts = 4;
  const TimeOf beginning(kStart);
  Season season;
  std::mt19937 random(3);
  std::int64_t now = kStart;
  for (int played = 0; played < kShootouts;) {
    season.At(now);
    const std::string id = season.Running("Harbour Shootout").id;
    const auto shootout = [&]() -> const Contest& { return *FindContest(season.world, id); };
    const int phase = shootout().phase;
    const std::int64_t end = shootout().StartOf(static_cast<std::size_t>(phase) + 1);
    const bool isLast = shootout().Now()->name == "final";
    if (shootout().Now()->takesResults && !isLast) {
      const std::int64_t step = (end - now) / 20;
      for (std::int64_t time = now; time < end; time += step) {
        season.At(time, [&] {
          for (const Entrant& entrant : std::vector(shootout().entrants)) {
            const int holes = entrant.results[static_cast<std::size_t>(phase)].count;
            const bool isOnTheWay = entrant.IsIn() && holes > 0 && holes < kShootoutHoles;
            if (isOnTheWay && random() % 10 == 0) GiveUpContest(season.world, id, entrant.id);
          }
        });
      }
      std::set<std::string> promised, through;
      season.At(end - 1, [&] { promised = ThroughOnBoard(season, shootout(), phase); });
      season.At(end, [&] {
        for (const Entrant& entrant : shootout().entrants) {
          if (entrant.IsIn() && entrant.results[static_cast<std::size_t>(phase)].count) through.insert(entrant.id);
        }
        EXPECT_FALSE(through.empty());
        EXPECT_EQ(promised, through) << "phase " << phase;
        EXPECT_EQ(ThroughOnBoard(season, shootout(), phase), through) << "phase " << phase << ", once it is over";
      });
    }
    played += isLast;
    now = end;
  }
}

// The prizes go to the club's stock, so members need a message about them.
TEST(Contests, ClashSendsItsResultOnlyToParticipants) {
  const TimeOf beginning(kStart);
  Season season;
  season.At(kStart, [&] {
    const std::string battle = season.Running("Club battle").id;
    AddEntrant(season.world, battle, season.Named("Alex").userId, "301");
    PostResult(season.world, battle, season.Named("Alex").userId, 300, "9 9 0 0 0 900 100 100");
  });
  for (int week = 1; week < 3; ++week) {  // no message about the second clash, in which Alex hasn't fought
    season.At(kStart + week * 7 * kDay);
    const auto notices =
        InboxOf(season.world, season.Named("Alex")).select_nodes("GameEntity//*[@LinkPath='CountryClubs']");
    ASSERT_EQ(notices.size(), 1u);
    const auto notice = notices.first().node();
    EXPECT_THAT(notice.attribute("Content").value(),
                testing::ContainsRegex("^Your club’s final place: [0-9]+\\. Its prizes are in the club’s stock\\.$"));
  }
}

// The ninth battle ends when the tenth begins, and clients only know one battle at a time.
TEST(Contests, BattleEndIsReportedBeforeTheNextBattleStarts) {
  const TimeOf beginning(kStart);
  Season season;
  season.At(kStart);
  Player& alex = season.Named("Alex");
  for (int day = 1; day < 14; ++day) {
    alex.lastCall = kStart + (day - 1) * kDay + 4 * kHour;  // when the next battle is due
    season.At(alex.lastCall - 1);
    alex.events.clear();
    season.At(alex.lastCall, [&] {
      const auto told = [&](const char* code) {
        return std::ranges::find_if(alex.events,
                                    [&](const std::string& event) { return event.find(code) != event.npos; });
      };
      ASSERT_NE(told("Code=\"141\""), alex.events.end()) << "day " << day;
      EXPECT_LT(told("Code=\"140\""), told("Code=\"141\"")) << "day " << day;
    });
  }
}

// If writing a contest marked it as changed, every call would write all contests again.
TEST(Contests, AreNotMarkedAsChangedByWritingThem) {
  Contest contest;
  contest.record.append_child("record");
  ASSERT_TRUE(contest.record.TakeMark());
  pugi::xml_document document;
  WriteContest(contest, document.append_child("contest"));
  EXPECT_FALSE(contest.record.TakeMark());
}

// Tests the file that a killed server leaves, which may end anywhere in the last call.
class KilledServer : public testing::Test {
 protected:
  ~KilledServer() override { std::filesystem::remove_all(folder); }

  std::string Text() const {
    std::ifstream stream(file, std::ios::binary);
    return {std::istreambuf_iterator<char>(stream), {}};
  }
  // Saves `act` as a call, cuts the file off within that call, and passes what the next server reads to `find`.
  void Check(std::int64_t time, const std::function<void(Season&)>& act,
             const std::function<void(Season&, bool)>& find) {
    const TimeOf now(time);
    std::filesystem::create_directories(folder);
    Season first;
    WorldFile saved(file, first.world);
    AdvanceContests(first.world);
    saved.Save();
    const std::string before = Text();
    act(first);
    saved.Save();
    const std::string after = Text();
    ASSERT_GT(after.size(), before.size());
    ASSERT_TRUE(after.starts_with(before)) << "saving should only append the changes";
    const std::size_t length = after.size() - before.size();
    for (const std::size_t part : {std::size_t(0), std::size_t(1), length / 3, length / 2, length - 1, length}) {
      std::ofstream(file, std::ios::binary) << after.substr(0, before.size() + part);
      Season next;
      const WorldFile read(file, next.world);
      find(next, part == length);
    }
  }

  const std::filesystem::path folder =
      std::filesystem::temp_directory_path() / ("zuzu-contests-" + std::to_string(getpid()));
  const std::filesystem::path file = folder / "world.xml";
};

TEST_F(KilledServer, ServerSavesFeeAndEntryTogetherOrNotAtAll) {
  const auto credits = [](Season& season) {
    return season.Named("Robin").profile.first_child().attribute("Credits").as_int();
  };
  Check(
      kStart,
      [](Season& season) {
        ASSERT_EQ(EnterContest(season.world, season.Running("One Try").id, season.Named("Robin")), Entry::Done);
      },
      [&](Season& season, bool isWhole) {
        const Entrant* entrant = season.Running("One Try").Find(season.Named("Robin").userId);
        EXPECT_EQ(entrant != nullptr, isWhole);
        EXPECT_EQ(credits(season), isWhole ? 4150 : 4200);
      });
}

TEST_F(KilledServer, ServerSavesContestEndAndPrizesTogetherOrNotAtAll) {
  std::string id;
  Check(
      kStart,
      [&](Season& season) {
        id = season.Running("Harbour Open").id;
        EnterContest(season.world, id, season.Named("Robin"));
        PostResult(season.world, id, season.Named("Robin").userId, -20, "16");
        EndPhase(season.world, ChangeContest(season.world, id));
      },
      [&](Season& season, bool isWhole) {
        const Contest* contest = FindContest(season.world, id);
        ASSERT_TRUE(contest);
        EXPECT_EQ(contest->IsOver(), isWhole);
        EXPECT_EQ(CountOwnMessages(season.world, season.Named("Robin")), isWhole ? 2 : 1)
            << "a finished contest should add one message";
        const TimeOf later(kStart + kDay);
        AdvanceContests(season.world);  // must not give the prizes again
        EXPECT_EQ(CountOwnMessages(season.world, season.Named("Robin")), isWhole ? 1 : 0);
      });
}

}  // namespace

}  // namespace localserver
