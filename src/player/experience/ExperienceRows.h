#pragma once
#include <cstdint>
#include <string>
#include <vector>

struct AwardLevelExperience;
struct ExperiencePointStats;
struct GameSession;
struct PlayerGameSession;
struct PlayerStats;

// One source of a round's experience, as the summary shows it.
struct ExperienceRow {
  enum class Award { Dynamic, HitBall, Completion, ClubPass, None, CC, TotalXP, Membership, Shootouts };

  std::string title;
  float amount = 0;
  std::string description{};
  Award award = Award::None;
  bool isCounted = false;  // moves the level bar
  std::string pictureUrl{};
};

// Experience from a challenge and from the round's objectives has rows, but isn't part of the total.
std::int32_t TotalExperience(const PlayerStats& stats);

// In display order. The last row is the total, including the bonus for the first match.
std::vector<ExperienceRow> ExperienceRowsOf(const GameSession& game, const PlayerGameSession& session,
                                            const std::vector<AwardLevelExperience>& awards, std::int32_t total,
                                            std::int32_t firstMatchBonus = 0);
