/*
 * Draws a BoardContent: leaders as separate rows above, the other players in a RankingList below.
 * Show can be called again with new content, since it removes the old leader rows first. Presses
 * on leaders and on list rows both end in Select, which stores the user id and raises a click on
 * the board's own object.
 */
#include "tournaments/boards/TournamentBoard.h"

#include "core/strings/StringTable.h"
#include "data/MediaProvider.h"
#include "data/images/ImageLoader.h"
#include "engine/ui/TextureWidget.h"
#include "engine/ui/templates/Template.h"
#include "engine/ui/touch/PointerEvents.h"
#include "ui/widgets/RankingList.h"

// Defined here because the header only declares RankingList, whose full type is known in this
// file.
TournamentBoard::TournamentBoard() = default;

namespace {
// Gives access to the flag of a row; layouts without one leave it null.
class FlagOfRow final : public TemplateParts {
 public:
  Part<TextureWidget> flag{this, "flag", Optional};
};
}  // namespace

void ShowFlag(RankingRow& row, const Standing& standing) {
  auto* part = PartOf<FlagOfRow>(row.gameObject);
  if (!part->flag) return;
  // Hidden without a country, and the return below keeps an address from being built out of an
  // empty code.
  part->flag->gameObject->SetActive(!standing.country.empty());
  if (standing.country.empty()) return;
  ImageLoader::Load(part, MediaProvider::GetCountryFlagUrl(standing.country + ".png"), part->flag);
}

void TournamentBoard::ScrollToOwn() { ranking->ScrollToOwn(); }

void TournamentBoard::Created() {
  ranking->onFill = ShowFlag;
  ranking->onSelect.Add(this, &TournamentBoard::Select);
}

void TournamentBoard::Show(const BoardContent& content) {
  for (const auto& old : leaderLocator->Children()) old->Destroy();
  for (const Standing& leader : content.leaders) AddLeader(leader);
  // With two round columns, the labels 0 and 1 are visible and the rest are hidden.
  for (std::size_t i = 0; i < headerRoundsLabels.size(); ++i) {
    headerRoundsLabels[i]->gameObject->SetActive(int(i) < content.roundColumns);
  }
  // Round columns take precedence: a board that has them is headed as a total even if its scores
  // are distances.
  totalHeaderLabel->SetText(StringTable::GetExpandedString(content.roundColumns ? "Generic.Total"
                                                           : content.isInFeet   ? "unit.FT.longName"
                                                                                : "Generic.score"));
  ranking->Show(content.standings, content.lines);
  // The player's own row goes to -1, above the list, or to the index after the last row, which is
  // 20 for 20 standings.
  if (content.own) ranking->SetOwn(*content.own, content.isOwnAbove ? -1 : int(content.standings.size()));
  noPlayers->SetActive(content.leaders.empty() && content.standings.empty());
}

void TournamentBoard::AddLeader(const Standing& standing) {
  const auto row = Instantiate(leaderPrefab, leaderLocator);
  row->Show(standing);
  ShowFlag(*row, standing);
  row->button->SetEnabled(!standing.id.empty());
  // The standing is captured by value, because the content passed to Show may be gone when the row
  // is pressed.
  row->button->onClick.Add(this, [this, standing](GameObject*) { Select(standing); });
}

void TournamentBoard::Select(const Standing& standing) {
  // Stored before the click is raised, so that whoever handles it already reads the new id from
  // SelectedPlayer.
  selectedPlayer = standing.id;
  PointerEvents::Of(gameObject)->onClick.Raise(gameObject);
}
