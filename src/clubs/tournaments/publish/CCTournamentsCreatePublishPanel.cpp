/*
 * Turns the tournament's data into the texts of the summary page. Init fills the general lines,
 * leaves start, clock, tiers and pictures to ShowExtras, and then adds a row for each round. Rows
 * are added without removing earlier ones, so Init should run once per panel. The tournament needs
 * at least one round, because ShowExtras reads the first.
 */
#include "clubs/tournaments/publish/CCTournamentsCreatePublishPanel.h"

#include "clubs/tournaments/ClubTournamentTexts.h"
#include "clubs/tournaments/CountryClubCreateTournamentLogic.h"
#include "core/strings/StringTable.h"
#include "core/util/MathHelper.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"

PANEL(CreateCCTournamentsCreatePublishPanel, CCTournamentsCreatePublishPanel,
      "CountryClubs/CCTournamentsCreatePublishPanel", BaseWidth)

using StringTable::GetExpandedString;

// "Fast greens - 9.5"
static std::string GreenSpeedText(const LevelOption& green) {
  const auto speed = FromText<double>(green.value);
  // A value that isn't a number is shown as it stands. "9.5" becomes 950, is rounded, and is
  // divided back to 9.5.
  return green.text + " - " + (speed ? ToText(std::round(*speed * 100) / 100, "F1") : green.value);
}

void PublishTournamentRoundDetailsEntry::Init(const CountryClubCreateTournamentData& tournament, std::size_t index) {
  const auto& round = tournament.roundData[index];
  const bool isChallenge = tournament.IsSkillChallenge();
  roundNumber->SetText("R" + ToText(int(index) + 1));
  nameLabel->SetText(round.selectedCourse.name);
  holesLabel->SetText(round.courseMode.text);
  playTypeLabel->SetText(round.playTypeSelection.text);
  durationLabel->SetText(ClubTournamentTexts::Duration(round.roundDurationSelection.value));
  // HasCutAfter counts rounds from 1, so the row with index 0 asks about round 1.
  cutLineParent->SetActive(tournament.HasCutAfter(index + 1));
  cutLineLabel->SetText(ClubTournamentTexts::CutLine(round));
  teesLabel->SetText(isChallenge ? GetExpandedString("Generic.Challenge") : round.teeSelection.text);
  // A skill challenge shows fixed texts for tees and holes, whatever the round has stored. In
  // other tournaments a round without a pin selection gets a dash.
  holeLocationsLabel->SetText(isChallenge          ? GetExpandedString("CourseDifficultyEasy")
                              : round.pinSelection ? round.pinSelection->label
                                                   : "-");
  windLabel->SetText(round.windSelection.text);
  greenLabel->SetText(GreenSpeedText(round.greenSpeedSelection));
}

void CCTournamentsCreatePublishPanel::Init(const CountryClubCreateTournamentData& tournament) {
  nameLabel->SetText(tournament.tournamentName);
  typeLabel->SetText(GetExpandedString(tournament.IsSkillChallenge() ? "strokeplaydisplay.CTTH" : "Game.StrokePlay"));
  roundsLabel->SetText(ToText(int(tournament.roundData.size())));
  // With a fee but no purse, a text says that the purse comes from the fees. Fee 50 and purse 0
  // show that text and a credit cost of 0; fee 50 and purse 1000 show 1000 in both places.
  const bool isOfFees = tournament.entryFee && !tournament.purse;
  purseLabel->SetText(isOfFees ? GetExpandedString("CC_CreateTournament.PurseOfFees") : ToText(tournament.purse, "N0"));
  entryFeeLabel->SetText(tournament.entryFee ? ToText(tournament.entryFee, "N0") : GetExpandedString("Generic.Free"));
  creditCostLabel->SetText(ToText(tournament.purse, "N0"));
  const bool needsBuilder = CountryClubCreateTournamentLogic::HasCustomCourse(tournament);
  // The cost is 1 or 0: it doesn't grow with the number of rounds on custom courses.
  courseCostLabel->SetText(GetExpandedString(needsBuilder ? "Generic.1" : "Generic.0"));
  ShowExtras(tournament);
  for (std::size_t i = 0; i < tournament.roundData.size(); ++i)
    Instantiate(roundInfoPrefab, table)->Init(tournament, i);
  // Comes after the rows are added, so that the view is positioned with its content in place.
  StartRoutine(RepositionScrollView(scrollView, {0, 0}));
}

void CCTournamentsCreatePublishPanel::ShowExtras(const CountryClubCreateTournamentData& tournament) {
  startsLabel->SetText(
      GetExpandedString(tournament.startAtMidnight ? "CC.ExtrasDetails.MidnightPT" : "CC.ExtrasDetails.WhenPublished"));
  // The first round's clock stands for the whole tournament. Text that isn't a number counts as 0,
  // which means no limit.
  const int seconds = FromText<std::int32_t>(tournament.roundData.front().shotClockSelection.value).value_or(0);
  shotClockParent->SetActive(!tournament.IsBracket() && !tournament.IsSkillChallenge());
  shotClockLabel->SetText(ClubTournamentTexts::ShotClock(seconds));
  tiersLabel->SetText(ClubTournamentTexts::Tiers(tournament.tierCodes));
  const auto showAsset = [](GameObject* parent, Label* label, const std::optional<CCAsset>& asset) {
    // Without an asset the whole section is hidden and the label left alone, since an empty
    // optional must not be read.
    parent->SetActive(asset.has_value());
    if (asset) label->SetText(asset->name);
  };
  showAsset(teeParent, teeLabel, tournament.markerAsset);
  showAsset(flagParent, flagLabel, tournament.flagAsset);
}
