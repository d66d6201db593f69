/*
 * Builds the messages that follow a shot: their texts, colors and types. Fixed banners come from
 * one table that is searched by `Banner`, while messages with names, counts or standings are put
 * together by functions of their own. A default `ShotMessage` stands for having nothing to say.
 * The last function differs from the rest: it reads the potential of the next shot from the game,
 * creates a row on screen for it and clears the potential, so calling it changes the game's state.
 */
#include "play/shot/messages/ShotMessageLogic.h"

#include <algorithm>
#include <cstdlib>

#include "core/strings/StringTable.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/game/TeamGameSession.h"
#include "net/records/NextShotPotential.h"
#include "play/shot/messages/ShotFeedbackEntry.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/rules/HitBallOutcome.h"
#include "state/game/session/PlayerGameSession.h"
#include "ui/look/ColorLogic.h"

namespace ShotMessageLogic {
namespace {
using enum ShotMessage::MessageType;
using Celebration = ShotMessage::Celebration;

constexpr Color green = Color::FromBytes(0, 165, 81), blue = Color::FromBytes(0, 126, 225);
constexpr Color paleRed = Color::FromBytes(219, 100, 100), dullRed = Color::FromBytes(174, 73, 73);
constexpr Color darkRed = Color::FromBytes(156, 24, 24), darkestRed = Color::FromBytes(103, 6, 0);
constexpr Color brown = Color::FromBytes(174, 118, 46), grey = ColorGenericNeutral;

// The table holds string keys rather than texts. They are looked up when a banner is created, so
// the table itself can be a compile-time constant. A row that names no celebration gets `None`.
struct BannerRow {
  Banner banner;
  std::string_view subKey, mainKey;
  ShotMessage::MessageType type;
  Color color;
  Celebration celebration = Celebration::None;
};
// Each banner needs a row of its own. The order of the rows is free, because `Create` searches for
// the banner instead of using its value as an index.
constexpr BannerRow bannerRows[] = {
    {Banner::InTheCup, "in The", "cup!", Good, blue},
    {Banner::LostBall, "", "shotResultLostBall", Bad, Color::FromBytes(220, 0, 0)},
    {Banner::ChipIn, "", "shotResultChip", SpecialGood, blue},
    {Banner::HitThePin, "", "shotResultPin", SpecialGood, green},
    {Banner::BeautifulShot, "beautiful", "Shot", Good, blue},
    {Banner::OnTheGreen, "onThe", "Game.Green", Good, green},
    {Banner::OnTheFairway, "onThe", "fairway", Good, green},
    {Banner::OnTheFringe, "onThe", "fringe", Bad, paleRed},
    {Banner::InTheRough, "in The", "rough", Bad, dullRed},
    {Banner::InTheDeepRough, "in The", "deep rough", Bad, darkestRed},
    {Banner::InTheSand, "in The", "sand", Bad, Color::FromBytes(170, 158, 110)},
    {Banner::InTheBunker, "in The", "bunker", Bad, brown},
    {Banner::InTheBrush, "in The", "brush", Bad, brown},
    {Banner::InTheFescue, "in The", "FESCUE", Bad, brown},  // its name is the same in every language
    {Banner::WaterHazard, "", "waterHazard", Bad, Color::FromBytes(18, 75, 119)},
    {Banner::ImmoveableObstruction, "immoveable", "obstruction", Bad, darkRed},
    {Banner::Unplayable, "", "unplayable", Bad, darkestRed},
    {Banner::OutOfBounds, "outOf", "bounds", Bad, darkestRed},
    {Banner::Ace, "", "shotResultAce", SpecialGood, green, Celebration::Ace},
    {Banner::HoleInOne, "", "shotResultHoleInOne", SpecialGood, green, Celebration::HoleInOne},
    {Banner::DoubleEagle, "double", "eagle", SpecialGood, blue, Celebration::DoubleEagle},
    {Banner::Eagle, "", "eagle", SpecialGood, blue, Celebration::Eagle},
    {Banner::Birdie, "", "birdie", SpecialGood, Color::FromBytes(0, 223, 225), Celebration::Birdie},
    {Banner::Par, "", "par", Neutral, grey},
    {Banner::Bogey, "", "bogey", Bad, paleRed},
    {Banner::DoubleBogey, "double", "bogey", Bad, dullRed},
    {Banner::TripleBogey, "triple", "bogey", Bad, darkRed},
    {Banner::QuadroupleBogey, "quadruple", "bogey", Bad, darkestRed},
    {Banner::MaxShotsReached, "", "maxShotsReached", Neutral, grey},
    {Banner::AllShotTaken, "", "allShotsTaken", Neutral, grey},
    {Banner::SkinsTie, "", "skinsTie", Neutral, grey},
    {Banner::SkinsCarried, "", "skinsCarried", Neutral, grey},
    {Banner::MatchPlayHalved, "", "holeHalved", Neutral, grey},
};
// `MatchPlayHalved` is the last enumerator and has the value 32, so 33 rows are expected. A banner
// added behind it has to take its place in this check.
static_assert(std::size(bannerRows) == std::size_t(Banner::MatchPlayHalved) + 1);

// An empty key gives an empty text without a lookup. One-line banners such as `Par` depend on this
// for their `subText`.
std::string TextOf(std::string_view key) { return key.empty() ? std::string() : StringTable::GetString(key); }
ShotMessage Plain(std::string text) { return CreateShotMessage("", std::move(text), Neutral, grey); }

// Only a tie is announced: a differential of 0 gives the message, while 2 or -2 gives an empty
// one.
ShotMessage TiedMatchMessage(int differential) {
  if (differential != 0) return {};
  return CreateShotMessage(TextOf("GameResult.FinalHole"), TextOf("MatchTied"), Neutral, grey);
}
}  // namespace

// No celebration is passed on here, so the message keeps the default of `ShotMessage`. A banner
// that is to be celebrated needs a row in `bannerRows`.
ShotMessage CreateShotMessage(std::string subText, std::string mainText, ShotMessage::MessageType type, Color color) {
  return {std::move(subText), std::move(mainText), type, color};
}

ShotMessage Create(Banner banner) {
  // The search must find a row, since its result is used directly. The size check below the table
  // is there for this reason.
  const BannerRow& row = *std::ranges::find(bannerRows, banner, &BannerRow::banner);
  return {TextOf(row.subKey), TextOf(row.mainKey), row.type, row.color, row.celebration};
}

ShotMessage Putt(std::string text) { return Plain(std::move(text)); }
ShotMessage SkinsWon(const std::string& username, int count) {
  // Only a count of 1 takes the singular; 0 and 2 both take the plural text.
  const char* key = count == 1 ? "skinsWon.Singular" : "skinsWon.Plural";
  return Plain(StringTable::GetFormattedString(key, username, std::to_string(count)));
}
ShotMessage MatchPlayWonHole(const std::string& name) {
  return Plain(StringTable::GetFormattedString("wonTheHole", name));
}

ShotMessage MatchPlayFinalHoleMessage() {
  return TiedMatchMessage(GameLogic::ActiveSession().matchPlayScoreDifferential);
}
ShotMessage AltShotFinalHoleMessage() {
  const auto team = GameLogic::Game().ActiveTeamSession();
  // Without a team session there is no standing to compare, so the message stays empty.
  return team ? TiedMatchMessage(team->altShotScoreDifferential) : ShotMessage();
}

ShotMessage DefaultFinalHoleMessage() {
  const auto local = GameLogic::LocalMultiplayerSession(), best = GameLogic::LowestScoredActiveRemoteSession();
  if (!local || !best) return {};
  const std::string finalHole = TextOf("GameResult.FinalHole");
  // The lower total wins, so a positive lead is good for the local player. With 72 for the best
  // rival and 70 for the local player, the lead is 2 and the key becomes
  // "GameResult.GameWin.plural". With 70 against 71 the lead is -1, the margin 1 and the key
  // "GameResult.GameLose".
  const int lead = best->totalScore - local->totalScore, margin = std::abs(lead);
  if (lead == 0) return CreateShotMessage(TextOf("GameResult.GameTie"), finalHole, Neutral, ColorLogic::FinalShotTie);

  std::string key = lead > 0 ? "GameResult.GameWin" : "GameResult.GameLose";
  if (margin != 1) key += ".plural";
  return CreateShotMessage(StringTable::GetFormattedString(key, std::to_string(margin)), finalHole,
                           lead > 0 ? Good : Bad, lead > 0 ? ColorLogic::FinalShotWin : ColorLogic::FinalShotLose);
}

struct FinalShot {
  NextShotPotential potential;
  const char* text;
  Color color;
};
// Potentials without a row here, `None` among them, show nothing.
constexpr FinalShot finalShots[] = {
    {NextShotPotential::PuttToWin, "ShotResult.PuttToWin", ColorLogic::FinalShotWin},
    {NextShotPotential::PuttToTie, "ShotResult.PuttTie", ColorLogic::FinalShotTie},
    {NextShotPotential::ChipToTie, "ShotResult.ChipTie", ColorLogic::FinalShotTie},
};

Ref<ShotFeedbackEntry> GetFinalShotMessage(ShotFeedbackEntry* entryTemplate, GameObject* parent) {
  if (!GameLogic::HasMultiplePlayers()) return nullptr;
  const auto* shot = std::ranges::find(finalShots, GameLogic::GetNextShotPotential(), &FinalShot::potential);
  if (shot == std::end(finalShots)) return nullptr;

  ShotMessage message;
  message.mainMessage = StringTable::GetString(shot->text);
  message.messageColor = shot->color;
  // The row is only created and filled here. The caller gets it back to run its `Show` and to wait
  // for it.
  const auto entry = Instantiate(entryTemplate, parent);
  entry->Init(message);
  // Clearing the potential is what limits the row to once per turn: a second call finds `None` and
  // returns null. The early returns above leave the potential as it was.
  GameLogic::Game().nextShotPotential = NextShotPotential::None;
  return entry;
}
}  // namespace ShotMessageLogic
