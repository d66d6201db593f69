/*
 * Fills a list of titled figures, one group at a time. Init takes the name and the flag from the
 * player it is given and opens the scoring group, which the other group methods replace when they
 * are called. Each of them reads the figures, turns them into texts and hands them to Show, which
 * rebuilds the rows. The figures come from the local player's stats, whoever is passed to Init.
 */
#include "multiplayer/scorecard/GameModeStatsEntry.h"

#include "core/strings/StringTable.h"
#include "engine/data/Conversion.h"
#include "engine/ui/templates/Template.h"
#include "play/hud/stats/StatsLogic.h"
#include "play/texts/UnitHelper.h"
#include "state/game/session/PlayerGameSession.h"
#include "state/player/Player.h"

void GameModePlayerStat::Init(const std::string& titleText, const std::string& valueText, bool isStriped) {
  title->SetText(titleText);
  value->SetText(valueText);
  stripe->SetActive(isStriped);
}

void GameModeStatsEntry::Init(const Player& player) {
  playerName->SetText(player.username);
  StatsLogic::LoadFlag(this, player, flagTexture);
  ShowScoring();
}

void GameModeStatsEntry::Show(const std::vector<Line>& lines) {
  // The old rows are moved out of the member before they are destroyed, so rows is empty from here
  // on and the stripes below count from 0 again.
  for (const auto& row : std::exchange(rows, {})) row->gameObject->Destroy();
  for (const Line& line : lines) {
    // The size is read before the new row is added, so the first, third and fifth rows get the
    // stripe.
    const bool isStriped = rows.size() % 2 == 0;
    rows.push_back(Instantiate(statEntry, statsGrid));
    rows.back()->Init(StringTable::GetExpandedString(line.key), line.value, isStriped);
  }
  // Groups run from three lines to nine, so an offset left over from a long group would not suit a
  // short one.
  scrollView->ResetPosition();
}

// Read again at each call, so a group shows the figures as they stand when it is opened. Rows
// already built do not follow later changes.
static const StrokePlayStats& Stats() { return StatsLogic::LocalPlayerStats().strokePlayStats; }
static std::string Distance(float feet) { return UnitHelper::GetDistanceAndUnitsFromFeet(feet, false); }
static std::string PuttLength(float feet) { return UnitHelper::GetDistanceAndUnitsFromFeet(feet, true); }

void GameModeStatsEntry::ShowScoring() {
  Show({{"Stats.Birdies", ToText(Stats().birdies)},
        {"Stats.Bogeys", ToText(Stats().bogeys)},
        {"Stats.CurrentScore", ToText(Stats().currentScore)},
        {"Stats.DoubleBogeys", ToText(Stats().doubleBogeysOrWorse)},
        {"Stats.EaglesOrBetter", ToText(Stats().eaglesOrBetter)},
        {"Stats.Par3AVG", ToText(Stats().averageScorePar3)},
        {"Stats.Par4AVG", ToText(Stats().averageScorePar4)},
        {"Stats.Par5AVG", ToText(Stats().averageScorePar5)},
        {"Stats.Pars", ToText(Stats().pars)}});
}

void GameModeStatsEntry::ShowDriving() {
  Show({{"Stats.DrivingAccuracy", ToText(Stats().drivingAccuracyRatio, "P")},
        {"Stats.DrivingAverage", Distance(Stats().averageDrivingDistance)},
        {"Stats.LongestDrive", Distance(Stats().maxDrivingDistance)}});
}

void GameModeStatsEntry::ShowApproach() {
  Show({{"Stats.AverageDistanceToPin", Distance(Stats().averageApproachDistance)},
        {"Stats.GreenInRegulation", ToText(Stats().greenInRegulation, "P")},
        {"Stats.SandSaves", ToText(Stats().sandSavePercentage, "P")},
        {"Stats.Scrambling", ToText(Stats().scramblePercentage, "P")}});
}

void GameModeStatsEntry::ShowPutting() {
  Show({{"Stats.LongestPuttMade", PuttLength(Stats().maxMadePuttDistance)},
        {"Stats.TotalDistanceMadePutts", PuttLength(Stats().totalMadePuttDistance)},
        {"Stats.OnePutts", ToText(Stats().onePutts)},
        {"Stats.PuttsPerHoleAverage", ToText(Stats().averagePuttsPerHole)},
        {"Stats.ThreePuttsOrMore", ToText(Stats().threePuttsOrMore)},
        {"Stats.TotalPutts", ToText(Stats().totalPutts)},
        {"Stats.TwoPutts", ToText(Stats().twoPutts)}});
}
