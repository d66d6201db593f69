/*
 * Builds the table of a scorecard: players and tees on the left, one column per hole in a strip
 * that scrolls, and a subtotal and results on the right. Init removes the old table and adds the
 * holes first, which gathers pars and distances in out, in and total and passes completed holes to
 * scores. The right columns are then filled from these. Later, Update exchanges the subtotal as
 * the strip is scrolled, and SetFooterDisplay switches the second line of the columns.
 */
#include "multiplayer/scorecard/GameModeScorecardEntry.h"

#include <algorithm>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/object/Waits.h"
#include "engine/ui/UiPanel.h"
#include "engine/ui/templates/Template.h"
#include "multiplayer/scorecard/SkinsScoreEntries.h"
#include "play/hud/HUDFigures.h"
#include "play/world/HoleDef.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

// The row above the players, with buttons that choose the second line of each column.
class ScorecardTitleEntry final : public TemplateParts {
  PartList<ScorecardComponent> controls{this, "controls", Optional};
};

// Hole 9 belongs to the front and hole 10 to the back. On a back course, numbers 1 to 9 belong to
// the back as well.
static bool IsOfBackNine(int number) { return number > 9 || GameLogic::IsBackCourse(); }

// If true, the strip opens at its end, with the subtotal of the back nine.
static bool OnBack9() {
  const GameSession& game = GameLogic::Game();
  return game.holeSessions.size() >= 10 && game.currentHoleIndex > 9;
}

void GameModeScorecardEntry::InitAllPlayers() {
  playerSessions.clear();
  // Plain pointers to sessions that the game owns, so they are valid only as long as the game
  // keeps these sessions.
  for (const auto& session : GameLogic::Game().playerGameSessions) playerSessions.push_back(session.get());
  Init();
}

void GameModeScorecardEntry::InitOnePlayer(const std::string& userId) {
  playerSessions = {&GameLogic::PlayerGameSessionForPlayer(userId)};
  Init();
}

void GameModeScorecardEntry::Init() {
  Clear();
  PartOf<ScorecardTitleEntry>(Add(holeTitleTemplate, leftInfoLocator));
  AddTees();
  // In the order of playerSessions, as are the rows on the left. AddHoles relies on it when it
  // matches the text at an index with the session at the same index.
  std::vector<GameModeScores::Side> sides;
  for (const PlayerGameSession* session : playerSessions) {
    AddPlayer(Add(playerInfoTemplate, leftInfoLocator), *session->player);
    sides.push_back({&session->holeSessions, session->totalSkinsWon, session->isDQ || session->isForfeited});
  }
  // Has to exist before AddHoles, which passes it the completed holes.
  scores.emplace(GameLogic::Game().gameType, std::move(sides));
  AddHoles();

  subTotalEntry = PartOf<ScorecardScoreEntry>(Add(resultEntryTemplate, rightResultsLocator));
  // Listed with the hole columns, so that SetFooterDisplay reaches the subtotal too.
  scoreEntries.push_back(subTotalEntry);
  // Only after AddHoles are the sums complete. A back course has no front nine, so it starts with
  // the back.
  FillSubtotal(OnBack9() || GameLogic::IsBackCourse());
  auto* const results = PartOf<ScorecardScoreEntry>(Add(resultEntryTemplate, rightResultsLocator));
  AddResults(*results, StringTable::GetString("Results"), total.par);
  Fill(*results, total, scores->Results());
  StartRoutine(Reposition());
}

void GameModeScorecardEntry::Clear() {
  // Everything made by Add is in this list, so this removes the whole table. The other lists only
  // point to parts of these objects and just need to be emptied.
  for (const auto& entry : std::exchange(allEntries, {})) entry->Destroy();
  scoreEntries.clear();
  playerInfoEntries.clear();
  teeCodes.clear();
  subTotalEntry = nullptr;
  out = in = total = {};
}

GameObject* GameModeScorecardEntry::Add(const Ref<GameObject>& part, GameObject* parent) {
  return allEntries.emplace_back(Instantiate(part, parent));
}

void GameModeScorecardEntry::AddPlayer(GameObject* row, const Player& player) {
  playerInfoEntries.push_back(PartOf<ScorecardPlayerInfoEntry>(row));
  playerInfoEntries.back()->Init(player);
}

// Players on the same tee share its row.
void GameModeScorecardEntry::AddTees() {
  for (const PlayerGameSession* session : playerSessions) {
    const auto& tees = GameLogic::Game().teeCodes;
    const auto tee = std::ranges::find(tees, session->player->userId, &TeeCode::userId);
    // A player for whom the game lists no tee is skipped as well.
    if (tee == tees.end() || std::ranges::count(teeCodes, tee->code) > 0) continue;
    // The order of this list is that of the rows. Each column adds its distances in the same
    // order, which keeps them in line.
    teeCodes.push_back(tee->code);
    PartOf<ScorecardTeeEntry>(Add(Ref(teeRowTemplate->gameObject), leftInfoLocator))->Init(*tee);
  }
}

// ---- Holes

ScorecardScoreEntry* GameModeScorecardEntry::ColumnOn(GameObject* column) const {
  if (GameLogic::IsSkins()) return PartOf<ScorecardSkinsScoreEntry>(column);
  if (GameLogic::IsMatchPlay()) return PartOf<ScorecardScoreEntry>(column);
  // A stroke play table for one player, as made by InitOnePlayer, has columns of its own.
  if (playerSessions.size() == 1) return PartOf<ScorecardStrokePlaySummaryEntry>(column);
  return PartOf<ScorecardStrokePlayScoreEntry>(column);
}

void GameModeScorecardEntry::AddHole(ScorecardScoreEntry& column, int number) {
  // Numbers start at 1 and the list at 0, so hole 10 is found at index 9.
  const HoleSession& hole = *GameLogic::Game().holeSessions.at(std::size_t(number) - 1);
  // A hole without a definition adds 0 to the sums, and its handicap stays blank.
  const int par = hole.holeDef ? hole.holeDef->holeData.par : 0;
  // Each par is added to the total and to one half: par 4 on hole 3 and par 5 on hole 12 of a full
  // course give 4 out, 5 in and 9 in total.
  total.par += par;
  (IsOfBackNine(number) ? in : out).par += par;
  column.gameObject->name = Format("Hole {0}", {number});
  column.Init(ToText(HUDFigures::HoleNumberOnCard(number)), ToText(par),
              hole.holeDef ? ToText(hole.holeDef->holeData.handicap) : "");
  scoreEntries.push_back(&column);
}

void GameModeScorecardEntry::AddHoles() {
  int number = 0;
  for (const auto& hole : GameLogic::Game().holeSessions) {
    ScorecardScoreEntry& column = *ColumnOn(Add(scoreEntryTemplate, centerScoreLocator));
    AddHole(column, ++number);
    for (const std::string& tee : teeCodes) {
      const int distance = CourseLogic::GetScorecardDistance(*hole, tee, hole->pinId);
      total.distances[tee] += distance;
      (IsOfBackNine(number) ? in : out).distances[tee] += distance;
      column.AddTeeDistance(distance);
    }
    // An open hole keeps its column with par and distances, but gets no score boxes and isn't
    // passed to scores.
    if (!hole->isComplete) continue;
    const std::size_t index = std::size_t(number) - 1;
    const auto texts = scores->TakeHole(index);
    for (std::size_t i = 0; i < texts.size(); ++i) {
      column.AddScoreBox(texts[i], {.currentPar = hole->holeDef ? hole->holeDef->holeData.par : 0,
                                    .currentHoleSession = &playerSessions[i]->holeSessions.at(index)});
    }
  }
}

// ---- Sums

void GameModeScorecardEntry::AddResults(ScorecardScoreEntry& column, const std::string& title, int par) {
  column.gameObject->name = "Results";
  // A sum has no handicap, so the last text is empty.
  column.Init(title, ToText(par), "");
  scoreEntries.push_back(&column);
}

void GameModeScorecardEntry::Fill(ScorecardScoreEntry& column, const Sums& sums, const GameModeScores::Texts& texts) {
  for (const std::string& tee : teeCodes) {
    const auto distance = sums.distances.find(tee);
    // A half without holes has no distances, such as the back in a game of the front nine. A 0 is
    // added for it, so that each tee still has its line.
    column.AddTeeDistance(distance == sums.distances.end() ? 0 : distance->second);
  }
  for (const std::string& text : texts) column.AddScoreBox(text, {});
}

void GameModeScorecardEntry::FillSubtotal(bool showsIn) {
  subTotalDisplayingIn = showsIn;
  const Sums& sums = showsIn ? in : out;
  // The same column serves both halves, so the texts of the other half have to go first.
  subTotalEntry->Clear();
  subTotalEntry->Init(StringTable::GetString(showsIn ? "IN" : "OUT"), ToText(sums.par), "");
  // The column has just been set up again and must follow the choice between par and handicap that
  // the others already show.
  subTotalEntry->SetTo(display);
  Fill(*subTotalEntry, sums, showsIn ? scores->In() : scores->Out());
}

// After scrolling, the subtotal is that of the nine holes that are mostly visible.
void GameModeScorecardEntry::Update() {
  // Does nothing before Init has made a subtotal. While the strip is dragged or still gliding, the
  // subtotal stays, so it changes only when the strip has come to rest.
  if (!subTotalEntry || scoresScrollView->IsDragging() || scoresScrollView->Momentum() != Vector3(0)) return;
  const UiPanel& strip = *scoresScrollView->Panel();
  const float moved = strip.ClipOffset().x, half = strip.FinalClipRegion().z / 2;
  const bool showsIn = moved > half || GameLogic::IsBackCourse();
  // If half the view is 300, an offset of 350 shows the back and 250 the front. At exactly 300 the
  // subtotal stays as it is. It is filled again only when the half changes, not in each frame.
  if (moved != half && showsIn != subTotalDisplayingIn) FillSubtotal(showsIn);
}

Routine GameModeScorecardEntry::Reposition() {
  // Lets a frame pass after the columns were added, before the strip is measured and moved.
  co_await NextFrame();
  if (!OnBack9()) co_return;
  scoresScrollView->Panel()->Refresh();  // so that the end of the strip is known
  scoresScrollView->SetDragAmount(1, 1);
}

void GameModeScorecardEntry::EnableExpandButton() {
  // Reaches only the rows that exist now. Another Init makes new ones, for which this has to be
  // called again.
  for (ScorecardPlayerInfoEntry* player : playerInfoEntries) player->EnableExpand();
}

void GameModeScorecardEntry::SetFooterDisplay(ScorecardScoreEntry::Display to) {
  // Kept for FillSubtotal, which applies it whenever it sets up the subtotal again.
  display = to;
  for (ScorecardScoreEntry* column : scoreEntries) column->SetTo(display);
}
