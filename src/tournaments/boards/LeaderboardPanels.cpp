/*
 * Fills the windows around the tournament boards and turns their input into clicks that one
 * listener can wait for. The calendar panel also offers a choice of tiers: Init stores the tiers
 * and fills the menu with their texts, and SelectedTier translates the selected text back. The
 * rows themselves are drawn by the board part, which the owner fills separately.
 */
#include "tournaments/boards/LeaderboardPanels.h"

#include "core/strings/LocalizationLogic.h"

using LocalizationLogic::TierItemToLocalizedString;

// Two layouts share the calendar class; parts that a layout may lack are declared Optional in the
// header.
PANEL(CreateLeaderboardEventCalendarPanel, LeaderboardEventCalendarPanel, "LeaderboardEventCalendarPanel", BaseWidth)
PANEL(CreateLeaderboardEndOfGamePanel, LeaderboardEventCalendarPanel, "EndOfGameLeaderboardPanel", BaseWidth)
PANEL(CreateLeaderboardReadyGoPanel, LeaderboardReadyGoPanel, "LeaderboardReadyGoPanel", BaseWidth)
PANEL(CreateTournaments2021LeaderboardPanel, Tournaments2021LeaderboardPanel,
      "Tournaments2021/Tournaments2021LeaderboardPanel", BaseWidth)

static Ref<ClickListener> ListenToBoard(const TournamentBoard& board) {
  const auto clicks = New<ClickListener>();
  clicks->Attach(board.gameObject);
  return clicks;
}

// ---- Calendar
void LeaderboardEventCalendarPanel::Init(const std::string& tournamentName, const std::vector<Tier>& choice,
                                         Tier tier) {
  // Kept for SelectedTier, which can only return a tier from this list.
  tiers = choice;
  nameLabel->SetText(tournamentName);
  tierLabel->SetText(TierItemToLocalizedString(tier));
  // Either the text or the menu is visible, depending on whether there is a choice.
  tierLabel->gameObject->SetActive(tiers.empty());
  sortMenu->gameObject->SetActive(!tiers.empty());
  std::vector<std::string> names;
  for (const Tier one : tiers) names.push_back(TierItemToLocalizedString(one));
  sortMenu->Init(names);
  sortMenu->SetSelection(TierItemToLocalizedString(tier));
}

Tier LeaderboardEventCalendarPanel::SelectedTier() const {
  // The menu knows only texts, so the tiers are compared by their localized names. If two had the
  // same name, the first would be returned; a selection that matches none gives Tier::Default.
  const auto chosen =
      std::ranges::find(tiers, sortMenu->Selection(), [](Tier one) { return TierItemToLocalizedString(one); });
  return chosen == tiers.end() ? Tier::Default : *chosen;
}

Ref<ClickListener> LeaderboardEventCalendarPanel::CreateClickListener() const {
  const auto clicks = ListenToBoard(*board);
  if (exitButton) clicks->Attach(&*exitButton);
  // A selection is passed on as a click on the menu, so that the owner can wait for it together
  // with the other clicks. The text is dropped here; the owner asks SelectedTier instead.
  sortMenu->onSelection.Add(&*clicks, [menu = &*sortMenu, listener = &*clicks](const std::string&) {
    listener->FakeClick(menu->gameObject);
  });
  return clicks;
}

// ---- Ready-go
void LeaderboardReadyGoPanel::Init(const std::string& tournamentName, Tier tier) {
  leaderboardTitleLabel->SetText(tournamentName);
  leaderboardTitleNumberLabel->SetText(TierItemToLocalizedString(tier));
}
Ref<ClickListener> LeaderboardReadyGoPanel::CreateClickListener() const { return ListenToBoard(*board); }

// ---- Ranking opened from a card
Ref<ClickListener> Tournaments2021LeaderboardPanel::CreateClickListener() const { return ListenToBoard(*board); }
