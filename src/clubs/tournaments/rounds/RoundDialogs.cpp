/*
 * Fills two dialogs of the rounds page and reads the cut line dialog back. The cut line panel
 * pairs three toggles with three inputs, one pair per rule: Init shows the round's present rule,
 * and SaveInto writes the new one. The other panel only puts a number into its texts.
 */
#include "clubs/tournaments/rounds/RoundDialogs.h"

#include "clubs/ClubTournamentRound.h"
#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"

PANEL(CreateCCTournamentsCutlinePanel, CCTournamentsCutlinePanel, "CountryClubs/CCTournamentsCutlinePanel", BaseWidth)
PANEL(CreateConfirmRemoveTournamentRoundsPanel, ConfirmRemoveTournamentRoundsPanel,
      "CountryClubs/ConfirmRemoveTournamentRoundsPanel", BaseWidth)

void CCTournamentsCutlinePanel::Init(const ClubTournamentRound& round) {
  const auto prepare = [&](Toggle* toggle, TextInput* input, CutlineType type) {
    // Only the pair of the round's present rule is filled in; a round without a cut leaves all
    // three alone.
    if (round.cutLinesType == type) {
      toggle->Set(true);
      input->SetValue(round.cutLinesValue);
    }
    // Typing a number picks its rule, so the player needn't press the toggle as well. The listener
    // is added after SetValue, so filling in the saved number doesn't trigger it. The toggle is
    // captured as a pointer by value, because the parameter is gone when the listener runs.
    input->onChange.Add(this, [toggle](TextInput*) {
      if (!toggle->Value()) toggle->Set(true);
    });
  };
  prepare(shotsToggle, shotsInput, CutlineType::WithinShotsOfLeader);
  prepare(numPlayersToggle, numPlayersInput, CutlineType::TopPlayersAndTies);
  prepare(percentPlayersToggle, percentPlayersInput, CutlineType::TopPercentAndTies);
}

void CCTournamentsCutlinePanel::SaveInto(ClubTournamentRound& round) const {
  // Starting from no cut means that a rule the player has switched off or left without a number is
  // removed, not kept.
  round.cutLinesType = CutlineType::None;
  round.cutLinesValue = "";
  const auto keep = [&](const Toggle& toggle, const TextInput& input, CutlineType type) {
    // The players toggle with "20" gives TopPlayersAndTies and "20"; the same toggle with an empty
    // input leaves None. The text is stored as typed, without a check of its range.
    if (!toggle.Value() || input.Value().empty()) return;
    round.cutLinesType = type;
    round.cutLinesValue = input.Value();
  };
  keep(*shotsToggle, *shotsInput, CutlineType::WithinShotsOfLeader);
  keep(*numPlayersToggle, *numPlayersInput, CutlineType::TopPlayersAndTies);
  keep(*percentPlayersToggle, *percentPlayersInput, CutlineType::TopPercentAndTies);
}

void ConfirmRemoveTournamentRoundsPanel::Init(int rounds) {
  bodyLabel->SetText(
      StringTable::GetFormattedString("CC_CreateTournament.Confirmation.RemovingRounds", ToText(rounds)));
  buttonLabel->SetText(StringTable::GetFormattedString("Tournaments.RemoveRound", ToText(rounds)));
}
