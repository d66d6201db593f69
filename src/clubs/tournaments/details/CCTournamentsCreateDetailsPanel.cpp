/*
 * Carries the name, description, game type and format between the tournament and the input
 * controls. Init fills the controls and SaveInto reads them back by the same conventions: an empty
 * field stands for its placeholder, and the first toggle of a pair tells which of the two is
 * chosen.
 */
#include "clubs/tournaments/details/CCTournamentsCreateDetailsPanel.h"

#include "clubs/tournaments/CountryClubCreateTournamentData.h"
#include "core/strings/StringTable.h"
#include "engine/data/Format.h"
#include "engine/ui/controls/Button.h"
#include "state/player/PlayerLogic.h"

PANEL(CreateCCTournamentsCreateDetailsPanel, CCTournamentsCreateDetailsPanel,
      "CountryClubs/CCTournamentsCreateDetailsPanel", BaseWidth)

using Rounds = CountryClubCreateTournamentData::TournamentRounds;

void CCTournamentsCreateDetailsPanel::Init(const CountryClubCreateTournamentData& tournament) {
  using StringTable::GetExpandedString;
  // The placeholders are also the default texts for empty fields.
  nameInput->SetPlaceholder(
      Format(GetExpandedString("CC_CreateTournament.DefaultName"), {PlayerLogic::CurrentPlayer()->countryClub}));
  descriptionInput->SetPlaceholder(GetExpandedString("CC_CreateTournament.DefaultDescription"));
  // A default text is only the placeholder, as it may be longer than the field allows.
  const auto show = [](TextInput* input, const std::string& text) {
    // A saved default leaves the field empty here, and SaveInto turns the empty field into the
    // placeholder text again.
    input->SetValue(text == input->Placeholder() ? "" : text);
  };
  // The placeholders have to be set by now, as show compares the texts with them.
  show(nameInput, tournament.tournamentName);
  show(descriptionInput, tournament.tournamentDescription);

  // Just the chosen toggle is switched on; the other has to go off by itself, since saving reads
  // only the first of each pair.
  const auto choose = [](Toggle* first, Toggle* second, bool isFirst) {
    (isFirst ? first : second)->Set(true, Toggle::Notify::No);
  };
  choose(gameTypeSelector, challengeToggle, !tournament.IsSkillChallenge());
  choose(tournamentTypeSelector, bracketToggle, !tournament.IsBracket());

  // A club with 15 members sees the lock, one with 16 can choose the bracket.
  constexpr int leastForBracket = 16;
  const bool isLocked = tournament.memberCount < leastForBracket;
  lockParent->SetActive(isLocked);
  bracketToggle->SetEnabled(!isLocked);
}

GameType CCTournamentsCreateDetailsPanel::ChosenGameType() const {
  return gameTypeSelector->Value() ? GameType::StrokePlay : GameType::SkillChallenge;
}

void CCTournamentsCreateDetailsPanel::SaveInto(CountryClubCreateTournamentData& tournament) const {
  const auto textOf = [](const TextInput& input) {
    return input.Value().empty() ? input.Placeholder() : input.Value();
  };
  tournament.SetGameType(ChosenGameType());
  const bool hasRounds = tournamentTypeSelector->Value();
  if (!hasRounds) tournament.SetRounds(Rounds::QuadrupleBracket);
  // Only a bracket falls back to a single round, so a double or triple round that was set before
  // survives.
  if (hasRounds && tournament.IsBracket()) tournament.SetRounds(Rounds::SingleRound);
  tournament.tournamentName = textOf(*nameInput);
  tournament.tournamentDescription = textOf(*descriptionInput);
}
