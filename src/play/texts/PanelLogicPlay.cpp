/*
 * Prepares the texts and figures that the panels show during a round: scores, shot numbers, the
 * lie, green speed, tee colours and experience. Much of it is read from the active game session,
 * and a missing session or player leads to a neutral result such as 0, an empty text or a default
 * colour. GetOverUnderScore yields the number that ConvertOverUnderScore makes readable, and
 * LieMessage joins the results of LieName and DepthText. Wording comes from the string table where
 * it can be translated.
 */
#include "play/texts/PanelLogicPlay.h"

#include <cmath>
#include <map>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/data/Text.h"
#include "multiplayer/game/TeamGameSession.h"
#include "net/transport/ClientSession.h"
#include "play/shot/ShotParameters.h"
#include "play/world/CourseDifficulties.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/SurfaceDef.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

namespace PanelLogic {
static ProcessWide<bool> perfectShotDisplayActive;
bool PerfectShotActive() { return *perfectShotDisplayActive; }
void SetPerfectShotActive(bool active) { *perfectShotDisplayActive = active; }

static int ParOf(const HoleSession& hole) { return hole.holeDef ? hole.holeDef->holeData.par : 0; }

int GetOverUnderScore() {
  const auto& game = ClientSession::Instance().activeGameSession;
  return game && game->activePlayerGameSession ? GetOverUnderScore(*game->activePlayerGameSession) : 0;
}
// A hole that was conceded or not finished has no score against par for any player.
static bool IsPlayedOut(const GameSession& game, const PlayerHoleSession& played, std::size_t hole) {
  const auto hasConceded = [hole](const auto& one) {
    // A player may have fewer hole sessions than the one being scored, so the index is checked
    // first.
    return hole < one->holeSessions.size() && one->holeSessions[hole].isConceded;
  };
  return played.isComplete && std::ranges::none_of(game.playerGameSessions, hasConceded);
}
// Partners share a ball, and its strokes.
static const std::vector<PlayerHoleSession>& HolesPlayedBy(const PlayerGameSession& player, const GameSession& game) {
  const auto team = game.IsTeamGame() ? game.FindTeamSessionByUserId(player.player->userId) : nullptr;
  // A player whose team isn't found is scored by their own holes.
  return team ? team->holeSessions : player.holeSessions;
}
int GetOverUnderScore(const PlayerGameSession& playerGameSession) {
  const auto& game = ClientSession::Instance().activeGameSession;
  if (!game) return 0;
  const auto& played = HolesPlayedBy(playerGameSession, *game);
  int sum = 0;
  for (std::size_t i = 0; i < std::min(played.size(), game->holeSessions.size()); ++i) {
    // Counting ends at the first hole that neither the player nor the game has finished. A hole
    // that the game has finished without this player is passed over, and later holes still count.
    if (!played[i].isComplete && !game->holeSessions[i]->isComplete) break;
    // A 5 on a par 4, a conceded hole and a 3 on a par 5 give 1 + 0 - 2 = -1.
    if (IsPlayedOut(*game, played[i], i)) sum += played[i].score - ParOf(*game->holeSessions[i]);
  }
  return sum;
}
std::string ConvertOverUnderScore(int parScore) {
  if (parScore == 0) return "E";
  // Negative numbers bring their own sign: 3 becomes "+3" and -2 stays "-2".
  return (parScore > 0 ? "+" : "") + std::to_string(parScore);
}

// The names relative to par are tried before the ordinals. On a par 3 the second shot is therefore
// "for birdie", not "second"; on a par 5 the third shot is named by its ordinal, and the seventh
// by the general form with its number.
std::string ConvertShotNumber(int score, int par) {
  using namespace StringTable;
  if (score == par + 1) return ToUpper(GetExpandedString("Game.ForBogey"));
  if (score == par - 1) return ToUpper(GetExpandedString("Game.ForBirdie"));
  if (score == par) return ToUpper(GetExpandedString("Game.ForPar"));
  static constexpr std::array<const char*, 3> ordinals{"Game.First", "Game.Second", "Game.Third"};
  const char* ordinal = score >= 1 && score <= 3 ? ordinals[std::size_t(score - 1)] : "Game.NTh";
  return ToUpper(GetFormattedString("Game.Shot", GetFormattedString(ordinal, std::to_string(score))));
}

// These scores are kept in hundredths: 1234 is shown as "12.34".
std::string GetSkillChallengeScoreString(int score) { return ToText(float(score) / 100, "F2"); }
std::string GetSkillChallengePenaltyString(int penalty) {
  // The division drops the remainder, so both 200 and 250 give "+2".
  return penalty < 1 ? "" : "+" + std::to_string(penalty / 100);
}
std::string GetScoreString(GameType gameType, int score) {
  const bool isMeasured = gameType == GameType::SkillChallenge || gameType == GameType::Facebook;
  return isMeasured ? GetSkillChallengeScoreString(score) : std::to_string(score);
}

float ExperienceProgress() {
  const auto& player = PlayerLogic::CurrentPlayer();
  // Negative, to tell a missing player from one who has just reached the level.
  if (!player) return -1;
  const int needed = player->experienceRequiredNextLevel - player->experienceRequiredThisLevel;
  // Equal limits would lead to a division by zero. Otherwise, with limits of 1000 and 1500, an
  // experience of 1200 gives 0.4.
  if (needed == 0) return 0;
  return float(player->experience - player->experienceRequiredThisLevel) / float(needed);
}

static std::string DepthInPercent(const std::string& range) {
  return StringTable::GetFormattedString("Lie.Depth", range);
}
std::string FindDepthRange(int depth, int increment, int max) {
  // Integer division finds the start of the step: a depth of 17 with an increment of 5 gives 15,
  // and so "15-20". The increment must not be 0. The maximum applies to the start of the range,
  // not to its end.
  const int lower = depth / increment * increment;
  if (lower > max) return {};
  return DepthInPercent(std::to_string(lower) + "-" + std::to_string(lower + increment));
}

static std::string DepthText(const std::string& surfaceClass, float depth) {
  static constexpr std::array<std::string_view, 8> deep{"Rough",  "MediumRough", "HeavyRough", "Sand",
                                                        "Bunker", "ComplexSand", "Weeds",      "Fescue"};
  static constexpr std::array<std::string_view, 3> soft{"Mud", "Mulch", "Dirt"};
  // These surfaces have a fixed range, whatever the actual depth.
  if (std::ranges::find(soft, surfaceClass) != soft.end()) return DepthInPercent("15-20");
  if (std::ranges::find(deep, surfaceClass) == deep.end()) return {};
  const int rounded = int(std::lrint(depth));  // halves are rounded to even
  if (rounded <= 5) return DepthInPercent("2-5");
  // Steps are finer for shallow lies: 30 still gives "30-35", while 31 gives "30-40".
  return rounded <= 30 ? FindDepthRange(rounded, 5, 30) : FindDepthRange(rounded, 10, 100);
}

std::string LieName(const std::string& lieLabel) {
  const std::string key = "Lie." + lieLabel;
  // A label without a translation is shown as it is.
  return StringTable::HasStringKey(key) ? StringTable::GetString(key) : lieLabel;
}

std::string LieMessage() {
  const auto& game = ClientSession::Instance().activeGameSession;
  const auto player = game ? game->activePlayerGameSession : nullptr;
  if (!player || !player->shotParameters) return {};
  if (SurfaceDefRepository::All().empty()) {
    ErrorTrackingManager::LeaveBreadcrumb("PanelLogic - No SurfaceDefRepository instance");
  }
  const auto surface = SurfaceDefRepository::Find(player->shotParameters->startSurfaceId);
  if (!surface || surface->surfaceGameParams.lieLabel.empty()) return {};
  const std::string lie = ToUpper(LieName(surface->surfaceGameParams.lieLabel));
  const std::string depth =
      DepthText(surface->surfaceGameParams.surfaceClass, player->shotParameters->startSurfaceDepth);
  // Surfaces for which DepthText has no range show the name of the lie alone.
  return depth.empty() ? lie : lie + " | " + depth;
}

static std::string NameOfGreenSpeed(float speed) {
  // The two extremes are settled before the table is consulted, so a speed in the table can't
  // override them.
  if (speed <= 3.5F) return "UltraSlow";
  if (speed >= 50) return "InsanelyFast";
  std::map<float, std::string> names;  // if a speed has several names, the first one is used
  bool hasVerySlow = false;
  for (const auto& known : CourseDifficulties::Instance().greenSpeeds) {
    names.emplace(known.speed, known.id);
    hasVerySlow |= known.id == "VerySlow";
  }
  // Makes sure that "VerySlow" can be chosen even if the configuration lacks it. It also means
  // that the map has at least one entry, which the dereference of min_element below relies on.
  if (!hasVerySlow) names[5.6F] = "VerySlow";
  const auto isNearer = [speed](const auto& one, const auto& other) {
    return std::abs(one.first - speed) < std::abs(other.first - speed);
  };
  return std::ranges::min_element(names, isNearer)->second;  // of two equally near speeds, the slower one
}
std::string ConvertGreenSpeedToString(float speed, bool includeValueInString) {
  const std::string name = StringTable::GetExpandedString("greenSpeed" + NameOfGreenSpeed(speed));
  if (!includeValueInString) return name;
  // The value is shown with one decimal, so 9.96 appears as 10.0.
  return Format("{0} {1:F1}", {name, std::round(double(speed) * 100) / 100});
}

std::string GetTeeColor(const TeeDef& tee) {
  // Only the characters are checked, not the length. A colour given as a word, such as "Blue",
  // fails the check and is looked up by the tee's id instead.
  const bool isNumber = !tee.color.empty() && tee.color.find_first_not_of("#x0123456789abcdefABCDEF") == tee.color.npos;
  return isNumber ? tee.color : GetTeeColor(tee.id);
}
std::string GetTeeColor(std::string_view teeId) {
  if (const auto& game = ClientSession::Instance().activeGameSession) {
    for (const TeeNode& tee : game->teeNodes) {
      // A matching tee without a colour doesn't end the search, since a later one with the same id
      // may have it. If none has, the result is white.
      if (tee.id == teeId && !tee.color.empty()) return tee.color;
    }
  }
  return "0xffffffff";
}

}  // namespace PanelLogic
