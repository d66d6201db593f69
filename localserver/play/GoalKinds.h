#pragma once
#include <string_view>

namespace localserver {

// What a goal can ask for.
enum class Deed {
  None,  // unknown type: the goal can't be reached
  Hole,
  Round,  // at least nine holes, like ChallengeRound
  ChallengeRound,
  TournamentRound,
  BattleRound,
  Birdie,
  BirdieOrBetter,
  UnderPar,
  ChipIn,
  OnePutt,
  LongPutt,
  BirdiesInARow,
  CoinGame,
  CoinGameWon,
  Elsewhere,  // AdvanceGoals is called where it happens
};

struct GoalKind {
  std::string_view name;
  Deed deed;
};

// A goal's type is a period ("DAILY_", "WEEKLY_", "EVENT_" or "FTE_") and one of these names. Each can be tied to a
// course, by a replacement "CourseId".
inline constexpr GoalKind kGoalKinds[] = {
    {"PLAY_HOLE_COUNT", Deed::Hole},
    {"PLAY_ROUND", Deed::Round},
    {"PLAY_STROKE_PLAY_ROUND", Deed::Round},
    {"PLAY_CTTH_COURSE", Deed::ChallengeRound},
    {"TOURNAMENT_ROUND", Deed::TournamentRound},
    {"PLAY_IN_A_TOURNAMENT", Deed::TournamentRound},
    {"CLASH_ROUNDS", Deed::BattleRound},
    {"SCORE_BIRDIE", Deed::Birdie},
    {"SCORE_BIRDIES", Deed::Birdie},
    {"SCORE_BIRDIES_ON_COURSE", Deed::BirdieOrBetter},
    {"SCORE_UNDER_PAR_ON_COURSE", Deed::UnderPar},
    {"HOLE_CHIP_SHOT", Deed::ChipIn},
    {"ONE_PUTTS_ON_COURSE", Deed::OnePutt},
    {"PUTT_FROM_FEET", Deed::LongPutt},  // "DistanceFt": least length
    {"GET_BIRDIE_STREAK", Deed::BirdiesInARow},
    {"PLAY_COIN_GAME", Deed::CoinGame},  // "CoinRoom": entry fee of the room that counts
    {"WIN_COIN_GAME", Deed::CoinGameWon},
    {"WIN_COIN_GAMES", Deed::CoinGameWon},
    {"OPEN_APPAREL_BOX", Deed::Elsewhere},
    {"ENTER_SHOWDOWN", Deed::Elsewhere},
    {"SWING_TRAINING", Deed::Elsewhere},
    {"COMPLETE_HEAD_TO_HEAD_1", Deed::Elsewhere},
    {"SPONSOR_PACK", Deed::Elsewhere},
    {"CUSTOMIZE_AVATAR", Deed::Elsewhere},
    {"SAVE_JEX_ACCOUNT", Deed::Elsewhere},
    {"JOIN_A_COUNTRY_CLUB", Deed::Elsewhere},
    {"LEVEL_", Deed::Elsewhere},  // followed by the level
};

constexpr Deed DeedOf(std::string_view goalType) {
  goalType.remove_prefix(goalType.find('_') + 1);
  for (const auto& [name, deed] : kGoalKinds) {
    if (name.ends_with('_') ? goalType.starts_with(name) : goalType == name) return deed;
  }
  return Deed::None;
}

}  // namespace localserver
