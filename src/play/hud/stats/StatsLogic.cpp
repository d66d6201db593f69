/*
 * Gives the scorecards access to the statistics of the local and the remote player, and decides
 * how a surface is coloured and named. The session functions return references into the game
 * state, so callers see current figures and copy nothing. Colour and label both come from one
 * table through LookOf, which has an answer for unlisted classes too.
 */
#include "play/hud/stats/StatsLogic.h"

#include <algorithm>
#include <ranges>

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/TextureWidget.h"
#include "multiplayer/end/MPEndGameResult.h"
#include "net/transport/ClientSession.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/PlayerLogic.h"

namespace StatsLogic {

int TotalScore() { return GameLogic::ActiveSession().totalScore; }

// Looks the session up by the current user's id, whereas TotalScore reads the active session.
const PlayerGameSession& LocalPlayerStats() {
  return GameLogic::PlayerGameSessionForPlayer(PlayerLogic::CurrentPlayer()->userId);
}

const PlayerGameSession& RemotePlayerStats() { return GameLogic::RemoteMultiplayerSessionFor2GameMatch(); }

const SwingMeterStats& GetSwingMeterStats() {
  const PlayerGameSession& local = LocalPlayerStats();
  // The two game types keep separate swing records, so the wrong branch would show the counts of
  // the other one.
  return GameLogic::IsSkillChallenge() ? local.skillChallengeStats.swingMeterStats
                                       : local.strokePlayStats.swingMeterStats;
}

bool HasAnyPlayerForfeitted() {
  const auto& last = ClientSession::Instance().multiplayerGameResults;
  // Without stored results the answer is false. Only the first two results are examined, and a
  // score of "NE" marks the forfeit; a shorter list is fine.
  return last && std::ranges::any_of(last->gameEndResult.results | std::views::take(2),
                                     [](const auto& result) { return result.score == "NE"; });
}

namespace {
struct LieLook {
  std::string_view surfaceClass;
  Color color;
  const char* key = nullptr;  // null: the class itself is the label
};
constexpr Color darkGrey = Color::FromBytes(45, 45, 45);
// The class must match exactly, including upper and lower case. Entries without a key, such as
// "Mulch", are labelled with the class name itself.
constexpr LieLook lieLooks[] = {
    {"Tee", Color::FromBytes(0, 100, 0), "teebox"},
    {"Sand", Color::FromBytes(180, 160, 8), "Lie.Sand"},
    {"Cup", Color::FromBytes(218, 165, 128), "scoreCardCup"},
    {"Bunker", {0.71F, 0.58F, 0.05F}},
    {"OB", {0.5F, 0.5F, 0.5F}, "Lie.Out of bounds"},
    {"Green", colors::White, "Lie.Green"},
    {"Fairway", colors::Black, "Lie.Fairway"},
    {"Water", {0, 0, 1}, "Lie.Water"},
    {"Mulch", Color::FromBytes(140, 90, 20)},
    {"Rough", darkGrey, "ltrough"},
    {"MediumRough", darkGrey, "rough"},
    {"HeavyRough", darkGrey, "Lie.Deep rough"},
    {"Fescue", darkGrey, "Lie.Fescue"},
    {"Weeds", darkGrey, "Lie.Brush"},
    {"Fringe", darkGrey, "Lie.Fringe"},
    {"Cement", darkGrey, "Lie.Path"},
    {"Rock", darkGrey, "Lie.Rock"},
};

// An unlisted class, say "Gravel", becomes dark grey with its own name as the label. That result
// only refers to the caller's characters, so it mustn't outlive them.
LieLook LookOf(std::string_view surfaceClass) {
  const LieLook* found = std::ranges::find(lieLooks, surfaceClass, &LieLook::surfaceClass);
  return found == std::end(lieLooks) ? LieLook{surfaceClass, darkGrey} : *found;
}
}  // namespace

Color LieColor(std::string_view surfaceClass) { return LookOf(surfaceClass).color; }

std::string LieLabel(std::string_view surfaceClass) {
  const char* key = LookOf(surfaceClass).key;
  // The fallback makes a copy, so the returned label doesn't depend on the argument's lifetime.
  return key ? StringTable::GetExpandedString(key) : std::string(surfaceClass);
}

void LoadFlag(Object* owner, const Player& player, TextureWidget* flag) {
  // The image is named after the player's region: a region "XY" asks for "XY.png".
  ImageLoader::Load(owner, MediaProvider::GetCountryFlagUrl(player.region + ".png"), flag, ImageLoader::SetActive);
}

}  // namespace StatsLogic
