/*
 * Builds the card of a team game: the teams at the left, a column for each hole, then the results.
 * The order of teamGameSessions is the index that ties everything together, since sides, texts and
 * rows are all read by it. One GameModeScores is carried through the holes and then asked for the
 * results, so the results have to come last. Within a column, each team adds its tee distances
 * first and its score box after them.
 */
#include "multiplayer/scorecard/GameModeTeamScorecardEntry.h"

#include "multiplayer/game/GameModeTeamLogic.h"
#include "play/world/HoleSession.h"
#include "play/world/course/CourseLogic.h"
#include "services/ErrorTrackingManager.h"
#include "state/game/GameLogic.h"
#include "state/game/GameSession.h"
#include "ui/look/ColorLogic.h"
#include "ui/tweens/PlayTweenHelper.h"

static Color TintOf(const std::string& teamId) {
  return teamId == TeamGameSession::GREEN_ID ? ColorLogic::ScorecardTeamGreenDark : ColorLogic::ScorecardTeamGoldDark;
}

void ScorecardTeamInfoEntry::Init(const TeamGameSession& team) {
  // The two entries below read ids 0 and 1. With any other number of teammates a breadcrumb is
  // left and the row stays unfilled, instead of reading past the end.
  if (team.teammateUserIds.size() != 2) {
    return ErrorTrackingManager::LeaveBreadcrumb("Invalid team game session;");
  }
  player1Entry->Init(GameLogic::GetMultplayerByUserId(team.teammateUserIds[0]));
  player2Entry->Init(GameLogic::GetMultplayerByUserId(team.teammateUserIds[1]));
  teamBar->SetColor(TintOf(team.teamId));
  teamLabel->SetText(GameModeTeamLogic::TeamIdString(team.teamId));
}

void GameModeTeamScorecardEntry::Init() {
  Clear();
  std::vector<GameModeScores::Side> sides;
  const auto& teams = GameLogic::Game().teamGameSessions;
  for (const auto& team : teams) {
    // Each team has a heading cell above it, which matches the heading repeated for each team in
    // the hole columns.
    Add(holeTitleTemplate, leftInfoLocator);
    PartOf<ScorecardTeamInfoEntry>(Add(playerInfoTemplate, leftInfoLocator))->Init(*team);
    sides.push_back({.holes = &team->holeSessions, .isOut = team->isDQ || team->isForfeited});
  }
  GameModeScores scores(GameLogic::Game().gameType, std::move(sides));
  AddHoles(scores);

  auto* const results = PartOf<AltShotResultColumn>(Add(resultEntryTemplate, rightResultsLocator));
  // The par is complete only now, because AddHole adds to the sums while the columns are built.
  AddResults(*results, "", total.par);
  const auto texts = scores.Results();
  for (std::size_t i = 0; i < teams.size(); ++i) results->AddScoreBox(texts[i], {.teamId = teams[i]->teamId});
  StartRoutine(Reposition());
}

void GameModeTeamScorecardEntry::AddHoles(GameModeScores& scores) {
  const GameSession& game = GameLogic::Game();
  for (std::size_t hole = 0; hole < game.holeSessions.size(); ++hole) {
    auto& column = *PartOf<AltShotScoreEntry>(Add(scoreEntryTemplate, centerScoreLocator));
    AddHole(column, int(hole) + 1);
    // An unfinished hole keeps its heading and par, but it must not reach the scores, which take
    // completed holes only.
    if (!game.holeSessions[hole]->isComplete) continue;
    const auto texts = scores.TakeHole(hole);
    for (std::size_t i = 0; i < texts.size(); ++i) {
      // AddHole has already given the column a heading for the first team, so only the teams after
      // it need a copy.
      if (i > 0) column.DuplicateColumnTitle();
      AddTeam(column, *game.teamGameSessions[i], hole, texts[i]);
    }
  }
}

// Partners take turns at the tee.
void GameModeTeamScorecardEntry::AddTeam(AltShotScoreEntry& column, const TeamGameSession& team, std::size_t hole,
                                         const std::string& score) {
  const GameSession& game = GameLogic::Game();
  for (std::size_t i = 0; i < team.teammateUserIds.size(); ++i) {
    const auto tee = std::ranges::find(game.teeCodes, team.teammateUserIds[i], &TeeCode::userId);
    // The hole is counted from 0: the first teammate tees off at index 0, the second at 1 and the
    // first again at 2. The other partner, or one without a tee code, gets distance 0, which is
    // shown as a dash.
    const bool teesOff = i == hole % 2 && tee != game.teeCodes.end();
    const HoleSession& session = *game.holeSessions[hole];
    column.AddTeeDistance(teesOff ? CourseLogic::GetScorecardDistance(session, tee->code, session.pinId) : 0);
  }
  column.AddScoreBox(score, {.teamId = team.teamId});
}

void AltShotScoreEntry::AddTeeDistance(int distance) {
  AddEntry(teeDistanceTemplate)->Find<Label>()->SetText(distance < 1 ? "-" : ToText(distance, "N0"));
}

void AltShotScoreEntry::AddScoreBox(const std::string& score, const ScoreTracker& tracker) {
  const GameObject* box = AddEntry(teamBoxTemplate);
  box->FindInChildren<Label>()->SetText(score);
  box->FindInChildren<Sprite>()->SetColor(TintOf(tracker.teamId));
}

void AltShotScoreEntry::DuplicateColumnTitle() {
  AddEntry(columnTitleLabel->gameObject)->Find<Label>()->SetText(columnTitleLabel->Text());
}

void AltShotResultColumn::AddScoreBox(const std::string& score, const ScoreTracker& tracker) {
  PartOf<AltShotResultEntry>(AddEntry(resultBoxTemplate))->Init(score, tracker.teamId);
}

void AltShotResultEntry::Init(const std::string& score, const std::string& teamId) {
  scoreLabel->SetText(score);
  teamLabel->SetText(GameModeTeamLogic::TeamIdString(teamId));
  const bool isGreen = teamId == TeamGameSession::GREEN_ID;
  PlayTweenHelper::PlayTweenGroup(playTween, isGreen ? greenTweenGroup : goldTweenGroup, false);
}
