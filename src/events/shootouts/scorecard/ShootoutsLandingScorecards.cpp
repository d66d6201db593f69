/*
 * Shows the scorecard of the selected round. UpdateComponent finds the player's result for that
 * round and works out how many holes are played and how many are left; ShowCard passes these
 * counts to two rows of nine and the scores to the summary. Both rows read the same list of
 * scores, starting at index 0 and 9, and a row without holes is hidden. A score of 0 stands for a
 * hole not yet played.
 */
#include "events/shootouts/scorecard/ShootoutsLandingScorecards.h"

#include <numeric>

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/ui/templates/Template.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"

using Score = ShootoutPlayerResults::Score;
using Scores = std::vector<Score>;

// Adds up one field over the scores before index `end`, which may lie past the list: with 12
// scores, an `end` of 18 sums all 12.
static std::int32_t SumOf(const Scores& scores, std::size_t end, std::int32_t Score::* member) {
  const auto last = scores.begin() + std::ptrdiff_t(std::min(end, scores.size()));
  return std::accumulate(scores.begin(), last, 0,
                         [&](std::int32_t sum, const Score& score) { return sum + score.*member; });
}

// ---- A hole
void ShootoutsLandingScorecardHoleEntry::Init(std::int32_t holeNumber, const Score* score) {
  holeNumberLabel->SetText(ToText(holeNumber));
  parLabel->SetText(score ? ToText(score->par) : "");
  scoreComponent->gameObject->SetActive(score);
  // The symbol is picked from -2 to 2, so 4 over par is drawn like 2 over. The number itself isn't
  // limited.
  if (score) scoreComponent->Show(ToText(score->score), SymbolOf(std::clamp(score->parScore, -2, 2), 0));
}

// ---- Nine holes
void ShootoutsLandingScorecardRow::Show(const Scores& scores, std::int32_t holesPlayed, std::int32_t holesToPlay,
                                        std::int32_t first) {
  // With 12 holes in all, the first row covers indexes 0 to 8 and the second 9 to 11; with 9 holes
  // the second row is empty and hidden.
  const std::int32_t end = std::min(holesPlayed + holesToPlay, first + length);
  gameObject->SetActive(first < end);
  // Done for a hidden row too, so no holes of an earlier update stay behind.
  for (const auto& old : rowHoles->Children()) old->Destroy();
  for (std::int32_t hole = first; hole < end; ++hole) {
    const Score* score = std::size_t(hole) < scores.size() ? &scores[std::size_t(hole)] : nullptr;
    // A missing score and a score of 0 both become null, which leaves just the hole's number.
    Instantiate(holeEntryTemplate, rowHoles)->Init(hole + 1, score && score->score != 0 ? score : nullptr);
  }
  if (first < end) ShowSummary(scores, holesPlayed, holesToPlay, first + length);
}
void ShootoutsLandingScorecardRow::ShowSummary(const Scores& scores, std::int32_t holesPlayed, std::int32_t holesToPlay,
                                               std::int32_t end) {
  // Counts from the first hole of the round, not of the row: with 10 of 12 holes played, the first
  // row shows 9/9 and the second 10/12.
  const std::int32_t holes = std::min(holesPlayed + holesToPlay, end);
  holesSummaryLabel->SetText(Format("{0}/{1}", {std::min(holesPlayed, holes), holes}));
  parSummaryLabel->SetText(ToText(SumOf(scores, std::size_t(end), &Score::par)));
  scoreSummaryLabel->SetText(ToText(SumOf(scores, std::size_t(end), &Score::score)));
}

// ---- The card
void ShootoutsLandingScorecards::UpdateComponent(ShootoutsComponentVisitor& visitor,
                                                 const ShootoutsLandingState& state) {
  const auto* round = state.GetRound(visitor);
  const bool isShown =
      state.mode == ShootoutsLandingState::ModeType::Scorecard && state.IsPlayingOrPlayedRound(visitor);
  gameObject->SetActive(isShown);
  // The visitor is checked before `round` is used below, as the lookup can fail.
  if (!isShown || visitor.failed) return;

  const auto& [player, results] = state.shootoutsNavSession->model->activeShootoutData->shootoutPlayerResults;
  const bool isCurrent = state.roundNumber == player.roundNumber;
  // Searched from the back, so the last entry counts if a round number occurs more than once.
  const auto result = std::find_if(results.rbegin(), results.rend(),
                                   [&](const auto& one) { return one.roundNumber == state.roundNumber; });
  if (result != results.rend()) {
    const auto played =
        std::int32_t(std::ranges::count_if(result->scores, [](const Score& one) { return one.score > 0; }));
    // During a game, `holesPlayedCount` doesn't include the holes that already have scores.
    const std::int32_t holes = isCurrent ? player.holesPlayedCount + player.holesToPlayCount : round->holeCount;
    // If the player had 0 holes played and 9 to play, and 4 have scores by now, `holes` is 9 and 5
    // are left.
    ShowCard(*result, played, holes - played);
  } else if (isCurrent) {
    visitor.Fail(ShootoutsComponentVisitor::FailId::InvalidShootoutUserData,
                 "No round results for round " + ToText(player.roundNumber));
  } else {
    // Another round without a result isn't an error: both rows are hidden and the summary shows
    // its text for no score.
    ShowCard({}, 0, 0);
  }
}
void ShootoutsLandingScorecards::ShowCard(const ShootoutPlayerResults::Result& result, std::int32_t holesPlayed,
                                          std::int32_t holesToPlay) {
  firstTable->Show(result.scores, holesPlayed, holesToPlay, 0);
  secondTable->Show(result.scores, holesPlayed, holesToPlay, ShootoutsLandingScorecardRow::length);
  ShowSummary(result.scores);
}
void ShootoutsLandingScorecards::ShowSummary(const Scores& scores) {
  const std::string key = "Shootouts.ShootoutsLandingPanel.ScoreSummary";
  Scores played = scores;
  // Holes without a score are dropped first, or their par would count against the strokes. Scores
  // 5, 4, 0 on pars 4, 4, 3 give 9 strokes against 8, so +1 after 2 holes.
  std::erase_if(played, [](const Score& score) { return score.score <= 0; });
  if (played.empty()) return summaryLabel->SetText(StringTable::GetString(key + ".NoScore"));
  const std::int32_t strokes = SumOf(played, played.size(), &Score::score);
  const std::int32_t overPar = strokes - SumOf(played, played.size(), &Score::par);
  // A negative number brings its own sign, but the plus has to be added.
  const std::string plusMinus =
      overPar == 0 ? StringTable::GetExpandedString("Generic.Even") + " " : (overPar > 0 ? "+" : "") + ToText(overPar);
  summaryLabel->SetText(
      StringTable::GetExpandedString(key, {{"PlusMinus", plusMinus}, {"NumHoles", ToText(played.size())}}));
}
