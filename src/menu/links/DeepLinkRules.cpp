/*
 * Maps achievement ids and goal types to links that lead where the player can make progress. Both
 * tables consist of rules, each pairing a function that makes the link with the ids it serves. The
 * two public functions put the values that a rule may need into Details, then Find searches the
 * table and calls the matching function. An id without a rule is logged and gives null. A new id
 * needs just an entry in a table, unless its link depends on a value that has to be passed through
 * Details.
 */
#include "avatar/EditApparelDeepLink.h"
#include "clubs/CountryClubDeepLinks.h"
#include "core/config/MobileConfigRepository.h"
#include "core/logging/DebugUtils.h"
#include "engine/data/Text.h"
#include "events/EventDeepLinks.h"
#include "menu/links/DeepLinkFactory.h"
#include "menu/links/PlayMenuDeepLinks.h"
#include "menu/links/Targets.h"
#include "multiplayer/match/CreateMPGameDeepLink.h"
#include "net/api/progression/GetPlayerGoalsRequest.h"
#include "play/game/GameDeepLinks.h"
#include "player/ShowProfileDeepLink.h"
#include "progression/goals/GoalsDeepLink.h"
#include "shop/StoreDeepLinks.h"
#include "shop/gear/sponsors/SponsorshipDeepLink.h"
#include "tutorial/TutorialDeepLinks.h"

// Links to where players can reach a goal or an achievement.

using namespace Targets;
using Category = TournamentHomeDeepLink::Category;

namespace {
// Values of the achievement or goal that a few of the links depend on. Most rules ignore them, so
// a field may stay empty for those.
struct Details {
  std::string coinRoom, courseId;
};
struct Rule {
  // A plain function pointer, so the lambdas in the tables can't capture anything. Whatever varies
  // has to come in through Details.
  DeepLinkPtr (*make)(const Details&);
  // Adjoining literals are joined without a separator. Each but the last must therefore end with a
  // blank, or two ids would merge and neither would be found.
  std::string_view ids;  // separated by blanks
};
}  // namespace

// If an id stood in two rules, the first would win. Achievements such as "RIO_WINNER" lead to the
// coin room for the entry fee that the caller passes in, while "TO_THE_VICTOR" and "IN_A_ROW"
// ignore that fee.
static const Rule achievements[] = {
    {[](auto&) { return To<TopMenuPlayDeepLink>(); },
     "DOUBLE_BOGEY_COUNT SUNK CLUB_PASSES_USED LOGIN_STREAK ONE_PUTT_COUNT HIO_COUNT CHIP_IN_COUNT CLUB_SNAPPER "
     "BOGEY_COUNT BIRDIE_COUNT BALLS_LOST FLAG_DONT_LIE EAGLE_COUNT BEACH_DAY THE_GARDEN_SPOT DING_DING_DING "
     "TWO_PUTT_COUNT HEARTBEAT_COUNT PAR_COUNT"},
    {[](auto&) { return To<PlaySpGameDeepLink>(); },
     "BEST_SCORE_ROYAL_ST_GEORGE BEST_SCORE_TORREY_PINES BEST_SCORE_CONGRESSIONAL BEST_SCORE_ERIN_HILLS "
     "BEST_SCORE_ST_ANDREWS BEST_SCORE_MERION BEST_SCORE_BETHPAGE BEST_SCORE_KIAWAH BEST_SCORE_OAKMONT "
     "BEST_SCORE_PINEHURST BEST_SCORE_PEBBLE_BEACH BEST_SCORE_CHAMBERS_BAY BEST_SCORE_WOLF_CREEK "
     "BEST_SCORE_OLYMPIC_CLUB BEST_SCORE_BOH BEST_SCORE_BOF BEST_SCORE_BOP3 BEST_SCORE_BOP4 BEST_SCORE_BOP5 "
     "BEST_OF_BANDON BEST_OF_PGA"},
    {[](auto&) { return To<EditApparelDeepLink>(); },
     "LOOKING_GOOD LOOKING_CLASSY LOOKING_SHARP LOOKING_FRESH LOOKING_SPORTY WORLD_FASHION_TOUR APPAREL_LEVEL_UP"},
    {[](auto&) { return To<GoalsDeepLink>(); }, "STARS_EARNED"},
    {[](auto&) { return WithoutTutorial(To<SponsorshipDeepLink>()); },
     "TOP_SWAG BOXES_FOR_DAYS BOX_WIND BOX_EDGE HIGH_FASHION MAX_SWAG SWAG_WIND MAXIMUM_BOXES SWING_SWAG "
     "SPONSORSHIP_DEAL BOX_ZUZU"},
    {[](auto&) { return CoinRoom(""); }, "TO_THE_VICTOR IN_A_ROW"},
    {[](auto&) { return WithoutTutorial(To<SinglePlayerCourseSelectionDeepLink>()); }, "TIER_UP ROUND_AND_ROUND"},
    {[](auto&) { return WithoutTutorial(Tournaments(Category::ReadyGo)); },
     "READY_GO READY_GONE IN_THE_RUNNING READY_WIN"},
    {[](auto&) { return WithoutTutorial(Tournaments(Category::LimitedTime)); },
     "TOP_TEN ON_THE_BOARD BOARD_MEETING FIRST"},
    {[](auto&) { return WithoutTutorial(Tournaments(Category::Bracket)); },
     "BEST_OF_16 BRACKET_RACKET READY_FOR_BATTLE QUARTER_FINALIST"},
    {[](auto&) { return WithoutTutorial(Tournaments(Category::None)); },
     "ZUZU_THE_PLANET FLUSH_WITH_CREDITS PLAYING_TO_WIN"},
    {[](auto& details) { return CoinRoom(details.coinRoom); },
     "CASABLANCA_WINNER RIO_WINNER MANHATTAN_WINNER TOKYO_WINNER BELLAGIO_WINNER 1V1_CHAMPION MONTREAL_WINNER "
     "PARIS_WINNER BEVERLY_HILLS_WINNER MONACO_WINNER SHANGHAI_WINNER CHELSEA_WINNER"},
    {[](auto&) {
       // There may be no link to the winners circle. The game modes then take its place, so these
       // achievements still lead somewhere.
       const auto circle = WinnersCircle();
       return circle ? circle : To<GameModeDeepLink>();
     },
     "SHOTS ON_TARGET"},
    {[](auto&) { return To<GameModeDeepLink>(); }, "LEVELED SHOWDOWN"},
    {[](auto&) { return CurrentShootout(); }, "ELIMINATOR SHOWPONY FINALIST"},
    {[](auto&) { return ClubContest(); }, "CLASH_ROUNDS CLUB_CLASHES CLASH_TO_WIN"},
    {[](auto&) { return ClubTournaments(); }, "FRIENDLY_COMPETITION COMPETE_WITH_FRIENDS KING_OF_THE_HILL"},
    {[](auto&) { return WithoutTutorial(To<CountryClubsDeepLink>()); }, "TEAM_UP"},
};

// The prefix of a goal type has no meaning here, and similar goals can lead to different places:
// "DAILY_PLAY_CTTH_HOLE_COUNT" opens limited-time tournaments, but "WEEKLY_PLAY_CTTH_HOLE_COUNT"
// opens the course selection.
static const Rule goals[] = {
    {[](auto&) { return CoinRoom(""); },
     "DAILY_HEARTBEAT_SHOT DAILY_HEARTBEAT_SHOTS WEEKLY_HEARTBEAT_SHOTS WEEKLY_PUTT_FROM_FEET DAILY_PLAY_COIN_GAME "
     "DAILY_PLAY_COIN_GAME_HOLE_COUNT DAILY_SCORE_BIRDIE DAILY_SCORE_BIRDIES WEEKLY_SCORE_BIRDIES DAILY_SCORE_EAGLE "
     "DAILY_SCORE_EAGLES DAILY_HOLE_CHIP_SHOT DAILY_DING_SHOTS WEEKLY_GET_DINGS_IN_GAME WEEKLY_COIN_GAME_STREAK "
     "WEEKLY_WIN_COIN_GAME WEEKLY_WIN_COIN_GAMES DAILY_PLAY_HOLE_COUNT DAILY_PLAY_STROKE_PLAY_HOLE_COUNT "
     "WEEKLY_PLAY_STROKE_PLAY_HOLE_COUNT WEEKLY_PLAY_BALL_EFFECT_HOLE_COUNT"},
    {[](auto& details) { return CoinRoom(details.coinRoom); }, "DAILY_WIN_COIN_GAME DAILY_WIN_COIN_GAMES"},
    {[](auto&) { return To<PlaySpGameDeepLink>(); },
     "DAILY_PLAY_ROUND DAILY_PLAY_CTTH_COURSE DAILY_PLAY_RANKED_STROKE_PLAY_COURSE DAILY_SCORE_BIRDIES_ON_COURSE "
     "DAILY_SCORE_UNDER_PAR_ON_COURSE WEEKLY_SCORE_UNDER_PAR_ON_COURSE WEEKLY_SCORE_BIRDIES_ON_COURSE "
     "WEEKLY_SCORE_CTTH_COURSE WEEKLY_SCORE_STROKE_PLAY_COURSE WEEKLY_ONE_PUTTS_ON_COURSE WEEKLY_GET_BIRDIE_STREAK "
     "WEEKLY_FINISH_COURSE_WITH_PUTTS"},
    {[](auto&) { return WithoutTutorial(To<SinglePlayerCourseSelectionDeepLink>()); },
     "WEEKLY_PLAY_CTTH_HOLE_COUNT WEEKLY_SCORE_STROKE_PLAY_GAME WEEKLY_SCORE_CTTH_GAME"},
    {[](auto& details) {
       // GetGoalDeepLinkType fills courseId for just this goal type. Another id in this rule would
       // have to be added there as well.
       return WithoutTutorial(
           To<SinglePlayerCourseGameTypeDeepLink>([&](auto& link) { link.courseId = details.courseId; }));
     },
     "DAILY_PLAY_STROKE_PLAY_ROUND"},
    {[](auto&) { return To<WinnersCircleDeepLink>(); }, "EVENT_PLAY_WINNERS_CIRCLE"},
    {[](auto&) { return To<CountryClubTournamentsDeepLink>(); },
     "DAILY_COUNTRY_CLUB_TOURNAMENT_ROUND WEEKLY_COUNTRY_CLUB_TOURNAMENT_ROUND"},
    {[](auto&) { return To<ZazUrazDeepLink>(); }, "DAILY_ZAZURAZ_PURCHASE WEEKLY_ZAZURAZ_PURCHASE"},
    {[](auto&) { return To<CreateMPGameDeepLink>(); }, "WEEKLY_PLAY_RANKED_ROUND_WITH_SCORE"},
    {[](auto&) { return WithoutTutorial(To<SponsorshipDeepLink>()); }, "WEEKLY_WIN_SPONSOR_BOX DAILY_OPEN_APPAREL_BOX"},
    {[](auto&) { return WithoutTutorial(Tournaments(Category::None)); },
     "DAILY_PLAY_TOURNEY_HOLE_COUNT DAILY_PLAY_STROKE_PLAY_TOURNEY_HOLE_COUNT DAILY_PLAY_TOURNEY_ROUND "
     "DAILY_PLAY_STROKE_PLAY_TOURNEY_ROUND DAILY_TOURNAMENT_ROUND WEEKLY_TOURNAMENT_ROUND "
     "WEEKLY_SCORE_TOURNEY_BIRDIES WEEKLY_SCORE_TOURNEY_EAGLES"},
    {[](auto&) { return WithoutTutorial(Tournaments(Category::ReadyGo)); }, "DAILY_PLAY_READY_GO_TOURNEY"},
    {[](auto&) { return WithoutTutorial(Tournaments(Category::Bracket)); }, "DAILY_PLAY_BRACKET_TOURNEY"},
    {[](auto&) {
       // Sets the same two fields as the address "tourneys/limited/ctth" does in
       // GetTournamentListDeepLink.
       return WithoutTutorial(To<TournamentHomeDeepLink>([](auto& link) {
         link.type = Category::LimitedTime;
         link.tournamentType = TournamentType::SkillChallenge;
       }));
     },
     "DAILY_PLAY_CTTH_HOLE_COUNT DAILY_PLAY_CTTH_TOURNEY_HOLE_COUNT DAILY_PLAY_CTTH_TOURNEY_ROUND"},
    {[](auto&) { return To<PlayFTEDeepLink>(); }, "FTE_SWING_TRAINING"},
    {[](auto&) { return Tournaments(Category::LimitedTime); }, "FTE_PLAY_IN_A_TOURNAMENT"},
    {[](auto&) { return To<CountryClubsDeepLink>(); }, "FTE_JOIN_A_COUNTRY_CLUB"},
    {[](auto&) {
       return To<GameModeDeepLink>([](auto& link) {
         link.prioritzeShowdown = true;
         link.gameMode = TopMenuPlayEntryMode::MatchPlay;
       });
     },
     "DAILY_PLAY_MATCH_PLAY_ROUND DAILY_WIN_MATCH_PLAY_HOLE_COUNT"},
    {[](auto&) {
       // The room is read from the config when the link is made, not when the table is set up, so
       // a config loaded later still counts.
       return To<CoinRoomFteDeepLink>(
           [](auto& link) { link.roomIndex = MobileConfigRepository::Vars().softCurrency.firstTimeFTEPool; });
     },
     "FTE_COMPLETE_HEAD_TO_HEAD_1 FTE_COMPLETE_HEAD_TO_HEAD_2 FTE_COMPLETE_HEAD_TO_HEAD_3 FTE_LEVEL_2 "
     "FTE_SPONSOR_PACK"},
    {[](auto&) { return CurrentShootout(); }, "EVENT_ENTER_SHOWDOWN"},
    {[](auto&) {
       return To<ShowProfileDeepLink>([](auto& link) { link.category = ShowProfileDeepLink::Category::Avatar; });
     },
     "FTE_CUSTOMIZE_AVATAR"},
};

// N is deduced from the array, so tables of different lengths share this search. `kind` only tells
// them apart in the log.
template <std::size_t N>
static DeepLinkPtr Find(const Rule (&rules)[N], std::string_view id, const Details& details, const char* kind) {
  for (const Rule& rule : rules) {
    // Whole words are compared because some ids contain others: a plain text search for
    // "DAILY_WIN_COIN_GAME" would also hit "DAILY_WIN_COIN_GAMES".
    const auto ids = Split(rule.ids, " ");
    if (std::find(ids.begin(), ids.end(), id) != ids.end()) return rule.make(details);
  }
  DebugUtils::LogError("DeepLink for " + std::string(kind) + " " + std::string(id) + " is not specified yet");
  return nullptr;
}

DeepLinkPtr DeepLinkFactory::GetAchievementDeepLinkType(std::string_view achievementId,
                                                        const std::string& coinRoomEntryFee) {
  // The second value is the course, which no achievement rule reads.
  return Find(achievements, achievementId, {coinRoomEntryFee, {}}, "Achievement Id");
}

// Takes the first replacement with this key. If there is none, the error is logged and an empty
// string goes into the link, which is still made.
static std::string GetReplacementValue(std::string_view key, const PlayerGoal& goal) {
  for (const auto& replacement : goal.replacements) {
    if (replacement.key == key) return replacement.value;
  }
  DebugUtils::LogError("No replacement value found for replacement " + std::string(key));
  return {};
}
// For "DAILY_WIN_COIN_GAMES" with the replacement "CoinRoom" set to "500", coinRoom becomes "500"
// and the matching rule calls CoinRoom with it.
DeepLinkPtr DeepLinkFactory::GetGoalDeepLinkType(const PlayerGoal& goal) {
  const std::string& type = goal.goalType;
  Details details;
  // Values are requested only for goals whose rule reads them, because a missing replacement logs
  // an error.
  if (type == "DAILY_PLAY_STROKE_PLAY_ROUND") details.courseId = GetReplacementValue("CourseId", goal);
  // The prefix covers both ids of the rule that reads coinRoom, the singular and the plural.
  if (type.starts_with("DAILY_WIN_COIN_GAME")) details.coinRoom = GetReplacementValue("CoinRoom", goal);
  return Find(goals, type, details, "Goal Type");
}
