/*
 * Turns the prize toggle that is on into an amount and keeps the total label in step with it.
 */
#include "clubs/boards/CCHomeLeaderboardsAddPrizesPanel.h"

#include "engine/data/Conversion.h"

PANEL(CreateCCHomeLeaderboardsAddPrizesPanel, CCHomeLeaderboardsAddPrizesPanel,
      "CountryClubs/CCHomeLeaderboardsAddPrizesPanel", FixedSize)

void CCHomeLeaderboardsAddPrizesPanel::Init() {
  for (const auto& toggle : prizeToggles) toggle->onChange.Add(this, [this](Toggle*) { ShowTotal(); });
  ShowTotal();
}

int CCHomeLeaderboardsAddPrizesPanel::PrizeAmount() const {
  // Matched to prizeToggles by index: the second toggle gives 500. The list may hold four toggles
  // at most.
  constexpr int amounts[] = {100, 500, 1000, 10000};
  const auto chosen = std::ranges::find_if(prizeToggles, [](const auto& toggle) { return toggle->Value(); });
  // With no toggle on, the total is 0, which the command does not buy.
  return chosen == prizeToggles.end() ? 0 : amounts[std::size_t(chosen - prizeToggles.begin())];
}
void CCHomeLeaderboardsAddPrizesPanel::ShowTotal() { totalLabel->SetText(ToText(PrizeAmount(), "N0")); }
