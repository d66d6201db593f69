/*
 * Lets the user set entry fee, purse and payout, and keeps buttons, labels and summary in step.
 * Init copies the tournament into fields and toggles; after that the setters and toggle handlers
 * end in Refresh, which redraws everything from this state. Amounts are kept even while they don't
 * apply, so HasFee and HasPurse decide whether they count. SaveInto follows the same rule.
 */
#include "clubs/tournaments/purse/CCTournamentsCreatePursePanel.h"

#include "clubs/tournaments/ClubTournamentTexts.h"
#include "core/strings/StringTable.h"

PANEL(CreateCCTournamentsCreatePursePanel, CCTournamentsCreatePursePanel, "CountryClubs/CCTournamentsCreatePursePanel",
      BaseWidth)

using StringTable::GetString;

void CCTournamentsCreatePursePanel::Init(const CountryClubCreateTournamentData& tournament) {
  constexpr int leastFee = 5, leastPurse = 100;
  // Raises the amounts to a usable start for when the user switches them on: a fee of 0 becomes 5
  // and a purse of 0 becomes 100, while a fee of 50 stays.
  entryFee = std::max(tournament.entryFee, leastFee);
  addToPurse = std::max(tournament.purse, leastPurse);
  canBeFree = tournament.canBeFree;
  canHaveFee = tournament.canHaveFee;
  // If free tournaments are used up but fees are possible, a fee of 0 starts as a paid one with 5
  // credits. If neither is possible it starts as free, and Refresh locks the continue button.
  entryFeeToggle->Set(tournament.entryFee == 0 && (canBeFree || !canHaveFee), Toggle::Notify::No);
  addToPurseToggle->Set(tournament.purse != 0, Toggle::Notify::No);

  // The first toggle is the fallback if the tournament has none of these payouts selected.
  Toggle* chosen = payoutToggles.front();
  for (std::size_t i = 0; i < payoutToggles.size(); ++i) {
    payoutToggles[i]->gameObject->SetActive(tournament.PayoutOption(payouts[i]) != nullptr);
    if (tournament.IsPayout(payouts[i])) chosen = payoutToggles[i];
  }
  chosen->Set(true, Toggle::Notify::No);

  for (Toggle* toggle : {&*entryFeeToggle, &*addToPurseToggle}) {
    toggle->onChange.Add(this, [this](Toggle*) { Refresh(); });
  }
  for (Toggle* toggle : payoutToggles) toggle->onChange.Add(this, [this](Toggle*) { Refresh(); });
  Refresh();
}

void CCTournamentsCreatePursePanel::SetEntryFee(int credits) {
  entryFee = credits;
  Refresh();
}
void CCTournamentsCreatePursePanel::SetPurseAmount(int credits) {
  addToPurse = credits;
  Refresh();
}

std::optional<CountryClubCreateTournamentData::Payout> CCTournamentsCreatePursePanel::ChosenPayout() const {
  const auto found = std::ranges::find_if(payoutToggles, [](const auto& toggle) { return toggle->Value(); });
  // The toggle's position picks the payout: the third toggle gives payouts[2], which is Top4.
  return found == payoutToggles.end() ? std::nullopt : std::optional(payouts[found - payoutToggles.begin()]);
}

void CCTournamentsCreatePursePanel::Refresh() {
  // Indexed by the numeric value of Payout, so the texts must follow the order of the enum.
  static constexpr const char* texts[] = {"CC_CreateTournament.PayoutWinnerTakeAll", "CC_CreateTournament.PayoutTop3",
                                          "CC_CreateTournament.PayoutTop4", "CC_CreateTournament.PayoutTop10"};
  const std::string none = GetString("No"), fee = ClubTournamentTexts::Credits(entryFee),
                    purse = ClubTournamentTexts::Credits(addToPurse);
  entryFeeButton->gameObject->SetActive(HasFee());
  clubLimitLabel->gameObject->SetActive(!canBeFree || !canHaveFee);
  // Speaks of fees only if they are blocked and the user chose one or could go free instead. With
  // both blocked and the toggle on free, the text is about free tournaments.
  const bool tellsOfFee = !canHaveFee && (canBeFree || HasFee());
  clubLimitLabel->SetText(
      GetString(tellsOfFee ? "CC_CreateTournament.NoMoreWithFee" : "CC_CreateTournament.NoMoreFree"));
  continueButton->SetEnabled(HasFee() ? canHaveFee : canBeFree);
  entryFeeLabel->SetText(fee);
  summaryEntryFeeLabel->SetText(HasFee() ? fee : none);
  purseButton->gameObject->SetActive(HasPurse());
  purseLabel->SetText(purse);
  summaryPurseLabel->SetText(HasPurse() ? purse : HasFee() ? GetString("CC_CreateTournament.PurseOfFees") : none);

  // A payout means something only if there are credits to pay out, be it from fees or from a
  // purse.
  const bool pays = HasFee() || HasPurse();
  const auto payout = ChosenPayout();
  payoutToggleParent->SetActive(pays);
  summaryPayoutLabel->SetText(pays && payout ? GetString(texts[int(*payout)]) : none);
}

void CCTournamentsCreatePursePanel::SaveInto(CountryClubCreateTournamentData& tournament) const {
  tournament.entryFee = HasFee() ? entryFee : 0;
  tournament.purse = HasPurse() ? addToPurse : 0;
  const auto payout = ChosenPayout();
  const LevelOption* option = payout ? tournament.PayoutOption(*payout) : nullptr;
  // Asked after fee and purse are stored, so that it can go by the new values. If no option fits
  // the chosen payout, the earlier selection stays.
  if (tournament.IsFree()) {
    tournament.payOutSelection.reset();
  } else if (option) {
    tournament.payOutSelection = *option;
  }
}
