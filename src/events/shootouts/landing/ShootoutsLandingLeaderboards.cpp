/*
 * Fills the ranking list with the selected round's leaderboard. UpdateComponent copies the loaded
 * data into `shown`, turns each result into a Standing and passes the standings on together with
 * the cut line. The list gets each row's finishing touches through the `onFill` hook: FillRow ties
 * the row to its player and to the click listener, then ColorRow applies the theme. ColorRow looks
 * the player up in `shown`, so `shown` has to be replaced before the list is shown.
 */
#include "events/shootouts/landing/ShootoutsLandingLeaderboards.h"

#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "events/shootouts/flow/ShootoutsComponentVisitor.h"
#include "events/shootouts/theme/ShootoutsThemeManager.h"
#include "net/transport/ClientSession.h"
#include "play/texts/PanelLogicPlay.h"

using State = ShootoutsLandingState;

void ShootoutsLandingLeaderboards::Created() {
  leaderboard->onFill = [this](RankingRow& row, const Standing& standing) { FillRow(row, standing); };
}

// A player without a completed hole gets "-" for both scores, because a 0 would read as a real
// result.
static Standing StandingOf(const ShootoutLeaderboardData::Result& result, const State::RankMovement& movement) {
  const bool hasPlayed = result.holesCompleted > 0;
  Standing standing{.id = result.userId,
                    .place = ToText(result.ranking),
                    .name = result.userName,
                    .score = hasPlayed ? ToText(result.totalScore) : "-",
                    .columns = {ToText(result.holesCompleted),
                                hasPlayed ? PanelLogic::ConvertOverUnderScore(result.totalParScore) : "-"},
                    .isOwn = result.userId == ClientSession::Instance().userId};
  // A negative difference is a climb. With Difference() at -3, `gained` is 3, the mark is 0 and
  // place "5" becomes "5(+3)". With 2, `gained` is -2, the mark is 1 and the text is "(-2)", whose
  // minus sign comes from the number itself.
  if (standing.isOwn && movement.displayArrow && movement.Difference() != 0) {
    const std::int32_t gained = -movement.Difference();
    standing.mark = gained > 0 ? 0 : 1;
    standing.place += Format(gained > 0 ? "(+{0})" : "({0})", {gained});
  }
  return standing;
}

void ShootoutsLandingLeaderboards::UpdateComponent(ShootoutsComponentVisitor& visitor, const State& state) {
  const bool isShown = state.mode == State::ModeType::Leadeboard && state.IsPlayingOrPlayedRound(visitor);
  gameObject->SetActive(isShown);
  // Hidden pages stop here, and so does an update that has already failed, since its state can't
  // be relied on.
  if (!isShown || visitor.failed) return;

  const auto* loaded = state.shootoutsNavSession->FindLeaderboard(state.roundNumber);
  // Without a loaded leaderboard this becomes empty, so that no rows of a previously selected
  // round remain.
  shown = loaded ? *loaded : ShootoutLeaderboardData();
  std::vector<Standing> standings;
  for (const auto& result : shown.results) standings.push_back(StandingOf(result, state.rankMovement));
  std::vector<RankingLine> cutLine;
  if (!state.IsLastRound() && shown.cutoffRank > 0) {
    const std::string rank = ToText(shown.cutoffRank);
    const auto isThrough = [&](const auto& result) { return result.ranking <= shown.cutoffRank; };
    // Rankings 1, 2, 3, 3, 5 with a cutoff of 3 give 4, so the line's position is 4 while its text
    // still names rank 3. The count matches a row position only if the results are ordered by
    // ranking; nothing here sorts them.
    const auto through = std::ranges::count_if(shown.results, isThrough);  // including ties
    cutLine = {{int(through), StringTable::GetExpandedString("Shootouts.CutLineRank:", {{"Rank", rank}}), {}}};
  }
  // Has to come before Show, which takes the standings by move.
  empty->SetActive(standings.empty());
  leaderboard->Show(std::move(standings), std::move(cutLine));
  leaderboard->ScrollToOwn();
}

// ---- Rows
void ShootoutsLandingLeaderboards::FillRow(RankingRow& row, const Standing& standing) {
  GameObject* object = row.button->gameObject;
  PartOf<ShootoutsLandingLeaderboardUserEntry>(object)->userId = standing.id;
  PartOf<ShootoutsButton>(object)->SetArchetype(ShootoutsButton::ArchetypeType::LandingLeaderboardUser);
  // Null until ListenWith has been called.
  if (clicks) clicks->Attach(object);
  ColorRow(row, standing);
}
// If the theme has no colour, or pure white, the template's colour stays.
void ShootoutsLandingLeaderboards::ColorRow(const RankingRow& row, const Standing& standing) const {
  const auto color = [](const char* key) {
    const auto given = ShootoutsThemeManager::GetDynamicColor(key);
    return given == colors::White ? std::nullopt : given;
  };
  if (const auto text = color(standing.isOwn ? "Leaderboard_Text_Self" : "Leaderboard_Text")) {
    for (Label* label : row.gameObject->FindAllInChildren<Label>(GameObject::Search::All)) label->SetColor(*text);
  }
  // Stripes follow the position in the data, not the ranking, so tied players still alternate:
  // index 0 is light, index 1 is dark.
  const auto place = std::ranges::find(shown.results, standing.id, &ShootoutLeaderboardData::Result::userId);
  const bool isEven = (place - shown.results.begin()) % 2 == 0;
  const auto background = color(isEven ? "LeaderboardEntry_Light" : "LeaderboardEntry_Dark");
  auto* stripe = row.gameObject->FindByName("Stripe");
  // The player's own row keeps the template's stripe, which sets it apart.
  if (background && stripe && !standing.isOwn) stripe->Find<Widget>()->SetColor(*background);
}
